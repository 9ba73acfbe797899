import { filterStringCountry, getCountryByFlag, getCountryObj } from '../texts/countries'
import { addSuffix } from '../texts/numberTexts'
import { checkIfChallengesPending, getEventKey, getGoLocation } from './events'
import { getPosition, getUserRankWithSuffix } from './places'

it.each([
  [1, '1st', '1st'],
  [4, '4th', '4th-5th'],
  [13, '13th', '11th-20th'],
  [21, '21st', '20th-50th'],
  [51, '51st', 'B League'],
  [300, '300th', 'C League'],
  [312, '312th', 'D League'],
  [0, '0th', 'none'],
])('%i is %s, in the bracket %s', (place, text, bracket) => expect([addSuffix(place), getPosition(place)]).toEqual([text, bracket]))

it('finds a user by the exact name', () => {
  const rows = [{ username: 'ann' }, { username: 'ben' }]
  expect(getUserRankWithSuffix(rows, 'ben')).toEqual({ number: 2, string: '2nd' })
  expect(getUserRankWithSuffix(rows, 'Ben')).toEqual({})
})

it.each([
  { counter: 5, reversed: false, pending: true },
  { counter: 4, reversed: false, pending: false },
  { counter: 3, reversed: true, pending: true },
  { counter: 6, reversed: true, pending: false },
  { counter: 0, reversed: true, pending: false },
])('a challenge of 5 with $counter (reversed: $reversed) waits: $pending', ({ counter, reversed, pending }) => {
  const challenge = { key: 'rank', neededToComplete: 5, reversed }
  expect(checkIfChallengesPending([challenge], { rank: counter })).toBe(pending)
  expect(checkIfChallengesPending([{ ...challenge, collected: true }], { rank: counter })).toBe(false)
})

it('knows no place for a strange event', () => {
  expect([getEventKey('likes'), getGoLocation('likes')]).toEqual(['m_likes', 'forest'])
  expect([getEventKey('constructor'), getGoLocation('constructor')]).toEqual([false, false])
})

it('finds a country by code, flag and name', () => {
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
  expect(filterStringCountry('espana', name => (name === 'Spain' ? 'España' : name)).map(({ code }) => code)).toEqual(['ES'])
  expect(filterStringCountry('')).toEqual([])
})
