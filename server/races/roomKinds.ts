import type { RaceResultRecord } from '../../src/rules/contests/raceRecords'

type Rules = {
  /** The `type` of its results. */
  result: RaceResultRecord['type']
  /** Simulated racers come to an open room. */
  hasCompany: boolean
}

/** What differs from room to room. A heat of an event or the match of a tournament is a line more. */
export const roomKinds = {
  free: { result: 'race', hasCompany: true },
  match: { result: 'tournament', hasCompany: false },
  heat: { result: 'verbathlon', hasCompany: true },
  final: { result: 'verbathlonF', hasCompany: false },
} satisfies Record<string, Rules>

export type RoomKind = keyof typeof roomKinds
