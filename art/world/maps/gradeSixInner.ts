import { hall } from './floors'

/** The hall in the crowns: leaves. */
export const gradeSixInner = hall({
  name: 'gradeSixInner',
  grade: 'gradeSix',
  level: 6,
  title: 'Grade 6 Institution',
  out: ['skyTrees', '26,3'],
  who: ['latina', 'viking', 'armor'],
})
