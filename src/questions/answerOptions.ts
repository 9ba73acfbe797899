import { type Chance, chance, getRandomNumber } from '../rules/chance'
import type { WordRecord } from '../rules/course/courseRecords'
import { joinParts } from '../rules/course/wordKeys'
import { removePunctuation } from './textForms'
import { spokenText } from './written'

type SentenceTexts = { spanishSentence: string; englishSentence: string; spanishArray: string[]; englishArray: unknown[] }

const isText = (part: unknown): part is string => typeof part === 'string' && part !== ''
const notInTiles = /[^A-Za-z0-9_\sñáéíóúü]/g

/** In the course for Spanish speakers the tiles keep the capital of "I". */
function transformEnglish(text: string, course: string): string {
  if (course !== 'English-es') return text
  return text
    .split(' ')
    .map(word => (word === 'i' ? 'I' : word === "i'm" ? "I'm" : word))
    .join(' ')
}

/** A sentence in both languages, as one text and as the texts of its tiles. */
export function makeSentence(spanish: unknown, english: unknown, studyOnly: boolean, course: string): SentenceTexts {
  const study: unknown[] = Array.isArray(spanish) ? spanish : []
  const own: unknown[] = Array.isArray(english) ? english : []
  const ownTile = (part: unknown) => (isText(part) ? transformEnglish(part.replace(notInTiles, '').toLowerCase(), course) : part)
  return {
    spanishSentence: study.filter(Boolean).join(',').replaceAll(',', ' '),
    englishSentence: own.filter(Boolean).join(',').replaceAll(',', ''),
    spanishArray: study.filter(isText).map(part => transformEnglish(removePunctuation(part).toLowerCase(), course)),
    englishArray: [...study.filter(part => !isText(part)), ...(studyOnly ? [] : own.map(ownTile))],
  }
}

/** Each text once, filled up to `wanted` from the other side of a sentence, its last text first. @public */
export function eliminateDuplicates(texts: readonly string[], { englishArray }: SentenceTexts, wanted = 0): unknown[] {
  const distinct = [...new Set(texts)]
  return [...distinct, ...[...englishArray].reverse().slice(0, Math.max(0, wanted - distinct.length))]
}

const masteryKey = ({ type, spanish, english }: WordRecord): string | undefined => {
  if (type === 'questions') return joinParts(spanish)
  if (type === 'grammar') return joinParts(english)
  if (type === 'sentences') return Array.isArray(spanish) ? spanish.join('') : 'Unknown'
}

export function getUnmasteredWords(items: readonly WordRecord[], mastered: Readonly<Record<string, unknown>>): WordRecord[] {
  return items.filter(item => {
    const key = masteryKey(item)
    return !item.sectionHeader && (key === undefined || !Object.hasOwn(mastered, key))
  })
}

/** Some rows name a Japanese word in kana, others in characters. */
const isNear = ({ pairs = [], apart = [] }: WordRecord, { spanish, shown = spanish }: WordRecord): boolean =>
  [joinParts(spanish), spokenText(joinParts(shown))].some(text => pairs.includes(text) || apart.includes(text))

/**
 * Either could answer for the other, or nearly so: they never stand side by side. One may know it alone: "Mann" is right for "husband",
 * but "Ehemann" isn't for "man".
 */
export const areAlike = (one: WordRecord, other: WordRecord): boolean => isNear(one, other) || isNear(other, one)

/** Takes from the pool what may stand beside the asked item. Each pool item serves once. */
function getReplacement(pool: WordRecord[], asked: WordRecord): WordRecord | undefined {
  const place = pool.findIndex(other => other.spanish !== asked.spanish && !areAlike(other, asked))
  return place < 0 ? undefined : pool.splice(place, 1)[0]
}

/** Exchanges the options that would be right as well. */
export function replaceQuestionOption(index: number, options: WordRecord[], pool: WordRecord[] = []): WordRecord[] {
  const asked = options[index]
  const isRight = (option: WordRecord, place: number) => place !== index && asked !== undefined && areAlike(option, asked)
  if (!asked || !options.some(isRight)) return options
  return options.map((option, place) => (isRight(option, place) ? (getReplacement(pool, asked) ?? option) : option))
}

/** Draws the place of the next question, if it can be another one than the last. */
export function getNextQuestionIndex(
  count: number,
  items: readonly (WordRecord | undefined)[],
  lastAnswer?: string,
  bySentence = false,
  luck: Chance = chance,
): number {
  const draw = () => (count > 0 ? getRandomNumber(0, count, luck) : 0)
  const keyOf = ({ spanish, english }: WordRecord) => {
    if (!bySentence) return joinParts(english)
    return Array.isArray(spanish) ? spanish.join('') : undefined
  }
  for (let attempt = 0; attempt < 4; attempt++) {
    const place = draw()
    const item = items[place]
    if (item && (lastAnswer === undefined || keyOf(item) !== lastAnswer)) return place
  }
  return draw()
}

/** The items of a list without its captions. */
export const removeSectionHeaders = (items: unknown): WordRecord[] =>
  Array.isArray(items) ? items.filter((item?: WordRecord) => item && !item.sectionHeader) : []

export const removeSentenceMatches = (items: readonly WordRecord[]): WordRecord[] => items.map(item => ({ ...item, sentenceMatches: [] }))
