import type { BeastRecord } from '../rules/beasts/beastRecords'
import type { EventRow } from '../rules/contests/rankingRecords'
import { ask, dateText, demand, demandFilled, type Where } from './ask'

type CorrectTotals = {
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

/** The server answers with the totals that it recorded. */
export async function sendCurrentCorrect(
  where: Where,
  { beast, time, ...totals }: CorrectTotals,
): Promise<{ weeklyTotal: number; dailyTotal: number }> {
  const fields = { ...totals, currentDate: dateText(time), beast: beast && JSON.stringify(beast) }
  return demandFilled(where, 'submit-total-correct', fields, { query: totals.username })
}

type MonthlyAmount = { amount: number; type: string; username: string; time: number }

export async function updateLeaderBoard(where: Where, { time, ...fields }: MonthlyAmount): Promise<number> {
  await demandFilled(where, 'update-monthly-leaderboard', { ...fields, currentDate: dateText(time) }, { query: fields.username })
  return fields.amount
}

/** The ranking of the running event, or by its type that of the week before, the first place first. */
export async function getWeeklyEventRankings(where: Where, type: string | undefined): Promise<EventRow[]> {
  const rows = await demand<EventRow[]>(where, 'get-weekly-event-rankings', { currentDate: dateText(), type })
  return Array.isArray(rows) ? rows : []
}

type Months = { currentMonth: EventRow[]; previousMonth: EventRow[] }

export async function getMonthlyEventRankings(where: Where, type: string, previousType: string): Promise<Months> {
  const fields = { currentDate: dateText(), type, previousType }
  const months = await ask<Partial<Months> | null>(where, 'get-monthly-event-leaderboard', fields, { token: true })
  if (!Array.isArray(months?.currentMonth)) throw new Error('No ranking')
  return { currentMonth: months.currentMonth, previousMonth: months.previousMonth ?? [] }
}
