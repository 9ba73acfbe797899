/*
 * Checks how a rank turns into an ordinal and a reward bracket, and how a table gives a user's
 * place.
 */
import { addSuffix } from '../texts/numberTexts'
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
  // Names are compared with `===`, so the capital letter finds no row and the result stays empty.
  expect(getUserRankWithSuffix(rows, 'Ben')).toEqual({})
})
