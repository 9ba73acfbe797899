import type { WordRecord } from '../rules/course/courseRecords'
import { joinParts } from '../rules/course/wordKeys'
import { removePunctuation } from './textForms'

/**
 * A text of a course may say more about a word than is asked for: `(la) mesa`, `(l')eau (f.)`, `я видел(а)`, `говори́ть / сказа́ть`,
 * `食《た》べる`. Whatever compares, searches or counts goes by the plain text; what is drawn or said shows the marks.
 */
const marks = /[(《]|\u0301| \/ /
const spelt = /([\p{Script=Han}々ヶ]+)《([^》]*)》/gu
const stress = /\u0301/g

/** The word itself, as it is kept and compared. */
export const plainOf = (text: string): string =>
  marks.test(text)
    ? text
        .replace(/ \/ .*/, '')
        .replace(spelt, '$2')
        .replace(stress, '')
        .replace(/\([^)]*\)/g, '')
        .trim()
    : text

/** A sentence as it is kept: its words may have stress and characters, and nothing else. */
export const plainSentence = (text: string): string => text.replace(spelt, '$2').replace(stress, '')

/** What the voice gets of a sentence: Japanese is read from its characters. */
export const spokenText = (text: string): string => text.replace(spelt, '$1').replace(stress, '')

const betweenWords = /(?<=[\u0e00-\u0e7f\u3001-\u30ff\p{Script=Han}]) (?=[\u0e00-\u0e7f\u3001-\u30ff\p{Script=Han}])/gu

/** The words of an example stand apart, so that the studied one can be marked. Thai and Japanese are said without these blanks. */
export const spokenExample = (text: string): string => text.replace(betweenWords, '')

/** What the voice gets of a word: its article too, but not what stands behind it. */
export const spokenWord = (text: string): string =>
  spokenText(
    markedOf(text)
      .replace(/ \/ .*/, '')
      .replace(/(\S)\s*\([^)]*\)/g, '$1')
      .replace(/[()]/g, ''),
  )

/** A word, an article or another small note beside it, or characters with their kana above. */
export type Piece = { text: string; isSmall?: boolean; above?: string }

type Manner = {
  /** On an answer stands one word, without the partner that is learnt with it. */
  isBrief?: boolean
  /** As in a book for those who can read: characters without their kana. */
  isBare?: boolean
}

/** How a text of the course is drawn. One without marks is its only piece. */
export function written(given: string, { isBrief, isBare }: Manner = {}): readonly Piece[] {
  const marked = markedOf(given)
  if (!marks.test(marked)) return [{ text: marked }]
  const text = isBrief ? marked.replace(/ \/ .*/, '') : marked
  const [, article = '', blank = '', word = '', notes = ''] = /^(?:\(([^)]*)\)(\s*))?(.*?)((?:\s+\([^)]*\))*)$/s.exec(text)!
  return [
    ...(article ? [{ text: article + blank, isSmall: true }] : []),
    ...spellOut(word, isBare),
    ...(notes ? [{ text: notes, isSmall: true }] : []),
  ]
}

/** The same for a sentence, a book or a gap: there words stand as they are, and brackets are brackets. */
export const writtenText = (text: string, { isBare }: Manner = {}): readonly Piece[] => spellOut(text, isBare)

/** An item of the course. Of a grammar question its right form counts, and a sentence has its capital again. */
export function writtenItem({ type, spanish, shown }: Pick<WordRecord, 'type' | 'spanish' | 'shown'>, manner?: Manner): readonly Piece[] {
  if (type === 'questions') return written(joinParts(shown ?? spanish), manner)
  if (type === 'grammar') return writtenText([spanish].flat()[0] ?? '', manner)
  return writtenText(sentenceText({ spanish, shown }), manner)
}

const capital = /^([^\p{L}]*)(\p{L})/u
const withCapital = (text: string) => text.replace(capital, (_, signs: string, letter: string) => signs + letter.toUpperCase())

