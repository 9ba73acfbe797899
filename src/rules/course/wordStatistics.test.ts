/*
 * Tests how `withAllStatistics` adds percentages, a type and matching sentences to the items of a
 * course, and how far it goes through the sections. Statistics are looked up by the item's text,
 * so the cases centre on which text is the key and what an item without figures gets.
 */
import type { Section, WordRecord, WordStats } from './courseRecords'
import { withAllStatistics } from './wordStatistics'

const stats = (correct: number, incorrect: number, vCorrect = 0, vIncorrect = 0): WordStats => ({
  correct,
  incorrect,
  timesArray: [],
  vCorrect,
  vIncorrect,
  vTimesArray: [],
})
const word = (spanish: string, more?: Partial<WordRecord>): WordRecord => ({
  type: 'questions',
  which: 'verbs',
  english: 'to eat',
  spanish,
  grade: 0,
  ...more,
})
const matches = { comer: [{ spanish: 'Quiero comer', english: 'I want to eat' }] }

// Two right of three round to 67 and one of three to 33. Counts without voice answers give 0, but
// an item without any statistics gets false, which tells "not seen" from "always wrong". A section
// header gets 0 despite its counts.
it.each([
  { counts: stats(3, 1), percent: 75, vPercent: 0 },
  { counts: stats(2, 1, 1, 2), percent: 67, vPercent: 33 },
  { counts: stats(0, 4), percent: 0, vPercent: 0 },
  { counts: undefined, percent: false, vPercent: false },
  { counts: stats(3, 1), percent: 0, vPercent: 0, sectionHeader: true },
])('gives an item its percentages: $percent and $vPercent', ({ counts, percent, vPercent, sectionHeader }) => {
  const sections: Section[] = [{ words: [word('comer', { sectionHeader })] }]
  const [section] = withAllStatistics(sections, 'word', counts ? { comer: counts } : {}, 0, matches)
  expect(section?.words).toMatchObject([{ ...counts, percent, vPercent, tp: 'verbs', sentenceMatches: matches.comer }])
})

it('finds nothing under a word that every object knows', () => {
  const [section] = withAllStatistics([{ words: [word('constructor')] }], 'word', {}, 0, matches)
  expect(section?.words[0]).toMatchObject({ percent: false, sentenceMatches: undefined })
})

// With 1 as the last open section, words are merged in sections 0 and 1, letters in section 0
// alone. Sections past that keep `percent` undefined.
it.each([
  { kind: 'letter' as const, percents: [100, undefined, undefined] },
  { kind: 'word' as const, percents: [100, 100, undefined] },
])('merges the open sections of the kind $kind', ({ kind, percents }) => {
  const sections = [0, 1, 2].map(() => ({ words: [word('a')] }))
  const merged = withAllStatistics(sections, kind, { a: stats(1, 0) }, 1)
  expect(merged.map(({ words }) => words[0]?.percent)).toEqual(percents)
})

it('knows a sentence by its joined parts and a grammar question by its English text', () => {
  const sentence = word('', { type: 'sentences', spanish: ['Yo ', 'como'], english: ['I ', 'eat'] })
  const question = word('', { type: 'grammar', english: 'I ___ here', spanish: ['soy', 'estoy', 'eres', 'es'] })
  // The entry for 'Yo ' is a decoy: a lookup by the first part alone would give 100 per cent
  // instead of 50.
  const [sentences] = withAllStatistics([{ words: [sentence] }], 'sentence', { 'Yo como': stats(1, 1), 'Yo ': stats(9, 0) }, 0)
  // The Spanish side of a grammar question is its list of answers, so the English text has to be
  // the key.
  const [grammar] = withAllStatistics([{ words: [question] }], 'grammar', { 'I ___ here': stats(1, 1) }, 0)
  expect(sentences?.words[0]).toMatchObject({ percent: 50, tp: 'sentences', spanishSentence: 'Yo como', englishSentence: 'I eat' })
  expect(grammar?.words[0]).toMatchObject({ percent: 50, tp: 'grammar' })
})
