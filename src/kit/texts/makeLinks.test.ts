import { validURL, webAddress } from './makeLinks'

it.each([
  ['site.com', 'https://site.com'],
  ['http://site.com/a?b', 'http://site.com/a?b'],
  ['3.14', 'https://3.14'],
  ['hello', undefined],
  ['end.', undefined],
  ['name.abcdefgh', undefined],
  ['javascript:site.com', undefined],
])('opens %s as %s', (word, address) => {
  expect(validURL(word) ? webAddress(word) : undefined).toBe(address)
})
