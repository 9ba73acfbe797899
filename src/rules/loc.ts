import { type InterfaceLanguage, languageObj } from './interfaceTexts'
import { lookUp } from './lookUp'

/** Where a number or a name stands in a text. */
const GAP = '{string}'

/** The interface language of the English courses, each made for the speakers of one language. */
export const whichLanguage: Readonly<Record<string, InterfaceLanguage>> = {
  'English-ar': 'Arabic',
  'English-de': 'German',
  'English-es': 'Spanish',
  'English-fr': 'French',
  'English-it': 'Italian',
  'English-ja': 'Japanese',
  'English-ko': 'Korean',
  'English-pt': 'Portuguese',
  'English-ru': 'Russian',
  'English-th': 'Thai',
  'English-zh': 'Chinese',
}

/**
 * The interface text of `key` for the players of a course, with `argument` in place of "{string}". Server texts pass
 * through here too: a key without a text shows as itself, a missing key as nothing.
 */
export function loc(key: string | null | undefined, course?: string | null, argument: string | number = ''): string {
  if (!key) return ''
  const texts = lookUp(languageObj, key)
  const text = texts?.[lookUp(whichLanguage, course) ?? 'English'] ?? texts?.English ?? key
  return text.replaceAll(GAP, () => String(argument))
}

/** A text that begins with a gap begins with a number or a name. */
const asPattern = (key: string) =>
  new RegExp(`^${key.startsWith(GAP) ? '(?=[\\p{Lu}\\d])' : ''}${key.split(GAP).map(escapeMarks).join('(.+?)')}$`, 'su')
const escapeMarks = (text: string) => text.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&')
/** The texts with gaps, by what they look like when these are filled. Those that say more before the first gap come first. */
const patterns = Object.entries(languageObj)
  .filter(([key]) => key.includes(GAP))
  .map(([key, texts]) => ({ beginning: key.slice(0, key.indexOf(GAP)), looks: asPattern(key), texts }))
  .sort((one, other) => other.beginning.length - one.beginning.length)

/**
 * A text that is about to be shown, in the language of a course's players. It may come whole from the server, or be put together
 * with numbers and names. Whatever isn't an interface text stays as it is.
 */
export function translate(text: string, course?: string | null): string {
  const language = lookUp(whichLanguage, course)
  const words = text.trim()
  if (!language || !/\p{L}/u.test(words)) return text
  const found = lookUp(languageObj, text)?.[language]
  if (found !== undefined) return found
  const other = lookUp(languageObj, words)?.[language] ?? fill(words, language, course)
  return other === undefined ? text : text.replace(words, () => other)
}

function fill(text: string, language: InterfaceLanguage, course?: string | null): string | undefined {
  for (const { beginning, looks, texts } of patterns) {
    const [, ...values] = (text.startsWith(beginning) && texts[language] !== undefined && looks.exec(text)) || []
    if (values.length) return values.reduce((filled, value) => filled.replace(GAP, () => translate(value, course)), texts[language]!)
  }
}
