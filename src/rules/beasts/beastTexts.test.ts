/*
 * Checks that missing, empty, broken or beastless JSON text gives undefined instead of throwing.
 */
import { kindIn } from './beastTexts'

it.each([
  ['{"img":"lion","level":3}', 'lion'],
  ['{"level":3}', undefined],
  ['null', undefined],
  ['{"img":"li', undefined],
  ['', undefined],
  [undefined, undefined],
])('the kind in %j is %s', (text, kind) => {
  expect(kindIn(text)).toBe(kind)
})
