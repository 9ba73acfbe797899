/*
 * Checks the two halves of the point system: which multiplier a player gets, and how many
 * thresholds an amount of XP crosses with it. A larger multiplier widens the steps between
 * thresholds, so the same XP earns fewer points.
 */
import { gainXp, getXpMultiplier } from './experience'

it.each([
  { isDynamic: false, level: 40, hiddenGrade: 6, multiplier: 1.99 },
  { isDynamic: true, level: 3, hiddenGrade: 6, multiplier: 1.99 },
  { isDynamic: true, level: 4, hiddenGrade: 0, multiplier: 1 },
  { isDynamic: true, level: 4, hiddenGrade: 3, multiplier: 1.99 },
  { isDynamic: true, level: 4, hiddenGrade: 6, multiplier: 3.29 },
  { isDynamic: true, level: 4, hiddenGrade: 8, multiplier: 3.9 },
])('takes $multiplier at level $level after a start at $hiddenGrade', ({ isDynamic, level, hiddenGrade, multiplier }) => {
  // The static case and level 3 ignore the hidden grade; from level 4 on, a dynamic multiplier
  // depends on it.
  expect(getXpMultiplier(isDynamic, level, hiddenGrade)).toBe(multiplier)
})

it.each([
  { xp: 0, amount: 9, multiplier: 1.99, gain: { xp: 9, earned: 1, previousPoint: 9, nextPoint: 14 } },
  { xp: 0, amount: 6, multiplier: 1.99, gain: { xp: 6, earned: 0, previousPoint: 0, nextPoint: 9 } },
  { xp: 9, amount: 4, multiplier: 1.99, gain: { xp: 13, earned: 0, previousPoint: 9, nextPoint: 14 } },
  { xp: 0, amount: 20, multiplier: 1, gain: { xp: 20, earned: 3, previousPoint: 20, nextPoint: 27 } },
  { xp: 81_404, amount: 1, multiplier: 1, gain: { xp: 81_405, earned: 1, previousPoint: 81_405, nextPoint: 81_809 } },
  { xp: 30, amount: -10, multiplier: 1, gain: { xp: 30, earned: 0, previousPoint: 27, nextPoint: 35 } },
])('$amount XP more than $xp earn $gain.earned points', ({ xp, amount, multiplier, gain }) => {
  // At 1.99 the first thresholds are 9 and 14. Starting at exactly 9 does not earn that point
  // again, and a negative amount counts as 0. At 81,405 the step has stopped growing at 404.
  expect(gainXp(xp, amount, multiplier)).toEqual(gain)
})

it.each([
  { multiplier: 1, points: [41, 137, 446] },
  { multiplier: 1.99, points: [30, 98, 315] },
  { multiplier: 3.29, points: [24, 77, 245] },
  { multiplier: 3.9, points: [22, 71, 226] },
])('earns $points points with 1,000, 10,000 and 100,000 XP at $multiplier', ({ multiplier, points }) => {
  // Tenfold XP brings little more than three times the points, because the steps keep growing.
  expect([1_000, 10_000, 100_000].map(xp => gainXp(0, xp, multiplier).earned)).toEqual(points)
})
