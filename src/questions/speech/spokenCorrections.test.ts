/*
 * Checks on a small Spanish course, and on Russian and French, what a player is shown for a heard
 * text and whether that text counts as the answer.
 */
import type { WordRecord } from '../../rules/course/courseRecords'
import { listenFor } from '../judgeSpeech'
import { bringLists } from './courseInUse'
import { resultEditor } from './spokenCorrections'

const word = (spanish: string): WordRecord => ({ type: 'questions', which: 'commonWords', spanish, english: '', grade: 0 })
/** The course teaches "red" and "hotel", and so these are no other word misheard. */
beforeEach(() => {
  // The other lists stay empty, so that these six words are all that the course teaches.
  const rest = { verbsList: [], numbersList: [], sentencesList: [], grammarList: [] }
  bringLists('Spanish', { ...rest, commonWordsList: [{ words: ['red', 'rey', 'hotel', 'y', 'voy', 'regresar'].map(word) }] })
})

// "Red" stays although the table turns it into "rey", because the course teaches it. French has no
// table, so "buey" stays too.
it.each([
  ['BUEY', 'Spanish', 'voy', 'voy'],
  ['Luis Cesar', 'Spanish', undefined, 'regresar'],
  ['red', 'Spanish', 'red', 'red'],
  ['Red', 'Spanish', undefined, 'Red'],
  ['Mañana Él', 'Spanish', 'mañana', 'Mañana Él'],
  ['gel', 'Spanish', 'y', 'y'],
  ['Дарья', 'Russian', undefined, 'доля'],
  ['buey', 'French', undefined, 'buey'],
])('shows "%s" in %s as said', (heard, course, expected, shown) => expect(resultEditor(heard, course, expected)).toBe(shown))

// "Gel" passes for "y" since the course doesn't teach it; "hotel" is taught and fails.
it.each([
  ['Spanish', 'voy', 'buey', true],
  ['Spanish', 'regresar', 'luis césar', true],
  ['Spanish', 'rey', 'red', false],
  // Nobody catches "y" alone, but who says "hotel" means a hotel.
  ['Spanish', 'y', 'gel', true],
  ['Spanish', 'y', 'hotel', false],
  ['Russian', 'доля', 'Дарья', true],
  ['French', 'voix', 'buey', false],
])('in %s takes for "%s" what is heard as "%s": %s', (language, answerSpanish, heard, isRight) =>
  expect(listenFor({ answerSpanish, language, preVerbsObj: {} })(heard)).toBe(isRight),
)
