import { kv } from '../platform/kv'
import { addBookAnswers } from '../rules/bookQuestions'
import type { BookRecord, BooksPart, VocabPart } from '../rules/course'
import type { State } from './state'

const BOOK_PIECES = 5

const write = (key: string, value: unknown) => (value === undefined ? kv.remove(key) : kv.set(key, JSON.stringify(value)))

async function read<Value>(key: string): Promise<Value | undefined> {
  const text = await kv.get(key)
  return text === undefined ? undefined : (JSON.parse(text) as Value)
}

/**
 * Keeps a downloaded part of a course on the device. The piece with the part's date comes last and is taken away first,
 * so that a half-written part counts as missing and is fetched again. Gives nothing when the store fails.
 */
export async function setStorageItems(language: string, kind: 'vocab', data?: VocabPart): Promise<true | undefined>
export async function setStorageItems(language: string, kind: 'books', data?: BooksPart): Promise<true | undefined>
export async function setStorageItems(language: string, kind: 'vocab' | 'books', data?: VocabPart | BooksPart): Promise<true | undefined> {
  try {
    if (kind === 'vocab') return await writeVocab(language, data as VocabPart)
    return await writeBooks(language, data as BooksPart)
  } catch (error) {
    console.log('setStorageItems err', error)
    return undefined
  }
}

async function writeVocab(language: string, data?: VocabPart): Promise<true> {
  if (!data?.commonWordsList) return true
  const { commonWordsList, numbersList, verbsList, dateUpdated, sentencesList, grammarList, lettersList, ...rest } = data
  await kv.remove(`${language}-vocab`)
  await write(`${language}-vocab1`, { sentencesList, grammarList, lettersList })
  await write(`${language}-vocab2`, rest)
  await write(`${language}-vocab`, { commonWordsList, numbersList, verbsList, dateUpdated })
  return true
}

async function writeBooks(language: string, data?: BooksPart): Promise<true | undefined> {
  if (!data?.books) return undefined
  await kv.remove(`${language}-books5`)
  let taken = 0
  for (let pieces = BOOK_PIECES; pieces > 0; pieces--) {
    const books = data.books.slice(taken, taken + Math.ceil((data.books.length - taken) / pieces))
    taken += books.length
    await write(bookKey(language, BOOK_PIECES - pieces), books.length > 0 ? books : undefined)
  }
  const { dateUpdated, fileName, questions } = data
  await write(`${language}-books5`, { dateUpdated, fileName, questions })
  return true
}

const bookKey = (language: string, piece: number) => `${language}-books${piece || ''}`

/** The part of a course as it was downloaded, or nothing when it isn't completely here. */
export async function getStorageItems(kind: 'vocab', language: string): Promise<VocabPart | undefined>
export async function getStorageItems(kind: 'books', language: string): Promise<BooksPart | undefined>
export async function getStorageItems(kind: 'vocab' | 'books', language: string): Promise<VocabPart | BooksPart | undefined> {
  try {
    return await (kind === 'vocab' ? readVocab(language) : readBooks(language))
  } catch (error) {
    console.log('getStorageItems err', error)
    return undefined
  }
}

async function readVocab(language: string): Promise<VocabPart | undefined> {
  const pieces = await Promise.all(['-vocab', '-vocab1', '-vocab2'].map(ending => read<Partial<VocabPart>>(language + ending)))
  return pieces.every(piece => piece !== undefined) ? (Object.assign({}, ...pieces) as VocabPart) : undefined
}

async function readBooks(language: string): Promise<BooksPart | undefined> {
  const rest = await read<Omit<BooksPart, 'books'>>(`${language}-books5`)
  if (!rest) return undefined
  const books: BookRecord[] = []
  for (let piece = 0; piece < BOOK_PIECES; piece++) {
    const found = await read<BookRecord[]>(bookKey(language, piece)).catch(() => console.log(`values.forEach error parsing ${piece}`))
    if (Array.isArray(found)) books.push(...found)
  }
  return books.length > 0 ? { ...rest, books } : undefined
}

/** The course as the player's game holds it. Throws when its vocabulary isn't on the device. */
export async function readCourse(language: string, player: Partial<Pick<State, 'language' | 'bookQuestions'>>): Promise<Partial<State>> {
  const vocab = await getStorageItems('vocab', language)
  if (!vocab) throw new Error(`No course for ${language}`)
  const books = await getStorageItems('books', language)
  const keepsQuestions = player.language === 'Spanish' && player.bookQuestions
  return {
    vocabCommonWords: vocab.commonWordsList,
    vocabNumbers: vocab.numbersList,
    vocabVerbs: vocab.verbsList,
    sentences: vocab.sentencesList,
    vocabGrammar: vocab.grammarList,
    vocabLetters: vocab.lettersList ?? null,
    sentencesMatches: vocab.sentencesMatches,
    preVerbsObj: vocab.preVerbsObj ?? {},
    dateUpdatedVocab: vocab.dateUpdated,
    books: books?.books,
    bookQuestions: keepsQuestions || (books ? addBookAnswers(books.questions, player.bookQuestions) : null),
    dateUpdatedBooks: books?.dateUpdated ?? 0,
  }
}
