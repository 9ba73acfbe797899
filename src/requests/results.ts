import type { ServerTime } from '../rules/values'
import { ask, orFalse, type Where } from './ask'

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
