import { type AnswerRecord, WRONG_ANSWER_TIME } from '../rules/battles/battleRecords'
import { type Chance, getRandomInt, shuffle } from '../rules/chance'
import type { WordList, WordRecord } from '../rules/course/courseRecords'
import { type StatisticsKind, statisticsKey } from '../rules/course/wordKeys'
import { areAlike, getNextQuestionIndex, removeSectionHeaders, replaceQuestionOption } from './answerOptions'
import { hasOwnList, isDefence, type QuestionSource } from './contract'
import { drawSections, getUnmasteredCorrect, isEasy, itemsOf, placementSection } from './itemPool'
import { romanizeWord } from './romanizer'
import { onlyShowFirstTwo } from './textForms'

/** One question with three or five answers. Its fields are named after the asked item's. */
export type ChoiceQuestion = {
  /** The asked item's meaning. Every option with the same meaning is right. */
  answer: string
  answerSpanish: string
  answerSpanish2?: string
  answerEnglish2?: string
  answerWord?: string
  pairs?: string[]
  apart?: string[]
  grade?: number
  sentenceMatches?: WordRecord['sentenceMatches']
  type?: WordList
  /** The asked item itself: a wrong answer is noted on it. */
  answerObj?: WordRecord
  finalArray: WordRecord[]
  /** What an arena battle keeps. */
  objectToPush?: AnswerRecord
  /** A training on unmastered items found none. */
  allMastered?: boolean
}

/** The text of one side of an item; of several forms the right one stands first. */
export const textOf = (text: string | string[] | undefined): string => (Array.isArray(text) ? (text[0] ?? '') : (text ?? ''))

export function buildChoice(source: QuestionSource, now: number, luck: Chance): ChoiceQuestion {
  if (hasOwnList(source.gameScreen)) return drawFromList(source, now, luck)
  if (isDefence(source.gameScreen)) return askAgain(source.arenaQuestion, now)
  return source.question ? askGiven(source, source.question, luck) : drawFromCourse(source, now, luck)
}

const bossLists = new Map<unknown, WordList>([
  ['common_words', 'commonWords'],
  ['numbers', 'numbers'],
  ['verbs', 'verbs'],
])
const battleLists = new Map<unknown, WordList | 'grammar'>([
  ['commonWordsFight', 'commonWords'],
  ['numbersFight', 'numbers'],
  ['verbsFight', 'verbs'],
  ['lettersFight', 'letters'],
  ['grammarFight', 'grammar'],
])
/** The battles whose questions all are words of one kind, by the clan boss or the battle itself. */
export const chosenList = ({ gameScreen, gameScreenProps }: QuestionSource) =>
  gameScreen === 'clanBossesBattle' ? bossLists.get(gameScreenProps ? gameScreenProps.attackName : undefined) : battleLists.get(gameScreen)

const withoutLetters: readonly unknown[] = ['speechInstitution', 'theLeagueBattle', 'clanBossesBattle', 'arenaBattleAttack', 'speechFight']
const VERB_QUESTION = 7

/** Which list a mixed battle draws from: common words 4, numbers 2 and verbs 3 times out of 9, in Thai also grammar. */
function mixedList({ gameScreen, language, mixInLetters, voiceSwitch }: QuestionSource, luck: Chance): WordList | 'grammar' {
  const asksGrammar = language === 'Thai' && gameScreen !== 'speechInstitution'
  const draw = getRandomInt(0, asksGrammar ? 10 : 8, luck)
  if (draw === 3 && mixInLetters && !voiceSwitch && !withoutLetters.includes(gameScreen)) return 'letters'
  if (draw < 4) return 'commonWords'
  if (draw < 6) return 'numbers'
  return draw < 9 ? 'verbs' : 'grammar'
}

