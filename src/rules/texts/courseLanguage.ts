import { languages, speakersOf } from '../course/languages'

/** The language being learned, as a sentence to the player names it: English in the words of those who study it. */
export function getLanguage(course: string): string {
  const speakers = speakersOf(course)
  return speakers ? languages[speakers].english : course
}
