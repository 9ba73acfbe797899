import { getCurrentBeast, getDifference, getPointsOfFiveToAdd, returnAtr } from './beastGrowth'
import type { BeastRecord } from './beastRecords'

const wolf: BeastRecord = { id: 0, name: 'Fido', img: 'wolf', level: 3, attack: 1, speed: 1, life: 1, loyalty: 0, pointsOfFive: 10 }

it.each([
  [1, 0, 0, { attack: 6, speed: 1, life: 41 }],
  [1, 0, 5, { attack: 6, speed: 1, life: 41 }],
  [2, 0, 6, { attack: 6, speed: 2, life: 41 }],
  [3, 0, 8, { attack: 9, speed: 4, life: 53 }],
  [20, 0, 0, { attack: 38, speed: 33, life: 452 }],
  [21, 0, 0, { attack: 40, speed: 33, life: 535 }],
  [70, 0, 0, { attack: 332, speed: 33, life: 21180 }],
  [70, 14, 0, { attack: 549, speed: 33, life: 29320 }],
  [55, 0, 7.5, { attack: 184, speed: 33, life: 12701 }],
])('level %s, advantage %s, %s points', (level, advantage, points, grown) => {
  expect(returnAtr(level, advantage, points)).toEqual(grown)
})

it('opens the next level with the point that follows a full one', () => {
  expect(getCurrentBeast(wolf, 1)).toEqual({ ...wolf, name: 'Infant Wolf', ...returnAtr(4, 0, 11) })
  expect(getCurrentBeast({ ...wolf, pointsOfFive: 7 }, 1)).toMatchObject(returnAtr(3, 0, 8))
})

it('stops at level 70', () => {
  const old = getCurrentBeast({ ...wolf, level: 71, pointsOfFive: 400 })
  expect(old).toMatchObject({ name: 'Mythical Wolf', level: 70, pointsOfFive: 350, ...returnAtr(70) })
})

it('leaves an empty slot alone', () => {
  expect(getCurrentBeast(false)).toBe(false)
})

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
  expect(getDifference(before, { attack: 7, speed: 5, life: 60 })).toBe('+2 Speed')
  expect(getDifference(before, { ...before })).toBe(0)
})
