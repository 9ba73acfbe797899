import { getEventKey } from '../../rules/contests/events'
import type { EventRow } from '../../rules/contests/rankingRecords'
import { lookUp } from '../../rules/lookUp'

type Column = { title: string; read: (row: EventRow) => string | number }

const numberOf = (row: EventRow, field: string | false): number => (field && Number(row[field])) || 0
const count = (title: string, field: string | false): Column => ({ title, read: row => numberOf(row, field) })

function percentCorrect(row: EventRow): string {
  const correct = numberOf(row, 'correct')
  const answered = correct + numberOf(row, 'incorrect')
  return answered ? `${((correct / answered) * 100).toFixed(1)}%` : '0%'
}

/** What counts in events with a single number. */
const counted: Readonly<Record<string, string>> = {
  timesFeedingBeast: 'Times',
  correctCup: 'Total',
  trainingModeCorrect: 'Total',
  goalCorrect: 'Correct',
  likes: 'Likes',
}

/** What a table shows beside the names. */
export function columnsOf(type: string, isMonthly: boolean): Column[] {
  if (type === 'exams' || type === 'theLeague') {
    const field = isMonthly && getEventKey(type)
    return [count('Points', field || 'points'), count('1st Place Finishes', field ? `${field}_first_place` : 'first_place')]
  }
  if (type === 'totalCorrect') return [count('Correct', 'correct'), { title: '% Correct', read: percentCorrect }]
  if (type === 'evenArena') {
    const record = (row: EventRow) => `${numberOf(row, 'e_wins')}-${numberOf(row, 'e_losses')}`
    return [count('Rating', 'e_rating'), { title: 'Wins/Losses', read: record }]
  }
  return [count(lookUp(counted, type) ?? 'Wins', getEventKey(type))]
}

/** The player's place, or 0. Whoever is listed twice has the lower one. */
export const placeOf = (rows: readonly EventRow[] | undefined, username: string): number =>
  rows?.findLast(row => row.username === username)?.rank ?? 0

const LAST_PAID = 50

/** Whether the place brings a reward in the results. */
export const isPaid = (place: number): boolean => place > 0 && place <= LAST_PAID
