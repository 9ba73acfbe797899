import { hall } from './floors'

/** The school's first hall: where the way to the Institution is won. */
export const entranceInner = hall({
  name: 'entranceInner',
  grade: 'entrance',
  level: 0,
  title: 'Institution',
  looking: 'down',
  out: ['entrance', '10,5'],
  who: ['brunette-red', 'shaved-bearded', 'blackhair-female'],
})
