import type { WordRecord } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'
import { ALL, getCategoryRows, getListRows, getShownCount, getTabItems, type StudyRow } from './studyRows'
import { testCourse } from './testCourse'

const writing = { language: 'Spanish', useLetters: false }
const names = (rows: readonly StudyRow[]) => rows.map(({ spanish }) => joinParts(spanish)).join(' ')

/** Answered items of section 3: wrong often, wrong sometimes and never. */
const answered = (spanish: string, correct: number, incorrect: number, more?: Partial<WordRecord>): WordRecord => ({
  type: 'questions',
  which: 'numbers',
  grade: 3,
  english: spanish,
  spanish,
  correct,
  incorrect,
  timesArray: [2000],
  percent: Math.round((100 * correct) / (correct + incorrect)),
  ...more,
})
const fresh: WordRecord = { type: 'questions', which: 'numbers', grade: 3, english: 'new', spanish: 'new', percent: false }
const withAnswers = () => {
  const course = testCourse(3)
  const caption = course.vocabNumbers[3]!.words[0]!
  const words = [caption, fresh, answered('good', 9, 1), answered('bad', 1, 9, { vCorrect: 1, vIncorrect: 0, vPercent: 100, lastSeen: 9 })]
  const vocabNumbers = Array.from({ length: 15 }, (_, place) => ({ words: place === 3 ? words : [] }))
  return testCourse(3, { vocabNumbers })
}

it('lists a section under its caption, the weakest first and never answered items last', () => {
  expect(names(getListRows(withAnswers(), 'numbers', 3, writing))).toBe('Section 3 bad good new')
})

it('keeps the questions of a grammar rule below it', () => {
  const point = (english: string): WordRecord => ({
    type: 'grammar',
    english,
    spanish: english,
    grade: 0,
    sectionHeader: true,
    isPoint: true,
  })
  const asked = (spanish: string, correct: number, incorrect: number) => answered(spanish, correct, incorrect, { type: 'grammar' })
  const words = [point('One'), asked('good', 9, 1), asked('bad', 1, 9), point('Two'), asked('worse', 0, 9)]
  const course = testCourse(0, { vocabGrammar: [{ words }] })
  expect(names(getListRows(course, 'grammar', 0, writing))).toBe('One bad good Two worse')
})

it('parts the words in the reading of a sentence, also where its script has no blanks', () => {
  const words: WordRecord[] = [{ type: 'sentences', english: 'Where now?', spanish: ['いま', 'どこ'], grade: 0 }]
  const course = testCourse(0, { vocabSentences: [{ words }] })
  expect(getListRows(course, 'sentences', 0, { language: 'Japanese', useLetters: true })[0]?.spanish2).toBe('ima doko')
})

it('lists all open sections under one caption, the newest first', () => {
  const rows = getListRows(testCourse(2), 'verbs', ALL, writing)
  expect(names(rows)).toBe('All Vocab - See your worst words verbs2.0 verbs2.1 verbs1.0 verbs1.1 verbs0.0 verbs0.1')
})

it('shows a grammar question by its answer on its own list only', () => {
  const course = testCourse(1)
  const [, own] = getListRows(course, 'grammar', 1, writing)
  expect(own).toMatchObject({ spanish: 'el1', realSpanish: ['el1', 'la', 'los', 'las'] })
  expect(getListRows(course, 'grammar', ALL, writing)[1]).toMatchObject({ spanish: ['el1', 'la', 'los', 'las'] })
})

it('has no rows for an alphabet that the course lacks', () => {
  expect(getListRows(testCourse(1), 'letters', 1, writing)).toEqual([])
})

it.each([
  ['Worst', 'Grade 3', 'bad good new'],
  ['Suggested', 'Grade 3', 'new bad good'],
  ['Speech', 'Grade 3', 'bad new good'],
  ['Last Seen', 'Grade 3', 'new good bad'],
])('orders %s by what the answers have shown, and leaves the course alone', (category, tab, order) => {
  const rows = getCategoryRows(withAnswers(), category, tab, writing).filter(({ which }) => which === 'numbers')
  expect(names(rows)).toBe(order)
  expect(rows.some(row => 'points' in row || row.lastSeen === 0)).toBe(false)
})

it.each([
  ['Worst', 'Verbs', 'verbs1.0 verbs1.1 verbs0.0 verbs0.1'],
  ['Matching', 'Grade 7', 'commonWords7.0 commonWords7.1 commonWords7.2 commonWords7.3 numbers7.0 numbers7.1 verbs7.0 verbs7.1'],
  ['Grammar Packs', 'Estar vs Ser', ''],
  ['Nothing', 'All', ''],
])('gathers for %s on the tab %s', (category, tab, items) => {
  expect(names(getTabItems(testCourse(1), category, tab, writing))).toBe(items)
})

it('gathers packs from all sections, open or not', () => {
  const rows = getTabItems(testCourse(0), 'Vocab Packs', 'Time', writing)
  expect([rows.length, rows.at(-1)?.spanish]).toEqual([30, 'verbs0.0'])
})

it.each([
  ['Worst', 'Verbs', 20, undefined, 20],
  ['Worst', 'Verbs', 250, undefined, 60],
  ['Worst', 'All', 250, undefined, 100],
  ['Worst', 'Verbs', 250, 150, 150],
  ['Worst', 'Verbs', 20, 150, 20],
  ['Vocab Packs', 'Time', 250, undefined, 250],
  ['Speech', 'All', 250, 40, 250],
])('shows of %s on the tab %s with %i items and %s asked for: %i', (category, tab, available, asked, shown) => {
  expect(getShownCount(category, tab, available, asked)).toBe(shown)
})

it('adds a reading to foreign letters beside the course', () => {
  const word: WordRecord = { type: 'questions', which: 'verbs', grade: 0, english: 'cat', spanish: 'кот', percent: false }
  const course = testCourse(0, { vocabVerbs: [{ words: [word] }] })
  expect(getListRows(course, 'verbs', 0, { language: 'Russian', useLetters: true })[0]).toMatchObject({ spanish: 'кот', spanish2: 'kot' })
})
