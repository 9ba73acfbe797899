import type { PlayerData } from '../rules/contests/studentRankings'
import type { State } from '../state/state'
import type { Game } from './game'

/**
 * The course as the study screens see it, for the third argument of `withGame`. Hand on what the screen calls
 * otherwise: `game => ({ ...courseValues(game), hiddenGrade: game.getVocabGrade() })`.
 */
export const courseValues = (game: Game) => ({
  vocabCommonWords: game.getVocab('commonWords'),
  vocabNumbers: game.getVocab('numbers'),
  vocabVerbs: game.getVocab('verbs'),
  vocabSentences: game.getVocab('sentences'),
  vocabGrammar: game.getVocab('grammar'),
  /** The highest section of the course that is open. */
  vocabGrade: game.getVocabGrade(),
  /** The course has letters of its own, and the player mixes them in. */
  useLetters: !!game.state.vocabLetters && game.state.mixInLetters,
})

type Played = Pick<
  State,
  | 'username'
  | 'xp'
  | 'grade'
  | 'curBeast'
  | 'beasts'
  | 'questionsAnsweredCorrectly'
  | 'questionsAnsweredIncorrectly'
  | 'longestStreak'
  | 'class'
  | 'dailyLoginStreak'
>

/** The player's own row for the ranking tables. Work it out in the screen: a new record for each update would redraw it. */
export const playerDataOf = ({ curBeast, beasts, ...player }: Played): PlayerData => ({
  username: player.username,
  xp: player.xp,
  grade: player.grade,
  level: curBeast.level,
  curBeast: curBeast.name,
  beasts: beasts.length,
  questionsAnsweredCorrectly: player.questionsAnsweredCorrectly,
  questionsAnsweredIncorrectly: player.questionsAnsweredIncorrectly,
  longestStreak: player.longestStreak,
  class: player.class ?? '',
  dailyLoginStreak: player.dailyLoginStreak,
})
