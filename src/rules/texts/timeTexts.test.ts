import { translate } from './loc'
import {
  dayAndTime,
  fromNow,
  getMinutesSeconds,
  monthAndDay,
  monthAndYear,
  returnSecondsFromTime,
  secondsToDh,
  secondsToDhms,
  secondsToDhmsCustom,
  secondsToFullTime,
  secondsToHms,
  wholeDate,
} from './timeTexts'

it.each([
  [90061, '1d 1h 1m 1s '],
  ['3725', '1h 2m 5s '],
  [86400, '1d '],
  [59.9, '59s '],
  [0, ''],
  [-90061, ''],
])('a span of %s s reads %j', (seconds, text) => {
  expect(secondsToDhms(seconds)).toBe(text)
})

it.each([
  ['12.345', 3, '12.345'],
  [12.345, 1, '12.3'],
  [5.5, 1, '5.5'],
  [10.5, 1, '10.5'],
  [0.5, 1, '00.5'],
  [60, 1, '1:00.0'],
  [65.4, 1, '1:05.4'],
  [3725.5, 1, '1:2:05.5'],
  [3605, 1, '1:05.0'],
  [12.96, 1, '13.0'],
  [59.96, 1, '1:00.0'],
  [9999, 1, 'N/A'],
  ['9999.000', 3, 'N/A'],
  ['9999.0', 1, '2:46:39.0'],
  [0, 1, ''],
  [undefined, 1, ''],
])('a race time of %s s with %s digits reads %j', (seconds, digits, text) => {
  expect(secondsToFullTime(seconds, digits)).toBe(text)
})

it('gives the parts of a countdown', () => {
  expect(secondsToDhmsCustom(90061)).toEqual({ days: '01', hours: '01', minutes: '01', seconds1: '01' })
  expect(secondsToDhmsCustom(360000, 'hours')).toEqual({ hours: '100', minutes: '00', seconds1: '00' })
  expect(secondsToDhmsCustom(-5)).toEqual({ days: '00', hours: '00', minutes: '00', seconds1: '00' })
})

it.each([
  [3 * 86_400_000 - 1, 'in 3 days'],
  [-86_400_000, 'a day ago'],
  [-4_000_000, 'an hour ago'],
  [-20 * 60_000, '20 minutes ago'],
  [-5_000, 'a minute ago'],
  [-70 * 86_400_000, '2 months ago'],
])('%i ms from now are %s', (ms, text) => {
  expect(fromNow(ms)).toBe(text)
})

it.each([
  [3661, '1 hour, 1 minute, 1 second'],
  [7260, '2 hours, 1 minute, '],
  [59, '59 seconds'],
  [0, ''],
])('tells %d seconds as "%s"', (seconds, text) => expect(secondsToHms(seconds)).toBe(text))

it.each([
  [93_784, '1d 2h '],
  ['86400', '1d '],
  [7380, '2h 3m '],
  [3600, '1h '],
  [65, '1m 5s '],
  [0, ''],
])('%s seconds read "%s"', (seconds, text) => expect(secondsToDh(seconds)).toBe(text))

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

it('writes dates as each language does', () => {
  const time = new Date(2026, 2, 4, 15, 7).getTime()
  const datesFor = (course: string) =>
    [monthAndDay, monthAndYear, wholeDate, dayAndTime].map(write => write(time, text => translate(text, course)))
  expect(datesFor('Spanish')).toEqual(['March 04', 'Mar 2026', 'Mar 04, 2026', 'Wednesday, Mar 04 @ 03:07 pm'])
  expect(datesFor('English-es')).toEqual(['4 de marzo', 'mar 2026', '4 mar 2026', 'miércoles 4 de marzo, 15:07'])
})
