/*
 * Checks course names, including a key that plain objects inherit.
 */
import { getLanguage } from './courseLanguage'

it.each([
  ['English-es', 'Inglés'],
  ['Spanish', 'Spanish'],
  ['constructor', 'constructor'],
])('%s is called %s', (course, word) => expect(getLanguage(course)).toBe(word))
