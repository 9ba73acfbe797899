/*
 * Checks the summed points on both sides of the days where the rate falls: 5 × 4 = 20, then 20 + 3
 * = 23.
 */
import { getDailyLoginRewards } from './dailyLogin'

it('gives fewer points for later days of a streak', () => {
  expect([0, 1, 5, 6, 15, 16, 30, 31].map(getDailyLoginRewards)).toEqual([0, 4, 20, 23, 50, 52, 80, 81])
})
