import { ask } from '../app/requests'
import type { State } from '../app/state'
import type { MatchRecord, ServerTime } from '../rules/records'

type Where = Pick<State, 'server' | 'language'>
/** The player, and in which arena. */
type Asker = { username: string; evenArena: boolean; isClass?: boolean; className?: string | null }

/** A list of nothing is an answer; anything else than a list is none. */
async function askList<Row>(where: Where, name: string, fields: object = {}): Promise<Row[]> {
  const answer = await ask<unknown>(where, name, fields, { token: true })
  if (!Array.isArray(answer)) throw new Error('No list')
  return answer.filter(row => row && typeof row === 'object')
}

export async function joinArena(where: Where, asker: Asker): Promise<void> {
  if (!(await ask(where, 'join-arena', asker, { token: true }))) throw new Error('Not joined')
}

/** The player's recent attacks, the newest first. */
export const getMatchListAttacks = (where: Where, asker: Asker) => askList<MatchRecord>(where, 'get-attacks', asker)

/** What the player has fought in an arena. The token opens what the opponents have said. */
export const getMatchList = (where: Where, asker: Asker) => askList<MatchRecord>(where, 'get-match-list', asker)

/** Results that the player hasn't heard of. The server tells each of them once. */
export const getUnseenAttacks = (where: Where, asker: Asker) => askList<MatchRecord>(where, 'get-unseen-attacks', asker)

export const getWarAttacksDefenses = (where: Where, war: { war_id: string | number; war_key: string }) =>
  askList<MatchRecord>(where, 'get-war-attacks-defenses', war)

export const getTournamentAttacksDefenses = (where: Where, tournament_key: string) =>
  askList<MatchRecord>(where, 'get-tournament-attacks-defenses', { tournament_key })

export const removeChallenge = (where: Where, id: string) => ask(where, 'remove-challenge', { id }, { token: true })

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
export const getArenaHallOfFame = (where: Where) => askList<ArenaSeason>(where, 'get-arena-hall-of-fame')
