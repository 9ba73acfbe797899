import { getBrightwaySeason } from '../requests/calendar'
import { now } from '../rules/clock'
import { parseJson } from '../rules/json'
import type { ExtraSeasonRow, RewardItem, SeasonRecord, SeasonRow } from '../rules/rewards/rewardRecords'
import { waitingRewards } from '../rules/rewards/seasonLevel'
import { checkServerTime } from './checkServerTime'
import type { Game } from './game'
import { giveSeasonReward } from './giveSeasonReward'

const EXTRA_ROWS = 100

/** Behind the last reward of the track: coins, again and again. */
export const createExtraRewards = (amount: number, tokens: number): ExtraSeasonRow[] =>
  Array.from({ length: EXTRA_ROWS }, () => ({ reward: { amount, type: 'coins' }, tokens, collected: false }))

/** Fetches the season when there is none or when it has ended. A new one starts without points, after all is paid that the old one has brought. */
export async function setBrightwaySeason(game: Game): Promise<void> {
  const { brightwaySeason } = game.state
  if (brightwaySeason && Number(brightwaySeason.end_date) >= now()) return
  try {
    await checkServerTime(game)
    const answer = await game.reply(getBrightwaySeason(game.state))
    const rewards = answer && parseJson(answer.rewards)
    if (!answer || !Array.isArray(rewards)) return
    const extraRewards = createExtraRewards(answer.end_reward, answer.end_tokens)
    const season: SeasonRecord = { ...answer, rewards, extraRewards }
    const { brightwaySeason: held } = game.state
    // A season can be prolonged.
    if (held && held.id === season.id) game.setCustom({ brightwaySeason: keepCollected(season, held) }, null, 'saveGame')
    else begin(game, season, held ? waitingRewards(held, game.state.brightwayPoints) : [])
  } catch {
    // The season held so far stays until the menu opens again.
  }
}

function begin(game: Game, season: SeasonRecord, waiting: readonly RewardItem[]): void {
  game.update({ brightwaySeason: season, brightwayPoints: 0 })
  for (const reward of waiting) giveSeasonReward(game, { ...reward, mute: true })
  game.saveGame()
  if (waiting.length === 0) return
  const text = 'The Brightway season is over. All rewards that you had earned and not collected are yours now.'
  game.whenFree(() => game.setCustom('showAlert', text))
}

function keepCollected(season: SeasonRecord, held: SeasonRecord): SeasonRecord {
  const mark = (reward?: RewardItem, before?: RewardItem) => (reward && before?.collected ? { ...reward, collected: true } : reward)
  const rewards = season.rewards.map((row): SeasonRow => {
    const before = held.rewards.find(({ level }) => level === row.level)
    return { ...row, free: mark(row.free, before?.free), paid: mark(row.paid, before?.paid) }
  })
  const extraRewards = season.extraRewards.map((row, place) => ({ ...row, collected: held.extraRewards[place]?.collected === true }))
  return { ...season, rewards, extraRewards }
}
