/*
 * Checks the worth of a point on both sides of levels 50 and 60, the wording of a change, and the
 * count of distinct kinds.
 */
import { getDifference, getPointsOfFiveToAdd, getTotalBeastsInDex } from './beastProgress'

it.each([
  [49, 1],
  [50, 0.5],
  [59, 0.5],
  [60, 0.25],
])('a point brings a beast of level %i %d further', (level, points) => {
  expect(getPointsOfFiveToAdd(level)).toBe(points)
})

it('names the first attribute that changed', () => {
  const before = { attack: 7, speed: 3, life: 30 }
  // Life changed too, but speed comes earlier in the order and ends the search.
  expect(getDifference(before, { attack: 7, speed: 5, life: 60 })).toBe('+2 Speed')
  expect(getDifference(before, { ...before })).toBe(0)
})

it('counts kinds, not beasts', () => {
  expect(getTotalBeastsInDex([{ img: 'wolf' }, { img: 'wolf' }, null, { img: 'lion' }])).toBe(2)
  expect(getTotalBeastsInDex([null, undefined])).toBe(0)
})
