/*
 * Shortens a history of wrong answers against a small course and reads it back, expecting the same
 * items again. Entries that the course cannot restore must survive both ways unchanged.
 */
import type { CourseList, WordRecord } from './courseRecords'
import { readHistory, shortenHistory } from './incorrectHistory'

const item = (more: Partial<WordRecord>): WordRecord => ({
  type: 'questions',
  which: 'verbs',
  english: 'to eat',
  spanish: 'comer',
  grade: 1,
  ...more,
})
const list = (...words: WordRecord[]): CourseList => [{ words: [] }, { words }]
const verb = item({ percent: 80, timesArray: [900, 1200] })
const sentence = item({ type: 'sentences', which: undefined, english: ['I ', 'eat'], spanish: ['Yo ', 'como'] })
/**
 * A caption has no text to build a name from, so it has to be left out of the lookup.
 */
const caption = { sectionHeader: true, grade: 1 } as WordRecord
const course = { vocabVerbs: list(caption, verb), sentences: list(sentence), vocabLetters: null }
const spoken = { lastIncorrect: 'comen', lastIncorrectDate: 7, lastType: 'voice' } as const

it('keeps an item of the course by its name and what was answered', () => {
  const short = shortenHistory([{ ...verb, ...spoken }, sentence], course)
  // The sentence carries no date of a wrong answer, so its name alone is kept.
  expect(short).toEqual([['v-comer', 'comen', 7, 'voice'], ['s-Yo como']])
  // A history that is already short comes back as the same array.
  expect(shortenHistory(short, course)).toBe(short)
  expect(readHistory(short, course)).toEqual([{ ...verb, ...spoken }, sentence])
})

it('keeps whole what the course lacks, also before it is loaded', () => {
  const gone = item({ spanish: 'yantar' })
  const history = shortenHistory([gone, verb], course)
  expect(history[0]).toBe(gone)
  expect(readHistory(history, course)).toEqual([gone, verb])
  // With no lists loaded, shortening even a known verb would lose its content.
  expect(shortenHistory([gone, verb], {})).toEqual([gone, verb])
})
