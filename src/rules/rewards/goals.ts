import { DAY, HOUR, MINUTE } from '../clock'
import type { GoalRecord, GoalTemplate } from './questRecords'

const WEEK = 7 * DAY

const goal = (name: string, amountNeeded: number, timeNeeded: number, coins: number, skill: GoalTemplate['skill']): GoalTemplate => ({
  name,
  amountNeeded,
  timeNeeded,
  bet: { amount: coins, type: 'coins' },
  skill,
})

/** Right answers on which the player can bet coins, in groups: a week, a day, four hours, one hour. */
export const goals: readonly (readonly GoalTemplate[])[] = [
  [
    goal('16,000 Correct in 1 week', 16000, WEEK, 3000, 3),
    goal('10,000 Correct in 1 week', 10000, WEEK, 1800, 2),
    goal('5,000 Correct in 1 week', 5000, WEEK, 800, 2),
    goal('2,000 Correct in 1 week', 2000, WEEK, 250, 1),
    goal('1,000 Correct in 1 week', 1000, WEEK, 100, 0),
  ],
  [
    goal('4,000 Correct in 1 day', 4000, DAY, 800, 3),
    goal('2,500 Correct in 1 day', 2500, DAY, 450, 2),
    goal('1,000 Correct in 1 day', 1000, DAY, 150, 2),
    goal('500 Correct in 1 day', 500, DAY, 65, 1),
    goal('250 Correct in 1 day', 250, DAY, 30, 0),
  ],
  [
    goal('2,000 Correct in 4 hours', 2000, 4 * HOUR, 450, 3),
    goal('1,000 Correct in 4 hours', 1000, 4 * HOUR, 200, 2),
    goal('500 Correct in 4 hours', 500, 4 * HOUR, 80, 1),
  ],
  [
    goal('1000 Correct in 1 hour', 1000, HOUR, 250, 3),
    goal('700 Correct in 1 hour', 700, HOUR, 120, 2),
    goal('300 Correct in 1 hour', 300, HOUR, 50, 1),
  ],
]

/** A new player's first goals. They cost nothing; a reached one still pays twice the bet. */
export const campaignGoals: readonly GoalTemplate[] = [
  goal('100 Correct in 1 day', 100, DAY, 20, 0),
  goal('200 Correct in 1 day', 200, DAY, 30, 1),
  goal('400 Correct in 1 day', 400, DAY, 50, 2),
  goal('600 Correct in 1 day', 600, DAY, 80, 3),
]

/** Without a goal the game holds an empty record. */
export const isGoal = (goal: GoalRecord | Record<string, never>): goal is GoalRecord => Boolean(goal.name)

type Betted = Partial<Pick<GoalTemplate, 'bet'>>

/** A goal of an early game may be without a bet. */
export const betOf = ({ bet }: Betted): GoalTemplate['bet'] => bet ?? { amount: 0, type: 'coins' }

/** What a reached goal pays: also one that cost nothing. */
export const prizeOf = (goal: Betted): number => 2 * betOf(goal).amount

/** How long before its end a goal reminds of itself, by its length. */
const reminders = [
  { from: WEEK, before: 12 * HOUR, timeLeft: '12 hours' },
  { from: DAY, before: HOUR, timeLeft: '1 hour' },
  { from: 4 * HOUR, before: 30 * MINUTE, timeLeft: '30 minutes' },
  { from: 0, before: 10 * MINUTE, timeLeft: '10 minutes' },
]
export const reminderOf = ({ timeNeeded }: Pick<GoalTemplate, 'timeNeeded'>) => reminders.find(({ from }) => timeNeeded >= from)!
