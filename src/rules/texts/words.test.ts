import { convertNumber, extractNumber, numberWithCommas } from '../numbers'
import { getDailyLoginRewards } from '../rewards/dailyLogin'
import { checkCreateClassName } from '../social/userNames'
import { getWordArray } from './words'

it.each([
  ['a123', true],
  ['Owls', true],
  ['abc', false],
  ['1234', false],
  ['our_class', false],
  ['niños', false],
])('"%s" can name a class: %s', (name, valid) => {
  expect(checkCreateClassName(name)).toBe(valid)
})

it('reads and writes numbers', () => {
  expect([999, 2500, 1_000_000].map(numberWithCommas)).toEqual(['999', '2,500', '1,000,000'])
  expect(['L12', 'top 3, 5', 'none'].map(extractNumber)).toEqual([12, 35, 0])
  expect([99, 100].map(convertNumber)).toEqual([99, '99+'])
})

it('keeps the words of a text at their places', () => {
  expect(getWordArray('¿Qué - dices, Ana?')).toEqual(['qué', '', 'dices', 'ana'])
})

it('gives fewer points for later days of a streak', () => {
  expect([0, 1, 5, 6, 15, 16, 30, 31].map(getDailyLoginRewards)).toEqual([0, 4, 20, 23, 50, 52, 80, 81])
})
