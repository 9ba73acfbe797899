import { lookUp } from '../rules/lookUp'

/** The word for English in the language of those who study it, by course. */
export const englishWordsObj: Readonly<Record<string, string>> = {
  'English-ar': 'الإنجليزية',
  'English-de': 'Englisch',
  'English-es': 'Inglés',
  'English-fr': 'Anglais',
  'English-it': 'Inglese',
  'English-ja': '英語 ',
  'English-ko': '영어',
  'English-pt': 'Inglês',
  'English-ru': 'Английский',
  'English-th': 'อังกฤษ',
  'English-zh': '英语',
}

/** The language being learned, as a sentence to the player names it. */
export const getLanguage = (course: string): string => lookUp(englishWordsObj, course) ?? course
