/*
 * Checks how a reward's amount is worded and which picture stands for its type.
 */
import { getRewardString, getTypeSources } from './rewardIcons'

it.each([
  [1, 'coins', '1 coin'],
  [3, 'arenaAttacksExtra', '3 attacks'],
  [1, 'superChests', '1 superChest'],
  [2, 'chest', '2 chest'],
])('%i of %s reads "%s"', (amount, type, text) => expect(getRewardString(amount, type)).toBe(text))

it('shows a collar as itself', () => {
  expect(getTypeSources('collar', { name: 'Fur Collar' })).toBe('collars/3fur_collar')
  expect(getTypeSources('collar')).toBe('collars/1feather_collar')
  // The icons sit in a `Map`, so a name inherited by plain objects still falls back to the point.
  expect(getTypeSources('constructor')).toBe(getTypeSources('points'))
})
