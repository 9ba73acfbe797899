import { lettersOf, type Piece, spokenWord, writtenItem, writtenText } from '../../questions/written'
import { getAvg, isMastered } from '../../rules/course/mastery'
import { joinParts } from '../../rules/course/wordKeys'
import type { StudyRow } from './studyRows'

type RowText = {
  main: string
  /** Whether kana stand above its characters. */
  hasKana?: boolean
  /** The same in other letters, or for a letter a word with it. */
  companion?: string
  /** A blank keeps the row as high as its other side. */
  second?: string
}

/** A grammar question goes by its right answer. */
export const firstText = (text: string | string[], type: StudyRow['type']): string =>
  type === 'grammar' && Array.isArray(text) ? (text[0] ?? '') : joinParts(text)

/** How the main text of a side is drawn. The other side of a grammar question is its prompt. */
export function drawMain(row: StudyRow, isTranslation: boolean): readonly Piece[] {
  if (!isTranslation) return writtenItem(row)
  const { type, shown, english } = row
  return type === 'grammar' ? writtenText(joinParts(shown ?? english)) : [{ text: joinParts(english) }]
}

/** One of the two sides of a row. */
export function getRowText(row: StudyRow, isTranslation: boolean, showNativeChars: boolean): RowText {
  const isLetter = row.which === 'letters'
  const companion = isTranslation ? row.english2 : row.spanish2
  const pieces = drawMain(row, isTranslation)
  return {
    main: lettersOf(pieces),
    ...(pieces.some(({ above }) => above) && { hasKana: true }),
    companion: companion && (isLetter || showNativeChars) ? companion : undefined,
    // Below a reading there is no need for a blank.
    second: isTranslation ? row.translated : row.translated && (companion && showNativeChars && !isLetter ? undefined : ' '),
  }
}

const countOf = (letters: RegExp, text: string) => text.match(letters)?.length ?? 0

/** A note runs in the direction of most of its letters, also when it begins with a word of the other language. */
export function runAsWritten(note: string): string {
  const arabic = countOf(/\p{Script=Arabic}/gu, note)
  if (!arabic) return note
  return `${arabic > countOf(/\p{Script=Latin}/gu, note) ? '\u200f' : '\u200e'}${note}`
}

const LARGE = 5.1
const NORMAL = 4
const SMALLER = [3.6, 3.2, 2.8]
/** All type sizes of the rows, in u, and the height of a line of size 1. */
export const textSizes = [LARGE, NORMAL, ...SMALLER]
export const LINE = 1.2
const SHORT = 18
/** Letters of the bold type are this wide, those of East Asia as wide as high. */
const widthOf = (text: string): number => text.length * (/[\u2e80-\uffff]/.test(text) ? 1 : 0.62)

/** What the words of a line take, with their vowels, tone marks or kana above. */
const lineOf = ({ main, hasKana }: RowText): number => (hasKana ? 1.68 : /[\u0e00-\u0e7f]/.test(main) ? 1.35 : LINE)

/** A reading stands below its word, smaller. Below a small one, or one with kana, there is no smaller type. */
const readingSize = (size: number, hasKana?: boolean) => (size >= NORMAL && !hasKana ? 3.2 : 2.8)

/** Type sizes in u with which all lines fit a room of this size, also in u. */
export function getTextSizes({ type, which }: StudyRow, isTranslation: boolean, text: RowText, room: { width: number; height: number }) {
  const isShort = (line: string) => line.length < SHORT && type === 'questions'
  const { main, hasKana, companion = '', second = '' } = text
  const isBeside = which === 'letters'
  const heightOf = (line: string, size: number, height = LINE) => Math.ceil((widthOf(line) * size) / room.width) * size * height
  const heightAt = (size: number) =>
    heightOf(isBeside ? `${main} ${companion}` : main, size, lineOf(text)) +
    heightOf(isBeside ? '' : companion, readingSize(size, hasKana)) +
    heightOf(second, size)
  const large = isShort(main) || (type === 'grammar' && !isTranslation)
  const fitting = [...(large ? [LARGE] : []), NORMAL, ...SMALLER].find(size => heightAt(size) <= room.height) ?? SMALLER.at(-1)!
  return { main: fitting, reading: readingSize(fitting, hasKana), second: isShort(second) ? fitting : Math.min(fitting, NORMAL) }
}

/** Fills the gap of a prompt. */
const replaceBlank = (answer: string, text: string): string => text.replace('_', () => answer).replaceAll('_', '')

/** What the voice reads. Every second time a grammar question is heard as a whole. */
export function getSpokenText({ type, which, english, spanish, spanish2 }: StudyRow, timesPlayed: number, language: string): string {
  const isWhole = timesPlayed % 2 === 1
  if (type === 'grammar') {
    const answer = firstText(spanish, type)
    const speaksWhole = isWhole && (Array.isArray(spanish) || language !== 'Thai')
    return speaksWhole ? replaceBlank(answer, joinParts(english)) : answer
  }
  if (which === 'letters' && spanish2) return `${joinParts(spanish)}... ${spanish2}`
  return type === 'questions' ? spokenWord(joinParts(spanish)) : joinParts(spanish)
}

/** The longer a sentence is, the more time it may take. */
export const isMasteredRow = (row: StudyRow, byVoice: boolean): boolean =>
  isMastered({ ...row, name: joinParts(row.spanish) }, row.type === 'questions' ? 'words' : row.type, byVoice)

/** The figures of an item, for its own window. */
export type WordFigures = {
  total: number
  percent?: number | false
  speed: string
  vTotal: number
  vPercent?: number | false
  vSpeed: string
  english: string | string[]
  spanish: string | string[]
  type: StudyRow['type']
  isMastered: boolean
  isVoice: boolean
}

const inSeconds = (times?: readonly number[]): string => (times?.length ? (getAvg(times) / 1000).toFixed(3) : 'n/a')

export const getWordFigures = (row: StudyRow, isVoice: boolean): WordFigures => ({
  total: (row.correct ?? 0) + (row.incorrect ?? 0),
  percent: row.percent,
  speed: inSeconds(row.timesArray),
  vTotal: (row.vCorrect ?? 0) + (row.vIncorrect ?? 0),
  vPercent: row.vPercent,
  vSpeed: inSeconds(row.vTimesArray),
  english: row.english,
  spanish: row.spanish,
  type: row.type,
  isMastered: isMasteredRow(row, false),
  isVoice,
})
