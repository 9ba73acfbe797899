import { gameType } from '../kit/texts/fonts'
import { storage } from '../platform/storage'
import { bringLetters } from '../platform/typeface'
import { bringReadings } from '../questions/romanizer'
import { bringLists } from '../questions/speech/courseInUse'
import { bringWriting } from '../questions/written'
import { addBookAnswers } from '../rules/course/bookQuestions'
import type { BookRecord, BooksPart, VocabPart } from '../rules/course/courseRecords'
import type { State } from '../state/state'

const BOOK_PIECES = 5

async function read<Value>(key: string): Promise<Value | undefined> {
  const text = await storage.get(key)
  return text === undefined ? undefined : (JSON.parse(text) as Value)
}

/** Newer parts that found no room on the device: the game plays with them until it ends. */
const unstored = new Map<string, VocabPart | BooksPart>()

/**
 * Keeps a downloaded part of a course on the device. If the store fails, what it held of the course stays as it is, the
 * newer part is there for this time only, and nothing is given back.
 */
export async function setStorageItems(language: string, kind: 'vocab', data?: VocabPart): Promise<true | undefined>
export async function setStorageItems(language: string, kind: 'books', data?: BooksPart): Promise<true | undefined>
export async function setStorageItems(language: string, kind: 'vocab' | 'books', data?: VocabPart | BooksPart): Promise<true | undefined> {
  const texts = kind === 'vocab' ? vocabTexts(language, data as VocabPart) : bookTexts(language, data as BooksPart)
  if (!data || !texts) return kind === 'vocab' ? true : undefined
  try {
    await storage.setAll(texts)
    unstored.delete(`${language}-${kind}`)
    return true
  } catch (error) {
    console.log('setStorageItems err', error)
    unstored.set(`${language}-${kind}`, data)
    return undefined
  }
}

function vocabTexts(language: string, data?: VocabPart) {
  if (!data?.commonWordsList) return undefined
  const { commonWordsList, numbersList, verbsList, dateUpdated, sentencesList, grammarList, lettersList, ...rest } = data
  return {
    [`${language}-vocab`]: JSON.stringify({ commonWordsList, numbersList, verbsList, dateUpdated }),
    [`${language}-vocab1`]: JSON.stringify({ sentencesList, grammarList, lettersList }),
    [`${language}-vocab2`]: JSON.stringify(rest),
  }
}

function bookTexts(language: string, data?: BooksPart) {
  if (!data?.books) return undefined
  const { dateUpdated, fileName, questions } = data
  const texts: Record<string, string> = { [`${language}-books5`]: JSON.stringify({ dateUpdated, fileName, questions }) }
  let taken = 0
  for (let pieces = BOOK_PIECES; pieces > 0; pieces--) {
    const books = data.books.slice(taken, taken + Math.ceil((data.books.length - taken) / pieces))
    taken += books.length
    texts[bookKey(language, BOOK_PIECES - pieces)] = JSON.stringify(books)
  }
  return texts
}

const bookKey = (language: string, piece: number) => `${language}-books${piece || ''}`

/** The part of a course as it was downloaded, or nothing when it isn't completely here. */
export async function getStorageItems(kind: 'vocab', language: string): Promise<VocabPart | undefined>
export async function getStorageItems(kind: 'books', language: string): Promise<BooksPart | undefined>
export async function getStorageItems(kind: 'vocab' | 'books', language: string): Promise<VocabPart | BooksPart | undefined> {
  const newer = unstored.get(`${language}-${kind}`)
  if (newer) return newer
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
  const readPiece = (_: unknown, piece: number) =>
    read<BookRecord[]>(bookKey(language, piece)).catch(() => console.log(`values.forEach error parsing ${piece}`))
  const pieces = await Promise.all(Array.from({ length: BOOK_PIECES }, readPiece))
  const books = pieces.flatMap(piece => (Array.isArray(piece) ? piece : []))
  return books.length > 0 ? { ...rest, books } : undefined
}

/** A course is long: what was read to ask for newer parts is what the game begins with. */
const readAhead = new Map<string, { vocab?: VocabPart; books?: BooksPart }>()
export const keepForGame = (language: string, parts: { vocab?: VocabPart; books?: BooksPart }): void => void readAhead.set(language, parts)

/** The course as the player's game holds it. Throws when its vocabulary isn't on the device. */
export async function readCourse(language: string, player: Partial<Pick<State, 'bookQuestions'>>): Promise<Partial<State>> {
  const ahead = readAhead.get(language)
  readAhead.delete(language)
  const [vocab, books] = await Promise.all([
    ahead?.vocab ?? getStorageItems('vocab', language),
    ahead?.books ?? getStorageItems('books', language),
  ])
  if (!vocab) throw new Error(`No course for ${language}`)
  bringReadings(language, vocab.readings)
  const lists = [vocab.commonWordsList, vocab.numbersList, vocab.verbsList, vocab.lettersList ?? []]
  const words = lists.flat().flatMap(({ words }) => words)
  bringWriting(words, vocab.kanji)
  bringLists(language, vocab)
  // Some dozens hold what their script has.
  const first = words.slice(0, 100).map(({ spanish }) => spanish)
  bringLetters(gameType, first.join())
  return {
    vocabCommonWords: vocab.commonWordsList,
    vocabNumbers: vocab.numbersList,
    vocabVerbs: vocab.verbsList,
    sentences: vocab.sentencesList,
    vocabGrammar: vocab.grammarList,
    vocabLetters: vocab.lettersList ?? null,
    sentencesMatches: vocab.sentencesMatches,
    preVerbsObj: vocab.preVerbsObj ?? {},
    formerTexts: vocab.formerTexts ?? [],
    dateUpdatedVocab: vocab.dateUpdated,
    books: books?.books,
    // While the books are missing the player's answers wait for them.
    bookQuestions: books ? addBookAnswers(books.questions, player.bookQuestions) : (player.bookQuestions ?? null),
    dateUpdatedBooks: books?.dateUpdated ?? 0,
  }
}
