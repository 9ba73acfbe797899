/*
 * Lays out a board on which the two sides of words are to be matched, and finds the item behind
 * chosen tiles. A defence gets the recorded board again; otherwise a pool is drawn, items that
 * can't be confused are picked from it, and each gives two tiles, which are then shuffled. Tiles
 * carry no key to their item: the look-ups compare texts, so tiles and look-ups must both put the
 * parts together with joinParts.
 */
import { type AnswerRecord, WRONG_ANSWER_TIME } from '../rules/battles/battleRecords'
import { type Chance, getRandomInt, shuffle } from '../rules/chance'
import type { WordRecord } from '../rules/course/courseRecords'
import { joinParts } from '../rules/course/wordKeys'
import { areAlike, getUnmasteredWords, removeSectionHeaders, removeSentenceMatches } from './answerOptions'
import { chosenList, startOfReplay } from './choiceQuestion'
import { isDefence, type QuestionSource } from './contract'
import { isEasy, itemsOf } from './itemPool'
import { romanizeWord } from './romanizer'

type Side = 'english' | 'spanish'
/**
 * The side belongs to the tile because the same text can stand on either one; required carries the
 * item's word field.
 */
export type Tile = { word: string; required?: string; which: Side; spanish2?: string }

export type MatchingBoard = {
  /** The tiles in the order shown. */
  shuffledArrayFinal: Tile[]
  /** The items on the board. */
  answerArray: WordRecord[]
  objectToPush: AnswerRecord
  /** A training on unmastered items found too few. */
  allMastered?: boolean
}

export const buildBoard = (source: QuestionSource, now: number, luck: Chance): MatchingBoard =>
  isDefence(source.gameScreen) ? layOutAgain(source.arenaQuestion, now) : layOut(source, now, luck)

/**
 * Three pairs are for the easiest level of the easy battles. Given questions keep five, and so
 * does speechFight, although isEasy counts it among those battles.
 */
const pairCount = (source: QuestionSource): number => (!source.question && isEasy(source) && source.gameScreen !== 'speechFight' ? 3 : 5)

/**
 * When battleQuestions has this value, a battle without a chosen list takes verbs whatever is
 * drawn.
 */
const VERB_QUESTION = 6

/** The items of the battle's list up to a section. */
function chooseArray(source: QuestionSource, section: number, luck: Chance): WordRecord[] {
  const { currentBattleVocab, vocabCommonWords, vocabNumbers, vocabVerbs, battleQuestions } = source
  // The battle's own vocabulary goes before any list of the course, and no chance is used for it.
  if (currentBattleVocab) return itemsOf(currentBattleVocab, 0, section)
  const lists = { commonWords: vocabCommonWords, numbers: vocabNumbers, verbs: vocabVerbs }
  const chosen = chosenList(source)
  const draw = getRandomInt(0, 8, luck)
  // Of the nine draws from 0 to 8, four give common words (0 to 3), two numbers (4 and 5) and
  // three verbs (6 to 8).
  const mixed = battleQuestions === VERB_QUESTION || draw > 5 ? 'verbs' : draw > 3 ? 'numbers' : 'commonWords'
  const items = itemsOf(lists[chosen && chosen in lists ? (chosen as keyof typeof lists) : mixed], 0, section)
  // Where the list has no items up to this section, numbers and common words together fill the
  // pool.
  return items.length ? items : [vocabNumbers, vocabCommonWords].flatMap(list => itemsOf(list, 0, section))
}

/**
 * Given questions come first, then the battle's own list, then the course, where a missing grade
 * means the first section.
 */
function getPool(source: QuestionSource, luck: Chance): WordRecord[] {
  if (source.question) return [...source.question]
  if (source.gameScreen === 'brightwayFight' && source.brightwayQuestions) return removeSectionHeaders(source.brightwayQuestions)
  return chooseArray(source, source.grade ?? 0, luck)
}

/** The first items that don't fit to one another's partners. Too small a list gives its first items as they are. */
function chooseItems(candidates: readonly WordRecord[], count: number): WordRecord[] {
  const taken: WordRecord[] = []
  for (const candidate of candidates) {
    if (taken.length === count) break
    // Each candidate is held against all items taken so far, as one that also fits an earlier
    // partner would give a tile two right answers. Which of two alike items stays depends on the
    // shuffled order.
    if (!taken.some(item => areAlike(item, candidate))) taken.push(candidate)
  }
  // If five are wanted and only four keep apart, the four are given up for the first five
  // candidates, alike ones included.
  return taken.length === count ? taken : candidates.slice(0, count)
}

/** Lays out a board of new items. */
function layOut(source: QuestionSource, now: number, luck: Chance): MatchingBoard {
  const { isTraining, masteredVocabOnly, alreadyMastered = {}, question, showNativeChars, language } = source
  const pool = getPool(source, luck)
  const count = pairCount(source)
  // Undefined means that this is no training on unmastered items, and allMastered then stays
  // undefined too.
  const unmastered = isTraining && masteredVocabOnly && !question ? getUnmasteredWords(pool, alreadyMastered) : undefined
  // Too few for a full board counts as all mastered: with four left of the five needed, the board
  // is filled from the whole pool instead.
  const allMastered = unmastered && unmastered.length < count
  const candidates = shuffle(unmastered && !allMastered ? unmastered : pool, luck)
  const answerArray = chooseItems(candidates, count)
  const tiles = answerArray.flatMap((item): Tile[] => {
    const spanish = joinParts(item.spanish)
    // The item's own reading goes first; one is made from the text only when showNativeChars is
    // set, and otherwise it is empty.
    const reading = item.spanish2 ?? (showNativeChars ? romanizeWord(spanish, language) : '')
    return [
      { word: joinParts(item.english), required: item.word, which: 'english' },
      { word: spanish, required: item.word, which: 'spanish', spanish2: reading },
    ]
  })
  const shuffledArrayFinal = shuffle(tiles, luck)
  // An empty pool leaves named undefined, and the record then has no answer.
  const named = candidates[getRandomInt(0, Math.min(count, candidates.length) - 1, luck)]
  const objectToPush: AnswerRecord = {
    which: 'matching',
    startTime: now,
    attacker: WRONG_ANSWER_TIME,
    sentenceMatches: [],
    shuffledArrayFinal,
    answer: named && joinParts(named.english),
    answerArray: removeSentenceMatches(answerArray),
  }
  return { shuffledArrayFinal, answerArray, objectToPush, allMastered }
}

/** Lays out the board that an attacker had. */
const layOutAgain = (record: AnswerRecord | undefined, now: number): MatchingBoard => ({
  shuffledArrayFinal: record?.shuffledArrayFinal ?? [],
  answerArray: record?.answerArray ?? [],
  objectToPush: startOfReplay(now),
})

/**
 * Only the side that the tile shows is compared, and the joined text must be equal to the letter.
 * The english tile 'pie' thus finds 'pastel', the spanish one 'foot'.
 */
const isSide = (item: WordRecord, { word, which }: Tile): boolean => joinParts(item[which]) === word

/** The item that two tiles show from both sides. */
export const findPair = (items: readonly WordRecord[], one: Tile, other: Tile): WordRecord | undefined =>
  one.which === other.which ? undefined : items.find(item => isSide(item, one) && isSide(item, other))

/** The item of a tile. */
export const findItem = (items: readonly WordRecord[], tile: Tile): WordRecord | undefined => items.findLast(item => isSide(item, tile))
