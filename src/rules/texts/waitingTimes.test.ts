import { getMinutesSeconds, returnSecondsFromTime } from './waitingTimes'

it.each([
  [0, '0 seconds'],
  [1, '1 second'],
  [60, '1 minute and 0 seconds'],
  [125, '2 minutes and 5 seconds'],
])('reads %i s as "%s"', (seconds, text) => {
  expect(getMinutesSeconds(seconds)).toBe(text)
})

it('counts no seconds to a time that is past or missing', () => {
  expect([11_600, 9_000, 0, undefined].map(end => returnSecondsFromTime(end, 10_000))).toEqual([2, 0, 0, 0])
})
