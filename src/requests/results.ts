import type { EventRow } from '../rules/contests/eventColumns'
import type { ServerTime } from '../rules/values'
import { ask, dateText, demand, orFalse, type Where } from './ask'

type Player = { username: string; className: string | null }

export type RankAnswer = { rank?: number; reward?: unknown }
export type Ranks = {
  arenaRank?: RankAnswer
  examsRank?: RankAnswer
  theLeagueRank?: RankAnswer
  weeklyEventRank?: RankAnswer
  clanRank?: RankAnswer
  isExams?: boolean
  classCompObject?: { daily_is_a?: boolean; weekly_is_a?: boolean }
}
export const getRanks = (where: Where, player: Player & { clan: string | null }) => orFalse(ask<Ranks>(where, 'get-ranks', player))

/** `top_ten` is JSON text. */
export type SeasonResults = {
  top_ten: string
  rewards: unknown
  date_beginning?: ServerTime
  date_ending?: ServerTime
  season?: number
  type?: string
  title?: string
  next_season_end?: ServerTime
}
export const getLastArenaSeason = (where: Where, player: Player) => orFalse(ask<SeasonResults>(where, 'get-last-arena-season', player))
export const getLastWeeklyEventResults = (where: Where, player: Player) =>
  orFalse(ask<SeasonResults>(where, 'get-last-weeks-results', player))
export const getLastMonthlyEventResults = (where: Where, player: Player) =>
  orFalse(ask<SeasonResults>(where, 'get-last-months-results', player, { token: true }))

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
