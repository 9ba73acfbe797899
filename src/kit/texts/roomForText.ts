import type { TextStyle } from 'react-native'

/** Scripts without blanks between their words, and those that the game's own type lacks. */
const joined = /[\u0e00-\u0e7f\u3040-\u30ff\u3400-\u9fff]/
const withoutOwnType = /[\u0600-\u06ff\u0e00-\u0e7f\u3040-\u30ff\u3400-\u9fff\uac00-\ud7a3]/

const SOFT_HYPHEN = '\u00ad'

/** Parts long numbers of German and Italian, and German compounds, where they are put together. */
const partAtJoints = (word: string): string =>
  word
    .replace(/(?!^)(tausend|mila)/g, `${SOFT_HYPHEN}$1`)
    .replace(/(hundert|tausend|cent(?=ottanta)|cento|mila|mille|ungs|ichts)(?=\p{L}{3})/gu, `$1${SOFT_HYPHEN}`)

const isVowel = (letter = '') => /[aeiouyäöüáéíóúàèìòùâêîôûãõаеёиоуыэюя]/i.test(letter)
/** Consonants with which a syllable begins. */
const onset = /(?:sch[lmnrw]?|[bcdfgkpt]r|[bcfgkp]l|zw|[cpst]h|\p{L})$/iu
/** These are parted in one language and stay together in the next. */
const doubtful = /(?:s[pt]r?|ll|rr|ck)$/i

/** Lets a very long word break: at its joints, or else before a syllable near its middle. */
export function breakable(text: string): string {
  return text.replace(/\p{L}{16,}/gu, word => {
    const parted = partAtJoints(word)
    if (parted !== word) return parted
    const middle = word.length / 2
    const [best] = Array.from(word, (_, place) => place)
      .filter(place => !isVowel(word[place]) && isVowel(word[place + 1]) && !doubtful.test(word.slice(0, place + 1)))
      .map(place => place + 1 - onset.exec(word.slice(0, place + 1))![0].length)
      .filter(place => place >= 4 && place <= word.length - 4)
      .sort((one, other) => Math.abs(one - middle) - Math.abs(other - middle))
    return best ? word.slice(0, best) + SOFT_HYPHEN + word.slice(best) : word
  })
}

/** On how many lines a text may stand, so that it rather shrinks than breaks inside a word. */
export const linesFor = (text: string, most: number): number =>
  Math.min(
    most,
    joined.test(text) && !text.includes('\u2060') ? Math.ceil(text.length / 8) : text.trim().split(/[\s\u00ad\u200b-]+/).length,
  )

/** The device's own type stands in for a missing one, as heavy as the rest. */
export const weightFor = (text: string): TextStyle | undefined => (withoutOwnType.test(text) ? { fontWeight: '700' } : undefined)

/** Letters that are drawn smaller than Latin ones of the same size. */
export const scaleFor = (text: string): number => (/[\u0600-\u06ff]/.test(text) ? 1.35 : /[\u0e00-\u0e7f]/.test(text) ? 1.1 : 1)
