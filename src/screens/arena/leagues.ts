import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { isSameGroup } from '../../rules/social/userNames'
import type { State } from '../../state/state'

/** A long table comes in parts, so a place is the row's own. The last league is open below. */
const leagues = [
  { name: 'S League', from: 1 },
  { name: 'A League', from: 51 },
  { name: 'B League', from: 151 },
  { name: 'C League', from: 301 },
] as const

/** The league of a place; whoever has none begins with the first. */
export const leagueOf = (rank: number): number =>
  Math.max(
    0,
    leagues.findLastIndex(({ from }) => rank >= from),
  )

/** The place within the league. */
export const placeInLeague = (rank: number): number => rank - leagues[leagueOf(rank)]!.from + 1

export type League = { name: string; rows: readonly ArenaRow[] }

/** The table, cut into the leagues that it reaches. Rows without a place are classmates from further down. */
export function cutIntoLeagues(rows: State['arenaRankings']): League[] {
  const ranked = rows.filter((row): row is ArenaRow => !!row && !!row.rank)
  return leagues
    .map(({ name }, league) => ({ name, rows: ranked.filter(({ rank = 0 }) => leagueOf(rank) === league) }))
    .filter((league, place) => (place === 0 ? rows.length > 0 : league.rows.length > 0))
}

export const classmatesIn = (rows: State['arenaRankings'], className: string | null): ArenaRow[] =>
  rows.filter((row): row is ArenaRow => !!row && isSameGroup(row.class, className))
