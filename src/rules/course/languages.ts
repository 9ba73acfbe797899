import { lookUp } from '../lookUp'

type LanguageRow = {
  /** Also names the course of its speakers who study English: "English-es". */
  code: string
  ownName: string
  /** What its speakers call English. */
  english: string
  /** Of its flag. */
  country: string
  /** What the courses that join it with English offer: both, only the language itself, or nothing yet. */
  offers: 'both' | 'itself' | 'nothing'
}

/** The languages that the game teaches, in the order in which it offers them. A new row's name is asked for wherever something depends on it. */
export const languages = {
  Spanish: { code: 'es', ownName: 'Español', english: 'Inglés', country: 'ES', offers: 'both' },
  French: { code: 'fr', ownName: 'Français', english: 'Anglais', country: 'FR', offers: 'itself' },
  German: { code: 'de', ownName: 'Deutsch', english: 'Englisch', country: 'DE', offers: 'itself' },
  Russian: { code: 'ru', ownName: 'Русский', english: 'Английский', country: 'RU', offers: 'itself' },
  Italian: { code: 'it', ownName: 'Italiano', english: 'Inglese', country: 'IT', offers: 'itself' },
  Portuguese: { code: 'pt', ownName: 'Português', english: 'Inglês', country: 'BR', offers: 'itself' },
  Thai: { code: 'th', ownName: 'ไทย', english: 'อังกฤษ', country: 'TH', offers: 'itself' },
  Japanese: { code: 'ja', ownName: '日本語', english: '英語 ', country: 'JP', offers: 'itself' },
  Korean: { code: 'ko', ownName: '한국어', english: '영어', country: 'KR', offers: 'nothing' },
  Chinese: { code: 'zh', ownName: '中文', english: '英语', country: 'CN', offers: 'nothing' },
  Arabic: { code: 'ar', ownName: 'العربية', english: 'الإنجليزية', country: 'SA', offers: 'nothing' },
} as const satisfies Record<string, LanguageRow>

type Languages = typeof languages
/** Each has a course for speakers of English, called like it, and one in which its speakers study English. */
export type OtherLanguage = keyof Languages
export type Language = 'English' | OtherLanguage

export type EnglishCourse<Other extends OtherLanguage = OtherLanguage> = `English-${Languages[Other]['code']}`
type Offering<Offer> = { [Other in OtherLanguage]: Languages[Other]['offers'] extends Offer ? Other : never }[OtherLanguage]
/** The courses that players can choose. */
export type OfferedCourse = Offering<'both' | 'itself'> | EnglishCourse<Offering<'both'>>

export const otherLanguages = Object.keys(languages) as OtherLanguage[]
export const englishCourseOf = <Other extends OtherLanguage>(language: Other) =>
  `English-${languages[language].code}` as EnglishCourse<Other>

const speakers: Readonly<Record<string, OtherLanguage>> = Object.fromEntries(
  otherLanguages.map(language => [englishCourseOf(language), language]),
)

/** Whose speakers an English course is made for. */
export const speakersOf = (course?: string | null): OtherLanguage | undefined => lookUp(speakers, course)

/** The language that a course teaches. */
export const taughtIn = (course?: string | null): Language =>
  course != null && Object.hasOwn(languages, course) ? (course as OtherLanguage) : 'English'
