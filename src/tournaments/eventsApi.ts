import type { Where } from '../app/backendClient'
import { ask } from '../app/requests'
import { now } from '../rules/clock'
import type { EventRow } from './eventTable'

const signed = { token: true }
const dateText = () => new Date(now()).toISOString()

/** The ranking of the running event, or by its type that of the week before, the first place first. */
export async function getWeeklyEventRankings(where: Where, type: string | undefined): Promise<EventRow[]> {
  const rows = await ask<EventRow[] | null>(where, 'get-weekly-event-rankings', { currentDate: dateText(), type }, signed)
  if (!rows) throw new Error('No ranking')
  return Array.isArray(rows) ? rows : []
}

type Months = { currentMonth: EventRow[]; previousMonth: EventRow[] }

export async function getMonthlyEventRankings(where: Where, type: string, previousType: string): Promise<Months> {
  const fields = { currentDate: dateText(), type, previousType }
  const months = await ask<Partial<Months> | null>(where, 'get-monthly-event-leaderboard', fields, signed)
  if (!Array.isArray(months?.currentMonth)) throw new Error('No ranking')
  return { currentMonth: months.currentMonth, previousMonth: months.previousMonth ?? [] }
}
