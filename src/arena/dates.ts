import type { ServerTime } from '../rules/records'

/** The server's times are milliseconds, as a number or as text, or a date written out. */
const dateOf = (time: ServerTime): Date => new Date(Number.isNaN(Number(time)) ? time : Number(time))

const write = (form: Intl.DateTimeFormatOptions) => (time?: ServerTime) => {
  const date = time === undefined ? undefined : dateOf(time)
  return date && !Number.isNaN(date.getTime()) ? date.toLocaleDateString('en-US', form) : ''
}

/** "May 01" */
export const dayAndMonth = write({ month: 'long', day: '2-digit' })
/** "Jan 05, 2024" */
export const wholeDate = write({ month: 'short', day: '2-digit', year: 'numeric' })
/** "Jan 2024" */
export const monthAndYear = write({ month: 'short', year: 'numeric' })
