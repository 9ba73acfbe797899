import { englishCourseOf, type OtherLanguage, otherLanguages } from '../src/rules/course/languages'

/** The languages that a course joins with English, and what each needs to know of its writing. */
export type Language = {
  /** The folder with its texts, and the name of its course for English speakers in lower case. */
  folder: string
  /** The course for its speakers who study English. */
  englishCourse: string
  /** Words are written without blanks between them. */
  joined?: boolean
  /** The course teaches an alphabet. */
  letters?: boolean
  /** Every word has a reading in Latin letters, in its list or in `readings.txt`. */
  readings?: boolean
  /** Its rows name whatever says the same, so that `~marks` only keep rows apart; and each gap has its own wrong forms. */
  hasSynonyms?: boolean
  /** Grammar is asked as multiple choice, with one text for an answer. */
  singleGrammarText?: boolean
}

type Writing = Omit<Language, 'folder' | 'englishCourse'>

const writings: Readonly<Record<OtherLanguage, Writing>> = {
  Spanish: { hasSynonyms: true },
  French: { hasSynonyms: true },
  German: { hasSynonyms: true },
  Russian: { hasSynonyms: true, letters: true },
  Italian: { hasSynonyms: true },
  Portuguese: { hasSynonyms: true },
  Thai: { joined: true, letters: true, readings: true, hasSynonyms: true, singleGrammarText: true },
  Japanese: { hasSynonyms: true, joined: true, letters: true, readings: true },
  Korean: { letters: true, readings: true },
  Chinese: { joined: true },
  Arabic: { letters: true },
}

export const english: Language = { folder: 'english', englishCourse: '', hasSynonyms: true }

/** A course has the language studied and the player's own; one of them is always English. */
export type Course = { id: string; study: Language; own: Language }

const languages = otherLanguages.map(id => ({
  id,
  language: { ...writings[id], folder: id.toLowerCase(), englishCourse: englishCourseOf(id) },
}))

export const courses: readonly Course[] = [
  ...languages.map(({ id, language }) => ({ id, study: language, own: english })),
  ...languages.map(({ language }) => ({ id: language.englishCourse, study: english, own: language })),
]

export const courseIds: readonly string[] = courses.map(course => course.id)
