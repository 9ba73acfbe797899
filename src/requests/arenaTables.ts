import type { MatchRecord } from '../rules/battles/battleRecords'
import type { ArenaRow } from '../rules/contests/rankingRecords'
import type { LeaderRow } from '../rules/rewards/titleCheck'
import { isAllNumbers } from '../rules/texts/numberTexts'
import type { ServerTime } from '../rules/values'
import type { PlayerSnapshot } from '../state/playerSnapshot'
import { ask, demand, demandList, type Where } from './ask'

/** The races of the Verbathlon. */
export type RaceSchedule = {
  phase: string
  badge_start: number
  badge_end: number
  next_run_timestamp: number
  second_run?: number
}

export type ArenaDefenses = {
  defenses: MatchRecord[]
  /** Only if they were asked for. */
  evenDefenses?: MatchRecord[]
  leaderRows: LeaderRow[]
  /** In the long answer only; null when no race is planned. */
  schedule?: RaceSchedule | null
}

const rowsOf = <Row>(value: unknown): Row[] => (Array.isArray(value) ? value.filter(row => row && typeof row === 'object') : [])

/** A class named by digits alone was made by the server: it counts as none here. */
export async function askArenaDefenses(
  where: Where,
  dataToUpdate: PlayerSnapshot,
  evenArena: boolean,
): Promise<ArenaDefenses | 'unreadable'> {
  const { username, currentDate, className } = dataToUpdate
  const fields = { username, currentDate, evenArena, v2: true, isInClass: !isAllNumbers(className), v3: true, version: 4, dataToUpdate }
  const answer = await ask<unknown>(where, 'get-arena-defenses', fields, { token: true, query: username })
  if (!Array.isArray(answer) || answer.length < 2) return 'unreadable'
  const [defenses, ...others] = answer
  if (answer.length === 2) return { defenses: rowsOf(defenses), leaderRows: rowsOf(others[0]) }
  const [evenDefenses, leaderRows, schedule] = evenArena ? others : [undefined, ...others]
  return {
    defenses: rowsOf(defenses),
    evenDefenses: evenArena ? rowsOf(evenDefenses) : undefined,
    leaderRows: rowsOf(leaderRows),
    schedule: schedule || null,
  }
}

/** The rows of a ranking table. */
export async function askArenaRankings(where: Where, player: PlayerSnapshot): Promise<ArenaRow[]> {
  const answer = await ask<unknown>(where, 'get-arena-rankings', player)
  if (!Array.isArray(answer) || answer.length === 0) throw new Error('No table')
  return rowsOf(answer[1])
}

/** The player, and in which arena. */
type Asker = { username: string; evenArena: boolean; isClass?: boolean; className?: string | null }

const demandRows = async <Row>(where: Where, name: string, fields?: object): Promise<Row[]> => rowsOf(await demandList(where, name, fields))

export const joinArena = (where: Where, asker: Asker) => demand(where, 'join-arena', asker)

/** The player's recent attacks, the newest first. */
export const getMatchListAttacks = (where: Where, asker: Asker) => demandRows<MatchRecord>(where, 'get-attacks', asker)

/** What the player has fought in an arena. The token opens what the opponents have said. */
export const getMatchList = (where: Where, asker: Asker) => demandRows<MatchRecord>(where, 'get-match-list', asker)

/** Results that the player hasn't heard of. The server tells each of them once. */
export const getUnseenAttacks = (where: Where, asker: Asker) => demandRows<MatchRecord>(where, 'get-unseen-attacks', asker)

export const getWarAttacksDefenses = (where: Where, war: { war_id: string | number; war_key: string }) =>
  demandRows<MatchRecord>(where, 'get-war-attacks-defenses', war)

export const getTournamentAttacksDefenses = (where: Where, tournament_key: string) =>
  demandRows<MatchRecord>(where, 'get-tournament-attacks-defenses', { tournament_key })

export type ArenaSeason = {
  season: number | string
  total_users: number
  date_beginning: ServerTime
  date_ending: ServerTime
  /** JSON text of a list of `SeasonWinner`. */
  top_ten?: string | null
}

export type SeasonWinner = { rank?: number; username: string; beast?: string; rating?: number; wins?: number; losses?: number }

/** The seasons that are over, the last one first. */
export const getArenaHallOfFame = (where: Where) => demandRows<ArenaSeason>(where, 'get-arena-hall-of-fame')
