import type { Operations } from '../../game/game'
import type { TeacherKey } from '../../rules/screenKeys'
import { gradeKeys } from '../../rules/screenKeys'

type Check = Operations['checkIfTeacherFinished']

/** The three teachers of an Institution section, in the order in which they are fought. A road has none. */
export function getTeachers(section: number, checkIfTeacherFinished: Check): { key: TeacherKey; isBeaten: boolean }[] {
  const grade = gradeKeys[section]
  if (!grade) return []
  return (['One', 'Two', 'Three'] as const).map(name => {
    const key = `${grade}${name}` as const
    return { key, isBeaten: !!checkIfTeacherFinished(key)?.isCurrentFinished }
  })
}

/** The first of them who isn't beaten yet, and which one that is. */
export function getNextTeacher(section: number, checkIfTeacherFinished: Check): { key: TeacherKey; boss: number } | undefined {
  const teachers = getTeachers(section, checkIfTeacherFinished)
  const place = teachers.findIndex(({ isBeaten }) => !isBeaten)
  const next = teachers[place]
  return next && { key: next.key, boss: place + 1 }
}
