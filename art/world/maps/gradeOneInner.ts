import { hall } from './floors'

/** The hall of the village school: blossoms. */
export const gradeOneInner = hall({
  name: 'gradeOneInner',
  grade: 'gradeOne',
  level: 1,
  title: 'Grade 1 Institution',
  out: ['gradeOne', '19,18'],
  who: ['redhead-female-teacher', 'peasant-female', 'blonde'],
})
