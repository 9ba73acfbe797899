import { DAY, STILL_COUNTS } from '../../src/rules/clock'

/** A day, week or month of the server's time. It ends at the very moment at which the next one begins. */
export type Period = { id: number; start: number; end: number }

/** The first Monday of the clock. */
const FIRST_WEEK = 4 * DAY

const slice =
  (first: number, length: number) =>
  (id: number): Period => ({ id, start: first + id * length, end: first + (id + 1) * length })
export const day = slice(0, DAY)
export const week = slice(FIRST_WEEK, 7 * DAY)
export const month = (id: number): Period => ({ id, start: Date.UTC(0, id), end: Date.UTC(0, id + 1) })

export const dayOf = (now: number): Period => day(Math.floor(now / DAY))
export const weekOf = (now: number): Period => week(Math.floor((now - FIRST_WEEK) / (7 * DAY)))
/** Months count from the first one of 1900. */
export const monthOf = (now: number): Period => month((new Date(now).getUTCFullYear() - 1900) * 12 + new Date(now).getUTCMonth())

/** The period that the game names by a time of it: the running one, or the last one while its latest results still count. */
export function countedFor(periodOf: (time: number) => Period, named: string | undefined, now: number): Period {
  const running = periodOf(now)
  const last = periodOf(running.start - 1)
  const time = Date.parse(named ?? '')
  return now < running.start + STILL_COUNTS && time >= last.start && time < last.end ? last : running
}

/** How much of the period has passed, from 0 to 1. */
export const shareOver = ({ start, end }: Period, now: number): number => Math.min(1, Math.max(0, (now - start) / (end - start)))

/** Sides that change at the end of every period: one is being filled while the other one holds what has ended. */
export const isA = ({ id }: Period): boolean => id % 2 === 0

/** "week 2922": how the tables name a period. */
export const nameOf = (kind: 'day' | 'week' | 'month', { id }: Period): string => `${kind} ${id}`
