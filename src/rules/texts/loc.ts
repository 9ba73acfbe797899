import { type Language, speakersOf } from '../course/languages'
import { lookUp } from '../lookUp'
import { languageNames, namedTexts } from './namedTexts'

/** `told` is what `loc` answers, and what others may look for. Players read `drawn`. */
export type SpanishText = string | { told: string; drawn: string }
export type SpanishTexts = Readonly<Record<string, SpanishText>>

/** Where a number or a name stands in a text. */
const GAP = '{string}'
/**
 * In a translation "{name}" stands for what a player has written, which is never translated, and "{word}" for a text that takes
 * a small letter within a sentence.
 */
const gaps = /\{string\}|\{name\}|\{word\}/
const allGaps = new RegExp(gaps, 'g')

let told: Readonly<Record<string, string>> = {}
/** Also by what `loc` has told. */
let drawn: Readonly<Record<string, string>> = {}

/**
 * The interface text of `key` for the players of a course, with `argument` in place of "{string}". Server texts pass
 * through here too: a key without a text shows as itself, a missing key as nothing.
 */
export function loc(key: string | null | undefined, course?: string | null, argument: string | number = ''): string {
  if (!key) return ''
  const language = speakersOf(course) ?? 'English'
  const text = textIn(language, key, told) ?? lookUp(languageNames, key)?.English ?? lookUp(namedTexts, key) ?? key
  return text.replace(allGaps, () => String(argument))
}

const textIn = (language: Language, key: string, spanish: Readonly<Record<string, string>>): string | undefined =>
  (language === 'Spanish' ? lookUp(spanish, key) : undefined) ?? lookUp(languageNames, key)?.[language]

/** A text that begins with a gap begins with a number or a name. Where the rest says enough, that may be in small letters. */
const asName = (rest = '') => `(?=[\\p{Lu}\\d]${/\w \w/.test(rest) ? `|[^\\s¡¿]\\S*${escapeMarks(rest)}` : ''})`
const asPattern = (key: string) => {
  const pieces = key.split(GAP)
  return new RegExp(`^${pieces[0] ? '' : asName(pieces[1])}${pieces.map(escapeMarks).join('(.+?)')}$`, 'su')
}
const escapeMarks = (text: string) => text.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&')
/** The texts with gaps, by what they look like when these are filled. Those that say more come first, above all before the first gap. */
const findPatterns = () =>
  Object.entries(drawn)
    .filter(([key]) => key.includes(GAP))
    .map(([key, text]) => ({
      beginning: key.slice(0, key.indexOf(GAP)),
      looks: asPattern(key),
      length: key.replaceAll(GAP, '').length,
      text,
    }))
    .sort((one, other) => other.beginning.length - one.beginning.length || other.length - one.length)
type Patterns = ReturnType<typeof findPatterns>
let patterns: Patterns | undefined
const allPatterns = (): Patterns => {
  patterns ??= findPatterns()
  return patterns
}
const surePatterns = () => allPatterns().filter(({ beginning }) => beginning)

/** What begins with a blank has been put after a name. */
const afterName = (text: string) => (text.startsWith(' ') ? GAP + text : text)

let hasSpanish = false
let spanishFile: Promise<void> | undefined

/** Tells whether the texts that the players of a course read are there: those in Spanish are long, and few need them. */
export const hasTexts = (course?: string | null): boolean => hasSpanish || speakersOf(course) !== 'Spanish'

export function takeSpanish(texts: SpanishTexts): void {
  const rows = Object.entries(texts).map(([key, text]) => [key, typeof text === 'string' ? { told: text, drawn: text } : text] as const)
  told = Object.fromEntries(rows.map(([key, text]) => [key, text.told]))
  drawn = Object.fromEntries([
    ...rows.filter(([, text]) => text.told !== text.drawn).map(([, text]) => [afterName(text.told), text.drawn]),
    ...rows.map(([key, text]) => [key, text.drawn]),
  ])
  patterns = undefined
  hasSpanish = true
}

/** Fetches what `hasTexts` misses. Where it can't be had the game speaks English. */
export function bringTexts(): Promise<void> {
  spanishFile ??= import('./spanish/spanish').then(
    ({ spanish }) => takeSpanish(spanish),
    () => {
      spanishFile = undefined
    },
  )
  return spanishFile
}

/** "21st" and "4th-5th", as a number with a sign. */
const ordinals = /^\d[\d,]*(?:st|nd|rd|th)(?:-\d+(?:st|nd|rd|th))?:?$/
const ordinalSigns: { [Name in Language]?: string } = { Spanish: '.º' }

type Translate = (text: string, course?: string | null) => string

const MOST_REMEMBERED = 2000

/** Screens draw the same texts again and again, and to look through all patterns takes a while. */
function remembered(find: Translate): Translate {
  const known = new Map<string, string>()
  let source = drawn
  return (text, course) => {
    if (!speakersOf(course)) return text
    if (source !== drawn) known.clear()
    source = drawn
    const name = `${course} ${text}`
    const before = known.get(name)
    if (before !== undefined) return before
    const found = find(text, course)
    if (known.size >= MOST_REMEMBERED) known.clear()
    known.set(name, found)
    return found
  }
}

/**
 * A text that is about to be shown, in the language of a course's players. It may come whole from the server, or be put together
 * with numbers and names. Whatever isn't an interface text stays as it is.
 */
export const translate: Translate = remembered((text, course) => find(text, course, allPatterns) ?? text)

/** What separates the texts that a control is named after. */
const separators = [', ', ' / ', ': ']

/** What a screen reader calls a control. Of a name that lists several texts ("Ice Dragon, Level: 40") each is looked up. */
export const translateName: Translate = remembered((name, course) => {
  const separator = separators.find(separator => name.includes(separator))
  if (!separator) return translate(name, course)
  const whole = find(name, course, surePatterns)
  if (whole !== undefined) return whole
  const parts = name.split(separator).map(part => translateName(part, course))
  return parts.join(separator)
})

function find(text: string, course: string | null | undefined, among: () => Patterns): string | undefined {
  const language = speakersOf(course)
  const words = text.trim()
  if (!language || !/\p{L}/u.test(words)) return undefined
  // A course is named after what it teaches, not after who it is for.
  const found = textIn(language, text === course ? 'English' : text, drawn)
  if (found !== undefined) return found
  const other = textIn(language, words, drawn) ?? asOrdinal(words, language) ?? fill(words, language, course, among)
  return other === undefined ? undefined : text.replace(words, () => other)
}

function asOrdinal(text: string, language: Language): string | undefined {
  const sign = ordinalSigns[language]
  return sign && ordinals.test(text) ? text.replace(/[a-z]+/g, sign) : undefined
}

/** "T-rex" stays. */
const withSmallLetter = (text: string) => text.replace(/^\p{Lu}(?=\p{Ll})/u, letter => letter.toLowerCase())

function fill(text: string, language: Language, course: string | null | undefined, among: () => Patterns): string | undefined {
  if (language !== 'Spanish') return undefined
  for (const { beginning, looks, text: spanish } of among()) {
    const [, ...values] = (text.startsWith(beginning) && looks.exec(text)) || []
    const put = (filled: string, value: string) =>
      filled.replace(gaps, gap => {
        const found = gap === '{name}' ? undefined : find(value, course, allPatterns)
        return found === undefined ? value : gap === '{word}' ? withSmallLetter(found) : found
      })
    if (values.length) return values.reduce(put, spanish)
  }
}
