/*
 * Checks that two devices' streaks join into one when their days touch or overlap, and that the
 * newer stands alone after a gap.
 */
import { DAY } from '../clock'
import { joinStreaks } from './loginStreak'

/**
 * A streak is dated by the last millisecond of its day, hence the 1 taken off.
 */
const days = (last: number, dailyLoginStreak: number) => ({ dailyLogin: last * DAY - 1, dailyLoginStreak })

it.each([
  { what: 'the day between on the other device', one: days(90, 87), other: days(91, 88), joined: days(91, 88) },
  { what: 'came back here after it', one: days(92, 1), other: days(91, 88), joined: days(92, 89) },
  { what: 'a day without either', one: days(93, 1), other: days(91, 88), joined: days(93, 1) },
  { what: 'the same day on both', one: days(91, 1), other: days(91, 88), joined: days(91, 88) },
  { what: 'a new device', one: { dailyLogin: 0, dailyLoginStreak: 0 }, other: days(91, 88), joined: days(91, 88) },
])('joins the days in a row of two devices: $what', ({ one, other, joined }) => {
  // Both orders must agree, as neither device comes first. Days 4 to 91 and day 92 touch, so they
  // make 89; day 93 leaves a gap and stays 1.
  expect([joinStreaks(one, other), joinStreaks(other, one)]).toEqual([joined, joined])
})
