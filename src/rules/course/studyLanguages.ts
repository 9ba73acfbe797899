import { lookUp } from '../lookUp'
import { isTester } from '../social/userNames'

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

const course = (id: string, name = id): StudyLanguage => ({ id, name, created: false, finished: true })
const unfinished = (id: string, name = id): StudyLanguage => ({ id, name, created: false, finished: false })

/** The courses: eleven for English speakers, then English for the speakers of eleven languages. */
export const courseTable = {
  spanish: course('Spanish'),
  french: course('French'),
  german: course('German'),
  russian: course('Russian'),
  italian: course('Italian'),
  portuguese: course('Portuguese'),
  thai: course('Thai'),
  japanese: course('Japanese', 'Japanese (Beta)'),
  korean: unfinished('Korean'),
  chinese: unfinished('Chinese'),
  arabic: unfinished('Arabic'),
  englishAr: unfinished('English-ar', 'الإنجليزية'),
  englishDe: unfinished('English-de', 'Englisch'),
  englishEs: course('English-es', 'Inglés'),
  englishFr: unfinished('English-fr', 'Anglais'),
  englishIt: unfinished('English-it', 'Inglese'),
  englishJa: unfinished('English-ja', '英語 '),
  englishKo: unfinished('English-ko', '영어'),
  englishPt: unfinished('English-pt', 'Inglês'),
  englishRu: unfinished('English-ru', 'Английский'),
  englishTh: unfinished('English-th', 'อังกฤษ'),
  englishZh: unfinished('English-zh', '英语'),
}

export type StudyLanguages = Record<keyof typeof courseTable, StudyLanguage>

/** By English course: what its players call their own language. */
export const englishLanguages: Readonly<Record<string, string>> = {
  'English-ar': 'العربية',
  'English-de': 'Deutsch',
  'English-es': 'Español',
  'English-fr': 'Français',
  'English-it': 'Italiano',
  'English-ja': '日本語',
  'English-ko': '한국어',
  'English-pt': 'Português',
  'English-ru': 'Русский',
  'English-th': 'ไทย',
  'English-zh': '中文',
}

/** The language that a course teaches, and the one that its players speak. */
export function languagesOf(course: string): { study: string; own: string } {
  const own = lookUp(englishLanguages, course)
  return own ? { study: 'English', own } : { study: course, own: 'English' }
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
