import { type Language, taughtIn } from '../rules/course/languages'

/** The last three are Arabic. A word must give the same tile wherever it stands in the sentence. */
const punctuation = /[,.;`"?\u00bf\u00a1!\u3002\uff1f\uff01\u3001\uff0c\u060c\u061b\u061f]/g

export const removePunctuation = (text: string): string => text.replace(punctuation, '')

const folds = new Map([...'áa ée íi óo úu üu ÁA ÉE ÍI ÓO ÚU ÜU ёе'.matchAll(/(\S)(\S)/g)].map(([, accented, plain]) => [accented, plain]))

/** The text without the accents that learners leave out. "ñ" and the other accented letters stay what they are. */
export function normalizeCharacters<Value>(value: Value): Value | string {
  return typeof value === 'string' ? Array.from(value, letter => folds.get(letter) ?? letter).join('') : value
}

/** The least number of letters to insert, leave out or exchange that makes one text of the other. */
export function levenshteinDistance(one: string, other: string): number {
  let row = Array.from({ length: one.length + 1 }, (_, column) => column)
  for (let line = 1; line <= other.length; line++) {
    const next = [line]
    for (let column = 1; column <= one.length; column++) {
      const diagonal = row[column - 1]!
      next.push(other[line - 1] === one[column - 1] ? diagonal : 1 + Math.min(diagonal, row[column]!, next[column - 1]!))
    }
    row = next
  }
  return row[one.length]!
}

/** Tells figures with their blanks and commas from words. */
export function isNumber(value: unknown): boolean {
  if (typeof value !== 'string') return false
  const digits = value.match(/[0-9]/g)?.length ?? 0
  return digits > value.length - digits
}

/** A word's first two meanings: more don't fit over a question. */
export function onlyShowFirstTwo<Value>(value: Value): Value | string {
  return typeof value === 'string' ? value.split(', ').slice(0, 2).join(', ') : value
}

/** The spoken word for the gap of a grammar question. */
const blankWords = {
  English: 'blank',
  Spanish: 'raya',
  Russian: 'пустой',
  French: 'blanc',
  German: 'Lücke aus',
  Italian: 'spazio vuoto',
  Portuguese: 'lacuna',
  Thai: 'ช่องว่าง',
  Japanese: 'くうらん',
  Korean: '빈칸',
  // Nobody has chosen their words yet.
  Chinese: 'blank',
  Arabic: 'blank',
} satisfies Record<Language, string>

const gaps = ['_____', '____', '___']
export const fillGaps = (text: string, filling: string): string => gaps.reduce((filled, gap) => filled.replace(gap, () => filling), text)

export const replaceSpaces = (text: string, course: string): string => fillGaps(text, `.. ${blankWords[taughtIn(course)]}.. `)

/** Voices read a lone "I" as a figure. */
export const checkVoiceReplacements = (text: string): string => (text === 'I' ? 'eye' : text)
