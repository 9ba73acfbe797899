import { type AnswerRecord, WRONG_ANSWER_TIME } from '../rules/battles/battleRecords'
import { type Chance, getRandomInt, shuffle } from '../rules/chance'
import type { WordRecord } from '../rules/course/courseRecords'
import { getNextQuestionIndex, makeSentence, removeSectionHeaders } from './answerOptions'
import { startOfReplay } from './choiceQuestion'
import { hasOwnList, isDefence, type QuestionSource } from './contract'
import { everyWording } from './everyWording'
import { chooseItems, getUnmasteredCorrect, isEasy } from './itemPool'
import { romanizeWord } from './romanizer'
import { removePunctuation } from './textForms'
import { plainOf, tileText } from './written'

export type SentenceQuestion = {
  /** The texts of the right tiles in order. */
  box: string[]
  numberOfAnswerBoxes: number
  /** The width of one answer box in per cent. */
  screenWidth: number
  /** All tiles in the order shown, and how they are read. */
  spanishArray: string[]
  spanishArray2: string[]
  /** How tiles are drawn, by their texts, where that differs: with capitals, accents and characters. */
  shown?: Record<string, string>
  /** The sentence in the player's language. */
  englishAnswerArray: string
  /** The sentence as an exam shows it. */
  spanishAnswerArray: string
  /** The sentence's key, which is also what is read aloud. */
  spanishSentencesString: string
  spanishAltSentencesStrings: string[]
  /** Other accepted orders. */
  alt: string[][]
  sentenceObj?: WordRecord
  grade?: number
  objectToPush?: AnswerRecord
  allMastered?: boolean
}

export function buildSentence(source: QuestionSource, now: number, luck: Chance): SentenceQuestion {
  if (isDefence(source.gameScreen)) return askAgain(source.arenaQuestion, now)
  if (source.question) return askGiven(source, source.question, luck)
  return chooseVocab(source, now, luck)
}

const TILES = 10
const EASY_TILES = 6

function drawFrom(source: QuestionSource, luck: Chance): { list: readonly WordRecord[]; index: number } {
  const { gameScreen, brightwayQuestions, battleQuestions, lastAnswerEnglish } = source
  if (hasOwnList(gameScreen)) {
    const list = brightwayQuestions || []
    return { list, index: Number(battleQuestions) || getRandomInt(0, list.length - 1, luck) }
  }
  const list = chooseItems(source, source.sentences, 2, luck)
  return { list, index: getNextQuestionIndex(list.length, list, lastAnswerEnglish, true, luck) }
}

/** Draws a sentence of the course. */
function chooseVocab(source: QuestionSource, now: number, luck: Chance): SentenceQuestion {
  const { list, index } = drawFrom(source, luck)
  const { item, allMastered } = getUnmasteredCorrect(source, list, luck)
  const sentence = item ?? list[index] ?? removeSectionHeaders(list)[0]
  const { spanishAnswerArray, ...kept } = layOut(source, sentence, isEasy(source) ? EASY_TILES : TILES, luck)
  const objectToPush: AnswerRecord = { which: 'sentences', startTime: now, attacker: WRONG_ANSWER_TIME, sentenceMatches: [], ...kept }
  return { ...kept, spanishAnswerArray, objectToPush, allMastered }
}

/** Asks the sentence that an exam or a race hands over. */
const askGiven = (source: QuestionSource, question: readonly WordRecord[], luck: Chance): SentenceQuestion =>
  layOut(source, question[0], TILES, luck)

const isText = (text: unknown): text is string => typeof text === 'string'
const isTile = (text: string) => text.trim() !== ''

