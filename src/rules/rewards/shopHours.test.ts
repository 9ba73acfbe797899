/*
 * Checks what a shop has earned at a given time and when it counts as full, on both sides of each
 * limit.
 */
import { HOUR, MINUTE } from '../clock'
import { getShopIncome, isShopFull } from './shopHours'

// Two coins an hour make one whole coin every 30 minutes. Percentages are rounded down too: 1 of 8
// is 12.5%, shown as 12.
it.each([
  { after: -HOUR, earned: 0, percent: 0, isFull: false },
  { after: 30 * MINUTE - 1, earned: 0, percent: 0, isFull: false },
  { after: 30 * MINUTE, earned: 1, percent: 12, isFull: false },
  { after: 4 * HOUR - 1, earned: 7, percent: 87, isFull: false },
  { after: 4 * HOUR, earned: 8, percent: 100, isFull: true },
  { after: 10 * HOUR, earned: 8, percent: 100, isFull: true },
])('a cart with 2 coins an hour for 4 hours holds $earned after $after ms', ({ after, earned, percent, isFull }) => {
  const cart = { perHour: 2, maxHours: 4, timeStarted: 1_000 }
  expect(getShopIncome(cart, 1_000 + after)).toEqual({ earned, max: 8, percent })
  expect(isShopFull(cart, 1_000 + after)).toBe(isFull)
})

it('fills a shop in whole coins', () => {
  const shop = { perHour: 2, maxHours: 10, timeStarted: 0 }
  expect([10 * HOUR - MINUTE, 10 * HOUR].map(time => isShopFull(shop, time))).toEqual([false, true])
})
