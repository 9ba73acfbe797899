/*
 * Feeds the book builder a short text through a mocked file reader and checks where line breaks
 * fall around lines that begin with a dash.
 */
import { readFileSync } from 'node:fs'
import { buildBooks } from './books'
import { courses } from './courses'

jest.mock('node:fs', () => ({ ...jest.requireActual('node:fs'), readFileSync: jest.fn() }))

it('gives each speaker a line where speech begins with a dash', () => {
  jest.mocked(readFileSync).mockReturnValue(`== El lobo = The Wolf | 1
about: A test.
# Uno
# One
—¡Hola!
"Hello!"
—¿Quién es?
"Who is it?"
El lobo | come.
The wolf | eats.
El gato | duerme.
The cat | sleeps.

—Adiós.
"Goodbye."`)
  const { books } = buildBooks(courses.find(({ id }) => id === 'Spanish')!)
  // The pause between paragraphs is an empty word, hence two blanks after its slash.
  const text = books[0]?.words.map(({ w }) => (w === '~n~' ? '/' : w)).join(' ')
  expect(text).toBe('Uno —¡Hola! / —¿Quién es? / El lobo come. El gato duerme. /  —Adiós.')
})
