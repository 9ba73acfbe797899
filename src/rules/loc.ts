import { type InterfaceLanguage, languageObj } from './interfaceTexts'
import { lookUp } from './lookUp'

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
  return text.replaceAll('{string}', () => String(argument))
}
