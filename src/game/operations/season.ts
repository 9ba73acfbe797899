import { levelIn } from '../../rules/rewards/seasonLevel'
import type { Game } from '../game'
import { giveSeasonReward } from '../giveSeasonReward'

/** Gives one of the two rewards of a row on the season's track, once. Tells whether the points have reached the row. */
export function collectSeasonReward(game: Game, level: number, side: 'free' | 'paid'): boolean {
  const { brightwaySeason: season, brightwayPoints } = game.state
  if (!season || level > levelIn(season, brightwayPoints).index) return false
  const reward = season.rewards.find(row => row.level === level)?.[side]
  if (!reward || reward.collected) return true
  // It counts as collected before it is given, so that one save holds both.
  const rewards = season.rewards.map(row => (row.level === level ? { ...row, [side]: { ...reward, collected: true } } : row))
  game.update({ brightwaySeason: { ...season, rewards } })
  giveSeasonReward(game, reward)
  return true
}

/** Gives the next of the rewards behind the last row, if one is reached. */
export function collectExtraReward(game: Game): void {
  const { brightwaySeason: season, brightwayPoints } = game.state
  if (!season || levelIn(season, brightwayPoints).unclaimedExtra === 0) return
  const next = season.extraRewards.find(({ collected }) => !collected)!
  const extraRewards = season.extraRewards.map(row => (row === next ? { ...row, collected: true } : row))
  game.update({ brightwaySeason: { ...season, extraRewards } })
  giveSeasonReward(game, next.reward)
}

/** Advances a quest of the season's track by its place. Every step brings its points. */
export function setBrightwayQuest(game: Game, place: number): void {
  const { brightwayQuests, brightwayPoints } = game.state
  const quest = brightwayQuests[place]
  if (!quest || quest.completed >= quest.neededToComplete) return
  const changed = { ...quest, completed: quest.completed + 1 }
  game.update({
    brightwayQuests: brightwayQuests.map(row => (row === quest ? changed : row)),
    brightwayPoints: brightwayPoints + quest.amount,
  })
}

export function setBrightwayPoints(game: Game, amount: number): void {
  game.update({ brightwayPoints: game.state.brightwayPoints + amount })
  game.saveGame()
}
