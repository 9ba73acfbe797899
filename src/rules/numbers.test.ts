/*
 * Pins number formatting at its edges: commas start at four digits, "99+" at 100, and separated
 * digits join.
 */
import { convertNumber, extractNumber, numberWithCommas } from './numbers'

it('reads and writes numbers', () => {
  expect([999, 2500, 1_000_000].map(numberWithCommas)).toEqual(['999', '2,500', '1,000,000'])
  expect(['L12', 'top 3, 5', 'none'].map(extractNumber)).toEqual([12, 35, 0])
  expect([99, 100].map(convertNumber)).toEqual([99, '99+'])
})
