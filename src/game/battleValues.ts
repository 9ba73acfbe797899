import { soundPlayer } from '../kit/sounds/soundPlayer'
import { hasOwnList } from '../questions/contract'
import { launchOf } from '../rules/battles/battleLaunch'
import { isArenaBattle } from '../rules/battles/battleRules'
import type { QuestionMode } from '../state/router'
import type { Game } from './game'
import { props } from './withGame'

/**
 * What every question mode takes from the game as it is: `export default withGame(questionProps, Matching)`.
 * What has to be worked out first is handed over by `Screen`: see `questionValues`.
 */
export const questionProps = props(
  'battling',
  'gameScreen',
  'gameScreenProps',
  'arenaQuestions',
  'tutorialStage',
  'hiddenGrade',
  'pause',
  'pauseTime',
  'layout',
  'masteredVocabOnly',
  'isTraining',
  'goUntilCorrect',
  'alreadyMastered',
  'playTtsAudio',
  'muteTts',
  'language',
  'showNativeChars',
  'currentBattleVocab',
  'setBattleQuestions',
  'setCurXp',
  'addToArrayOfLoaded',
  'consecutiveQuestionsAnswered',
  'confuseHero',
  'addQuestionToArena',
  'setWordData',
  'setCustom',
  'setCorrect',
)

/** The same for the modes that can be answered by speaking: all but `Matching`. */
export const spokenProps = props(
  ...questionProps,
  'lastAnswerEnglish',
  'voiceSwitch',
  'voice',
  'speechRoadLevel',
  'sleepMode',
  'defaultLanguage',
  'questionCount',
  'preVerbsObj',
  'vocabLetters',
)

/** In the arena both sides answer at the same pace, whatever beast they have. */
const ARENA_SPEED = 900
const attackSpeedOf = ({ gameScreen, attackSpeed }: Game['state']) => (isArenaBattle(gameScreen) ? ARENA_SPEED : attackSpeed)

/** Both numbers point into the same list: the battle's own, or the items of one kind once there are enough of them. */
function listOf(
  { gameScreen, battleVocab, battleQuestions, battleQuestionsOverride, randomNumberOverride }: Game['state'],
  mode: QuestionMode,
) {
  const enough = mode === 'Sentences' || mode === 'Grammar' ? 1 : 5
  const narrowed = mode !== 'ArenaQuestions' && battleQuestionsOverride.length >= enough
  const ownList = battleVocab && hasOwnList(gameScreen)
  return {
    battleQuestions: narrowed ? randomNumberOverride : battleQuestions,
    brightwayQuestions: ownList ? (narrowed ? battleQuestionsOverride : battleVocab) : false,
  } as const
}

// Where nothing is remembered of the answer, only the sound remains.
const playCorrect = (_english?: string, globalVolume?: number): void => soundPlayer.playCorrect(null, globalVolume)
const playIncorrect = (_english?: string, globalVolume?: number | boolean): void =>
  soundPlayer.playIncorrect(null, Number(globalVolume ?? 1))

/** What a question mode is handed in a battle, besides what it takes from the game itself. */
export function questionValues(game: Game, mode: QuestionMode) {
  const { state } = game
  const plainSounds = mode === 'Matching' || mode === 'ArenaQuestions'
  return {
    ...listOf(state, mode),
    grade: game.getVocabGrade(),
    hero: state.curBeast,
    attack: game.attackEnemy,
    attackSpeed: attackSpeedOf(state),
    setXp: game.addXp,
    studyDifficulty: launchOf(state.gameScreenProps).type === 'playAndLearn' ? state.difficulty : state.studyDifficulty,
    allVocab: state.allVocabActive,
    vocabCommonWords: game.getVocab('commonWords'),
    vocabNumbers: game.getVocab('numbers'),
    vocabVerbs: game.getVocab('verbs'),
    vocabGrammar: game.getVocab('grammar'),
    sentences: game.getVocab('sentences'),
    mixInLetters: !!state.vocabLetters && state.mixInLetters,
    playCorrect: plainSounds ? playCorrect : game.playCorrect,
    playIncorrect: mode === 'ArenaQuestions' ? playIncorrect : game.playIncorrect,
  }
}
export type QuestionValues = ReturnType<typeof questionValues>

/** The same for the battle screen. */
export function battleValues(game: Game) {
  const { curBeast, attackNow, weeklyEvent } = game.state
  return {
    hero: curBeast,
    attack: attackNow,
    attackSpeed: attackSpeedOf(game.state),
    evenArenaBeast: weeklyEvent ? weeklyEvent.beast : undefined,
    setGameScreen: game.setScreen,
    playBosses: soundPlayer.playBosses,
    stopMusic: soundPlayer.stopMusic,
    invoker: game,
  }
}
export type BattleValues = ReturnType<typeof battleValues>
