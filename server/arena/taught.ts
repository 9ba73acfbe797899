import { loadCourse } from '../../content'
import { romanizeWord, usesNonRomanAlphabet } from '../../src/questions/romanizer'
import { plainOf, plainSentence } from '../../src/questions/written'
import type { AnswerRecord, ArenaResultRow } from '../../src/rules/battles/battleRecords'
import type { WordRecord } from '../../src/rules/course/courseRecords'

type Text = string | readonly string[] | undefined
/** The side of an item that is learnt, and what it means. */
type Pair = readonly [study: Text, meaning: Text]

/** A course by the names of its texts: what belongs together, and every word that stands in it. */
type Taught = { pairs: ReadonlySet<string>; words: ReadonlySet<string> }

const wordsIn = (text: string): string[] =>
  plainSentence(text)
    .toLowerCase()
    .match(/[\p{L}\p{M}\p{N}]+/gu) ?? []
/** Versions of the game differ in signs, blanks and capitals. */
const nameOf = (text: Text): string => wordsIn([text ?? ''].flat().join('')).join('')

/** Of several forms the right one stands first; those of a sentence are its parts. */
const namesOf = (text: Text): string[] => (typeof text === 'object' ? [nameOf(text), nameOf(text[0])] : [nameOf(text)])

/** What is no text, or stands in no question. */
const unread = new Set(['which', 'type', 'tp', 'lastType', 'lastIncorrect'])

/** Collects every text inside of something. `joined`: the parts of a sentence come in one piece too. */
function textsIn(value: unknown, joined = false, found = new Set<string>()): Set<string> {
  if (typeof value === 'string') return found.add(value)
  for (const [key, part] of Object.entries(value ?? {})) if (!unread.has(key)) textsIn(part, joined, found)
  return joined && Array.isArray(value) && typeof value[0] === 'string' ? found.add(value.join('')) : found
}
/** Read in one go, that is much quicker than text by text. */
const wordsOf = (value: unknown, joined?: boolean): string[] => wordsIn([...textsIn(value, joined)].join('\n'))

const known = new Map<string, Taught>()

/** Reading a whole course takes a moment: the server does it at its start for those that are played. */
export function taughtIn(language: string): Taught {
  const before = known.get(language)
  if (before) return before
  const { vocab } = loadCourse(language)!
  const lists = [vocab.commonWordsList, vocab.numbersList, vocab.verbsList, vocab.sentencesList, vocab.grammarList, vocab.lettersList ?? []]
  const items = lists.flat().flatMap(({ words }) => words)
  const former = new Map<string, string[]>()
  for (const { from, to } of vocab.formerTexts ?? []) former.set(nameOf(to), [...(former.get(nameOf(to)) ?? []), nameOf(from)])
  // Some games still have the older texts.
  const allNamesOf = (text: Text) => namesOf(text).flatMap(name => [name, ...(former.get(name) ?? [])])
  const pairs = items.flatMap(({ spanish, english }) =>
    allNamesOf(spanish).flatMap(study => allNamesOf(english).map(meaning => `${study} ${meaning}`)),
  )
  const words = new Set(wordsOf(vocab, true))
  if (usesNonRomanAlphabet(language)) for (const read of wordsIn(romanizeWord([...words].join('\n'), language))) words.add(read)
  const taught = { pairs: new Set(pairs), words }
  known.set(language, taught)
  return taught
}

const itemPair = ({ spanish, english }: Partial<WordRecord>): Pair => [spanish, english]

/** What each kind of question says of the course. */
const pairsOf: Record<string, (record: AnswerRecord) => Pair[]> = {
  questions: ({ finalArray = [], answerSpanish, answer }) => [...finalArray.map(itemPair), [answerSpanish, answer]],
  grammar: ({ answer, title }) => [[answer, title]],
  matching: ({ answerArray = [] }) => answerArray.map(itemPair),
  sentences: ({ box, spanishSentencesString, englishAnswerArray, sentenceObj }) => [
    [box, englishAnswerArray],
    [spanishSentencesString, englishAnswerArray],
    itemPair(sentenceObj ?? {}),
  ],
}

/** One side may be missing. */
const belongTogether = ({ pairs }: Taught, [study, meaning]: Pair): boolean => {
  const names = [nameOf(study), nameOf(meaning)]
  return names.includes('') || pairs.has(names.join(' '))
}

/** It is drawn with marks, and with an article or a note beside it, but as the same word. */
const isSameText = (plain: Text, shown: Text): boolean => {
  const drawn = nameOf([shown ?? ''].flat().map(plainOf))
  return shown === undefined || (drawn !== '' && nameOf(plain).includes(drawn))
}

const hasOnlyWordsOf = ({ words }: Taught, value: unknown): boolean => wordsOf(value).every(word => words.has(word))

/**
 * Those of an attacker's questions that the course holds, or held once. Another player will be asked them, and whoever sends them could
 * write what he likes.
 */
export function taughtQuestions(language: string, records: readonly AnswerRecord[]): AnswerRecord[] {
  const taught = taughtIn(language)
  return records.filter(record => {
    const items = [...(record.finalArray ?? []), ...(record.answerArray ?? []), record.sentenceObj ?? {}]
    const isDrawnRight =
      items.every(({ spanish, shown }: Partial<WordRecord>) => isSameText(spanish, shown)) &&
      Object.entries(record.shown ?? {}).every(([tile, shown]) => isSameText(tile, shown))
    return isDrawnRight && pairsOf[record.which!]!(record).every(pair => belongTogether(taught, pair)) && hasOnlyWordsOf(taught, record)
  })
}

/** The rows of a finished battle. The attacker reads them, and whoever opens the battle. */
export const taughtResults = (language: string, rows: readonly ArenaResultRow[]): ArenaResultRow[] =>
  rows.filter(({ answer, answerSpanish }) => hasOnlyWordsOf(taughtIn(language), [answer, answerSpanish]))
