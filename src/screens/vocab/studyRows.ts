import { romanizeWord } from '../../questions/romanizer'
import type { WordRecord } from '../../rules/course/courseRecords'
import type { StudyCategory } from '../../rules/school/schoolRecords'
import { chooseAllVocab, chooseBrightwayVocab, chooseSelectedGrade, type StudyCourse } from './chooseVocab'
import { addHeader } from './itemLists'
import { sortByLastIncorrect, sortByLastSeen, sortByMastery, sortByPercent, sortBySpeed, sortBySuggested } from './vocabOrders'

/** A course item in a study list. */
export type StudyRow = WordRecord & {
  /** The four options of a grammar question, the right one first. */
  realSpanish?: string | string[]
}

/** How the rows are written. */
export type Writing = {
  language: string
  /** Texts in a foreign alphabet get a reading in Latin letters. */
  useLetters: boolean
}

/** The tab that holds every open section of a list. */
export const ALL = 100

/** The row of an item. The course itself stays as it is: whatever a list needs besides goes into a copy. */
function prepare(item: WordRecord, { language, useLetters }: Writing, onlyAnswer: boolean): StudyRow {
  const isGrammar = item.type === 'grammar'
  const answer = Array.isArray(item.spanish) ? item.spanish[0] : item.spanish
  // Scripts without blanks get them from the parts of the sentence.
  const parts = isGrammar ? [answer ?? ''] : [item.spanish].flat()
  const reading =
    useLetters && !item.spanish2
      ? parts
          .map(part => romanizeWord(part, language))
          .join(' ')
          .replace(/\s+/g, ' ')
          .trim()
      : ''
  if (!isGrammar) return reading ? { ...item, spanish2: reading } : item
  return {
    ...item,
    ...(reading && { spanish2: reading }),
    spanish: onlyAnswer ? (answer ?? '') : item.spanish,
    realSpanish: item.spanish,
  }
}

type Order = (rows: StudyRow[]) => readonly WordRecord[]

/** Orders may note their points on the rows they are given: they get copies, and the list keeps its own rows. */
function inOrder(rows: readonly StudyRow[], order: Order): StudyRow[] {
  const copies = new Map<WordRecord, StudyRow>(rows.map(row => [{ ...row }, row]))
  return order([...copies.keys()]).map(copy => copies.get(copy)!)
}

const byPercent: Order = rows => sortByPercent(rows)
/** The captions of the section first. The questions of a grammar rule stay together below it. */
function headersFirst(rows: readonly StudyRow[]): StudyRow[] {
  const groups: StudyRow[][] = [[]]
  for (const row of rows) {
    if (row.isPoint) groups.push([row])
    else if (!row.sectionHeader) groups.at(-1)!.push(row)
  }
  const inGroup = (group: StudyRow[]) => [...group.filter(row => row.isPoint), ...inOrder(getItems(group), byPercent)]
  return [...rows.filter(row => row.sectionHeader && !row.isPoint), ...groups.flatMap(inGroup)]
}

/** A tab of a plain list: one section, or all that are open. The weakest items come first. */
export function getListRows(course: StudyCourse, screen: string, section: number, writing: Writing): StudyRow[] {
  if (section === ALL) return headersFirst(chooseAllVocab(course, course.vocabGrade, screen).map(item => withOptions(item)))
  const items = chooseSelectedGrade(course, section, screen)
  return headersFirst(items.map(item => prepare(item, writing, screen === 'grammar')))
}

const withOptions = (item: WordRecord): StudyRow => (item.type === 'grammar' ? { ...item, realSpanish: item.spanish } : item)

/** The items behind a tab of a category, neither ordered nor cut. */
export const getTabItems = (course: StudyCourse, category: string, tab: string, writing: Writing): StudyRow[] =>
  chooseBrightwayVocab(course, category, tab).map(item => prepare(item, writing, false))

/** These show a part of what there is, as much as the player wants. */
const measured = new Map<string, Order>([
  ['Worst', byPercent],
  ['Matching', byPercent],
  ['Slowest', sortBySpeed],
  ['Suggested', sortBySuggested],
  ['Vocab Mastery', sortByMastery],
  ['Last Seen', sortByLastSeen],
  ['Last Incorrect', sortByLastIncorrect],
])
const spoken = ['Speech', 'Hands Free']
const SHOWN = 60
const SHOWN_OF_ALL = 100

/** All items of a category's tab in its order. */
export function getCategoryRows(course: StudyCourse, category: string, tab: string, writing: Writing): StudyRow[] {
  const order: Order = spoken.includes(category) ? rows => sortByPercent(rows, true) : (measured.get(category) ?? byPercent)
  return inOrder(getTabItems(course, category, tab, writing), order)
}

/** How many of them are shown. Speaking lists aren't cut. */
export function getShownCount(category: string, tab: string, available: number, asked?: number): number {
  if (spoken.includes(category)) return available
  const usual = measured.has(category) ? (tab === 'All' ? SHOWN_OF_ALL : SHOWN) : available
  return Math.min(asked ?? usual, available)
}

/** The rows of a tab under the category's description. */
export const withInfo = ({ info }: Pick<StudyCategory, 'info'>, rows: readonly StudyRow[]): StudyRow[] => addHeader(rows, info)

export const getItems = (rows: readonly StudyRow[]): StudyRow[] => rows.filter(row => !row.sectionHeader)
