import { convertGradeToNumber, GRADUATE } from '../../src/rules/course/grades'
import type { GradeValue } from '../../src/rules/values'
import { keyOf } from '../players/players'
import { anything, claimed, course, optional } from '../requests/fields'
import type { Table } from './entries'

/** A player's grade, as the game has it. */
export const grade = claimed<GradeValue>({
  anyOf: [
    { type: 'integer', minimum: 0, maximum: GRADUATE },
    { type: 'string', pattern: '^L\\d+$' },
  ],
})

/** Whoever is on the road competes with the graduates. */
export const contestGrade = (grade: GradeValue): number => Math.min(GRADUATE, convertGradeToNumber(grade))

export type Listed = { language: string; grade: 'all' | number; className?: unknown }
export const listedFields = { language: course, grade: { enum: ['all', GRADUATE] } as const, className: optional(anything) }

/** Whom a list is to show: a class, or the graduates. Nobody, where there is no class. */
export function whoIsListed({ grade, className }: Listed): Pick<Table, 'grade' | 'classKey'> | undefined {
  if (grade !== 'all') return { grade }
  const classKey = keyOf(className)
  return classKey ? { classKey } : undefined
}
