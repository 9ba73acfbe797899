import { extractNumber } from '../texts/numberTexts'
import type { GradeValue } from '../values'

/** The last grade of the Institution. Road stages count on from here. */
const LAST_GRADE = 8

/** The grade, as a number, of whoever has left the Institution. */
export const GRADUATE = 9

/** The last of a course's fifteen vocabulary sections. */
export const LAST_SECTION = 14

export const isOnRoad = (grade: GradeValue | null | undefined): grade is `L${number}` => typeof grade === 'string'

/** One number that orders all grades: 0 to 8 in the Institution, 9 for "L1". */
export function convertGradeToNumber(grade: GradeValue | null | undefined): number {
  if (isOnRoad(grade)) return LAST_GRADE + extractNumber(grade)
  return grade ?? 0
}

export const convertGradeToString = (gradeNumber: number | string): GradeValue =>
  Number(gradeNumber) > LAST_GRADE ? `L${Number(gradeNumber) - LAST_GRADE}` : Number(gradeNumber)

/** A grade that came as the text of its number belongs to the Institution all the same. */
const institutionGrade = (grade: GradeValue | string): number | undefined =>
  typeof grade === 'number' || !grade.includes('L') ? Number(grade) : undefined

export function getLevel(grade: GradeValue | string | null | undefined): string {
  if (typeof grade !== 'number' && typeof grade !== 'string') return ''
  const inInstitution = institutionGrade(grade)
  if (inInstitution === undefined) return extractNumber(String(grade)) < 100 ? 'Conversational' : 'Fluent'
  if (inInstitution < 3) return 'Beginner'
  return inInstitution < 6 ? 'Intermediate' : 'Advanced'
}

/** How far the player has come within the level that `getLevel` names. */
export function getLevelPercentage(grade: GradeValue | string | null | undefined): number {
  if (typeof grade !== 'number' && typeof grade !== 'string') return 0
  const inInstitution = institutionGrade(grade)
  return inInstitution === undefined ? Math.min(extractNumber(String(grade)), 100) : Math.floor(((inInstitution % 3) / 3) * 100)
}

/** The vocabulary section of a grade: a road value opens one more every 25 stages. With `advance`, the section after it, but never the last one. */
export function getVocabGrade(grade: GradeValue, advance: boolean | number = false): number {
  const step = advance ? 1 : 0
  if (!isOnRoad(grade)) return grade + step
  const section = Math.min(LAST_GRADE + Math.ceil(extractNumber(grade) / 25), LAST_SECTION)
  return section + step < LAST_SECTION ? section + step : section
}

/** The last section that the player's progress or head start has opened. */
export const getOpenSection = (grade: GradeValue, hiddenGrade: number): number =>
  isOnRoad(grade) ? getVocabGrade(grade) : Math.max(grade, hiddenGrade)

/** Below 45 three steps make a speech grade, from there on the speech road begins. */
export function translateSpeechLevel(level: number | null | undefined): string {
  if (!level) return '-'
  if (level < 45) return `${Math.floor(level / 3)}-${level % 3}`
  return `L${Math.max(1, level - 45)}`
}
