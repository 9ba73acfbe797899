import type { LeaderRow } from '../quests/titleCheck'
import type { ArenaRow, MatchRecord } from '../rules/records'
import { isAllNumbers } from '../rules/timeTexts'
import type { Where } from './backendClient'
import type { PlayerSnapshot } from './playerSnapshot'
import { ask } from './requests'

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
  /** Like the schedule, in the long answer only. */
  evenDefenses?: MatchRecord[]
  leaderRows: LeaderRow[]
  schedule?: RaceSchedule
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
  const [evenDefenses, leaderRows, schedule] = evenArena ? others : [[], ...others]
  return {
    defenses: rowsOf(defenses),
    evenDefenses: rowsOf(evenDefenses),
    leaderRows: rowsOf(leaderRows),
    schedule: schedule || undefined,
  }
}

/** The rows of a ranking table. */
export async function askArenaRankings(where: Where, player: PlayerSnapshot): Promise<ArenaRow[]> {
  const answer = await ask<unknown>(where, 'get-arena-rankings', player)
  if (!Array.isArray(answer) || answer.length === 0) throw new Error('No table')
  return rowsOf(answer[1])
}
