/*
 * Checks the number helpers against small tables of inputs and expected results, chosen around the
 * points where the output changes form, such as 999 and 1,000 or 99 and 100.
 */
import { changeToThousands, convertNumber, extractNumber, isAllNumbers, makeNumberWord, numberWithCommas, withCommas } from './numberTexts'

it.each<[string, unknown[], unknown[]]>([
  ['withCommas', [0, 999, 1234, 123_456_789].map(withCommas), [0, '999', '1,234', '123,456,789']],
  ['makeNumberWord', [11, '12', 21, 113, 'Owls', ''].map(makeNumberWord), ['11th', '12th', '21st', '113th', 'Owls', '']],
  ['changeToThousands', [999, 1999, '2500'].map(changeToThousands), [999, '1k', '2k']],
])('%s', (_, results, expected) => expect(results).toEqual(expected))

it('reads and writes numbers', () => {
  expect([999, 2500, 1_000_000].map(numberWithCommas)).toEqual(['999', '2,500', '1,000,000'])
  // Digits are joined across whatever stands between them, so "top 3, 5" reads as 35, not as 3.
  expect(['L12', 'top 3, 5', 'none'].map(extractNumber)).toEqual([12, 35, 0])
  expect([99, 100].map(convertNumber)).toEqual([99, '99+'])
})

it('tells numbers from texts', () => {
  expect(['', 0, '0', 7, '12', undefined].every(isAllNumbers)).toBe(true)
  // A sign, a point or a single letter is enough to make it a text.
  expect(['L3', '1.5', '-2', '12b', 'Admin'].some(isAllNumbers)).toBe(false)
})
