import { isOnRoad } from '../course/grades'
import { INSTITUTION } from '../levelGates'
import { type GradeKey, gradeKeys } from '../screenKeys'
import type { GradeValue } from '../values'
import type { GradeTeachers } from './schoolRecords'

/** The teachers of every grade, by the grade's key. */
export type Teachers = Readonly<Record<GradeKey, GradeTeachers>>
/** A section of Brightway Road, and how many of its opponents are beaten. Section 0 lies before the road. */
export type RoadPosition = { grade: number; level: number }

export const SECTION_LENGTH = 25
const SPEECH_GRADES = 15
const SPEECH_STARS = 3

const teachers = [
  ['bossOne', 'One'],
  ['bossTwo', 'Two'],
  ['bossThree', 'Three'],
] as const

const getKey = (grade: number): GradeKey | 'unknown' => gradeKeys[grade] ?? 'unknown'

/** The level that a grade asks of the current beast while the beast is below it. */
export function getIsLevelLocked(grade: string | number, beastLevel: number, byNumber = false): number | false {
  const key = byNumber ? getKey(Number(grade)) : grade
  const needed = INSTITUTION[gradeKeys.indexOf(key as GradeKey)]
  return needed !== undefined && beastLevel < needed && needed
}

/** For each teacher of a grade, in order: 1 if beaten. */
export const getStars = (key: GradeKey, grades: Teachers): number[] => teachers.map(([boss]) => (grades[key][boss] ? 0 : 1))

/** The battle with the first teacher of a grade who isn't beaten yet. */
export function getBoss(key: GradeKey, grades: Teachers): `${GradeKey}${'One' | 'Two' | 'Three'}` | '' {
  const next = teachers.find(([boss]) => grades[key][boss])
  return next ? `${key}${next[1]}` : ''
}

export function getBrightwayGrade(grade: GradeValue | ''): RoadPosition {
  if (!grade || !isOnRoad(grade)) return { grade: 0, level: 0 }
  const next = Number(grade.replace(/^\D+/, ''))
  const beaten = Math.max(0, next - 1)
  return { grade: Math.floor(beaten / SECTION_LENGTH) + 1, level: beaten % SECTION_LENGTH }
}

/** How many opponents of a road section are beaten. */
export function getFinished({ grade, level }: RoadPosition, section: number): number {
  if (section === grade) return level
  return section > grade ? 0 : SECTION_LENGTH
}

/** Tells whether all speech teachers are beaten. */
export const checkIfSpeechFinished = (stars: Readonly<Record<string, number>>): boolean =>
  Array.from({ length: SPEECH_GRADES }, (_, grade) => stars[grade]).every(won => won === SPEECH_STARS)
