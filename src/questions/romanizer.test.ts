/*
 * Checks spelling by letters first, then the readings a course brings, which stay in the module's
 * map for later calls.
 */
import { bringReadings, romanizeWord, usesNonRomanAlphabet } from './romanizer'

// A leading Thai vowel goes to the end: ไทย gives th, y, then ai. In きって the small kana takes the
// t of te.
it.each([
  ['Korean', '빈칸', 'binkan'],
  ['Korean', '우유 1', 'uyu 1'],
  ['Japanese', 'くうらん', 'kuuran'],
  ['Japanese', 'きって', 'kitte'],
  ['Japanese', 'きゃ', 'kiya'],
  ['Thai', 'ช่องว่าง', 'chongwang'],
  ['Thai', 'ไทย', 'thyai'],
  ['Russian', 'Мать доля', 'Mat dolya'],
  ['Russian', 'ЩИ', 'SHCHI'],
  ['Russian', 'есть/съесть', 'est'],
  ['Spanish', 'hola', ''],
  ['English-ko', 'hello', ''],
])('%s: %s is read "%s"', (course, text, reading) => expect(romanizeWord(text, course)).toBe(reading))

// The repeat sign belongs to the word before it, so เด็ก ๆ is looked up as one key.
it('takes the readings that a course brings, and spells only the other words', () => {
  bringReadings('Thai', { เด็ก: 'dèk', 'เด็ก ๆ': 'dèk dèk', เป็น: 'pen' })
  expect(romanizeWord('เด็ก ๆ เป็น___', 'Thai')).toBe('dèk dèk pen___')
  expect(romanizeWord('เด็ก มา', 'Thai')).toBe('dèk ma')
  bringReadings('Japanese', { いぬは: 'inu wa' })
  expect(romanizeWord('いぬは ___。', 'Japanese')).toBe('inu wa ___.')
})

it('knows the courses that need it', () => {
  expect(['Korean', 'Japanese', 'Thai', 'Russian', 'Spanish', 'Arabic'].filter(usesNonRomanAlphabet)).toHaveLength(4)
})
