import type { Answer, Fields, RequestName } from '../../server/requests/contract'
import type { MatchRecord } from '../rules/battles/battleRecords'
import type { ArenaRow } from '../rules/contests/rankingRecords'
import type { LeaderRow } from '../rules/rewards/titleCheck'
import { isAllNumbers } from '../rules/texts/numberTexts'
import type { PlayerSnapshot } from '../state/playerSnapshot'
import { ask, demand, demandList, holdsNothing, type Where } from './ask'

/** The long answer, for a player who has asked for the even arena too. */
type Whole = Extract<Answer<'get-arena-defenses'>, { length: 4 }>
/** The races of the Verbathlon. */
export type RaceSchedule = NonNullable<Whole[3]>

export type ArenaDefenses = {
  defenses: MatchRecord[]
  /** Only if they were asked for. */
  evenDefenses?: MatchRecord[]
  leaderRows: LeaderRow[]
  /** In the long answer only; null when no race is planned. */
  schedule?: RaceSchedule | null
}

const rowsOf = <Row>(rows: readonly Row[] | null | undefined): Row[] =>
  Array.isArray(rows) ? rows.filter(row => row && typeof row === 'object') : []

/** A class named by digits alone was made by the server: it counts as none here. */
export async function askArenaDefenses(
  where: Where,
  dataToUpdate: PlayerSnapshot,
  evenArena: boolean,
): Promise<ArenaDefenses | 'unreadable'> {
  const { username, currentDate, className } = dataToUpdate
  const version = { v2: true, v3: true, version: 4 }
  const fields: Fields<'get-arena-defenses'> = {
    username,
    currentDate,
    evenArena,
    isInClass: !isAllNumbers(className),
    ...version,
    dataToUpdate,
  }
  const answer = await ask(where, 'get-arena-defenses', fields, { token: true, query: username })
  if (!Array.isArray(answer) || answer.length < 2) return 'unreadable'
  const [defenses, ...others] = answer
  if (others.length < 2) return { defenses: rowsOf(defenses), leaderRows: rowsOf(others[0] as Whole[2]) }
  const [evenDefenses, leaderRows, schedule] = (evenArena ? others : [undefined, ...others]) as [Whole[1]?, Whole[2]?, Whole[3]?]
  return {
    defenses: rowsOf(defenses),
    evenDefenses: evenArena ? rowsOf(evenDefenses) : undefined,
    leaderRows: rowsOf(leaderRows),
    schedule: schedule || null,
  }
}

/** The rows of a ranking table. */
export async function askArenaRankings(where: Where, player: PlayerSnapshot): Promise<ArenaRow[]> {
  const answer = await ask(where, 'get-arena-rankings', player)
  if (!Array.isArray(answer) || holdsNothing(answer)) throw new Error('No table')
  return rowsOf(answer[1])
}

/** The player, and in which arena. */
type Asker = Fields<'get-match-list'>

const demandRows = async <Name extends RequestName>(where: Where, name: Name, fields: Fields<Name>) =>
  rowsOf<Extract<Answer<Name>, readonly unknown[]>[number]>(await demandList(where, name, fields))

export const joinArena = (where: Where, asker: Asker) => demand(where, 'join-arena', asker)

/** The player's recent attacks, the newest first. */
export const getMatchListAttacks = (where: Where, asker: Asker) => demandRows(where, 'get-attacks', asker)

/** What the player has fought in an arena. The token opens what the opponents have said. */
export const getMatchList = (where: Where, asker: Asker) => demandRows(where, 'get-match-list', asker)

/** Results that the player hasn't heard of. The server tells each of them once. */
export const getUnseenAttacks = (where: Where, asker: Asker) => demandRows(where, 'get-unseen-attacks', asker)

export const getWarAttacksDefenses = (where: Where, war: { war_id: string | number; war_key: string }) =>
  demandRows(where, 'get-war-attacks-defenses', war)

export const getTournamentAttacksDefenses = (where: Where, tournament_key: string) =>
  demandRows(where, 'get-tournament-attacks-defenses', { tournament_key })

/** `top_ten` is JSON text of a list of `SeasonWinner`. */
export type ArenaSeason = Answer<'get-arena-hall-of-fame'>[number]

export type SeasonWinner = { rank?: number; username: string; beast?: string; rating?: number; wins?: number; losses?: number }

/** The seasons that are over, the last one first. */
export const getArenaHallOfFame = (where: Where) => demandRows(where, 'get-arena-hall-of-fame', {})
