import { type GradeKey, gradeKeys } from '../screenKeys'
import type { GradeTeachers } from './schoolRecords'

/** Where the player's game keeps the teachers of a grade. */
type TeachersField = 'entrance0' | Exclude<GradeKey, 'entrance'>
type Boss = 'bossOne' | 'bossTwo' | 'bossThree'

const bosses: readonly Boss[] = ['bossOne', 'bossTwo', 'bossThree']

export const teachersField = (grade: GradeKey): TeachersField => (grade === 'entrance' ? 'entrance0' : grade)
export const teachersFields = gradeKeys.map(teachersField)

/** The grade and the teacher that a battle's key names ("gradeTwoOne"). A grade's bare key stands for its third teacher. */
export function readTeacherKey(key: string): { grade: GradeKey; teacher: Boss } | undefined {
  const grade = gradeKeys.find(name => key.includes(name))
  if (!grade) return undefined
  const rest = key.replace(grade, '')
  return { grade, teacher: rest === 'One' ? 'bossOne' : rest === 'Two' ? 'bossTwo' : 'bossThree' }
}

export const countBeaten = (grade: GradeTeachers): number => bosses.filter(boss => !grade[boss]).length

export type TeacherProgress = { isCurrentFinished: boolean; willFinishNow: boolean; totalFinished: number }

/** How far a grade has come, and whether a win against this teacher would finish it. */
export function getTeacherProgress(grade: GradeTeachers | undefined, teacher: Boss): TeacherProgress {
  if (!grade) return { isCurrentFinished: false, willFinishNow: false, totalFinished: 0 }
  return {
    isCurrentFinished: !grade[teacher],
    willFinishNow: countBeaten({ ...grade, [teacher]: false }) === bosses.length,
    totalFinished: countBeaten(grade),
  }
}

/** The grade that a player reaches whose teachers these are: every grade with all three beaten is behind. 9 stands for the road. */
export function getReachedGrade(grade: number, fields: Readonly<Record<TeachersField, GradeTeachers>>): number {
  let reached = grade
  for (const key of gradeKeys.slice(grade)) {
    if (countBeaten(fields[teachersField(key)]) < bosses.length) break
    reached++
  }
  return reached
}
