import type { RaceResultRecord } from '../rules/contests/raceRecords'
import { ask, type Where } from './ask'

/** The player's own races, or with both names those that decided a match of a tournament. */
export async function getTournamentResultList(
  where: Where,
  tournamentId: string | null,
  tournamentName: string | null,
  username: string,
): Promise<RaceResultRecord[]> {
  const records = await ask(where, 'get-tournament-result-list', { tournamentId, tournamentName, username }, { token: true })
  return Array.isArray(records) ? records : []
}
