/*
 * Runs the season track's level arithmetic on a small track: three rows that cost 400 points
 * together, then 100 extra rows of 50. The cases walk up to the end at 5400 points and beyond it.
 */
import type { ExtraSeasonRow, SeasonRow } from './rewardRecords'
import { getSeasonLevel, levelIn } from './seasonLevel'

const coins = { type: 'coins', amount: 5 } as const
const rows = [100, 100, 200].map((tokens, index): SeasonRow => ({ level: index + 1, tokens, free: coins, paid: coins }))
const extraRows = Array.from({ length: 100 }, (): ExtraSeasonRow => ({ reward: coins, tokens: 50, collected: false }))

// Reaching a row's cost exactly moves on to the next row. With 460 points, 400 pay for the rows
// and 50 for one extra row, which leaves 10 of 50, or 20%.
it.each([
  { points: 0, index: 0, current: 0, total: 100, percent: 0, unclaimedRewards: 0, unclaimedExtra: 0 },
  { points: 100, index: 1, current: 0, total: 100, percent: 0, unclaimedRewards: 2, unclaimedExtra: 0 },
  { points: 201, index: 2, current: 1, total: 200, percent: 1, unclaimedRewards: 4, unclaimedExtra: 0 },
  { points: 400, index: 4, current: 0, total: 50, percent: 0, unclaimedRewards: 6, unclaimedExtra: 0 },
  { points: 460, index: 5, current: 10, total: 50, percent: 20, unclaimedRewards: 7, unclaimedExtra: 1 },
])('$points points reach row $index', ({ points, ...level }) => {
  expect(getSeasonLevel(points, rows, extraRows)).toEqual({ ...level, errorHappened: false })
})

it('has no level past the end, and says when a row lacks a reward', () => {
  expect(getSeasonLevel(5400, rows, extraRows)).toBeUndefined()
  expect(getSeasonLevel(10, undefined, extraRows)).toMatchObject({ index: 0, total: 100 })
  expect(getSeasonLevel(60, [], extraRows)).toMatchObject({ index: 2, current: 10, unclaimedExtra: 1 })
  // Without `paid` the row counts as incomplete, so neither of its rewards is counted.
  const half = [{ level: 1, tokens: 100, free: coins }]
  expect(getSeasonLevel(100, half, extraRows)).toMatchObject({ unclaimedRewards: 0, errorHappened: true })
})

it('stays full past the end, where everything still waits', () => {
  const season = { rewards: rows, extraRewards: extraRows }
  expect(levelIn(season, 460)).toEqual(getSeasonLevel(460, rows, extraRows))
  // All 6 rewards of the rows and all 100 extras wait, hence 106.
  expect(levelIn(season, 9999)).toMatchObject({ current: 50, total: 50, percent: 100, unclaimedRewards: 106, unclaimedExtra: 100 })
})
