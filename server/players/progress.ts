/*
 * Turns two sources, an uploaded summary and a simulated career, into the same progress fields, so
 * that tables and profiles needn't know which one they show. Both functions only compute from what
 * they are given; neither reads the store.
 */
import type { RankingRow } from '../../src/rules/contests/rankingRecords'
import { careerOf, type SimulatedPlayer } from '../simulated/players'
import { numberOf } from '../values'

/** The last upload. It was written by a game: nothing in it is sure to be there. */
export type Summary = Partial<Record<string, unknown>>
type Progress = Omit<RankingRow, 'username'>

/** How far a player has come, as tables and profiles tell it. */
export function progressIn(summary: Summary): Progress {
  // What is missing or isn't a number counts as 0, so each of these fields can be compared.
  const count = (name: string) => numberOf(summary[name]) || 0
  // A road stage such as "L3" stays a text; anything else, "L1234567" with its seven digits too,
  // is read as a number.
  const { grade } = summary
  return {
    grade: typeof grade === 'string' && /^L\d{1,6}$/.test(grade) ? grade : count('grade'),
    xp: count('xp'),
    beasts: count('beasts'),
    questions_answered_correctly: count('questionsAnsweredCorrectly'),
    questions_answered_incorrectly: count('questionsAnsweredIncorrectly'),
    longest_streak: count('longestStreak'),
    login_streak: count('dailyLoginStreak'),
    words_mastered: count('wordsMastered'),
    beast_dex: count('beastDex'),
    speech_level: count('speechLevel'),
  }
}

export function progressOf(player: SimulatedPlayer, now: number): Progress {
  const career = careerOf(player, now)
  // Grade 8 stays 8, while 11 becomes "L3". `beasts` and `beast_dex` both come from the one count
  // a career has.
  return {
    grade: career.gradeNumber > 8 ? `L${career.gradeNumber - 8}` : career.gradeNumber,
    xp: career.xp,
    beasts: career.beastDex,
    questions_answered_correctly: career.correct,
    questions_answered_incorrectly: career.incorrect,
    longest_streak: career.longestStreak,
    login_streak: career.loginStreak,
    words_mastered: career.wordsMastered,
    beast_dex: career.beastDex,
    speech_level: career.speechLevel,
  }
}
