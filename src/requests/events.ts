import type { Answer, Fields } from '../../server/requests/contract'
import type { BeastRecord } from '../rules/beasts/beastRecords'
import type { EventRow } from '../rules/contests/rankingRecords'
import { ask, askAtOnce, dateText, demand, demandFilled, filled, type Where } from './ask'

export type CorrectTotals = {
  /** It lies in the day and week that the totals belong to. */
  time: number
  shouldDoWeekly: boolean
  correct: number
  incorrect: number
  shouldDoClass: boolean
  dailyIsA?: boolean
  weeklyIsA?: boolean
  dailyTotal: number
  weeklyTotal: number
  username: string
  className: string | null
  beast: BeastRecord | null
}

export type MonthlyAmount = { amount: number; type: string; username: string; time: number }

/** `isRanked`: the amount of the month counts. */
type Recorded = Answer<'submit-total-correct'>

/**
 * The server answers with the totals that it recorded. What counts in the monthly event may go along. A game that is leaving may be closed
 * right after.
 */
export async function sendCurrentCorrect(
  where: Where,
  { beast, time, ...totals }: CorrectTotals,
  monthly?: MonthlyAmount,
  isLeaving = false,
): Promise<Recorded> {
  const month = monthly && { type: monthly.type, amount: monthly.amount }
  const fields: Fields<'submit-total-correct'> = { ...totals, currentDate: dateText(time), beast: beast && JSON.stringify(beast), month }
  const sent = isLeaving && askAtOnce(where, 'submit-total-correct', fields, totals.username)
  return sent ? filled(await sent) : demandFilled(where, 'submit-total-correct', fields, { query: totals.username })
}

export async function updateLeaderBoard(where: Where, { time, ...fields }: MonthlyAmount): Promise<number> {
  await demandFilled(where, 'update-monthly-leaderboard', { ...fields, currentDate: dateText(time) }, { query: fields.username })
  return fields.amount
}

/** The ranking of the running event, or by its type that of the week before, the first place first. */
export async function getWeeklyEventRankings(where: Where, type: string | undefined): Promise<EventRow[]> {
  const rows = await demand(where, 'get-weekly-event-rankings', { currentDate: dateText(), type })
  return Array.isArray(rows) ? rows : []
}

type Months = { currentMonth: EventRow[]; previousMonth: EventRow[] }

export async function getMonthlyEventRankings(where: Where, type: string, previousType: string): Promise<Months> {
  const fields: Fields<'get-monthly-event-leaderboard'> = { currentDate: dateText(), type, previousType }
  const months = await ask(where, 'get-monthly-event-leaderboard', fields, { token: true })
  if (!Array.isArray(months?.currentMonth)) throw new Error('No ranking')
  return { currentMonth: months.currentMonth, previousMonth: months.previousMonth ?? [] }
}
