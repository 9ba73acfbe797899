/*
 * Checks when an item counts as mastered and how mastered items are listed and counted. Most cases
 * build their rows with `stats`, then vary the number of answers, the share of right ones or the
 * time around a limit. The last cases pass such rows through functions that gather many items, one
 * of which also updates achievements and a map of what was mastered before.
 */
import type { WordRecord, WordStats } from './courseRecords'
import { getMasteredWordsByType, getNewMasteredWords, getWhichAvg, isMastered, sortData } from './mastery'
import { percentCorrect } from './wordStatistics'

/**
 * The two times lie 100 ms either side of `seconds`, so their mean is exactly that value. Without
 * `seconds` the item has answers but no times.
 */
const stats = (correct: number, incorrect: number, seconds?: number, more: Partial<WordStats> = {}): WordStats => ({
  correct,
  incorrect,
  vCorrect: 0,
  vIncorrect: 0,
  vTimesArray: [],
  timesArray: seconds === undefined ? [] : [seconds * 1000 - 100, seconds * 1000 + 100],
  ...more,
})

// Ten answers with eight right are enough; nine faultless ones are too few, and seven of ten too
// poor. A mean of 3.4 s passes for words and 3.41 s does not, while an item without times is not
// held back. The last row lacks most fields and must give false, not throw.
it.each([
  { kind: 'words', row: stats(8, 2, 3.4), mastered: true },
  { kind: 'words', row: stats(8, 2, 3.41), mastered: false },
  { kind: 'words', row: stats(9, 0, 1), mastered: false },
  { kind: 'words', row: stats(8, 2), mastered: true },
  { kind: 'words', row: stats(7, 3, 1), mastered: false },
  { kind: 'grammar', row: stats(10, 0, 4.4), mastered: true },
  { kind: 'sentences', row: { ...stats(10, 0, 6.9), name: 'Tengo un gato.' }, mastered: true },
  { kind: 'sentences', row: { ...stats(10, 0, 7), name: 'Tengo un gato.' }, mastered: false },
  { kind: 'words', row: { correct: 12 }, mastered: false },
])('a $kind row is mastered: $mastered', ({ kind, row, mastered }) => expect(isMastered(row, kind)).toBe(mastered))

it('gives spoken answers more time', () => {
  // The written counts are all 0, so only the spoken ones can decide.
  const spoken = (seconds: number) => stats(0, 0, undefined, { vCorrect: 8, vIncorrect: 2, vTimesArray: [seconds * 1000] })
  expect(isMastered(spoken(5.4), 'words', true)).toBe(true)
  expect(isMastered(spoken(5.5), 'words', true)).toBe(false)
})

it('rounds shares and measures sentences', () => {
  expect([percentCorrect(0, 5), percentCorrect(1, 2), percentCorrect(2, 1)]).toEqual([0, 33, 67])
  // Lengths 20 and 30 are the first of their bands.
  expect([19, 20, 29, 30].map(length => getWhichAvg('x'.repeat(length)))).toEqual([6500, 7500, 7500, 9500])
  expect(sortData({})).toEqual({ masteredWords: [], otherWords: [], averageTime: 0, averageCorrect: '0.0' })
})

it('notes what is newly mastered once, also a word that names a method', () => {
  const achievements = { wordsMastered: 0 }
  let mastered: Record<string, number> = {}
  // Each call gets the map that the previous one handed to the callback, so the second call tests
  // what the first has stored. `constructor` exists on every plain object by inheritance and would
  // seem already noted if the map were read without an own-key check.
  const look = () =>
    getNewMasteredWords({ constructor: stats(10, 0, 1), sol: stats(1, 0) }, {}, {}, mastered, achievements, next => {
      mastered = next
    })
  expect(look().new.map(({ name }) => name)).toEqual(['constructor'])
  expect(look()).toMatchObject({ new: [], total: 1 })
  // The object is changed in place, and the second look must not add to it again.
  expect(achievements.wordsMastered).toBe(1)
})

it('counts the mastered items of each category', () => {
  const item = (tp: string, more: Partial<WordRecord>): WordRecord => ({
    type: 'questions',
    spanish: tp,
    english: tp,
    grade: 0,
    tp,
    ...more,
  })
  // The caption has a category like the words, but must be missing from every count: the two
  // unmastered items are one word and the letter.
  const header = item('numbers', { sectionHeader: true })
  const letter = item('questions', { which: 'letters', ...stats(1, 0) })
  const words = [item('commonWords', stats(10, 0, 1)), item('commonWords', stats(1, 0)), header]
  const counts = getMasteredWordsByType(words, [], [], [], [], [letter])
  expect(counts).toMatchObject({ commonWordsMastered: 1, commonWordsUnmastered: 1, lettersUnmastered: 1, allMastered: 1, allUnmastered: 2 })
  // The two words and the letter each fall on one side for speech, though none has a spoken
  // answer.
  expect(counts.speechMastered + counts.speechUnmastered).toBe(3)
  // The last argument asks for the items themselves in place of their number.
  expect(getMasteredWordsByType(words, [], [], [], [], [], true).commonWordsMastered).toHaveLength(1)
})
