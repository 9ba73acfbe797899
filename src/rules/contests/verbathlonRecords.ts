import type { ServerTime } from '../values'
import type { RaceResultRecord } from './raceRecords'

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
  nid: number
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

type Medal = 'gold' | 'silver' | 'bronze'
export type FinalRecord = { nid: number | string; title: string; user_count: number; end_timestamp: ServerTime } & {
  [Key in `${Medal}_username` | `${Medal}_flag`]?: string
} & { [Key in `${Medal}_time`]?: number }
export type WorldRecord = RaceResultRecord & { event_name: string; group: number | string; timestamp: ServerTime }