/** The words of a sentence with their marks, as they stand in a text. Tiles begin small, also behind "!" and "?". */
export const sentenceParts = ({ spanish, shown }: Pick<WordRecord, 'spanish' | 'shown'>): string[] => {
  const parts = [spanish].flat()
  const hasCapital = (part = '') => /^[^\p{L}]*\p{Lu}/u.test(part)
  return [shown ?? parts].flat().map((part, place) => (place === 0 || hasCapital(parts[place]) ? withCapital(part) : part))
}

export const sentenceText = ({ spanish, shown }: Pick<WordRecord, 'spanish' | 'shown'>): string => {
  const parts = [spanish].flat()
  const isParted = (place: number) => shown !== undefined && parts[place]?.endsWith(' ')
  return sentenceParts({ spanish, shown })
    .map((part, place) => (isParted(place) ? `${part} ` : part))
    .map(part => (isHalfKnown(part) ? plainSentence(part) : part))
    .join('')
}

const isKnown = (characters: string) => Array.from(characters).every(character => opened.has(character))

/** Such a word of a sentence stays in kana: nobody writes おち着いて. */
const isHalfKnown = (part: string): boolean => {
  const runs = Array.from(part.matchAll(spelt), ([, characters = '']) => isKnown(characters))
  return runs.includes(true) && runs.includes(false)
}

/** In a sentence each word shows its characters by itself; a word alone shows all of them or none. */
function spellOut(text: string, isBare?: boolean): Piece[] {
  if (!text.includes('《')) return [{ text }]
  const isSentence = /[\s。、_！？]/.test(text)
  const allKnown = isKnown(Array.from(text.matchAll(spelt), ([, characters]) => characters).join(''))
  const pieces: Piece[] = []
  const add = (plain: string) => {
    const last = pieces.at(-1)
    if (last && last.above === undefined) last.text += plain
    else if (plain) pieces.push({ text: plain })
  }
  let end = 0
  for (const { index, 0: whole, 1: characters = '', 2: kana = '' } of text.matchAll(spelt)) {
    add(text.slice(end, index))
    if (!(isSentence ? isKnown(characters) : allKnown)) add(kana)
    else if (isBare) add(characters)
    else pieces.push({ text: characters, above: kana })
    end = index + whole.length
  }
  add(text.slice(end))
  return pieces
}

/** The letters that are drawn, to see how much room they need. */
export const lettersOf = (pieces: readonly Piece[]): string => pieces.map(({ text }) => text).join('')

/** A tile has no punctuation, but it keeps its marks and capitals. */
export const tileText = (part: string): string =>
  removePunctuation(part)
    .replace(/[:«»„“”「」–—]/g, '')
    .trim()

type Marked = { spanish: string | readonly string[]; shown?: string | readonly string[] }

let shownBy: ReadonlyMap<string, string> = new Map()
let characters: readonly string[] = []
let openSection = -1
let opened: ReadonlySet<string> = new Set()

/**
 * Takes over how the course writes its words, so that each place that shows one needs its plain text only. Two lists may hold the same word
 * with different marks, as a verb and as a noun: then only those who have the item itself know which is meant.
 */
export function bringWriting(items: Iterable<Marked>, kanji: readonly string[] = []): void {
  const texts = new Map<string, string>()
  for (const { spanish, shown = spanish } of items) {
    if (typeof spanish !== 'string' || typeof shown !== 'string') continue
    const known = texts.get(spanish)
    texts.set(spanish, known === undefined || known === shown ? shown : spanish)
  }
  shownBy = new Map([...texts].filter(([plain, shown]) => plain !== shown))
  characters = kanji
  openCharacters(openSection)
}

/** The text with its marks, if the course has any for it. */
export const markedOf = (text: string): string => shownBy.get(text) ?? text

/** Words are written with the characters of all sections up to this one. A player who comes back is known before the course is there. */
export function openCharacters(section: number): void {
  openSection = section
  opened = new Set(characters.slice(0, section + 1).join(''))
}
