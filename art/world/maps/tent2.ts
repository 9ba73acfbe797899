import { put, tent } from './floors'

/** The school in the caves: striped cloth with a flame, dummies to practise on. */
export const tent2 = tent({
  name: 'tent2',
  look: 'flame',
  title: 'Grade 7 Institution',
  out: ['emberCaves', '23,19'],
  prize: ['potions1', 'potnI'],
  school: { grade: 'gradeSeven', level: 7, who: ['greenhair-female', 'bandit-female', 'candy'] },
  cells: {
    ...put('assets', 2, 19, 'in2088S'),
    ...put('assetsAbove', 1, 19, 'in2072S'),
    ...put('assets', 2, 15, 'ex040S'),
    ...put('assets', 3, 15, 'ex056S'),
    ...put('assets', 2, 17, 'ex040S'),
    ...put('assets', 3, 17, 'ex056S'),
  },
})
