/*
 * Holds the real courses to the rules of the checker, then puts one slip at a time into a file and
 * expects the checker to name it. The files on disk stay as they are: `change` alters only what
 * the mocked reader gives back, and the real reader returns after each test.
 */
import { readFileSync } from 'node:fs'
import { buildBooksPart, buildVocab } from './build'
import { findProblems, missingCourses } from './check'
import { markOf, readStamps } from './dates'
import { courseIds, getCourse } from './index'

jest.mock('node:fs', () => ({ ...jest.requireActual('node:fs'), readFileSync: jest.fn(jest.requireActual('node:fs').readFileSync) }))
/**
 * The untouched reader is kept apart, because a mock that called the mocked one would call itself
 * without end.
 */
const { readFileSync: readReally } = jest.requireActual<typeof import('node:fs')>('node:fs')

/** Lets the next readings of a file see a changed text. */
function change(file: string, from: string, to: string) {
  // Only the first match in the file is replaced, and other files come through unchanged. If
  // `from` no longer stands in the file, the text stays as it is and the test finds no complaint.
  jest.mocked(readFileSync).mockImplementation(((path: string, ...rest: never[]) => {
    const text = readReally(path, ...rest) as unknown as string
    return String(path).endsWith(file) ? text.replace(from, to) : text
  }) as typeof readFileSync)
}
afterEach(() => jest.mocked(readFileSync).mockImplementation(readReally))

function course(id: string) {
  const found = getCourse(id)
  if (!found) throw new Error(`There is no course "${id}"`)
  return found
}

it('has all courses', () => {
  expect(missingCourses()).toEqual([])
})

const stamps = readStamps()
// The marks are worked out from the built parts, so any change to what a course holds asks for a
// new stamp.
it.each(courseIds)('%s keeps every rule of its lists and books, and has the date of its last change', id => {
  const vocab = buildVocab(course(id))
  const books = buildBooksPart(course(id))
  expect(findProblems(course(id), vocab, books)).toEqual([])
  // "npx tsx content/stamp.ts" gives it a new date.
  expect(stamps[id]).toMatchObject({ vocab: { mark: markOf(vocab) }, books: { mark: markOf(books) } })
})

// Some patterns name a row, such as ":2:" or ":73:". Rows added above it in the real file move
// that number.
it.each([
  ['Spanish', 'spanish/verbs.txt', 'to eat = comer', 'to eet = comer', /^spanish\/verbs\.txt:2: english\/verbs\.txt has no "to eet"/],
  ['Spanish', 'spanish/verbs.txt', 'to eat = comer', 'to eat = comer #regular', /^spanish\/verbs\.txt:2: there is no tag "regular"/],
  ['Spanish', 'spanish/commonWords.txt', 'hello = hola\n', 'hello = hola\nhello = hola\n', /:3: .* translated twice/],
  ['Spanish', 'spanish/sentences.txt', 'Tengo un gato.', 'Tengo un gato. ~ Un gato tiene.', /:\d+: .*"tiene\." of another order/],
  ['Spanish', 'spanish/sentences.txt', '+ sé buena', '+ sé bueno', /:\d+: "Conozco un buen lugar para comer\.": the filler "bueno" makes/],
  ['German', 'german/sentences.txt', 'Sie haben sicher', 'Sie haben wohl', /address\.txt makes "Sie haben wohl .* dein Fehlen\."/],
  ['Spanish', 'spanish/grammar.txt', '___ gato', '__ gato', /grammar\.txt:5: .* needs one gap/],
  ['Spanish', 'spanish/grammar.txt', 'El / La / Los / Las', 'El / El / Los / Las', /grammar\.txt:5: .* four different forms/],
  ['Spanish', 'spanish/grammar.txt', '[The] cat', 'The cat', /grammar\.txt:5: .* names no answer/],
  ['English-es', 'spanish/englishBooks.txt', 'Este es | un lobo.', 'Este es un lobo.', /books\.txt:3 has 2 entries, .*:3 has 1/],
  ['Spanish', 'spanish/books.txt', 'pan / bread', 'Pan / bread', /:3: "El lobo gris": the answers .* lower case/],
  ['Russian', 'russian/books.txt', 'кухня / кухн', 'кухн', /:73: "кухня" is no answer, though the lists teach it/],
  ['Thai', 'thai/readings.txt', 'รถคันนี้ของ = rót khan níi khǎwng\n', '', /^thai\/readings\.txt: "รถคันนี้ของ" has no reading/],
  ['Spanish', 'spanish/books.txt', '| 1 | unicorn', '| 0 | unicorn', /"La última manzana": its grade/],
])('%s: a slip in %s ("%s" to "%s") is named with its row', (id, file, from, to, complaint) => {
  // The change has to come first, since `findProblems` builds the vocabulary and the books itself
  // when it gets none. Other complaints may follow from the same slip; just one must fit the
  // pattern.
  change(file, from, to)
  expect(findProblems(course(id)).filter(problem => complaint.test(problem))).toHaveLength(1)
})