function layOut(source: QuestionSource, sentence: WordRecord | undefined, target: number, luck: Chance): SentenceQuestion {
  const { language } = source
  const parts = Array.isArray(sentence?.spanish) ? sentence.spanish : []
  const alternatives = partLists(sentence?.alt)
  const tilesOf = (order: unknown[]) => makeSentence(order, [], true, language).spanishArray.filter(isTile)
  const { spanishSentence, englishSentence } = makeSentence(parts, sentence?.english, false, language)
  const box = tilesOf(parts)
  const options = shuffle(sentence?.options ?? [], luck).slice(0, Math.max(0, target - parts.length))
  const fillers = tilesOf(options.map(plainOf))
  const spanishArray = shuffle([...fillers, ...box], luck)
  const asDrawn = [sentence?.shown ?? []].flat()
  const marked = [...options.map(option => [plainOf(option), option]), ...parts.map((part, place) => [part, asDrawn[place]])]
  const shown = Object.fromEntries(
    marked.flatMap(([plain, part]) => {
      const [tile = ''] = tilesOf([plain])
      const drawn = tileText(part ?? tile)
      return drawn === tile.trim() ? [] : [[tile, drawn]]
    }),
  )
  return {
    box,
    numberOfAnswerBoxes: box.length,
    screenWidth: 100 / (box.length || 1),
    spanishArray,
    spanishArray2: readingsOf(spanishArray, source),
    ...(Object.keys(shown).length > 0 && { shown }),
    englishAnswerArray: englishSentence,
    spanishAnswerArray: spanishSentence.replace(/\s+/g, ' ').trim(),
    spanishSentencesString: parts.length ? parts.join('') : 'Unknown',
    spanishAltSentencesStrings: [...alternatives.map(order => order.join('')), ...(sentence?.pairs ?? [])],
    alt: alternatives.map(tilesOf),
    sentenceObj: sentence,
    grade: sentence?.grade,
  }
}

/** What is right when it is said, besides the sentence itself: other orders, and other wordings. */
export const furtherAnswers = ({
  spanishAltSentencesStrings,
  sentenceObj,
}: Pick<SentenceQuestion, 'spanishAltSentencesStrings' | 'sentenceObj'>): string[] => [
  ...spanishAltSentencesStrings,
  ...(sentenceObj?.wordings ?? []).flatMap(everyWording),
]

/** Other orders come as lists of parts, or as one such list. */
export const partLists = (alt: WordRecord['alt']): string[][] => {
  if (!alt?.length) return []
  return isText(alt[0]) ? [alt as string[]] : (alt as string[][])
}

const readingsOf = (tiles: readonly string[], { showNativeChars, language }: QuestionSource): string[] =>
  tiles.map(tile => (showNativeChars ? romanizeWord(removePunctuation(tile), language) : ''))

/** Asks what an attacker was asked, with the same tiles. */
const askAgain = (record: AnswerRecord | undefined, now: number): SentenceQuestion => ({
  box: record?.box ?? [],
  numberOfAnswerBoxes: record?.numberOfAnswerBoxes ?? 0,
  screenWidth: record?.screenWidth ?? 100,
  spanishArray: record?.spanishArray ?? [],
  spanishArray2: record?.spanishArray2 ?? [],
  shown: record?.shown,
  englishAnswerArray: record?.englishAnswerArray ?? '',
  spanishAnswerArray: '',
  spanishSentencesString: record?.spanishSentencesString ?? '',
  spanishAltSentencesStrings: record?.spanishAltSentencesStrings ?? [],
  alt: record?.alt ?? [],
  sentenceObj: record?.sentenceObj,
  grade: record?.grade,
  objectToPush: startOfReplay(now),
})

/** How far the player has got, and the order that is being followed. */
export type Building = { box: readonly string[]; placed: readonly string[] }

/** The blank behind a word belongs to the sentence, not to the word. */
const alike = (one: string | undefined, other: string | undefined): boolean =>
  one !== undefined && other !== undefined && one.trim() === other.trim()

export const hasTile = (order: readonly string[], tile: string): boolean => order.some(word => alike(word, tile))

/** How a word is drawn, wherever in the sentence it stands: the last one keeps its capital in front as well. */
export function drawnWord({ shown = {} }: Pick<SentenceQuestion, 'shown'>, word: string): string {
  const tile = Object.keys(shown).find(tile => alike(tile, word))
  return (tile === undefined ? word : shown[tile]!).trim()
}

/** Puts a tile behind the others. Gives nothing when it fits neither the order followed nor another accepted one. */
export function checkPosition({ box, placed }: Building, tile: string, alternatives: readonly (readonly string[])[]): Building | undefined {
  const fits = (order: readonly string[]) => alike(order[placed.length], tile) && placed.every((word, place) => alike(order[place], word))
  const order = fits(box) ? box : alternatives.find(fits)
  return order && { box: order, placed: order.slice(0, placed.length + 1) }
}

export const isComplete = ({ box, placed }: Building): boolean => placed.length === box.length
