/*
 * Collects the rewards of a small season and checks what reaches the player. The three rows take
 * 100 points apiece, and the extra rewards behind them pay 50 coins for 100 points each, so the
 * points given to `play` decide the results.
 */
import { testGame } from '../../app/testGame'
import { now } from '../../rules/clock'
import type { SeasonRow } from '../../rules/rewards/rewardRecords'
import { createExtraRewards } from '../newSeason'

const rows = [1, 2, 3].map(
  (level): SeasonRow => ({
    level,
    tokens: 100,
    free: { type: 'coins', amount: 10 * level },
    paid: level === 2 ? { type: 'beast', details: { ...wolf(), img: 'tiger' } } : { type: 'traps', amount: 1 },
  }),
)
function wolf() {
  return testGame().state.curBeast
}
const season = { id: 7, end_date: now(), end_reward: 50, end_tokens: 100, rewards: rows, extraRewards: createExtraRewards(50, 100) }
const play = (brightwayPoints: number) => testGame({ brightwaySeason: season, brightwayPoints, coins: 0, traps: 0 })

it('gives both rewards of a reached row, each once', () => {
  const game = play(250)
  expect([1, 2, 3].map(level => game.collectSeasonReward(level, 'free'))).toEqual([true, true, false])
  game.collectSeasonReward(1, 'free')
  game.collectSeasonReward(1, 'paid')
  game.collectSeasonReward(2, 'paid')
  expect(game.state).toMatchObject({ coins: 30, traps: 1, arrivedBeasts: [{ img: 'tiger' }] })
})

// The rows end at 300 points: 299 pay nothing extra, and 520 leave 220 for two extra rewards, so
// the third press adds nothing. With 99,999 points the 100th reward is the last one.
it.each([
  { points: 299, presses: 1, coins: 0 },
  { points: 520, presses: 3, coins: 100 },
  { points: 99_999, presses: 101, coins: 5000 },
])('pays the reached extra rows of $points points: $coins coins', ({ points, presses, coins }) => {
  const game = play(points)
  for (let press = 0; press < presses; press++) game.collectExtraReward()
  expect(game.state.coins).toBe(coins)
})
