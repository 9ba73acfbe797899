/*
 * Builds a question with a gap in its prompt and a choice of forms to fill it. The item comes from
 * a given question, the battle's own list or the course, while a defence repeats the record of an
 * attack. Both ways of drawing end in recorded, which lets an unmastered item go first and adds
 * the record of the answer; ask turns the one item into what is shown. Nothing is kept between
 * calls, as time and chance are handed in.
 */
import { type AnswerRecord, WRONG_ANSWER_TIME } from '../rules/battles/battleRecords'
import { type Chance, shuffle } from '../rules/chance'
import type { WordRecord } from '../rules/course/courseRecords'
import { getNextQuestionIndex, removeSectionHeaders } from './answerOptions'
import { startOfReplay, textOf } from './choiceQuestion'
import { hasOwnList, isDefence, type QuestionSource } from './contract'
import { chooseItems, getUnmasteredCorrect, type Unmastered } from './itemPool'
import { romanizeWord } from './romanizer'

type GrammarQuestion = {
  /** The prompt with its gap, and how it is read. */
  title: string
  title2: string
  answer: string
  englishAnswer?: string
  answerWord?: string
  pairs?: string[]
  wordObj?: WordRecord
  grade?: number
  finalArray: WordRecord[]
  objectToPush?: AnswerRecord
  allMastered?: boolean
}

/**
 * The order of the checks decides: a battle's own list goes before a defence, and both go before a
 * given question. A given question passes through ask alone, so it has neither objectToPush nor
 * allMastered. Its first entry is the item asked, and the whole of it serves as the list that
 * other letters come from.
 */
export function buildGrammar(source: QuestionSource, now: number, luck: Chance): GrammarQuestion {
  const { gameScreen, question, arenaQuestion } = source
  if (hasOwnList(gameScreen)) return drawFromList(source, now, luck)
  if (isDefence(gameScreen)) return askAgain(arenaQuestion, now)
  return question ? ask(source, question[0], question, luck) : drawFromCourse(source, now, luck)
}

const OPTIONS = 4

/** Draws the question from the course. */
function drawFromCourse(source: QuestionSource, now: number, luck: Chance): GrammarQuestion {
  const list = chooseItems(source, source.vocabGrammar, 1, luck)
  // Whatever index comes back for an empty list finds no item there, and ask then gives the empty
  // question.
  const index = getNextQuestionIndex(list.length, list, source.lastAnswerEnglish, false, luck)
  return recorded(source, getUnmasteredCorrect(source, list, luck), list[index], list, now, luck)
}

/** Draws the question from the battle's own list. */
function drawFromList(source: QuestionSource, now: number, luck: Chance): GrammarQuestion {
  const list = source.brightwayQuestions || []
  // A missing count becomes NaN and finds no entry, as does a count past the end. The first entry
  // that is no section header is asked then.
  const asked = list[Number(source.battleQuestions)] ?? removeSectionHeaders(list)[0]
  return recorded(source, getUnmasteredCorrect(source, list, luck), asked, list, now, luck)
}

function recorded(
  source: QuestionSource,
  { item, allMastered }: Unmastered,
  drawn: WordRecord | undefined,
  list: readonly WordRecord[],
  now: number,
  luck: Chance,
): GrammarQuestion {
  // An unmastered item takes the place of the drawn one. When none is left, item is undefined, so
  // the drawn one is still asked and allMastered tells the news.
  const question = ask(source, item ?? drawn, list, luck)
  const { finalArray, answer, title, title2, answerWord, grade } = question
  const objectToPush: AnswerRecord = {
    which: 'grammar',
    startTime: now,
    attacker: WRONG_ANSWER_TIME,
    sentenceMatches: [],
    finalArray,
    answer,
    title,
    title2,
    answerWord,
    grade,
  }
  return { ...question, objectToPush, allMastered }
}

/** The forms to choose from: the right one and three others. A letter stands among other letters of the list. */
function formsOf(item: WordRecord, list: readonly WordRecord[], luck: Chance): string[] {
  // Outside of letters the first entry of spanish is the right form and the rest are wrong ones;
  // flat lets a single text pass as a list of one.
  const [right = '', ...others] = item.which === 'letters' ? [textOf(item.spanish)] : [item.spanish].flat()
  const letters = item.which === 'letters' ? list.filter(({ which }) => which === 'letters').map(({ spanish }) => textOf(spanish)) : []
  // The set drops repeated forms and the filter those equal to the right one, so that no two
  // options read the same.
  const wrong = [...new Set([...others, ...letters])].filter(form => form !== right)
  // The inner shuffle settles which wrong forms stay, the outer one where the right form stands.
  // Five different forms leave four wrong ones, of which three are kept; an item with two forms
  // gives just two options.
  return shuffle([right, ...shuffle(wrong, luck).slice(0, OPTIONS - 1)], luck)
}

function ask(source: QuestionSource, item: WordRecord | undefined, list: readonly WordRecord[], luck: Chance): GrammarQuestion {
  // Without an item the fields are empty but present, so finalArray can be read without a check.
  if (!item) return { title: '', title2: '', answer: '', finalArray: [] }
  const title = textOf(item.english)
  const { language } = source
  return {
    title,
    title2: item.english2 ?? romanizeWord(title, language),
    answer: textOf(item.spanish),
    englishAnswer: item.englishAnswer,
    answerWord: item.word,
    pairs: item.pairs,
    wordObj: item,
    grade: item.grade,
    finalArray: formsOf(item, list, luck).map(spanish => ({
      type: item.type,
      grade: item.grade,
      spanish,
      english: item.english,
      translated: item.translated,
      spanish2: romanizeWord(spanish, language),
    })),
  }
}

/** Asks what an attacker was asked, in the same order. */
const askAgain = (record: AnswerRecord | undefined, now: number): GrammarQuestion => ({
  title: record?.title ?? '',
  title2: record?.title2 ?? '',
  answer: record?.answer ?? '',
  answerWord: record?.answerWord,
  grade: record?.grade,
  finalArray: record?.finalArray ?? [],
  objectToPush: startOfReplay(now),
})
