import { MINUTE } from '../../src/rules/clock'
import { weeklyTypeOf } from '../calendar/events'
import { weekOf } from '../calendar/periods'
import type { Settings } from '../settings'

type Contest = 'exams' | 'theLeague'

/**
 * Exams and the League come again and again. Players take part from the start of a round until it closes, and from then to its end the
 * results stand. Who began in time may hand in until `final`: only then the places are sure.
 */
export type Round = { contest: Contest; start: number; closes: number; final: number; end: number; isWeekly: boolean }

const GRACE = 5 * MINUTE

/** All grades follow one clock. A round begins at the very moment at which the last one ends. */
function roundAt(contest: Contest, now: number, open: number, results: number): Round {
  const start = now - (now % (open + results))
  const closes = start + open
  return {
    contest,
    start,
    closes,
    final: closes + Math.min(GRACE, results / 2),
    end: closes + results,
    isWeekly: weeklyTypeOf(weekOf(start)) === contest,
  }
}

/** An exam can be taken as long as its results stand. */
export function examAt(now: number, { examMinutes }: Pick<Settings, 'examMinutes'>): Round {
  const phase = examMinutes * MINUTE
  return roundAt('exams', now, phase, phase)
}

/** By day the League fights, and in the last hours the results stand. As its rounds divide the day, none goes on beyond midnight. */
export function leagueAt(now: number, { leagueMinutes }: Pick<Settings, 'leagueMinutes'>): Round {
  const results = (leagueMinutes * MINUTE) / 6
  return roundAt('theLeague', now, 5 * results, results)
}

export const isRoundOpen = ({ closes }: Round, now: number): boolean => now < closes
