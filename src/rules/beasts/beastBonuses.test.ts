import type { TitleRecord } from '../rewards/questRecords'
import { getLoyaltyLevel, getNumbersFromString, getTitlesObj, getTotalAttack, getTotalLife, getWinsBonus } from './beastBonuses'

const title = (bonuses: Partial<TitleRecord>): TitleRecord => ({
  id: 'one',
  title: 'One',
  requirements: 'Win',
  attack: 0,
  life: 0,
  ...bonuses,
})
const spirit = { attack: '5%', life: '5%' }

it('adds up the attack', () => {
  expect(getTotalAttack(100)).toBe(100)
  expect(getTotalAttack(100, { attack: '10%' }, 16, 150, spirit, 0, [title({ attack: '7B' })], 1)).toBe(123)
  // In slot 0 the title's flat attack raises the base of every percentage.
  expect(getTotalAttack(100, { attack: '10%' }, 16, 150, spirit, 0, [title({ attack: '7B' })], 0)).toBe(131)
  expect(getTotalAttack(100, { attack: 15 }, 0, 0, null, 0, [title({ attack: [35], index: 0 })], 0)).toBe(150)
  // A spirit's number is a percentage, a collar's is not.
  expect(getTotalAttack(200, { attack: 10 }, 0, 0, { attack: 10, life: 0 })).toBe(230)
})

it('adds up the life', () => {
  expect(getTotalLife(1000, { life: 100 }, 16, 0, null, 100)).toBe(1190)
  expect(getTotalLife(1000, { life: 100 }, 16, 0, null, 100, [title({ life: ['2%', '4%'], index: 1 })], 0)).toBe(1230)
})

it("keeps one beast's title from the others", () => {
  const titles = [title({ attack: '5%', life: 100, beast_id: 0 })]
  expect(getTitlesObj(titles, 0)).toMatchObject({ attackPercent: 5, life: 100 })
  expect(getTitlesObj(titles, 'wolf-1')).toMatchObject({ attackPercent: 0, life: 0 })
})

it.each([
  [0, 0, { level: 0, current: 0, total: 4, attack: '', life: '' }],
  [1, 0, { level: 1, current: 4, total: 4, attack: '2', life: '2%' }],
  [3, 0, { level: 1, current: 3, total: 4, attack: '2', life: '2%' }],
  [4, 0, { level: 2, current: 4, total: 4, attack: '4', life: '4%' }],
  [5, 0, { level: 2, current: 1, total: 12, attack: '4', life: '4%' }],
  [446, 0, { level: 8, current: 0.5, total: 256, attack: '16', life: '16%' }],
  [3000, 0, { level: 11, current: 1434, total: 665.5, attack: '22', life: '22%' }],
  [0, 100, { level: 0, current: 0, total: 4, attack: '', life: '3%' }],
])('loyalty %s and %s pets', (loyalty, timesPet, expected) => {
  expect(getLoyaltyLevel(loyalty, timesPet)).toEqual(expected)
})

it.each([
  [49, 0],
  [50, 1],
  [149, 1],
  [150, 2],
  [260, 3],
  [1000, 7],
  [10_000, 23],
  ['many', 0],
])('%s wins add %s %', (won, percent) => {
  expect(getWinsBonus(won)).toBe(percent)
})

it('reads numbers out of texts', () => {
  expect(['12.5%', 7, ''].map(getNumbersFromString)).toEqual([12.5, 7, ''])
})
