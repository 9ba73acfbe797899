import type { RaceResultRecord } from '../rules/contests/raceRecords'
import type { ServerTime } from '../rules/values'
import { ask, demand, explain, holdsNothing, type Where } from './ask'

export type QualifierPlayer = {
  username: string
  icon: string
  flag?: string
  wins: number
  points: number
  /** The last run that the player has joined; false for none. */
  last_qualifier: number | false
}
export type FinalResult = { username: string; flag?: string; time: number; reward: number }
/** A race of the event, with its day from 0. */
export type EventMatch = RaceResultRecord & { phase: number }
export type EventTrack = {
  title: string
  nid: number | string
  type: string
  questions: number
  /** 0 to 5 are preliminaries, 6 is the final. "waiting" means that it can be joined. */
  cycle: { cycle: number; phase: string; next_run_timestamp: ServerTime }
  players: QualifierPlayer[]
  results?: FinalResult[]
  /** Super chests by place, the first one first. */
  rewards: Record<string, number>
  matches?: EventMatch[]
  finalsMatches?: EventMatch[]
}
export type Events = { bw?: EventTrack; reg?: EventTrack }

/** Nothing where the course has too few players. */
export async function getCycleEventsAndPlayers(where: Where, username: string): Promise<Events | undefined> {
  const events = await ask<Events>(where, 'get-cycle-events-and-players', { username }, { token: true })
  return holdsNothing(events) ? undefined : events
}

type Joining = { username: string; flag?: string; icon: string; nid: number | string; cycle: number }
export const insertQualifierPlayer = (where: Where, player: Joining) =>
  demand<QualifierPlayer>(where, 'insert-qualifier-player', player).catch(
    explain({ 402: 'You have already joined this preliminary.', otherwise: 'Unable to join match' }),
  )

type Medal = 'gold' | 'silver' | 'bronze'
export type FinalRecord = { nid: number | string; title: string; user_count: number; end_timestamp: ServerTime } & {
  [Key in `${Medal}_username` | `${Medal}_flag`]?: string
} & { [Key in `${Medal}_time`]?: number }
export type WorldRecord = RaceResultRecord & { event_name: string; group: number | string; timestamp: ServerTime }

export async function getMedalRankings(where: Where): Promise<{ finals: FinalRecord[]; all?: WorldRecord[] }> {
  const rankings = await ask<{ finals?: FinalRecord[]; all?: WorldRecord[] } | null>(where, 'get-medal-rankings', {}, { token: true })
  if (!Array.isArray(rankings?.finals)) throw new Error('No finals')
  return { finals: rankings.finals, all: rankings.all }
}

export const fetchVerbathlonMatch = (where: Where, nid: number | string): Promise<RaceResultRecord | null> =>
  ask(where, 'fetch-verbathlon-match', { nid, title: 'verbathlonF' }, { token: true })
