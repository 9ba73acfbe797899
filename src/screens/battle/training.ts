import type { Game } from '../../game/game'
import { MINUTE } from '../../rules/clock'
import type { Fight } from './fight'

/** Whoever gives no right answer for so long has gone. */
const IDLE = 30 * MINUTE

/** Counts a right answer towards the week's goals and the player's record. */
export function countForTraining({ game, state }: Fight): void {
  const { isTraining, trainingWeeklyCorrect, achievements } = game.state
  if (!isTraining) return
  game.update({ trainingWeeklyCorrect: trainingWeeklyCorrect + 1 })
  if (state.correct > (achievements.mostCorrectTraining ?? 0)) {
    game.update({ mostCorrectTraining: state.correct })
    game.setAchievements('mostCorrectTraining', state.correct, true)
  }
  grantTrainingRewards(game)
  game.saveGame()
}

/** Pays every goal of the week that has been reached, once. */
function grantTrainingRewards(game: Game): void {
  const { trainingRewards, trainingWeeklyCorrect } = game.state
  const reached = trainingRewards.filter(({ collected, needed }) => !collected && trainingWeeklyCorrect >= needed)
  if (!reached.length) return
  game.update({ trainingRewards: trainingRewards.map(row => (reached.includes(row) ? { ...row, collected: true } : row)) })
  for (const { reward } of reached) game.setRewards(reward)
}

export function leaveWhenIdle(fight: Fight): void {
  const { game } = fight
  let known = game.state.questionsAnsweredCorrectly
  fight.every(IDLE, () => {
    const { questionsAnsweredCorrectly } = game.state
    if (questionsAnsweredCorrectly === known) game.setScreen('difficulties')
    known = questionsAnsweredCorrectly
  })
}
