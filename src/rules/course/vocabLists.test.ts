/*
 * Tests how items are dealt into sections, joined again and counted. The shared `list` makes sums
 * easy to follow, since a section's number is also its size.
 */
import type { Section, WordRecord } from './courseRecords'
import { createVocabList, getTotalVocabForGrades, organizeVocab, spliceVocab } from './vocabLists'

const item = (more: Partial<WordRecord>): WordRecord => ({ type: 'questions', english: 'one', spanish: 'uno', grade: 0, ...more })
const section = (count: number): Section => ({ words: Array.from({ length: count }, () => item({})) })
/** Section 4 has 4 items, section 9 has 9. */
const list = Array.from({ length: 15 }, (_, grade) => section(grade))

it('divides items into fifteen sections of six lists', () => {
  const verb = item({ which: 'verbs', grade: 14 })
  const number = item({ which: 'numbers' })
  const question = item({ type: 'grammar', grade: 3 })
  // Three entries land nowhere: the null, the verb whose grade 99 has no section, and the plain
  // question without `which`.
  const lists = createVocabList([verb, null, number, question, item({ grade: 99, which: 'verbs' }), item({})])
  expect(Object.values(lists).map(({ length }) => length)).toEqual([15, 15, 15, 15, 15, 15])
  // Numbers come before verbs and grammar since the lists are joined in the order of their names
  // in the code, not that of the input.
  expect(Object.values(lists).flatMap(sections => spliceVocab(sections, 14))).toEqual([number, verb, question])
  expect([lists.verbs[14], lists.numbers[0], lists.grammar[3]]).toEqual([verb, number, question].map(word => ({ words: [word] })))
})

it('joins the sections up to the given one', () => {
  // Up to section 3 there are 0 + 1 + 2 + 3 = 6 items; 99 is past the end and takes all fifteen
  // sections, 105 items.
  expect([0, 3, 99].map(last => spliceVocab(list, last).length)).toEqual([0, 6, 105])
  expect(spliceVocab(undefined, 3)).toEqual([])
  expect(getTotalVocabForGrades(list, list, undefined, [section(1)])).toMatchObject({ 0: 1, 1: 2, 14: 28 })
})

it('counts what a grade unlocks past the head start', () => {
  const books = [{ grade: 4 }, { grade: 4 }, { grade: 9 }]
  // The head start is grade 3, so grade 3 itself brings nothing new. The sentences stop at section
  // 4, which is why L1, read as section 9, gives 'err' for them; with `advance` it reads section
  // 10.
  const unlocked = (grade: number | `L${number}`, advance = false) =>
    organizeVocab(grade, 3, list, list, list, list, list.slice(0, 5), books, advance)
  expect(unlocked(3)).toEqual({ noNewVocab: true })
  expect(unlocked(4)).toEqual({ commonWords: 4, numbers: 4, verbs: 4, grammar: 4, sentences: 4, books: 2 })
  expect(unlocked('L1')).toEqual({ commonWords: 9, numbers: 9, verbs: 9, grammar: 9, sentences: 'err', books: 1 })
  expect(unlocked('L1', true)).toMatchObject({ verbs: 10, books: 0 })
})
