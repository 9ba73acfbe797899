/*
 * Checks where wholeWords lets a line end: the readings registered here supply the word borders,
 * the break mark is shown as a bar, and text with other letters than kana comes back unchanged.
 */
import { bringReadings } from './romanizer'
import { wholeWords } from './wholeWords'

bringReadings('Japanese', {
  わたしのいけんでは: 'watashi no iken de wa',
  じょうだんをいって: 'joudan o itte',
  ショッピングカート: 'shoppingu kaato',
  にじゅう: 'nijuu',
})

it.each([
  ['わたしのいけんでは', 'わたしの|いけんでは'],
  ['じょうだんをいって！', 'じょうだんを|いって！'],
  ['ショッピングカート', 'ショッピング|カート'],
  ['にじゅう わたしのいけんでは', 'にじゅう |わたしの|いけんでは'],
  ['日本語', '日本語'],
  ['good morning', 'good morning'],
])('lets a line end only between words: %s', (text, expected) => {
  expect(wholeWords(text).replaceAll('\u2060', '').replaceAll('\u200b', '|')).toBe(expected)
})
