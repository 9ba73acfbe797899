import { hall } from './floors'

/** The hall of the white city: crystals. */
export const gradeEightInner = hall({
  name: 'gradeEightInner',
  grade: 'gradeEight',
  level: 8,
  title: 'Grade 8 Institution',
  looking: 'down',
  out: ['town', '32,7'],
  who: ['black-teacher', 'redhead-peasant', 'sorceress'],
})
