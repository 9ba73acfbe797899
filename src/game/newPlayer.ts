import { Platform } from 'react-native'
import { now } from '../rules/clock'
import type { State } from '../state/state'

/** What the server is told of a player who joins. */
export const newPlayer = (state: State, username: string, isOriginal?: 'isOriginal') => ({
  username,
  xp: state.xp,
  grade: state.grade,
  beasts: state.beasts.length,
  questionsAnsweredCorrectly: state.questionsAnsweredCorrectly,
  questionsAnsweredIncorrectly: state.questionsAnsweredIncorrectly,
  longestStreak: state.longestStreak,
  curBeast: state.curBeast,
  dateCreated: now(),
  os: Platform.OS,
  deepLink: state.deepLink,
  isOriginal,
  v2: 1,
})