/** The items that a question is drawn from. `forced` names the list of a placement test, which asks one section at a time. */
function chooseArray(source: QuestionSource, section: number, luck: Chance, forced?: WordList): WordRecord[] {
  const { currentBattleVocab, vocabCommonWords, vocabNumbers, vocabVerbs, vocabLetters, vocabGrammar } = source
  if (currentBattleVocab) return drawSections(source, currentBattleVocab, section, luck)
  const lists = { commonWords: vocabCommonWords, numbers: vocabNumbers, verbs: vocabVerbs, letters: vocabLetters, grammar: vocabGrammar }
  const name = forced ?? chosenList(source) ?? (source.battleQuestions === VERB_QUESTION ? 'verbs' : undefined) ?? mixedList(source, luck)
  const list = lists[name]
  const items = !list
    ? []
    : name === 'letters'
      ? itemsOf(list, 0, 0).filter(({ grade }) => grade <= section)
      : forced
        ? itemsOf(list, section, section)
        : drawSections(source, list, section, luck)
  return items.length ? items : [vocabNumbers, vocabCommonWords, vocabVerbs].flatMap(words => itemsOf(words, 0, section))
}

const SPARES = 4

/** A placement test asks in turns. */
function placement(questionCount: number): { section: number; forced: WordList } {
  const turn = (questionCount - 1) % 5
  return {
    section: placementSection(questionCount),
    forced: turn === 1 ? 'commonWords' : turn === 2 ? 'numbers' : 'verbs',
  }
}

/** Some gaps bring the forms that may stand beside the right one. */
const ownForms = (asked: WordRecord | undefined, luck: Chance): WordRecord[] | undefined =>
  asked?.type === 'grammar' && asked.options
    ? shuffle([asked, ...asked.options.map(spanish => ({ ...asked, spanish, english: '' }))], luck)
    : undefined

/** No two buttons may show the same, as ふ and フ would, both read "fu". */
function withoutTwins(items: readonly WordRecord[], asked?: WordRecord): WordRecord[] {
  const onButton = ({ which, english, spanish }: WordRecord) => textOf(which === 'letters' ? english : spanish)
  const shown = new Set(asked && [onButton(asked)])
  return items.filter(item => item === asked || (!shown.has(onButton(item)) && shown.add(onButton(item))))
}

/** Draws the question from the course. */
function drawFromCourse(source: QuestionSource, now: number, luck: Chance): ChoiceQuestion {
  const { gameScreen, questionCount = 1, grade = 0, lastAnswerEnglish, showNativeChars, language } = source
  const { section, forced } = gameScreen === 'placementTest' ? placement(questionCount) : { section: grade, forced: undefined }
  const pool = chooseArray(source, section, luck, forced)
  const { item, allMastered } = getUnmasteredCorrect(source, pool, luck)
  const count = isEasy(source) ? 3 : 5
  const drawn = withoutTwins(shuffle(pool, luck), item)
  const place = item
    ? getRandomInt(0, Math.min(count, drawn.length) - 1, luck)
    : getNextQuestionIndex(Math.min(count, drawn.length), drawn, lastAnswerEnglish, false, luck)
  if (item) {
    // It changes places with the item that stands there, so that nothing is there twice.
    drawn[drawn.indexOf(item)] = drawn[place]!
    drawn[place] = item
  }
  const options = ownForms(drawn[place], luck) ?? replaceQuestionOption(place, drawn.slice(0, count), drawn.slice(count, count + SPARES))
  const shown = options.map(option => ({ ...option, sentenceMatches: [], ...secondLine(option, showNativeChars, language) }))
  return { ...askFor(drawn[place], shown, now), allMastered }
}

