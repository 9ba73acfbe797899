/*
 * Pins the edges of the class name rule: length, digits alone, underscore, accented letter.
 */
import { checkCreateClassName } from './userNames'

it.each([
  ['a123', true],
  ['Owls', true],
  ['abc', false],
  ['1234', false],
  ['our_class', false],
  ['niños', false],
])('"%s" can name a class: %s', (name, valid) => {
  expect(checkCreateClassName(name)).toBe(valid)
})
