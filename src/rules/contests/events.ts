/*
 * Answers questions about contests from two tables keyed by event type, and tells whether a
 * challenge is ready to collect. The weekly table falls back to the league for a type it doesn't
 * hold, while the monthly one answers false. The functions share no changing state, so they can be
 * called in any order.
 */
import { lookUp } from '../lookUp'
import type { Counters } from '../rewards/questRecords'
import type { EventChallenge } from './rankingRecords'

type EventFacts = { title: string; pointsKey: 'e_rating' | 'correct' | 'points' }

/**
 * A `Map` finds only the keys put into it, so a type like "constructor" gives undefined and
 * reaches the fallback.
 */
const events = new Map<string, EventFacts>([
  ['evenArena', { title: 'Even Arena', pointsKey: 'e_rating' }],
  ['totalCorrect', { title: 'Correct Cup', pointsKey: 'correct' }],
  ['exams', { title: 'Exam Battle', pointsKey: 'points' }],
])
/**
 * Stands in for each type that isn't in the map, so `getTypeTitle` and `getWhichPointsKey` never
 * come back empty.
 */
const league: EventFacts = { title: 'Boss Royale', pointsKey: 'points' }

export const getTypeTitle = (type: string): string => (events.get(type) ?? league).title

/** The field of a ranking row by which an event is decided. */
export const getWhichPointsKey = (type: string): EventFacts['pointsKey'] => (events.get(type) ?? league).pointsKey

/** What the player can do in the week's event. */
export function getWeeklyEventText(type: string, pendingDefenses: readonly unknown[], attacksLeft: number): string {
  if (type === 'totalCorrect') return 'Get battling!'
  if (type === 'exams') return "Don't miss an exam!"
  // From here on only the arena remains, so the two attack arguments have no influence on the
  // other events.
  if (type !== 'evenArena') return 'Use your league attacks!'
  // Being attacked goes before open attacks: with one pending defense and two attacks left, the
  // text is still about the defense.
  if (pendingDefenses.length > 0) return 'You have been attacked!'
  return attacksLeft > 0 ? 'Use your attacks!' : 'Attacks refill daily.'
}

type Challenge = Pick<EventChallenge, 'key' | 'neededToComplete' | 'reversed' | 'collected'>

/** Whether a finished challenge waits for its reward to be collected. */
export const checkIfChallengesPending = (challenges: readonly Challenge[], counters: Counters): boolean =>
  challenges.some(({ key, neededToComplete, reversed, collected }) => {
    const counter = lookUp(counters, key)
    // A missing counter and a 0 both mean not begun. Without this check a reversed challenge would
    // be complete from the start, as 0 is below its goal.
    if (!counter || collected) return false
    // With a goal of 5, a normal challenge is done at 5 or more, a reversed one at 5 or less.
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

/**
 * An unknown type gives false instead of a field name, so callers must check before they use it as
 * a key.
 */
export const getEventKey = (type: string): string | false => lookUp(monthlyEvents, type)?.field ?? false

export const getGoLocation = (type: string): string | false => lookUp(monthlyEvents, type)?.screen ?? false
