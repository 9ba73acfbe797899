/*
 * Links the pronouns of an English text with the words that a course's language has for the same
 * persons. One table serves both directions: from an English text to persons and on to their
 * names, or from a name back to its person. It has names for Japanese, Spanish, Italian and
 * Portuguese only.
 */
import { type Language, taughtIn } from '../../rules/course/languages'
import { listed } from './heardWord'

type Person = { english: string; names: { readonly [Name in Language]?: string } }

/** Whom the English pronouns mean, and what they are called where a verb goes without them. */
const people: readonly Person[] = [
  { english: 'i me my mine myself', names: { Japanese: 'わたし 私 ぼく 僕 おれ 俺', Spanish: 'yo', Italian: 'io', Portuguese: 'eu' } },
  {
    english: 'you your yours yourself yourselves',
    names: {
      Japanese: 'あなた きみ 君',
      Spanish: 'tú usted ustedes vosotros vosotras',
      Italian: 'tu lei voi',
      Portuguese: 'tu você vocês',
    },
  },
  { english: 'he him his himself', names: { Japanese: 'かれ 彼', Spanish: 'él', Italian: 'lui', Portuguese: 'ele' } },
  { english: 'she her hers herself', names: { Japanese: 'かのじょ 彼女', Spanish: 'ella', Italian: 'lei', Portuguese: 'ela' } },
  // A cat is "he" or "she" there.
  { english: 'it its itself', names: { Spanish: 'él ella', Italian: 'lui lei', Portuguese: 'ele ela' } },
  {
    english: "we us our ours ourselves let's",
    names: {
      Japanese: 'わたしたち 私たち 私達 ぼくたち 僕たち 僕達',
      Spanish: 'nosotros nosotras',
      Italian: 'noi',
      Portuguese: 'nós',
    },
  },
  {
    english: 'they them their theirs themselves',
    names: {
      Japanese: 'かれら 彼ら 彼等 かのじょたち 彼女たち 彼女達',
      Spanish: 'ellos ellas',
      Italian: 'loro',
      Portuguese: 'eles elas',
    },
  },
]

const owners = /^(?:my|your|his|her|our|their)$/

/** Whom an English text names, in its order. */
export const personsIn = (english: string) =>
  (english.toLowerCase().match(/let's|[a-z]+/g) ?? []).flatMap((word, place) => {
    const person = people.find(person => listed(person.english).includes(word))
    return person ? [{ person, isOwner: owners.test(word), isFirstWord: place === 0 }] : []
  })

export const namesOf = ({ names }: Person, course: string): string[] => listed(names[taughtIn(course)])

/**
 * The first row wins where two share a name: Spanish "él" gives the person of "he", never that of
 * "it".
 */
export const personCalled = (name: string, course: string): Person | undefined =>
  people.find(person => namesOf(person, course).includes(name))

/** The longer ones first: 私たち begins with 私. */
export const allNames = (course: string): string[] =>
  people.flatMap(person => namesOf(person, course)).sort((one, other) => other.length - one.length)
