import { getNextQuestionIndex } from '../questions/answerOptions'
import { hasOwnList } from '../questions/contract'
import { launchOf } from '../rules/battles/battleLaunch'
import { type Chance, chance, getRandomInt } from '../rules/chance'
import type { State } from './state'

type Battle = Pick<
  State,
  'gameScreen' | 'gameScreenProps' | 'questionCount' | 'questionSize' | 'battleVocab' | 'lastAnswerEnglish' | 'language'
>
type Draw = Pick<State, 'battleQuestions' | 'battleQuestionsOverride' | 'randomNumberOverride'>

const categoryFights = ['numbersFight', 'verbsFight', 'sentencesFight', 'commonWordsFight', 'grammarFight', 'lettersFight']
const bossCategories = ['common_words', 'numbers', 'verbs', 'grammar', 'sentences']

/** Draws the question that a battle asks next. The router reads from the number how it is asked. */
export function drawQuestion(battle: Battle, luck: Chance = chance): Draw {
  if (hasOwnList(battle.gameScreen)) return drawFromList(battle, luck)
  return { battleQuestions: drawNumber(battle, luck), battleQuestionsOverride: [], randomNumberOverride: 0 }
}

function drawNumber({ gameScreen, gameScreenProps, questionCount, questionSize }: Battle, luck: Chance): number {
  // Of five questions of the placement test the fourth is about grammar and the fifth a sentence.
  if (gameScreen === 'placementTest') return questionCount % 5 === 0 ? 15 : questionCount % 5 === 4 ? 18 : 1
  if (questionSize === 'small') return getRandomInt(1, 3, luck)
  const { attackName } = launchOf(gameScreenProps)
  const isOneCategory =
    categoryFights.includes(gameScreen) || (gameScreen === 'clanBossesBattle' && bossCategories.includes(String(attackName)))
  return getRandomInt(1, isOneCategory ? 5 : 20, luck)
}

/** A battle with a list of its own first draws an item, which decides the kind of question, and then one of that kind. */
function drawFromList({ gameScreen, battleVocab = [], lastAnswerEnglish, language }: Battle, luck: Chance): Draw {
  // Thai letters can't be spoken.
  const spoken = language === 'Thai' && gameScreen !== 'brightwayFight'
  const speakable = battleVocab.filter(({ which }) => !spoken || which !== 'letters')
  const items = speakable.length ? speakable : battleVocab
  // The first item doesn't decide, unless it is alone.
  const others = items.slice(1)
  const drawn = others[getNextQuestionIndex(others.length, others, lastAnswerEnglish, false, luck)] ?? items[0]
  const type = drawn?.type ?? 'questions'
  const battleQuestionsOverride = items.filter(item => item.type === type && !item.sectionHeader)
  return {
    battleQuestions: drawn ? battleVocab.indexOf(drawn) : 0,
    battleQuestionsOverride,
    randomNumberOverride: getNextQuestionIndex(
      battleQuestionsOverride.length,
      battleQuestionsOverride,
      lastAnswerEnglish,
      type === 'sentences',
      luck,
    ),
  }
}
