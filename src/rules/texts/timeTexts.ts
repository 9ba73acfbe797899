import { now, SECOND } from '../clock'

const twoDigits = (part: number) => String(part).padStart(2, '0')

/** Whole days, hours, minutes and seconds. */
function splitSeconds(seconds: number) {
  const whole = Math.floor(seconds)
  return {
    days: Math.floor(whole / 86_400),
    hours: Math.floor((whole % 86_400) / 3600),
    minutes: Math.floor((whole % 3600) / 60),
    seconds: whole % 60,
  }
}

/** "1d 2h 5s ": parts that are 0 are left out, and every part ends in a blank. */
export function secondsToDhms(time: number | string): string {
  const { days, hours, minutes, seconds } = splitSeconds(Number(time))
  const parts: [number, string][] = [
    [days, 'd '],
    [hours, 'h '],
    [minutes, 'm '],
    [seconds, 's '],
  ]
  return parts.map(([amount, unit]) => (amount > 0 ? amount + unit : '')).join('')
}

/** The two largest units of a time, each followed by a blank: "1d 2h ". */
export function secondsToDh(time: number | string): string {
  const seconds = Number(time)
  const part = (unit: number, size: number, letter: string) => {
    const count = Math.floor((seconds % unit) / size)
    return count > 0 ? `${count}${letter} ` : ''
  }
  const days = part(Number.POSITIVE_INFINITY, 86_400, 'd')
  const hours = part(86_400, 3600, 'h')
  const minutes = part(3600, 60, 'm')
  if (days) return days + hours
  return hours ? hours + minutes : minutes + part(60, 1, 's')
}

/** "2 hours, 1 minute, ": parts of 0 are left out, and the text keeps the comma of its last part. */
export function secondsToHms(seconds: number | undefined): string {
  if (!seconds || seconds < 0) return ''
  const part = (amount: number, name: string, end: string) => (amount > 0 ? `${amount} ${name}${amount === 1 ? '' : 's'}${end}` : '')
  const hours = Math.floor(seconds / 3600)
  const minutes = Math.floor((seconds % 3600) / 60)
  return part(hours, 'hour', ', ') + part(minutes, 'minute', ', ') + part(Math.floor(seconds % 60), 'second', '')
}

const count = (number: number, unit: string) => `${number} ${unit}${number === 1 ? '' : 's'}`

/** "2 minutes and 5 seconds", "40 seconds". */
export function getMinutesSeconds(seconds: number): string {
  const minutes = Math.floor(seconds / 60)
  const rest = count(seconds % 60, 'second')
  return minutes > 0 ? `${count(minutes, 'minute')} and ${rest}` : rest
}

/** A race time: "1:05.4". A minute of 0 is left out even after an hour. The time 9999 stands for a race without a finish. */
export function secondsToFullTime(time: number | string | null | undefined, digits = 1): string {
  if (!time) return ''
  if (['9999', '9999.000'].includes(String(time))) return 'N/A'

  // Rounded as a whole, so that 12.96 reads 13.0 and not 12.0.
  const rounded = Number(time).toFixed(digits)
  const { days, hours, minutes, seconds } = splitSeconds(Number(rounded))
  const before = [days, hours, minutes].filter(part => part > 0).map(part => `${part}:`)
  const isShort = Number(rounded) <= 10 && seconds > 0
  const fraction = rounded.split('.')[1]
  return `${before.join('')}${isShort ? seconds : String(seconds).padStart(2, '0')}${fraction ? `.${fraction}` : ''}`
}

type CountdownParts = { days: string; hours: string; minutes: string; seconds1: string }

/** The parts of a countdown, each of at least two digits. In the mode "hours" the days count as hours. */
export function secondsToDhmsCustom(time: number | string): CountdownParts
export function secondsToDhmsCustom(time: number | string, mode: 'hours' | undefined): Omit<CountdownParts, 'days'> & { days?: string }
export function secondsToDhmsCustom(time: number | string, mode?: 'hours'): Omit<CountdownParts, 'days'> & { days?: string } {
  const { days, hours, minutes, seconds } = splitSeconds(Math.max(Number(time) || 0, 0))
  const rest = { minutes: twoDigits(minutes), seconds1: twoDigits(seconds) }
  return mode === 'hours' ? { hours: twoDigits(hours + days * 24), ...rest } : { days: twoDigits(days), hours: twoDigits(hours), ...rest }
}

/** Whole seconds until a time; 0 for one that is past or missing. */
export const returnSecondsFromTime = (end: number | null | undefined, time = now()): number =>
  end ? Math.max(0, Math.round((end - time) / SECOND)) : 0

const units = [
  { seconds: 365 * 86_400, one: 'a year', many: 'years' },
  { seconds: 30 * 86_400, one: 'a month', many: 'months' },
  { seconds: 86_400, one: 'a day', many: 'days' },
  { seconds: 3600, one: 'an hour', many: 'hours' },
  { seconds: 60, one: 'a minute', many: 'minutes' },
]

/** "in 3 days", "an hour ago": in the largest unit that fits, at least a minute. */
export function fromNow(ms: number): string {
  const seconds = Math.abs(ms) / SECOND
  const unit = units.find(unit => seconds >= unit.seconds)
  const count = unit ? Math.round(seconds / unit.seconds) : 1
  const time = unit && count > 1 ? `${count} ${unit.many}` : (unit?.one ?? 'a minute')
  return ms < 0 ? `${time} ago` : `in ${time}`
}

const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday']
const months = [
  ...['January', 'February', 'March', 'April', 'May', 'June'],
  ...['July', 'August', 'September', 'October', 'November', 'December'],
]
type Translate = (text: string) => string

/** Fills a pattern such as "{month} {day}", which each language has its own way to order. */
function writeDate(time: number, pattern: string, translate: Translate): string {
  const date = new Date(time)
  const hours = date.getHours()
  const month = translate(months[date.getMonth()] ?? '')
  const parts: Record<string, string | number> = {
    weekday: translate(`${weekdays[date.getDay()]},`),
    month,
    mon: month.slice(0, 3),
    day: twoDigits(date.getDate()),
    dayOfMonth: date.getDate(),
    year: date.getFullYear(),
    time: `${twoDigits(hours % 12 || 12)}:${twoDigits(date.getMinutes())} ${hours < 12 ? 'am' : 'pm'}`,
    time24: `${hours}:${twoDigits(date.getMinutes())}`,
  }
  return translate(pattern).replace(/\{(\w+)\}/g, (_, part) => String(parts[part]))
}

/** "June 08", where the player is. */
export const monthAndDay = (time: number, translate: Translate): string => writeDate(time, '{month} {day}', translate)

/** "Jan 2024" */
export const monthAndYear = (time: number, translate: Translate): string => writeDate(time, '{mon} {year}', translate)

/** "Jan 05, 2024" */
export const wholeDate = (time: number, translate: Translate): string => writeDate(time, '{mon} {day}, {year}', translate)

/** "Monday, Mar 04 @ 03:07 pm", where the player is. */
export const dayAndTime = (time: number, translate: Translate): string =>
  Number.isNaN(new Date(time).getTime()) ? '' : writeDate(time, '{weekday} {mon} {day} @ {time}', translate)
