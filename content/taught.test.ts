/*
 * Runs the reading estimate on a two-line Spanish book put in place of the real one, while all
 * other files, the word lists among them, are read from disk.
 */
import { readFileSync } from 'node:fs'
import { courses } from './courses'
import { readEasily } from './taught'

jest.mock('node:fs', () => ({ ...jest.requireActual('node:fs'), readFileSync: jest.fn(jest.requireActual('node:fs').readFileSync) }))
/**
 * The fallback needs the real function: calling the mocked one from its own implementation would
 * never end.
 */
const { readFileSync: readReally } = jest.requireActual<typeof import('node:fs')>('node:fs')

const books = `== El libro = The Book | 1
about: A test.
El gato | de Ana | come | pan | con el emperador.
The cat | of Ana | eats | bread | with the emperor.`

it('counts the words of a book that are taught later, but no names and nothing that its title says', () => {
  jest
    .mocked(readFileSync)
    .mockImplementation(((path: string, ...rest: never[]) =>
      String(path).endsWith('spanish/books.txt') ? books : readReally(path, ...rest)) as typeof readFileSync)
  const spanish = courses.find(({ id }) => id === 'Spanish')!
  // "Ana" counts towards the nine words but is a name, so only "emperor" is strange: 100 * 1 / 9
  // rounds to 11. The 10 is its section in the real lists, and moving the word there changes this
  // result.
  expect(readEasily(spanish)).toMatchObject([{ name: 'El libro', length: 9, unknown: 11, strange: ['emperor 10'] }])
})
