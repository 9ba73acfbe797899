/*
 * Pins down the text helpers by small examples: how far two texts are apart, what is stripped or
 * folded, what passes for a number and how gaps are filled.
 */
import {
  fillGaps,
  isNumber,
  levenshteinDistance,
  normalizeCharacters,
  onlyShowFirstTwo,
  removePunctuation,
  replaceSpaces,
} from './textForms'

it.each([
  ['', 'sol', 3],
  ['casa', 'casa', 0],
  ['casa', 'cama', 1],
  ['мать', 'мат', 1],
  ['perro', 'pero', 1],
  ['kitten', 'sitting', 3],
])('"%s" and "%s" are %i letters apart', (one, other, distance) => {
  expect(levenshteinDistance(one, other)).toBe(distance)
  expect(levenshteinDistance(other, one)).toBe(distance)
})

it('takes marks and common accents off a text', () => {
  expect(removePunctuation('¿Qué? ¡Sí!。、')).toBe('Qué Sí')
  expect(removePunctuation('猫，狗。')).toBe('猫狗')
  expect(removePunctuation('شايًا، قهوة؟')).toBe('شايًا قهوة')
  expect(normalizeCharacters('ÁrboL pingüino ñu ё Ё')).toBe('ArboL pinguino ñu е Ё')
  expect(normalizeCharacters(undefined)).toBeUndefined()
})

// Figures must outnumber all other characters: "1 500" has four of five, while "a1" ties at one of
// two and fails, as does the empty text.
it.each([
  ['1 500', true],
  ['2,5', true],
  ['a1', false],
  ['3 de mayo', false],
  ['', false],
  [12, false],
])('tells whether %p is a number', (value, expected) => expect(isNumber(value)).toBe(expected))

it('shows two meanings and fills gaps', () => {
  expect(onlyShowFirstTwo('big, large, great')).toBe('big, large')
  expect(onlyShowFirstTwo('big,large')).toBe('big,large')
  expect(replaceSpaces('El ___ come', 'Spanish')).toBe('El .. raya..  come')
  expect(replaceSpaces('I _____ here', 'English-es')).toBe('I .. blank..  here')
  // The filling goes in through a function, so "$&" stays as written instead of standing for the
  // matched gap.
  expect(fillGaps('Yo ____ aquí', 'como $&')).toBe('Yo como $& aquí')
})
