import { DAY, HOUR, MINUTE } from '../../src/rules/clock'
import type { Settings } from '../settings'
import { type Track, tracks } from './events'

type Rules = Pick<Settings, 'verbathlonMinutes'>

/** Seven days: six preliminaries and the final. */
export type EventWeek = { id: number; start: number; day: number; end: number }
/** One run of a track: it can be joined from `opens` to `begins`, and counts from `counts` on. */
type Run = { cycle: number; opens: number; begins: number; counts: number }

const DAYS = 7
/** Weeks begin on Mondays at noon: until then the results of the final stand. */
const FIRST = 4 * DAY + 12 * HOUR

export function eventWeek(id: number, { verbathlonMinutes }: Rules): EventWeek {
  const day = verbathlonMinutes * MINUTE
  const start = FIRST + id * DAYS * day
  return { id, start, day, end: start + DAYS * day }
}
export const eventWeekAt = (now: number, rules: Rules): EventWeek =>
  eventWeek(Math.floor((now - FIRST) / (DAYS * rules.verbathlonMinutes * MINUTE)), rules)

/** Hours after noon. On the weekend it is earlier, and the second track follows the first. */
const hoursOf = (cycle: number, track: Track) => (cycle < 5 ? 10 : 6) + (track === 'reg' ? 0.5 : 0)

export function runOf({ start, day }: EventWeek, track: Track, cycle: number): Run {
  const morning = start + cycle * day
  // Days that are shorter for a trial leave more of their time for joining.
  const opens = day === DAY ? morning + hoursOf(cycle, track) * HOUR : morning + day * (track === 'bw' ? 0.1 : 0.5)
  const begins = opens + Math.min(10 * MINUTE, 0.35 * day)
  return { cycle, opens, begins, counts: begins + Math.min(5 * MINUTE, 0.1 * day) }
}

/** The run of the week that is on or comes next; after the final that one stays. */
export function runAt(week: EventWeek, track: Track, now: number): Run {
  for (let cycle = 0; cycle < DAYS - 1; cycle++) {
    const run = runOf(week, track, cycle)
    if (now < run.begins) return run
  }
  return runOf(week, track, DAYS - 1)
}

export const isRunOpen = ({ opens, begins }: Run, now: number): boolean => now >= opens && now < begins

/** When the next run of a track can be joined, or the open one begins. It is always ahead. */
export function nextRun(week: EventWeek, track: Track, now: number, rules: Rules): number {
  const { opens, begins } = runAt(week, track, now)
  if (now < opens) return opens
  return now < begins ? begins : runOf(eventWeek(week.id + 1, rules), track, 0).opens
}

/** The races as the main menu announces them. While a run can be joined, its badge shows. */
export function raceSchedule(now: number, rules: Rules) {
  const week = eventWeekAt(now, rules)
  const runs = [week, eventWeek(week.id + 1, rules)]
    .flatMap(week => tracks.flatMap(track => Array.from({ length: DAYS }, (_, cycle) => runOf(week, track, cycle))))
    .sort((one, other) => one.opens - other.opens)
  const open = runs.find(run => isRunOpen(run, now))
  const [next, second] = runs.filter(({ opens }) => opens > now)
  const shown = open ?? next!
  return {
    phase: open ? 'waiting' : 'started',
    badge_start: shown.opens,
    badge_end: shown.begins,
    next_run_timestamp: next!.opens,
    ...(next!.cycle === second!.cycle && { second_run: second!.opens }),
  }
}
