import { loadCourse } from '../../content'
import { buildChoice } from '../../src/questions/choiceQuestion'
import type { QuestionSource } from '../../src/questions/contract'
import { buildBoard } from '../../src/questions/matchingBoard'
import { buildSentence } from '../../src/questions/sentenceQuestion'
import type { AnswerRecord } from '../../src/rules/battles/battleRecords'
import type { Chance } from '../../src/rules/chance'
import { drawQuestion } from '../../src/state/questionDraw'
import { route } from '../../src/state/router'
import { answer } from './answers'
import { luckFrom } from './luck'
import type { SimulatedPlayer } from './players'

const gameScreen = 'arenaBattleAttack'

type Attack = {
  /** How many questions, and the last section of the course that they are drawn from. */
  length: number
  section: number
  /** The strength of the beast. */
  attack: number
  /** Above 1 the player takes more time than usual. */
  pace?: number
  start: number
  /** The same words give the same attack. */
  seed: readonly (string | number)[]
}

/** Asks the player what an attacker is asked in the game, and keeps the answers as the game does. */
export function playAttack(player: SimulatedPlayer, { length, section, attack, pace = 1, start, seed }: Attack): AnswerRecord[] {
  const source = readCourse(player.language, section)
  const luck = luckFrom('draw', ...seed)
  const records: AnswerRecord[] = []
  let time = start
  for (let place = 0; place < length; place++) {
    const asked = ask({ ...source, lastAnswerEnglish: records.at(-1)?.answer }, time, luck)
    if (!asked) break
    const given = answer(player, asked, attack, pace, ...seed, place)
    records.push({ ...asked, attacker: given.time, attack: given.hit, sentenceMatches: [] })
    time += BETWEEN + (given.hit === undefined ? 0 : given.time)
  }
  return records
}

const BETWEEN = 3000

function readCourse(language: string, grade: number): QuestionSource {
  const vocab = loadCourse(language)?.vocab
  return {
    gameScreen,
    gameScreenProps: false,
    language,
    grade,
    vocabCommonWords: vocab?.commonWordsList,
    vocabNumbers: vocab?.numbersList,
    vocabVerbs: vocab?.verbsList,
    vocabGrammar: vocab?.grammarList,
    sentences: vocab?.sentencesList,
  }
}

/** The game draws a number, chooses by it how it asks, and builds such a question. */
function ask(source: QuestionSource, now: number, luck: Chance): AnswerRecord | undefined {
  const battle = { gameScreen, gameScreenProps: false, language: source.language, questionCount: 1, questionSize: 'normal' } as const
  const { battleQuestions } = drawQuestion({ ...battle, battleVocab: undefined, lastAnswerEnglish: source.lastAnswerEnglish ?? '' }, luck)
  const place = route({
    ...battle,
    battling: true,
    battleQuestions,
    voiceSwitch: false,
    lastBrightwayType: undefined,
    battleVocab: undefined,
  })
  const mode = typeof place === 'object' && 'battle' in place ? place.mode : undefined
  const build = mode === 'Matching' ? buildBoard : mode === 'Sentences' ? buildSentence : buildChoice
  return build({ ...source, battleQuestions }, now, luck).objectToPush
}
