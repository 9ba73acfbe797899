import { russianCorrections, spanishCorrections } from './spokenCorrections'
import { normalizeCharacters } from './textForms'

/** Recognisers write the Russian soft sign as they please, so it counts as punctuation. */
const marks = /[.,/#!¡$%^&*;ь{}=_`~()?¿]/g
/** A number keeps the full stop and the comma between its figures. */
const marksOfNumbers = /[/#!$%^&*;{}=_`~()?¿]/g
const marksOfTexts = /[.,/#!¡$%^&*;:{}=_`~()?¿]/g
const marksOfAnswers = /[.,/#!$%^&*;:{}=\-_`~()]/g

/** A text as answers are compared: lower case, without marks around and between its words. */
export const withoutMarks = (text: string, isNumbers = false): string =>
  text
    .toLowerCase()
    .replace(isNumbers ? marksOfNumbers : marks, '')
    .trim()

export const expectedText = (answer: string): string => answer.toLowerCase().replace(marksOfTexts, '').trim()
/** The answer as it is shown under the microphone. */
export const shownAnswer = (answer: string): string => answer.replace(marksOfAnswers, '')

const plain = (text: string): string => normalizeCharacters(withoutMarks(text))

type Ear = {
  /** Words too short to be understood alone: whatever was heard counts. */
  shortAnswers: readonly string[]
  corrections: ReadonlyMap<string, string>
}
const ear = (shortAnswers: string, corrections: typeof spanishCorrections): Ear => ({
  shortAnswers: shortAnswers.split(' '),
  corrections: new Map(corrections.map(([heard, said]) => [plain(heard), said])),
})
const ears = new Map([
  ['Spanish', ear('y o su a', spanishCorrections)],
  ['Russian', ear('и в с а о', russianCorrections)],
])

/** What the player is shown and told to have said. */
export function resultEditor(heard: string, course: string, expected?: string): string {
  const known = ears.get(course)
  if (!heard || !known) return heard
  if (expected && known.shortAnswers.includes(expected)) return expected
  return known.corrections.get(plain(heard)) ?? heard
}

export type Pronouns = Readonly<Record<string, unknown>>

/**
 * The form in which one side of a spoken answer is compared: without subject pronouns, and where both sides are equally
 * long without the last vowel that tells a feminine word from a masculine one.
 */
export function checkForPreVerbs(text: string, course: string, expected: string, heard: string, pronouns?: Pronouns): string {
  if (!text || !pronouns) return text
  const spoken = normalizeCharacters(withoutPronouns(text, expected, pronouns)).toLowerCase()
  const known = ears.get(course)
  if (!known) return spoken
  if (known.shortAnswers.includes(expected)) return expected
  const correction = known.corrections.get(plain(spoken))
  const corrected = correction === undefined ? spoken : plain(correction)
  if (corrected.length <= 3 || expected.length !== heard.length) return corrected
  if (course === 'Spanish') return corrected.replace(/[oaáó]$/, '')
  return corrected[0] === expected[0] ? corrected.replace(/[оа]$|(и)[ея]$/, '$1') : corrected
}

function withoutPronouns(text: string, expected: string, pronouns: Pronouns): string {
  if (!text.includes(' ') || Object.hasOwn(pronouns, expected)) return text
  return text
    .split(' ')
    .filter(word => Object.hasOwn(pronouns, word) && text !== `${word} `)
    .reduce((rest, pronoun) => rest.replace(`${pronoun} `, ''), text)
}
