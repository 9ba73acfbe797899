import { usernameChangeText } from './UsernameForm'

it.each([
  ['Ana_María-7 b', 'AnaMara7b'],
  ['a'.repeat(17), 'a'.repeat(17)],
  ['a'.repeat(25), 'a'.repeat(19)],
])('keeps of the name "%s" only "%s"', (typed, kept) => {
  expect(usernameChangeText(typed)).toBe(kept)
})
