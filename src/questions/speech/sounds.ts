import { type Language, taughtIn } from '../../rules/course/languages'
import { english } from './languages/english'
import { french } from './languages/french'
import { german } from './languages/german'
import { italian } from './languages/italian'
import { portuguese } from './languages/portuguese'
import { russian } from './languages/russian'
import { spanish } from './languages/spanish'
import { thai } from './languages/thai'

type Spelling = readonly [pattern: RegExp, written: string]

/**
 * How a language sounds: what its recognisers may write in another way, and which words say little by themselves.
 * Lists have a blank between their words, and `/` between groups.
 */
export type Sounds = {
  /** Where one sound has several spellings, all of them become one. The rows follow each other. */
  spellings?: readonly Spelling[]
  /** Words that sound the same, or mean the same, where no spelling tells it. */
  alike?: string
  /** Two sounds that neither learners nor recognisers tell apart in a word alone. */
  slurred?: Spelling
  /** What is said shorter than it is written. */
  contractions?: readonly Spelling[]
  /** The end of the second of two words that may be silent. */
  silentEnd?: RegExp
  /** An accent makes another sound. Elsewhere learners leave it out. */
  keepsAccents?: boolean
  /** An accent tells where a word is stressed, and so another form: "hablo", "habló". */
  hasStress?: boolean
  /** They may be missing, but one stands only for others of its group. */
  articles?: string
  /** Those that tell what kind of noun follows, where others depend on the rest of the phrase. */
  genders?: string
  /** They may be missing or added: polite words, and "ne". */
  particles?: string
  /** The same, within a sentence only. */
  links?: string
  /** With one more or less of them a sentence says the opposite. */
  negations?: string
  /** Who does something, where the course's own list names more than that. */
  persons?: string
  /** Words for 1. */
  one?: string
  /** Words for 2, each for one gender: neither stands for another. */
  twos?: string
  /** The word that joins two numbers. */
  and?: string
}

const tables: Readonly<Record<Language, Sounds>> = {
  English: english,
  French: french,
  German: german,
  Italian: italian,
  Portuguese: portuguese,
  Russian: russian,
  Spanish: spanish,
  Thai: thai,
  // It has an ear of its own.
  Japanese: {},
  // Nobody has listened to them yet.
  Arabic: {},
  Chinese: {},
  Korean: {},
}

/** The sounds of the language that a course teaches. */
export const soundsOf = (course: string): Sounds => tables[taughtIn(course)]
