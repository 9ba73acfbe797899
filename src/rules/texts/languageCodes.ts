import { languages, speakersOf, taughtIn } from '../course/languages'

/** Of what is learnt in a course. Its English courses are named after those who take them. */
export function studiedCode(course?: string): string {
  const language = taughtIn(course)
  return language === 'English' ? 'en' : languages[language].code
}

/** Of the texts around it: the game speaks English and Spanish. */
export const interfaceCode = (course?: string): string => (speakersOf(course) === 'Spanish' ? 'es' : 'en')
