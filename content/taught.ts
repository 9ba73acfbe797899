import { entries, readCourseBooks } from './books'
import type { Course } from './courses'
import { readEnglishSentences } from './sentences'
import { readLines } from './textFiles'
import { type MeaningList, readMeanings } from './words'

/** "books" and "reading" belong to "book" and "read". */
const endings: readonly [RegExp, string][] = [
  [/[’'](?:s|m|re|ve|ll|d)$|n[’']t$/, ''],
  [/ves$/, 'f'],
  [/(.)ie[sdr]$|(.)iest$/, '$1$2y'],
  [/(ss|sh|ch|x|z)es$/, '$1'],
  [/([^s])s$/, '$1'],
  [/([bdgmnprt])\1(?:ing|ed|er|est)$/, '$1'],
  [/(.{2,})(?:ing|ed|er|est|ly)$/, '$1'],
  [/e$/, ''],
]
const stemOf = (word: string) => endings.reduce((stem, [ending, rest]) => stem.replace(ending, rest), word.toLowerCase())

const wordsOf = (text: string): string[] => text.match(/[\p{L}'’]+/gu) ?? []

/** A word without its ending, and the section that teaches it. */
type Teaching = { baseOf: (word: string) => string; sectionOf: (word: string) => number }

/**
 * `english/forms.txt` names forms that no rule makes, "break: broke broken", and behind "early:" the words that texts may use at any time.
 */
function readTeaching(): Teaching {
  const forms = new Map<string, string>()
  const early = new Set<string>()
  for (const { text } of readLines('english/forms.txt')) {
    const [base = '', rest = ''] = text.split(':')
    for (const form of wordsOf(rest)) {
      if (base === 'early') early.add(stemOf(form))
      else forms.set(form, stemOf(base))
    }
  }
  const baseOf = (word: string) => forms.get(word.toLowerCase()) ?? stemOf(word)
  const taught = new Map<string, number>()
  for (const list of ['commonWords', 'verbs', 'numbers'] as MeaningList[])
    for (const { key, study, others, section } of readMeanings(list).meanings)
      for (const word of [key, study, ...others].flatMap(wordsOf)) {
        if ((taught.get(baseOf(word)) ?? Number.POSITIVE_INFINITY) > section) taught.set(baseOf(word), section)
      }
  const sectionOf = (word: string) => (early.has(baseOf(word)) ? 0 : (taught.get(baseOf(word)) ?? NEVER))
  return { baseOf, sectionOf }
}
const NEVER = 99

/** Sentences that use a word before its section. */
export function findUntaught(): string[] {
  const { sectionOf } = readTeaching()
  return readEnglishSentences().sentences.flatMap(({ key, section, place }) => {
    const strange = wordsOf(key).filter(word => !/^\p{Lu}/u.test(word) && sectionOf(word) > section)
    return strange.length > 0 ? [`${place}: "${strange.join(', ')}" isn't taught by then`] : []
  })
}

/** How much of a book its readers know, by its English side: the rows of all languages are taught in the same sections. */
export type Reading = {
  name: string
  grade: number
  place: string
  /** How many words its text has. */
  length: number
  /** Of a hundred words, how many are taught later or never. */
  unknown: number
  /** These words, each once, with the section that teaches them. */
  strange: string[]
}

/** A name has its capital in the middle of a sentence too. What the title says is told before the book is opened. */
const nameInside = /(?<=[\p{Ll},;] )\p{Lu}[\p{L}'’]*/gu

export function readEasily(course: Course): Reading[] {
  const { baseOf, sectionOf } = readTeaching()
  const isEnglish = course.study.folder === 'english'
  return readCourseBooks(course).map(({ name, about, grade, place, rows }) => {
    const lines = rows.flatMap(row => (row === 'gap' ? [] : [entries(isEnglish ? row.text : row.gloss).join(' ')]))
    const title = isEnglish ? name : about.split(':')[0]!
    const names = new Set([...lines.flatMap(line => line.match(nameInside) ?? []), ...wordsOf(title)].map(baseOf))
    const words = lines.flatMap(wordsOf)
    const strange = words.filter(word => !names.has(baseOf(word)) && sectionOf(word) > grade)
    const told = new Map(strange.map(word => [baseOf(word), `${word.toLowerCase()} ${sectionOf(word) === NEVER ? '–' : sectionOf(word)}`]))
    return {
      name,
      grade,
      place,
      length: words.length,
      unknown: Math.round((100 * strange.length) / words.length),
      strange: [...told.values()],
    }
  })
}
