/*
 * Checks country lookups from codes, flags and typed text, and what unknown input falls back to.
 */
import { filterStringCountry, getCountryByFlag, getCountryObj, getFlagIcon } from './countries'

it('finds a country by code, flag and name', () => {
  // "constructor" exists on every plain object, so the lookup must not take inherited keys for
  // countries.
  expect([getCountryObj('us').name, getCountryObj('na').name, getCountryObj('constructor').name]).toEqual([
    'United States (USA)',
    'World (N/A)',
    'World (N/A)',
  ])
  expect([getCountryObj(undefined, true), getCountryByFlag('🇪🇸').code, getCountryByFlag('🇳🇦').code, getCountryByFlag('🌎').code]).toEqual([
    '',
    'ES',
    'NA',
    'NA',
  ])
  expect(filterStringCountry('KOR').map(({ code }) => code)).toEqual(['KP', 'KR'])
  expect(filterStringCountry('I am from 🇫🇷!').map(({ code }) => code)).toEqual(['FR'])
  // The search runs on the translated name and ignores its accent.
  expect(filterStringCountry('espana', name => (name === 'Spain' ? 'España' : name)).map(({ code }) => code)).toEqual(['ES'])
  expect(filterStringCountry('')).toEqual([])
})

it('has a flag for every course', () => {
  expect(['Portuguese', 'English-es', 'constructor'].map(getFlagIcon)).toEqual(['🇧🇷', '🇺🇸', '🇺🇸'])
})
