import { lookUp } from '../rules/lookUp'
import type { Counters, EventChallenge } from '../rules/records'

/** "22nd"; nothing for a missing place. */
export function addSuffix(place?: number | null): string {
  if (place == null) return ''
  const inTens = place % 100
  if (inTens > 10 && inTens < 14) return `${place}th`
  return place + (['th', 'st', 'nd', 'rd'][place % 10] ?? 'th')
}

type Ranked = { username: string; rank?: number }

/** The place of a user in a table; none if the user isn't there. Rows far from the top know their own. */
export function getUserRankWithSuffix(rows: readonly Ranked[], username: string): { number?: number; string?: string } {
  const index = rows.findLastIndex(row => row.username === username)
  if (index < 0) return {}
  const number = rows[index]?.rank ?? index + 1
  return { number, string: addSuffix(number) }
}

/** The server's rewards carry these labels, so they match to the letter; "20th-50th" begins at 21. */
const brackets: [last: number, label: string][] = [
  [1, '1st'],
  [2, '2nd'],
  [3, '3rd'],
  [5, '4th-5th'],
  [10, '6th-10th'],
  [20, '11th-20th'],
  [50, '20th-50th'],
  [150, 'B League'],
  [300, 'C League'],
  [Number.POSITIVE_INFINITY, 'D League'],
]

/** The bracket of rewards for a rank. */
export const getPosition = (rank: number | null | undefined): string =>
  (rank && rank > 0 && brackets.find(([last]) => rank <= last)?.[1]) || 'none'

type Challenge = Pick<EventChallenge, 'key' | 'neededToComplete' | 'reversed' | 'collected'>

/** Whether a finished challenge waits for its reward to be collected. */
export const checkIfChallengesPending = (challenges: readonly Challenge[], counters: Counters): boolean =>
  challenges.some(({ key, neededToComplete, reversed, collected }) => {
    const counter = lookUp(counters, key)
    if (!counter || collected) return false
    return reversed ? counter <= neededToComplete : counter >= neededToComplete
  })

/** Where a monthly event keeps its score, and the screen on which it is played. */
const monthlyEvents: Record<string, { field: string; screen: string }> = {
  brightwayBattles: { field: 'm_brightway_battles', screen: 'worstVocab' },
  challengesWon: { field: 'm_brightway_challenges', screen: 'rankings' },
  clanWarBattlesWon: { field: 'm_clan_war_battles_won', screen: 'clanWars' },
  timesFeedingBeast: { field: 'm_times_feeding_beast', screen: 'home' },
  correctCup: { field: 'm_questions_answered_correctly', screen: 'playAndLearn' },
  exams: { field: 'm_exams', screen: 'exams' },
  trainingModeCorrect: { field: 'm_training_mode_correct', screen: 'forest' },
  battlesWon: { field: 'm_battles_won', screen: 'forest' },
  theLeague: { field: 'm_the_league', screen: 'theLeague' },
  arenaWins: { field: 'm_arena_wins', screen: 'arena' },
  likes: { field: 'm_likes', screen: 'forest' },
  speechCorrect: { field: 'm_speech_correct', screen: 'speech' },
  goalCorrect: { field: 'm_goal_correct', screen: 'forest' },
}

export const getEventKey = (type: string): string | false => lookUp(monthlyEvents, type)?.field ?? false

export const getGoLocation = (type: string): string | false => lookUp(monthlyEvents, type)?.screen ?? false
