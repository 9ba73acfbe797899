/*
 * Pins the prefix and text that make up an item's key. Grammar is named by its English text and
 * the other kinds by their Spanish, with the parts of a sentence joined without a separator.
 */
import type { WordRecord } from './courseRecords'
import { createIdString } from './wordKeys'

const item = (more: Partial<WordRecord>): WordRecord => ({ type: 'questions', english: 'one', spanish: 'uno', grade: 0, ...more })

it.each<{ word: Partial<WordRecord>; key: string }>([
  { word: { type: 'grammar', english: 'I ___ here' }, key: 'g-I ___ here' },
  { word: { type: 'sentences', spanish: ['Yo ', 'como'] }, key: 's-Yo como' },
  { word: { which: 'commonWords' }, key: 'cw-uno' },
  { word: { which: 'numbers' }, key: 'n-uno' },
  { word: { which: 'verbs' }, key: 'v-uno' },
  { word: { which: 'letters' }, key: 'l-uno' },
])('names an item $key', ({ word, key }) => {
  expect(createIdString(item(word))).toBe(key)
})
