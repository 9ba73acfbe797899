import { courseTable } from '../course/studyLanguages'
import { lookUp } from '../lookUp'

/** The word for English in the language of those who study it, by course. */
const englishWordsObj: Readonly<Record<string, string>> = Object.fromEntries(
  Object.values(courseTable)
    .filter(({ id }) => id.startsWith('English-'))
    .map(({ id, name }) => [id, name]),
)

/** The language being learned, as a sentence to the player names it. */
export const getLanguage = (course: string): string => lookUp(englishWordsObj, course) ?? course
