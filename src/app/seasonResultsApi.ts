/*
 * Asks the server for the season, the player's ranks, the results of past contests and a place in
 * a class. Each request passes through orFalse, which turns a rejected request and an answer that
 * holds nothing into false. Callers need one check and no catch, but can't tell a failure from an
 * empty answer.
 */
import type { ServerTime } from '../rules/records'
import type { Where } from './backendClient'
import { ask, holdsNothing } from './requests'

/**
 * The class may be null but not left out, so a caller has to say that there is none.
 */
type Player = { username: string; className: string | null }

/** The answer, or false when there is none. */
const orFalse = <Answer>(answer: Promise<Answer | null | false>): Promise<Answer | false> =>
  answer.then(value => (holdsNothing(value) ? (false as const) : (value as Answer))).catch(() => false as const)

/** `rewards` is JSON text. */
export type SeasonAnswer = { id: number; end_date: ServerTime; rewards: string; end_reward: number; end_tokens: number }
/**
 * No player is sent along: the question depends on `where` alone.
 */
export const getBrightwaySeason = (where: Where) => orFalse(ask<SeasonAnswer>(where, 'get-brightway-season'))

/**
 * Either part may be absent, and the reward has to be narrowed before use.
 */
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
  /**
   * Only this and the rewards are sure to be there; three requests share the shape.
   */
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
/**
 * Unlike the two requests above, this one sets the token option.
 */
export const getLastMonthlyEventResults = (where: Where, player: Player) =>
  orFalse(ask<SeasonResults>(where, 'get-last-months-results', player, { token: true }))

/** Gives the name of the class that the server has put the player into. */
export const placeInClass = (where: Where, name: string) => orFalse(ask<string>(where, 'place-in-class', { name }, { token: true }))
