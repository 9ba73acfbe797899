import { isPointPointed } from './BeastCare'

it.each([
  [{ xp: 149, points: 4 }, true],
  [{ xp: 150, points: 9 }, false],
  [{ xp: 1999, points: 10 }, true],
  [{ xp: 1999, points: 10, curBeast: { level: 70 } }, false],
  [{ xp: 9000, points: 1, tutorialFirst: 3 }, true],
])('points to the points at %j: %s', (view, pointed) => {
  expect(isPointPointed({ tutorialFirst: 999, curBeast: { level: 5 }, ...view })).toBe(pointed)
})
