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

const languages: readonly Language[] = [
  { folder: 'spanish', englishCourse: 'English-es', hasSynonyms: true },
  { folder: 'french', englishCourse: 'English-fr', hasSynonyms: true },
  { folder: 'german', englishCourse: 'English-de', hasSynonyms: true },
  { folder: 'russian', englishCourse: 'English-ru', hasSynonyms: true, letters: true },
  { folder: 'italian', englishCourse: 'English-it', hasSynonyms: true },
  { folder: 'portuguese', englishCourse: 'English-pt', hasSynonyms: true },
  { folder: 'thai', englishCourse: 'English-th', joined: true, letters: true, readings: true, hasSynonyms: true, singleGrammarText: true },
  { folder: 'japanese', englishCourse: 'English-ja', hasSynonyms: true, joined: true, letters: true, readings: true },
  { folder: 'korean', englishCourse: 'English-ko', letters: true, readings: true },
  { folder: 'chinese', englishCourse: 'English-zh', joined: true },
  { folder: 'arabic', englishCourse: 'English-ar', letters: true },
]

export const english: Language = { folder: 'english', englishCourse: '', hasSynonyms: true }

/** A course has the language studied and the player's own; one of them is always English. */
export type Course = { id: string; study: Language; own: Language }

const courseName = (folder: string) => folder.charAt(0).toUpperCase() + folder.slice(1)

export const courses: readonly Course[] = [
  ...languages.map(language => ({ id: courseName(language.folder), study: language, own: english })),
  ...languages.map(language => ({ id: language.englishCourse, study: english, own: language })),
]

export const courseIds: readonly string[] = courses.map(course => course.id)
