/*
 * Checks that unknown keys give the first hero, even 'constructor', which plain objects inherit.
 */
import { characters, getCharacter } from './characters'

it('always finds a character', () => {
  expect(getCharacter('lyss').left).toEqual({ ...getCharacter('lyss').right, flipped: true })
  expect(getCharacter('mighty')).toEqual(characters.zBlackHair)
  expect(getCharacter('constructor')).toEqual(characters.zBlackHair)
})
