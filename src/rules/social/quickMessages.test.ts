/*
 * Pins both branches of the phrase lookup: a language with its own phrases, and the English
 * fallback.
 */
import { quickMessages } from './quickMessages'

it('speaks the language being learnt', () => {
  expect(quickMessages('Korean').attack[1]).toBe('행운을 빕니다')
  const { attack, win, lose } = quickMessages('English-es')
  expect([attack[1], win[1], lose[0]]).toEqual(['Good luck!', 'Honorable', 'Master...'])
})
