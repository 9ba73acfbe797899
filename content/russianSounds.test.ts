/*
 * Pins whole readings of single words, stress marks included, so that a change to one sound rule
 * shows where it alters another.
 */
import { readRussian } from './russianSounds'

it.each([
  ['его́', 'yivó'],
  ['хорошо́', 'kharashó'],
  ['говори́ть', 'gavarít’'],
  ['брат', 'brat'],
  ['брать', 'brat’'],
  ['хлеб', 'khlep'],
  ['во́дка', 'vótka'],
  ['моя́', 'mayá'],
  ['лёд', 'lyot'],
  ['ещё', 'yishchó'],
  ['язы́к', 'yizýk'],
  ['се́мья', 'sém’ya'],
  ['хоро́шего', 'kharóshiva'],
  ['но́вый', 'nóvy'],
  ['учи́ться', 'uchítsa'],
])('%s is read %s', (word, reading) => expect(readRussian(word)).toBe(reading))
