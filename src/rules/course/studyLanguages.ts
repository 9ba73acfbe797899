import { isTester } from '../social/userNames'
import { type EnglishCourse, englishCourseOf, languages, type OtherLanguage, otherLanguages, speakersOf } from './languages'

/** A course. The player's own lists add the player's `grade` in it and the number of right answers. */
export type StudyLanguage = {
  id: string
  name: string
  /** The player has a game in this course. */
  created: boolean
  /** The course can be chosen. */
  finished: boolean
  grade?: string | number
  questions?: number
}

/** The course's name in the game's records: "English-es" is "englishEs" and "Spanish" "spanish". */
export const courseKey = (id: string): string => {
  const [study = '', own = ''] = id.split('-')
  return study.toLowerCase() + own.charAt(0).toUpperCase() + own.slice(1)
}

type KeyOf<Id extends string> = Id extends `${infer Study}-${infer Own}` ? `${Uncapitalize<Study>}${Capitalize<Own>}` : Uncapitalize<Id>
export type StudyLanguages = Record<KeyOf<OtherLanguage | EnglishCourse>, StudyLanguage>

const course = (id: string, name: string, finished: boolean): [key: string, row: StudyLanguage] => [
  courseKey(id),
  { id, name, created: false, finished },
]

const beta: readonly OtherLanguage[] = ['Japanese']

/** The courses: those for English speakers, then English for the speakers of the same languages. */
export const courseTable = Object.fromEntries([
  ...otherLanguages.map(id => course(id, beta.includes(id) ? `${id} (Beta)` : id, languages[id].offers !== 'nothing')),
  ...otherLanguages.map(own => course(englishCourseOf(own), languages[own].english, languages[own].offers === 'both')),
]) as StudyLanguages

/** The language that a course teaches, and the one that its players speak. */
export function languagesOf(course: string): { study: string; own: string } {
  const speakers = speakersOf(course)
  return speakers ? { study: 'English', own: languages[speakers].ownName } : { study: course, own: 'English' }
}

/** What a new player can choose: by the language that the player speaks. */
export function convertLanguages(languages: StudyLanguages): { english: StudyLanguage[]; spanish: StudyLanguage[] } {
  const finished = Object.values(languages).filter(language => language.finished)
  return {
    english: finished.filter(({ id }) => id !== 'English-es'),
    spanish: finished.filter(({ id }) => id === 'English-es'),
  }
}

/**
 * The player's games by course, from the server: a mark under the course's key ("spanish") and figures under longer ones
 * ("spanish_grade", "spanish_questions_answered_correctly").
 */
export type LanguageAccounts = Record<string, unknown>

/** The courses with what the player has reached in each, the most studied first. */
export function updateLanguages(languages: StudyLanguages, accounts: LanguageAccounts, username: string): StudyLanguage[] {
  const rows = new Map(Object.entries(languages).map(([key, language]) => [key, { ...language }]))
  for (const [key, value] of Object.entries(accounts)) {
    const [course = '', field] = key.split('_')
    const row = rows.get(course)
    if (!row) continue
    if (field !== undefined) Object.assign(row, { [field]: value })
    else if (value) row.created = true
  }
  const studied = (row: StudyLanguage) => row.questions ?? 0
  return [...rows.values()]
    .filter(row => row.finished || isTester(username))
    .map(row => ({ ...row, questions: studied(row) }))
    .sort((one, other) => studied(other) - studied(one))
}

/** In how many courses the player has given so many right answers. */
export const getLanguageTotals = (accounts: LanguageAccounts, threshold: number): number =>
  Object.entries(accounts).filter(([key, value]) => key.includes('questions_answered_correctly') && Number(value) >= threshold).length

type Voice = { language: string; notInstalled?: boolean }

/** Tells whether the device can read a language aloud. */
export const isLanguageDownloaded = (voices: readonly Voice[], code: string): boolean =>
  voices.some(voice => voice.language === code && !voice.notInstalled)
