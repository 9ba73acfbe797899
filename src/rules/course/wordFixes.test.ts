/*
 * Tests the preview of a book fix and the help texts of the form.
 */
import { getInfo, makeSentences } from './wordFixes'

const paragraph = Array.from({ length: 10 }, (_, place) => ({ w: `w${place}`, t: `t${place}` }))

// The window runs from five words before the fix to four after it, cut at the paragraph's ends:
// index 9 shows words 4 to 9, index 0 words 0 to 4.
it.each([
  { index: 9, word: 'w4 w5 w6 w7 w8 w9 ', newTranslated: 't4 t5 t6 t7 t8 NEW ' },
  { index: 5, word: 'w0 w1 w2 w3 w4 w5 w6 w7 w8 w9 ', newTranslated: 't0 t1 t2 t3 t4 NEW t6 t7 t8 t9 ' },
  { index: 0, word: 'w0 w1 w2 w3 w4 ', newTranslated: 'NEW t1 t2 t3 t4 ' },
])('shows the fix of word $index among its neighbours', ({ index, word, newTranslated }) => {
  expect(makeSentences(paragraph, index, 'FIX', 'NEW')).toMatchObject({ word, newTranslated })
})

it('has nothing to say of a word or field that is not there', () => {
  expect(makeSentences(paragraph, 10, '', '')).toBeUndefined()
  expect(makeSentences(undefined, 0, '', '')).toBeUndefined()
  expect(getInfo('constructor', 'Thai')).toBeUndefined()
  // Only this field gets the study language put in front of its text.
  expect(getInfo('spanishSentences', 'Thai')).toBe('Thai sentences are where you can edit each sentence item.')
})
