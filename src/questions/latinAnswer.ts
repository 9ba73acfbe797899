import { letterByLetter } from './romanizer'
import { toHiragana } from './speech/japaneseEar'

/** Who has no keyboard for a language writes it in Latin letters. Nobody agrees on how: "konnichi wa" and "konnichiha" are the same. */

type Spelling = readonly [pattern: RegExp, written: string]

const spell = (text: string, rules: readonly Spelling[]) => rules.reduce((rest, [pattern, written]) => rest.replace(pattern, written), text)

const loose: readonly Spelling[] = [
  [/kh/g, 'h'],
  [/[yij]+/g, 'i'],
  [/(.)\1+/g, '$1'],
]
/** Latin letters for another script have many spellings: khleb and hleb, suupu and supu. */
export const slur = (word: string): string => spell(word, loose)

/** Both sides are written by these rules before they are compared. All agree on the letters for Chinese. */
const spellings: Readonly<Record<string, readonly Spelling[]>> = {
  Arabic: [[/y/g, 'i'], [/[eai]+/g, 'a'], [/[ou]+/g, 'u'], [/dh/g, 'd'], ...loose],
  Japanese: [[/wa/g, 'ha'], [/wo/g, 'o'], [/ou/g, 'o'], [/iy(?=[aou])/g, 'y'], [/(?<=ch|sh|j)y/g, ''], [/m(?=[bp])/g, 'n'], ...loose],
  Korean: [[/g/g, 'k'], [/d/g, 't'], [/b/g, 'p'], [/r/g, 'l'], [/p(?=[nm])/g, 'm'], [/sh/g, 's'], [/oo|eu/g, 'u'], [/eo/g, 'o'], ...loose],
  Russian: [[/x/g, 'h'], [/yo|jo/g, 'e'], [/c(?!h)/g, 'ts'], ...loose],
  Thai: [
    [/ee/g, 'i'],
    [/oo/g, 'u'],
    [/j/g, 'ch'],
    [/aw|oh/g, 'o'],
    [/ay/g, 'ai'],
    [/ao/g, 'aw'],
    [/g/g, 'k'],
    [/b/g, 'p'],
    [/[ds]/g, 't'],
    [/(?<=[ptk])h/g, ''],
    [/(?<=u)e/g, ''],
    ...loose,
  ],
}

/** The consonants that end a Korean syllable, and what they are before one that begins with none: 왔어요 is said like 와써요. */
const carriedOver = new Map([...'ᆨᄀᆩᄁᆫᄂᆮᄃᆯᄅᆷᄆᆸᄇᆺᄉᆻᄊᆽᄌᆾᄎᇀᄐᇁᄑᇂᄋᆭᄂᆶᄅ'.matchAll(/(.)(.)/gu)].map(([, final, initial]) => [final!, initial!]))
const joinSyllables = (text: string) =>
  text
    .normalize('NFD')
    .replace(/([ᆨ-ᇂ])ᄋ/gu, (both, final: string) => carriedOver.get(final) ?? both)
    .normalize('NFC')

/** The words of a text, spelt by the rules of its language. */
function wordsOf(text: string, language: string): string[] {
  const latin = text
    .toLowerCase()
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .replace(/['’`-]/g, '')
  return spell(latin, spellings[language] ?? []).match(/[\p{L}\p{N}]+/gu) ?? []
}

/** A shorter word must stand by itself. Arabic ones have endings, which tell who is spoken to. */
const longFrom = (language: string) => (language === 'Arabic' ? 3 : 4)

/** How many letters of a text a wording takes; undefined where one of its words is missing. The words follow each other, whatever blanks there are. */
function lettersTaken(typed: readonly string[], wording: readonly string[], long: number): number | undefined {
  const letters = typed.join('')
  const ends = new Set([0])
  for (const word of typed) ends.add(Math.max(...ends) + word.length)
  let at = 0
  for (const [place, word] of wording.entries()) {
    const next = wording[place + 1]
    const fits = (start: number) => {
      const end = start + word.length
      const isParted =
        (ends.has(start) || (place > 0 && start === at)) && (ends.has(end) || (next !== undefined && letters.startsWith(next, end)))
      return word.length >= long || isParted
    }
    let start = letters.indexOf(word, at)
    while (start >= 0 && !fits(start)) start = letters.indexOf(word, start + 1)
    if (start < 0) return undefined
    at = start + word.length
  }
  return wording.join('').length
}

const asSpoken: Readonly<Record<string, (text: string) => string>> = {
  Japanese: text => toHiragana(text).replaceAll('ー', ''),
  Korean: joinSyllables,
}

/** An answer in the letters of its own script, in Latin ones. */
export const inLatin = (answer: string, language: string): string => letterByLetter(asSpoken[language]?.(answer) ?? answer, language)

/**
 * Whether a text in Latin letters says one of these readings. Where the player's own words belong to it, these must be there too, unless the
 * reading ends with a full stop.
 */
export function saysReading(typed: string, readings: readonly string[], language: string, hasOwnWords = false): boolean {
  const words = wordsOf(typed, language)
  if (!words.length || /[^\p{Script=Latin}\p{N}]/u.test(words.join(''))) return false
  const taken = readings.flatMap(reading => {
    const wording = wordsOf(reading, language)
    const letters = /^[\p{Script=Latin}\p{N}]+$/u.test(wording.join('')) ? lettersTaken(words, wording, longFrom(language)) : undefined
    return letters === undefined ? [] : [{ letters, isComplete: /[.。]\s*$/.test(reading) }]
  })
  const longest = Math.max(...taken.map(({ letters }) => letters))
  return taken.length > 0 && (!hasOwnWords || taken.some(({ isComplete }) => isComplete) || words.join('').length > longest)
}
