import { getWordArray, isWebAddress } from './words'

it('keeps the words of a text at their places', () => {
  expect(getWordArray('¿Qué - dices, Ana?')).toEqual(['qué', '', 'dices', 'ana'])
})

it('follows links of the course into the web only', () => {
  const links = ['https://example.org/a', 'http://example.org', 'javascript:alert(1)', 'file:///etc/hosts', 'https:///x', undefined]
  expect(links.map(isWebAddress)).toEqual([true, true, false, false, false, false])
})
