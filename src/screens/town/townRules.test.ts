import type { CollarRecord } from '../../rules/beasts/beastRecords'
import { getCollars, removeCollars } from '../../rules/beasts/collars'
import { getCurrentConversation, isCorrectAnswer } from './conversations'

it.each([
  ['¡HOLA, cómo estás hoy', true],
  ['hola como estas', true],
  ['hola, como', false],
])('%s: %s', (typed, isRight) => expect(isCorrectAnswer(typed, ['hola, como estas', 'hola como estás'])).toBe(isRight))

it.each([
  { grade: 0, finished: [false, false], next: { index: 0, collected: false } },
  { grade: 0, finished: [true, false], next: { index: 0, collected: true } },
  { grade: 1, finished: [false, true, false], next: { index: 0, collected: false } },
  { grade: 2, finished: [true, false, false], next: { index: 1, collected: false } },
  { grade: 9, finished: [true, true, true, true, false], next: { index: 3, collected: true } },
])('grade $grade, finished $finished', ({ grade, finished, next }) => expect(getCurrentConversation(grade, finished)).toEqual(next))

it('sells the collars that nobody wears', () => {
  const collar = (id: number, name: string): CollarRecord => ({ id, name, attack: 1, life: 1, rarity: 1, info: '' })
  const collars = [collar(1, 'Fur Collar'), collar(2, 'Feather Collar'), collar(3, 'Feather Collar'), collar(4, 'Feather Collar')]
  const worn = [{}, { id: 3 }]
  expect(getCollars(collars, ...worn).map(({ name, count }) => [name, count])).toEqual([
    ['Feather Collar', 2],
    ['Fur Collar', 1],
  ])
  const left = (count: number) => removeCollars(collars, 'Feather Collar', count, ...worn).map(({ id }) => id)
  expect(left(1)).toEqual([1, 3, 4])
  expect(left(3)).toEqual([1, 3])
})
