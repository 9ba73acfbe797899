/*
 * Asks the server about the verbathlon: the events and players of a cycle, entry to a qualifier,
 * the medal rankings and a single match. Answers without the needed content become `undefined` or
 * an error, depending on the question.
 */
import type { Fields } from '../../server/requests/contract'
import type { RaceResultRecord } from '../rules/contests/raceRecords'
import type { Events, FinalRecord, WorldRecord } from '../rules/contests/verbathlonRecords'
import { ask, demand, explain, holdsNothing, type Where } from './ask'

/** Nothing where the course has too few players. */
export async function getCycleEventsAndPlayers(where: Where, username: string): Promise<Events | undefined> {
  const events = await ask(where, 'get-cycle-events-and-players', { username }, { token: true })
  // Callers get one value to test for, whatever form the empty answer had.
  return holdsNothing(events) ? undefined : events
}

export const insertQualifierPlayer = (where: Where, player: Fields<'insert-qualifier-player'>) =>
  demand(where, 'insert-qualifier-player', player).catch(
    explain({ 402: 'You have already joined this preliminary.', otherwise: 'Unable to join match' }),
  )

export async function getMedalRankings(where: Where): Promise<{ finals: FinalRecord[]; all?: WorldRecord[] }> {
  const rankings = await ask(where, 'get-medal-rankings', {}, { token: true })
  // A null answer fails here as well as one without a list of finals. `all` is passed on unchecked
  // and may be missing.
  if (!Array.isArray(rankings?.finals)) throw new Error('No finals')
  return { finals: rankings.finals, all: rankings.all }
}

/**
 * The title is fixed, so callers choose a match by `nid` alone and have to handle null.
 */
export const fetchVerbathlonMatch = (where: Where, nid: number | string): Promise<RaceResultRecord | null> =>
  ask(where, 'fetch-verbathlon-match', { nid, title: 'verbathlonF' }, { token: true })
