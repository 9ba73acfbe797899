import { getPotionsUsed } from './potions'

it.each([
  { potions: 5, left: 2 },
  { potions: 1, left: 1 },
  { potions: 0, left: 0 },
  { potions: 5, type: 'playAndLearn' as const, left: 1 },
])('allows $left potions to an owner of $potions $type', ({ potions, type, left }) =>
  expect(2 - getPotionsUsed({ type }, potions)).toBe(left),
)
