import { romanizeWord } from '../src/questions/romanizer'
import type { Language } from './courses'
import { type Line, readLines } from './textFiles'

/** How the study language is written beyond its plain text: stress in Russian, characters in Japanese, capitals everywhere. */

const ACCENT = '\u0301'
export const plainStress = (text: string) => text.replaceAll(ACCENT, '')
const plainWord = (word: string) => plainStress(word).toLowerCase()

const stressed = new Map<string, ReadonlyMap<string, string>>()

/** "соба́ка соба́ку": every form with its accent, by the form without it. */
function stressOf(folder: string): ReadonlyMap<string, string> {
  const known = stressed.get(folder)
  if (known) return known
  const forms = readLines(`${folder}/stress.txt`).flatMap(({ text }) => text.split(/\s+/).filter(Boolean))
  const found = new Map(forms.map(form => [plainWord(form), form.toLowerCase()]))
  stressed.set(folder, found)
  return found
}

/** "Не́ было", but "не была́". */
const wasNot = /(?<!\p{L})(не)(\s+бы)\u0301?(л[ои]?)(?![\p{L}\p{M}])/giu

/** Puts the accents on words that have none yet. Capitals stay. */
export function addStress(text: string, { folder }: Language): string {
  const forms = stressOf(folder)
  if (forms.size === 0) return text
  const words = text.replace(/[\p{Script=Cyrillic}\p{M}-]+/gu, word => {
    const form = word.includes(ACCENT) ? undefined : forms.get(word.toLowerCase())
    if (!form) return word
    const place = form.indexOf(ACCENT)
    return word.slice(0, place) + ACCENT + word.slice(place)
  })
  return words.replace(wasNot, `$1${ACCENT}$2$3`)
}

const asHiragana = (text: string) => text.replace(/[\u30a1-\u30f6]/g, letter => String.fromCharCode(letter.charCodeAt(0) - 0x60))

/** One character has up to four kana, several have up to three each: more is another word. Foreign words have none. */
const isReading = (run: string, kana: string) => kana.length <= (run.length === 1 ? 4 : 3 * run.length) && !/[\u30a1-\u30fa]/.test(kana)

/** Lays characters beside their kana: たべる and 食べる make 食《た》べる. Gives nothing where they don't fit. */
export function addKana(kana: string, spelt: string): string | undefined {
  const runs = spelt.match(/[\p{Script=Han}々ヶ]+|[^\p{Script=Han}々ヶ]+/gu) ?? []
  const isSpelt = (run: string) => /[\p{Script=Han}々]/u.test(run)
  if (!runs.some(isSpelt)) return undefined
  const escaped = (run: string) => run.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
  const pattern = new RegExp(`^${runs.map(run => (isSpelt(run) ? '(.+?)' : `(${escaped(asHiragana(run))})`)).join('')}$`, 'u')
  const found = pattern.exec(asHiragana(kana))
  if (!found) return undefined
  let place = 0
  const parts = runs.map((run, index) => {
    const read = kana.slice(place, place + found[index + 1]!.length)
    place += read.length
    return { run, read }
  })
  if (parts.some(({ run, read }) => isSpelt(run) && !isReading(run, read))) return undefined
  return parts.map(({ run, read }) => (isSpelt(run) ? `${run}《${read}》` : read)).join('')
}

type Capitals = { always: ReadonlySet<string>; sometimes: ReadonlySet<string>; small: ReadonlySet<string> }
const keptCapitals = new Map<string, Capitals>()

/** The words that have a capital wherever they stand: names, days and "I", in German every noun. */
function capitalsOf(folder: string): Capitals {
  const known = keptCapitals.get(folder)
  if (known) return known
  const [capitals, small] = [new Set<string>(), new Set<string>()]
  for (const text of textsOf(folder)) {
    // A capital behind a full stop, a bar or a quotation mark says nothing.
    for (const [, before = '', word = ''] of text.matchAll(/(^|[.!?:…|"“„«¿¡(/]\s*|[^\p{L}'’]+)([\p{L}'’]+)/gu)) {
      if (word === word.toLowerCase()) small.add(word)
      else if (/[\s,;-]$/.test(before) && !/[.!?:…|"“„«¿¡(/]/.test(before)) capitals.add(word.toLowerCase())
    }
  }
  const kept = { always: new Set([...capitals].filter(word => !small.has(word))), sometimes: capitals, small }
  keptCapitals.set(folder, kept)
  return kept
}

/** What a language's files say in it, row by row. The rows of word lists begin like the middle of a sentence. */
function textsOf(folder: string): string[] {
  const ownSide = (text: string) => (folder === 'english' ? text.replace(/^\* /, '').split(/\s[=+~]\s/)[0]! : (text.split(' = ')[1] ?? ''))
  const words = ['commonWords', 'verbs', 'numbers'].flatMap(list => readLines(`${folder}/${list}.txt`))
  const sentences = readLines(`${folder}/sentences.txt`)
  // A noun that begins the sentence shows in another order whether its capital is its own.
  const orders = (text: string) => [ownSide(text).split(/\s~\s/)[0]!, ...text.split(/\s~\s/).slice(1)]
  const own = (lines: Line[]) => lines.filter(({ text }) => text && !text.startsWith('## ')).flatMap(({ text }) => orders(text))
  return [...own(words).flatMap(text => (/[?!]/.test(text) ? [] : text.split(', ').map(form => `, ${form}`))), ...own(sentences)]
}

/** Strangers have a capital: "Sie" and "Lei" where the other language says "you", and "Ihr" where it says "your". */
function isPolite(word: string, folder: string, other: string): boolean {
  const [person] = /\b(?:you|yours?|she|her|it|its|they|their)\b/i.exec(other) ?? []
  if (folder === 'italian') return word === 'Lei' && /^you$/i.test(person ?? '')
  if (folder !== 'german') return false
  return /^(?:Sie|Ihnen)$/.test(word) ? /^you/i.test(person ?? '') : /^Ihr(?:e[mnrs]?)?$/.test(word) && /^your/i.test(person ?? '')
}

/**
 * A sentence's first word would give itself away by its capital: it has one only if it always has, or if it is the name that stands in the
 * other language too: Luna, and not the moon.
 */
export function withoutCapital(text: string, { folder }: Language, other: string): string {
  const [word = ''] = /[\p{L}'’]+/u.exec(text) ?? []
  const { always, sometimes } = capitalsOf(folder)
  const small = word.toLowerCase()
  // "Луна" is the same name.
  const name = folder === 'russian' ? romanizeWord(word, 'Russian') : word
  const stands = (before: string) => new RegExp(`${before}${name}(?!\\p{L})`, 'u').test(other)
  const isName =
    small !== 'no' &&
    small !== 'i' &&
    (stands('[^.!?…]\\s') || ((sometimes.has(small) || !capitalsOf('english').small.has(small)) && stands('(?<!\\p{L})')))
  const keeps = always.has(small) || isName || isPolite(word, folder, other)
  return word && !keeps ? text.replace(word, word[0]!.toLowerCase() + word.slice(1)) : text
}
