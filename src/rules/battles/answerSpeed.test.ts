/*
 * Checks the edges of each pace in `getBonus` for an attack of 100: 2400 ms less the 0.4 s
 * handicap is exactly 2 s, already medium, so 100 / 9 rounds to 11.
 */
import { getBonus } from './answerSpeed'

it.each([
  [2400, 1, false, { attackTime: 2, bonus: 11 }],
  [2399, 1, false, { attackTime: 1.999, bonus: 17 }],
  [300, 1, false, { attackTime: -0.1, bonus: 17 }],
  [5401, 1, false, { attackTime: 5.001, bonus: 0 }],
  [3000, 1, true, { attackTime: 2.6, bonus: 17 }],
  [5400, 2.4, false, { attackTime: 5, bonus: 33 }],
  [12_400, 3, false, { attackTime: 12, bonus: 11 }],
])('%s ms at weight %s, by voice %s', (milliseconds, weight, byVoice, expected) => {
  expect(getBonus(milliseconds, weight, 100, byVoice)).toMatchObject(expected)
})
