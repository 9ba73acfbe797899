import { getTimeLeft } from '../../screens/playAndLearn/timeLeft'
import { DAY } from '../clock'
import { getLanguage } from '../texts/courseLanguage'
import { secondsToDh } from '../texts/timeTexts'
import { getRewardString, getTypeSources } from './rewardIcons'
import type { ExtraSeasonRow, SeasonRow } from './rewardRecords'
import { getBWLevel, levelIn } from './seasonLevel'

const coins = { type: 'coins', amount: 5 } as const
const rows = [100, 100, 200].map((tokens, index): SeasonRow => ({ level: index + 1, tokens, free: coins, paid: coins }))
const extraRows = Array.from({ length: 100 }, (): ExtraSeasonRow => ({ reward: coins, tokens: 50, collected: false }))

it.each([
  { points: 0, index: 0, current: 0, total: 100, percent: 0, unclaimedRewards: 0, unclaimedExtra: 0 },
  { points: 100, index: 1, current: 0, total: 100, percent: 0, unclaimedRewards: 2, unclaimedExtra: 0 },
  { points: 201, index: 2, current: 1, total: 200, percent: 1, unclaimedRewards: 4, unclaimedExtra: 0 },
  { points: 400, index: 4, current: 0, total: 50, percent: 0, unclaimedRewards: 6, unclaimedExtra: 0 },
  { points: 460, index: 5, current: 10, total: 50, percent: 20, unclaimedRewards: 7, unclaimedExtra: 1 },
])('$points points reach row $index', ({ points, ...level }) => {
  expect(getBWLevel(points, rows, extraRows)).toEqual({ ...level, errorHappened: false })
})

it('has no level past the end, and says when a row lacks a reward', () => {
  expect(getBWLevel(5400, rows, extraRows)).toBeUndefined()
  expect(getBWLevel(10, undefined, extraRows)).toMatchObject({ index: 0, total: 100 })
  expect(getBWLevel(60, [], extraRows)).toMatchObject({ index: 2, current: 10, unclaimedExtra: 1 })
  const half = [{ level: 1, tokens: 100, free: coins }]
  expect(getBWLevel(100, half, extraRows)).toMatchObject({ unclaimedRewards: 0, errorHappened: true })
})

it('stays full past the end, where everything still waits', () => {
  const season = { rewards: rows, extraRewards: extraRows }
  expect(levelIn(season, 460)).toEqual(getBWLevel(460, rows, extraRows))
  expect(levelIn(season, 9999)).toMatchObject({ current: 50, total: 50, percent: 100, unclaimedRewards: 106, unclaimedExtra: 100 })
})

it.each([
  [93_784, '1d 2h '],
  ['86400', '1d '],
  [7380, '2h 3m '],
  [3600, '1h '],
  [65, '1m 5s '],
  [0, ''],
])('%s seconds read "%s"', (seconds, text) => expect(secondsToDh(seconds)).toBe(text))

it.each([
  [1, 'coins', '1 coin'],
  [3, 'arenaAttacksExtra', '3 attacks'],
  [1, 'superChests', '1 superChest'],
  [2, 'chest', '2 chest'],
])('%i of %s reads "%s"', (amount, type, text) => expect(getRewardString(amount, type)).toBe(text))

it('shows a collar as itself', () => {
  expect(getTypeSources('collar', { name: 'Fur Collar' })).toBe('collars/3fur_collar')
  expect(getTypeSources('collar')).toBe('collars/1feather_collar')
  expect(getTypeSources('constructor')).toBe(getTypeSources('points'))
})

it('counts the seconds to midnight', () => {
  expect(getTimeLeft(5 * DAY - 1000)).toBe(1)
  expect(getTimeLeft(5 * DAY)).toBe(86_400)
})

it.each([
  ['English-es', 'Inglés'],
  ['Spanish', 'Spanish'],
  ['constructor', 'constructor'],
])('%s is called %s', (course, word) => expect(getLanguage(course)).toBe(word))
