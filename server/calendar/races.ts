import { DAY, HOUR, MINUTE } from '../../src/rules/clock'
import { dayOf } from './periods'

/** The two runs of each day, and how long one can be joined. */
const runs = [15 * HOUR, 20 * HOUR]
const OPEN = 10 * MINUTE

/** The races of the Verbathlon as the main menu announces them. While a run is open, its badge shows. */
export function raceSchedule(now: number) {
  const today = dayOf(now).start
  const starts = [...runs, ...runs.map(time => time + DAY)].map(time => today + time)
  const open = starts.find(start => now >= start && now < start + OPEN)
  const next = starts.find(start => start > now)!
  const isFirst = (next - today) % DAY === runs[0]
  return {
    phase: open ? 'waiting' : 'started',
    badge_start: open ?? next,
    badge_end: (open ?? next) + OPEN,
    next_run_timestamp: next,
    ...(isFirst && { second_run: next - runs[0]! + runs[1]! }),
  }
}
