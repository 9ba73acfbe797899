/*
 * Checks that a pause comes off the answer time, which stops at zero.
 */
import { answerTime } from './answerTime'

// 5000: 8000 - 1000 - 5000 + 100 = 2100.
it.each([
  { paused: 0, milliseconds: 7000 },
  { paused: 5000, milliseconds: 2100 },
  { paused: 9000, milliseconds: 0 },
])('takes a pause of $paused ms off the answer time', ({ paused, milliseconds }) => {
  expect(answerTime(1000, 8000, paused)).toBe(milliseconds)
})
