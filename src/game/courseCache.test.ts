import { course } from '../app/testServer'
import { storage } from '../platform/storage'
import type { BookRecord, BooksPart } from '../rules/course/courseRecords'
import { getStorageItems, readCourse, setStorageItems } from './courseCache'

beforeEach(() => storage.clear())
afterEach(() => jest.restoreAllMocks())

const booksOf = (count: number): BooksPart => ({ ...course.books, books: Array.from({ length: count }, (_, id) => ({ id }) as BookRecord) })
const pieces = () =>
  Promise.all(['', 1, 2, 3, 4].map(async piece => JSON.parse((await storage.get(`French-books${piece}`)) ?? '[]').length))

it.each([
  { count: 23, kept: [5, 5, 5, 4, 4] },
  { count: 7, kept: [2, 2, 1, 1, 1] },
  { count: 3, kept: [1, 1, 1, 0, 0] },
])('splits $count books evenly and joins them again', async ({ count, kept }) => {
  await setStorageItems('French', 'books', booksOf(25))
  expect(await setStorageItems('French', 'books', booksOf(count))).toBe(true)
  expect(await pieces()).toEqual(kept)
  expect(await getStorageItems('books', 'French')).toEqual(booksOf(count))
})

it('gives the vocabulary back whole, fields that it doesn’t know too', async () => {
  const vocab = { ...course.vocab, lettersList: [], origin: 'server' }
  expect(await setStorageItems('French', 'vocab', vocab)).toBe(true)
  expect(await getStorageItems('vocab', 'French')).toEqual(vocab)
  expect(await getStorageItems('vocab', 'french')).toBeUndefined()
  expect(await setStorageItems('French', 'vocab', undefined)).toBe(true)
  expect(await getStorageItems('vocab', 'French')).toEqual(vocab)
})

it('plays a newer course that finds no room, and leaves the one on the device as it was', async () => {
  jest.spyOn(console, 'log').mockImplementation()
  await setStorageItems('French', 'vocab', course.vocab)
  const full = jest.spyOn(storage, 'setAll').mockRejectedValue(new Error('full'))
  const dateOf = async () => (await readCourse('French', {})).dateUpdatedVocab
  expect(await setStorageItems('French', 'vocab', { ...course.vocab, dateUpdated: 9 })).toBeUndefined()
  expect(await dateOf()).toBe(9)
  expect(JSON.parse((await storage.get('French-vocab')) ?? '')).toMatchObject({ dateUpdated: 7 })
  full.mockRestore()
  await setStorageItems('French', 'vocab', { ...course.vocab, dateUpdated: 10 })
  expect(await dateOf()).toBe(10)
})

it('brings new and corrected book questions, and keeps which ones were answered', async () => {
  const question = { question: 'Who?', completed: false }
  const books = { ...booksOf(1), questions: { 0: [question, question] } } as unknown as BooksPart
  const bookQuestions = { 0: [{ ...question, question: 'What?', completed: true }] } as never
  await setStorageItems('Spanish', 'vocab', course.vocab)
  expect(await readCourse('Spanish', { bookQuestions })).toMatchObject({ bookQuestions, dateUpdatedBooks: 0 })
  await setStorageItems('Spanish', 'books', books)
  const answered = [{ question: 'Who?', completed: true }, question]
  expect(await readCourse('Spanish', { bookQuestions })).toMatchObject({ bookQuestions: { 0: answered }, dateUpdatedBooks: 8 })
})
