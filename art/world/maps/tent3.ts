import { put, tent } from './floors'

/** The school on the beach: striped cloth with a shell. */
export const tent3 = tent({
  name: 'tent3',
  look: 'shell',
  title: 'Grade 3 Institution',
  out: ['beach', '8,1'],
  prize: ['coins19', 'coinI'],
  school: { grade: 'gradeThree', level: 3, who: ['mexican', 'brown', 'longhair'] },
  cells: { ...put('assets', 2, 19, 'in2088S'), ...put('assetsAbove', 1, 19, 'in2072S') },
})
