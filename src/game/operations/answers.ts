import { battleSounds } from '../../kit/sounds/battleSounds'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { now } from '../../rules/clock'
import { countAnswer, showAnswer } from '../../rules/course/answerStatistics'
import type { SentenceMatch, WordRecord, WordStats } from '../../rules/course/courseRecords'
import { readHistory } from '../../rules/course/incorrectHistory'
import { createVocabList } from '../../rules/course/vocabLists'
import type { StatisticsKind } from '../../rules/course/wordKeys'
import { lookUp } from '../../rules/lookUp'
import { listOfItem, statisticsOf } from '../../state/courseLists'
import type { Game } from '../game'

/** A run of right answers is saved each time it reaches a multiple of this. */
const STREAK_SAVED = 50

/** Counts an answer in the statistics of its item. Training leaves no trace. */
export function setWordData(
  game: Game,
  key: string,
  isRight: boolean,
  time?: number | false,
  kind: StatisticsKind = 'word',
  item?: WordRecord,
  byVoice?: 'isVoice' | false,
): void {
  if (game.state.isTraining) return
  // The maps hold thousands of items, and nobody watches them: they are changed in place.
  const field = statisticsOf[kind]
  const statistics = game.state[field]
  const stats = countAnswer(lookUp(statistics, key), { isRight, time, byVoice: Boolean(byVoice) }, now())
  statistics[key] = stats
  game.unsavedAnswers.push({ field, key })
  game.write({ unsentAnswers: [...game.state.unsentAnswers, { field, key }] })
  game.updateWordData(stats, item, kind)
}

/** Shows the new statistics of an item in its course list. */
export function updateWordData(game: Game, stats: WordStats, item?: WordRecord, kind: StatisticsKind = 'word'): void {
  if (!item || (kind === 'word' && !item.which)) return
  const name = listOfItem(item, kind)
  const list = game.state[name]
  if (list) game.write({ [name]: showAnswer(list, item, kind, stats) })
}

/** Counts right answers: the list has an entry for each. */
export function addToArrayOfLoaded(game: Game, answered: readonly unknown[]): void {
  const count = answered.length
  const { questionsAnsweredCorrectly, actions } = game.state
  game.advanceGoal(count)
  game.update({ questionsAnsweredCorrectly: questionsAnsweredCorrectly + count, actions: actions + count })
  game.setAchievements('questionsAnsweredCorrectly', count)
  if (game.state.voiceSwitch) game.setAchievements('voiceQuestionsAnsweredCorrectly', count)
  if (game.state.gameScreen === 'verbathlon') game.setAchievements('verbathlonCorrect', count)
}

/** Adds right answers to the streak; `false` is a wrong one and ends it. */
export function consecutiveQuestionsAnswered(game: Game, count: number | false): void {
  if (count === false) {
    const { questionsAnsweredIncorrectly, actions } = game.state
    game.write({ questionsAnsweredIncorrectly: questionsAnsweredIncorrectly + 1, actions: actions + 1 })
    game.setAchievements('questionsAnsweredIncorrectly')
  }
  const currentStreak = count === false ? 0 : game.state.currentStreak + count
  game.write({ currentStreak, longestStreak: Math.max(currentStreak, game.state.longestStreak) })
  if (currentStreak % STREAK_SAVED === 0) game.saveGame()
}

/** `english` is the text of the answered item, which the next question avoids; `ding` marks a spoken answer. */
export function playCorrect(game: Game, english?: string, ding?: boolean | number): void {
  const play = ding ? battleSounds.playDing : soundPlayer.playCorrect
  play(undefined, game.remote.value.globalVolume)
  if (english) game.update({ lastAnswerEnglish: english })
}

/** `marked` tells the battle at once that the answer was wrong. */
export function playIncorrect(game: Game, english?: string, silent?: boolean | number, marked?: boolean, item?: WordRecord): void {
  if (!silent) soundPlayer.playIncorrect(undefined, game.remote.value.globalVolume)
  if (!english && !marked) return
  const { incorrect, incorrectHistory } = game.state
  game.update({
    ...(english && { lastAnswerEnglish: english }),
    incorrect: marked ? true : incorrect,
    ...(item && { incorrectHistory: [...incorrectHistory, structuredClone(item)] }),
  })
}

/**
 * Shows the hero confused by a wrong answer and notes it for the end of the battle; `false` ends the confusion.
 * A grammar question shows what was chosen and expects `chosen`, the other way round than the rest.
 */
export function confuseHero(
  game: Game,
  heroConfused: boolean,
  shown = '',
  correctEnglish = '',
  chosen = '',
  type?: 'questions' | 'matching' | 'sentences' | 'grammar',
  matching = '',
  sentenceMatches?: SentenceMatch[],
  grade?: number,
  secondForm?: string,
): void {
  if (!heroConfused) {
    game.update({ heroConfused })
    return
  }
  const expected = secondForm ? `${shown}... ${secondForm}` : shown
  const correctSpanish = type === 'grammar' ? chosen : type === 'matching' ? matching : expected
  const incorrectSpanish = type === 'grammar' ? shown : chosen
  const wrongAnswer = { correctEnglish, correctSpanish, incorrectSpanish, grade, sentenceMatches, type }
  game.update({ heroConfused, incorrectArray: [...game.state.incorrectArray, wrongAnswer] })
}

export const setCorrect = (game: Game, correct: boolean): void => game.update({ correct })
export const setIncorrect = (game: Game, incorrect: boolean): void => game.update({ incorrect })
export const setAlreadyMastered = (game: Game, alreadyMastered: Record<string, number>): void => game.update({ alreadyMastered })

/** Arranges the items answered wrong like the course, to be studied as its lists are. */
export function organizeIncorrectHistory(game: Game): void {
  const { commonWords, numbers, verbs, letters, sentences, grammar } = createVocabList(readHistory(game.state.incorrectHistory, game.state))
  game.update({
    incorrectHistoryList: {
      vocabCommonWords: commonWords,
      vocabNumbers: numbers,
      vocabVerbs: verbs,
      vocabLetters: letters,
      sentences,
      vocabGrammar: grammar,
    },
  })
}
