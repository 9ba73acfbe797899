import type { Text } from './readTexts'

const GAP = '{string}'
const escapeMarks = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
const withAnything = (text: string) =>
  text
    .trim()
    .split(/\{string\}(?: \{string\})*/)
    .map(escapeMarks)
    .join('(.*?)')
const asPattern = (text: string) => new RegExp(`^${withAnything(text)}$`, 'su')
const lettersOf = (text: string) => text.replaceAll(GAP, '').replace(/\P{L}/gu, '').length

/** What a component draws is a text, and whatever else begins like a sentence. */
function isText({ text, use }: Text): boolean {
  if (use === 'inner' || !/\p{L}{2}/u.test(text.replaceAll(GAP, ' '))) return false
  const filled = text.replaceAll(GAP, 'x')
  const isKey = /^\S*\p{Ll}\p{Lu}\S*$/u.test(filled)
  const isOutline = /^M[\dx.]+ /.test(filled)
  return !isKey && !isOutline && (use === 'drawn' || /^[^\p{L}/]*\p{Lu}/u.test(filled))
}

/** The texts without Spanish. `keys` are the English wordings of the Spanish tables. */
export function findEnglish(texts: readonly Text[], keys: readonly string[]): Text[] {
  const known = new Set(keys.map(key => key.trim()))
  const patterns = keys.filter(key => key.includes(GAP) && lettersOf(key) > 1).map(asPattern)
  const isWhole = (text: string): boolean => {
    if (known.has(text) || lettersOf(text) === 0) return true
    if (patterns.some(pattern => pattern.exec(text)?.slice(1).every(isWhole))) return true
    const pattern = text.includes(GAP) && lettersOf(text) > 1 && asPattern(text)
    return pattern && keys.some(key => pattern.test(key.trim()))
  }
  /** What is handed on may be drawn with others beside it, and have its Spanish there. */
  const isPiece = (text: string) => {
    const pattern = new RegExp(`(?:^|\\n|[.•] |\\{string\\}\\P{L}*)${withAnything(text)}(?:\\P{L}*\\{string\\}|\\n|$)`, 'su')
    return keys.some(key => /\{string\}|[\n•]/.test(key) && pattern.test(key))
  }
  const isKnown = ({ text, use }: Text) =>
    isWhole(text.trim()) ||
    (use === 'name' && text.split(/, | \/ |: /).every(part => isWhole(part.trim()))) ||
    ((use === 'unknown' || text !== text.trim()) && isPiece(text))
  return texts.filter(text => isText(text) && !isKnown(text))
}

/** "Coins" is put together from "coin" as well. */
const wordsOf = (text: string) => (text.replaceAll(GAP, ' ').match(/[\p{L}\d']{2,}/gu) ?? []).map(word => word.replace(/s$/, ''))

type Piece = { length: number; words: string[] }
const toPiece = (text: string): Piece => ({ length: lettersOf(text), words: wordsOf(text) })

/** The wordings that no text asks for. One that is put together consists of two texts, or has its words in shorter texts of one file. */
export function findUnasked(texts: readonly Text[], keys: readonly string[]): string[] {
  const all = new Set(texts.flatMap(({ text, use }) => (use === 'name' ? text.split(/: |, /) : [text])).map(text => text.trim()))
  const patterns = [...all].filter(text => text.includes(GAP) && lettersOf(text) > 2).map(asPattern)
  const files = new Map<string, Piece[]>()
  for (const { file, text } of texts) files.set(file, [...(files.get(file) ?? []), ...text.split(GAP).map(toPiece)])
  const isAsked = (key: string): boolean => {
    const bare = key.replace(/^'(.*)'$/s, '$1').replace(/s$/, '')
    if (all.has(key) || all.has(bare) || patterns.some(pattern => pattern.test(key))) return true
    const pattern = key.includes(GAP) && asPattern(key)
    if (pattern && texts.some(({ text }) => pattern.test(text))) return true
    if (
      Array.from(key.matchAll(/:? /g)).some(
        ({ 0: { length }, index }) => all.has(key.slice(0, index)) && all.has(key.slice(index + length)),
      )
    )
      return true
    const words = wordsOf(key)
    const isIn = (file: readonly Piece[]) => {
      const pieces = new Set(file.flatMap(({ length, words }) => (length <= lettersOf(key) + 1 ? words : [])))
      return words.every(word => pieces.has(word))
    }
    return words.length > 0 && [...files.values()].some(isIn)
  }
  return keys.filter(key => !isAsked(key.trim()))
}
