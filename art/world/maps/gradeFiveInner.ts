import { hall } from './floors'

/** The hall in the lodge: snow. */
export const gradeFiveInner = hall({
  name: 'gradeFiveInner',
  grade: 'gradeFive',
  level: 5,
  title: 'Grade 5 Institution ',
  out: ['yetisRavine', '8,2'],
  who: ['asian', 'asian-female', 'adventurer'],
})
