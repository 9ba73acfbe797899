import type { GradeValue } from '../values'
import type { BookRecord, Section, WordRecord } from './courseRecords'
import { getVocabGrade, isOnRoad, LAST_SECTION } from './grades'

type Sections = readonly Section[] | undefined

/** All items of the sections 0 to `last`. */
export const spliceVocab = (sections: Sections, last: number): WordRecord[] =>
  (sections ?? []).slice(0, last + 1).flatMap(section => section.words)

const listNames = ['commonWords', 'numbers', 'verbs', 'sentences', 'grammar', 'letters'] as const
type VocabLists = Record<(typeof listNames)[number], Section[]>

/** Divides items into lists like those of the course. */
export function createVocabList(items: readonly (WordRecord | null | undefined)[]): VocabLists {
  const emptyList = () => Array.from({ length: LAST_SECTION + 1 }, (): Section => ({ words: [] }))
  const lists = Object.fromEntries(listNames.map(name => [name, emptyList()])) as VocabLists
  for (const item of items) {
    const name = item?.type === 'questions' ? item.which : item?.type
    const list = listNames.find(listName => listName === name)
    if (item && list) lists[list][item.grade]?.words.push(item)
  }
  return lists
}

type Count = number | 'err'
type NewVocab =
  | { noNewVocab: true }
  | { noNewVocab?: undefined; commonWords: Count; numbers: Count; verbs: Count; grammar: Count; sentences: Count; books: number }

/** How much the section of a grade holds. A player with a head start past this grade gets nothing new. */
export function organizeVocab(
  grade: GradeValue,
  hiddenGrade: number,
  commonWords: Sections,
  numbers: Sections,
  verbs: Sections,
  grammar: Sections,
  sentences: Sections,
  books: readonly Pick<BookRecord, 'grade'>[],
  advance: boolean | number = false,
): NewVocab {
  if (!isOnRoad(grade) && hiddenGrade >= grade) return { noNewVocab: true }
  const section = getVocabGrade(grade, advance)
  const count = (sections: Sections): Count => sections?.[section]?.words.length ?? 'err'
  return {
    commonWords: count(commonWords),
    numbers: count(numbers),
    verbs: count(verbs),
    grammar: count(grammar),
    sentences: count(sentences),
    books: books.filter(book => book.grade === section).length,
  }
}

/** The number of items of each section in the given lists together. */
export const getTotalVocabForGrades = (...lists: Sections[]): Record<number, number> =>
  Object.fromEntries(
    Array.from({ length: LAST_SECTION + 1 }, (_, section) => [
      section,
      lists.reduce((total, list) => total + (list?.[section]?.words.length ?? 0), 0),
    ]),
  )
