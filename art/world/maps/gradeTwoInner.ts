import { reward } from '../compile/cells'
import { hall, joined, put, roomy } from './floors'

/** The hall in the hollow tree: mushrooms. */
export const gradeTwoInner = hall({
  name: 'gradeTwoInner',
  grade: 'gradeTwo',
  level: 2,
  title: 'Grade 2 Institution ',
  out: ['whisperInstitute', '16,13'],
  who: ['trader-black', 'redhead-female', 'fancy'],
  cells: joined(roomy, put('assets', 2, 26, 'foodI'), put('tiles', 10, 0, 'in074S in075S'), put('tiles', 11, 0, 'in048S in049S')),
  data: reward(2, 26, 'food2'),
})
