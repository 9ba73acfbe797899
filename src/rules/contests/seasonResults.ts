import type { ServerTime } from '../values'

export type RankAnswer = { rank?: number; reward?: unknown }
/** The player's places of the day. */
export type Ranks = {
  arenaRank?: RankAnswer
  examsRank?: RankAnswer
  theLeagueRank?: RankAnswer
  weeklyEventRank?: RankAnswer
  clanRank?: RankAnswer
  isExams?: boolean
  classCompObject?: { daily_is_a?: boolean; weekly_is_a?: boolean }
}

/** What has become of a season of the arena, or of an event. `top_ten` is JSON text. */
export type SeasonResults = {
  top_ten: string
  total_users?: number
  rewards: unknown
  date_beginning?: ServerTime
  date_ending?: ServerTime
  season?: number
  type?: string
  title?: string
  next_season_end?: ServerTime
}
