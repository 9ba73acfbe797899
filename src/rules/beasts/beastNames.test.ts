/*
 * Checks how the kind is cut from a beast's name; a single word has no blank, so it stays whole.
 */
import { getSecondWord } from './beastNames'

it('leaves out how old a beast is', () => {
  expect(['Infant Wolf', 'wolf', undefined].map(getSecondWord)).toEqual(['Wolf', 'wolf', undefined])
})