/** Draws the question from the battle's own list. */
function drawFromList(source: QuestionSource, now: number, luck: Chance): ChoiceQuestion {
  const list = source.brightwayQuestions || []
  const { item, allMastered } = getUnmasteredCorrect(source, list, luck)
  const asked = item ?? list[Number(source.battleQuestions)] ?? removeSectionHeaders(list)[0]
  if (!asked) return askFor(undefined, [], now)
  const count = source.studyDifficulty === 1 ? 3 : 5
  const sameKind = list.filter(item => item !== asked && !item.sectionHeader && item.type === asked.type && item.which === asked.which)
  const alike = withoutTwins([asked, ...shuffle(sameKind, luck)]).slice(1)
  const options =
    ownForms(asked, luck) ?? replaceQuestionOption(0, [asked, ...alike.slice(0, count - 1)], alike.slice(count - 1, count - 1 + SPARES))
  for (const other of removeSectionHeaders(list)) {
    if (options.length >= count || (asked.type === 'grammar' && asked.options)) break
    if (!areAlike(other, asked) && options.every(({ spanish }) => textOf(spanish) !== textOf(other.spanish))) options.push(other)
  }
  const question = askFor(asked, shuffle(options, luck), now)
  if (question.objectToPush) question.objectToPush.answerSpanish2 = asked.spanish2
  return { ...question, allMastered }
}

/** Asks what an exam or a race hands over. */
function askGiven({ showNativeChars, language }: QuestionSource, question: readonly WordRecord[], luck: Chance): ChoiceQuestion {
  const options = shuffle(question, luck).map(option => ({ ...option, ...secondLine(option, showNativeChars, language) }))
  return { ...fieldsOf(question[0]), finalArray: options }
}

/** Asks what an attacker was asked, in the same order. */
const askAgain = (record: AnswerRecord | undefined, now: number): ChoiceQuestion => ({
  answer: record?.answer ?? '',
  answerSpanish: record?.answerSpanish ?? '',
  answerSpanish2: record?.answerSpanish2,
  answerEnglish2: record?.answerEnglish2,
  answerWord: record?.answerWord,
  pairs: record?.pairs,
  grade: record?.grade,
  type: record?.type as WordList | undefined,
  finalArray: record?.finalArray ?? [],
  objectToPush: startOfReplay(now),
})

/** A defender keeps only the time of his answer. */
export const startOfReplay = (now: number): AnswerRecord => ({ startTime: now, attacker: WRONG_ANSWER_TIME, sentenceMatches: [] })

const secondLine = (item: WordRecord, showNativeChars: boolean | undefined, language: string) =>
  showNativeChars && !item.spanish2 ? { spanish2: romanizeWord(textOf(item.spanish), language) } : {}

const fieldsOf = (asked: WordRecord | undefined) => ({
  answer: textOf(asked?.english),
  answerSpanish: textOf(asked?.spanish),
  answerSpanish2: asked?.spanish2,
  answerEnglish2: asked?.english2,
  answerWord: asked?.word,
  pairs: asked?.pairs,
  ...(asked?.apart && { apart: asked.apart }),
  grade: asked?.grade,
  sentenceMatches: asked?.sentenceMatches,
  type: asked?.which,
})

function askFor(asked: WordRecord | undefined, finalArray: WordRecord[], now: number): ChoiceQuestion {
  const { answerSpanish2, ...kept } = fieldsOf(asked)
  return {
    ...kept,
    answerSpanish2,
    answerObj: asked,
    finalArray,
    objectToPush: {
      ...kept,
      which: 'questions',
      startTime: now,
      attacker: WRONG_ANSWER_TIME,
      finalArray,
      sentenceMatches: asked?.sentenceMatches ?? [],
    },
  }
}

export const isLetterQuestion = ({ gameScreen }: QuestionSource, { type }: Pick<ChoiceQuestion, 'type'>): boolean =>
  gameScreen === 'lettersFight' || type === 'letters'

/** What stands over the answers. */
export function promptOf({ answer, answerSpanish, type }: ChoiceQuestion, isLetters: boolean): string {
  if (isLetters) return answerSpanish
  return type === 'commonWords' || type === 'numbers' || type === 'verbs' ? onlyShowFirstTwo(answer) : answer
}

/** Where the answer to an item counts. */
export function statisticsOf(item: WordRecord, isLetters = false): { key: string; kind: StatisticsKind } {
  const kind =
    isLetters || item.which === 'letters' ? 'letter' : item.type === 'grammar' ? 'grammar' : item.type === 'sentences' ? 'sentence' : 'word'
  return { key: statisticsKey(item, kind), kind }
}
