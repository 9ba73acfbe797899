import type { RacePlayer } from './raceRecords'

/** Somebody in a race for tests, who hasn't answered yet. */
export const racer = (username: string, more: Partial<RacePlayer> = {}): RacePlayer => ({
  id: username,
  username,
  icon: 'wolf',
  flag: '',
  isPlaying: true,
  disconnected: false,
  position: 0,
  questionIndex: 0,
  lastAnswer: '',
  correct: 0,
  incorrect: 0,
  ...more,
})
