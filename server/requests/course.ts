/*
 * Sends devices the parts of a course they lack, and takes players' corrections to it. Both sides
 * turn on the update dates of the vocabulary and the books: a device gets what is newer than its
 * own dates, and a correction must carry the current date. Zipped answers are kept in memory and
 * shared between requests.
 */
import { loadCourse } from '../../content'
import type { LanguageData } from '../../src/rules/course/courseRecords'
import { refuse } from '../context'
import { toJson } from '../store/store'
import { Zipped } from '../zipped'
import { anything, course, number, optional } from './fields'
import { adds, reads } from './limits'
import { request } from './request'

type Dates = { language: string; dateUpdatedVocab: number; dateUpdatedBooks: number }

/**
 * Holds at most three answers for one state of a course: both parts, vocabulary alone, or books
 * alone. Nothing is ever removed.
 */
const answers = new Map<string, Zipped<LanguageData>>()

function newerParts({ language, dateUpdatedVocab, dateUpdatedBooks }: Dates): Zipped<LanguageData> | false {
  const course = loadCourse(language) ?? refuse(404)
  const vocab = course.vocab.dateUpdated > dateUpdatedVocab ? course.vocab : undefined
  const books = course.books.dateUpdated > dateUpdatedBooks ? course.books : undefined
  if (!vocab && !books) return false
  // Built from the course's dates, not the device's, so devices with different old dates share an
  // answer. A part left out reads "undefined" here and is dropped by JSON.stringify.
  const key = `${language} ${vocab?.dateUpdated} ${books?.dateUpdated}`
  const answer = answers.get(key) ?? new Zipped(JSON.stringify({ vocab, books }))
  answers.set(key, answer)
  return answer
}

/** The parts of a course that are newer than the device's; false when none is. */
export const getLanguageVocab = request(
  'get-language-vocab',
  { who: 'account', body: { language: course, dateUpdatedVocab: number, dateUpdatedBooks: number }, limit: reads },
  async ({ body }) => newerParts(body),
)

/** Each value as it was, and as the player wants it. */
type Changes = Readonly<Record<string, string>>

const vocabChanges: Changes = {
  translationSpanish: 'spanishFixed',
  translationEnglish: 'englishFixed',
  translated: 'translatedFixed',
  spanish2: 'spanish2Fixed',
  english2: 'english2Fixed',
  pairs: 'pairsCopy',
  alt: 'altCopy',
  options: 'optionsCopy',
}

const bookChanges: Changes = { translationSpanish: 'spanishFixed', translationEnglish: 'englishFixed' }

/**
 * Missing, null, empty and zero values all become "null", so an alt of null and an altCopy of ''
 * count as unchanged. Lists are compared by content.
 */
const textOf = (value: unknown): string => JSON.stringify(value || null)

/** Keeps a player's correction for those who write the courses. The game tells the reasons apart by their status. */
const submitFix = <const Name extends string>(name: Name, kind: 'vocab' | 'books', changes: Changes) =>
  request(
    name,
    {
      who: 'player',
      body: { language: course, dateUpdated: number, comment: optional(anything) },
      limit: adds(60, 100),
      more: 'anything',
    },
    async ({ body: { language, ...fix }, player, store, now }) => {
      // An unknown course has no date and ends here too.
      if (loadCourse(language)?.[kind].dateUpdated !== fix.dateUpdated) refuse(401)
      if (Object.entries(changes).every(([before, after]) => textOf(fix[before]) === textOf(fix[after]))) refuse(402)
      if (typeof fix.comment !== 'string' || !fix.comment.trim()) refuse(403)
      const text = toJson(fix)
      if (text.length > 50_000) refuse(400)
      await store.query('insert into fixes (kind, player, language, fix, created) values ($1, $2, $3, $4, $5)', [
        kind,
        player.key,
        language,
        text,
        now,
      ])
      return true
    },
  )

export const submitVocabFix = submitFix('submit-vocab-fix', 'vocab', vocabChanges)

export const submitBookFix = submitFix('submit-book-fix', 'books', bookChanges)
