import { MINUTE } from '../../src/rules/clock'
import { weeklyTypeOf } from '../calendar/events'
import { weekOf } from '../calendar/periods'

/**
 * An exam is taken from its start on, and from `closes` to `end` its results stand. Who began in time may hand in until `final`:
 * only then the places are sure.
 */
export type Exam = { start: number; closes: number; final: number; end: number; isWeekly: boolean }

const GRACE = 5 * MINUTE

/** All grades follow one clock. Both phases last equally long, and one begins at the very moment at which the other ends. */
export function examAt(now: number, phase: number): Exam {
  const start = now - (now % (2 * phase))
  const closes = start + phase
  return {
    start,
    closes,
    final: closes + Math.min(GRACE, phase / 2),
    end: closes + phase,
    isWeekly: weeklyTypeOf(weekOf(start)) === 'exams',
  }
}

export const isOpen = ({ closes }: Exam, now: number): boolean => now < closes
