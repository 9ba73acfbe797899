/*
 * Puts together a clan's member list from arena ratings, beasts, awards, best season finishes and
 * boss results. The stored ratings and boss results are read for the whole clan at once and put in
 * maps, from which each row picks its own. Simulated members have their rating and boss total
 * worked out instead. One moment, now, decides season, month and week alike.
 */
import { type BossCategory, bossCategories, type ClanMemberRow } from '../../src/rules/contests/clanRecords'
import { seasonOf } from '../arena/ratings'
import { bestFinishes } from '../arena/seasons'
import { withBeasts } from '../arena/standings'
import { monthOf, week, weekOf } from '../calendar/periods'
import { awardsOf } from '../players/awards'
import { bossResult } from '../simulated/clans'
import { ratingIn } from '../simulated/deeds'
import type { Store } from '../store/store'
import type { Member } from './clans'

const FIRST_RATING = 1200
/** Weeks of which the results against the bosses add up. */
const BOSS_WEEKS = 5

/** Members with their beasts and results, the best of the arena first. */
export async function memberRows(
  store: Store,
  language: string,
  members: readonly Member[],
  now: number,
): Promise<(ClanMemberRow & { key: string })[]> {
  const season = seasonOf('global', now)
  const keys = members.map(({ key }) => key)
  const ratings = await store.query<{ player: string; rating: number; wins: number; losses: number }>(
    "select player, rating, wins, losses from arena_ratings where language = $1 and arena = 'global' and season = $2 and player = any($3)",
    [language, season.id, keys],
  )
  // The player's key becomes the key of the map and is left out of the value, so that the value
  // can be spread into a standing as it is.
  const rated = new Map(ratings.map(({ player, ...row }) => [player, row]))
  const standings = members.map(({ key, username, simulated }) => ({
    key,
    username,
    ...(simulated ? ratingIn(simulated, 'global', season, now) : (rated.get(key) ?? { rating: FIRST_RATING, wins: 0, losses: 0 })),
  }))
  const finishes = await bestFinishes(store, language, monthOf(now))
  const awards = await awardsOf(store, language, keys, now)
  const totals = await bossTotals(store, language, members, now)
  const byKey = new Map(members.map(member => [member.key, member]))
  // Readiness and boss totals are looked up by key, so they stay with their member whatever order
  // the rows come back in.
  const rows = (await withBeasts(store, standings, language, now)).map(({ key, username, beast, rating, wins, losses }) => {
    const { cw_wins = 0, cw_losses = 0, tourny_league } = awards(key)
    return {
      key,
      username,
      beast,
      rating,
      wins,
      losses,
      cw_wins,
      cw_losses,
      tourny_league,
      ready_for_clanwar: byKey.get(key)!.ready ? (1 as const) : (0 as const),
      bosses_total: totals.get(key) ?? 0,
      season_finishes: finishes.get(username),
    }
  })
  return rows.sort((one, other) => other.rating - one.rating)
}

async function bossTotals(store: Store, language: string, members: readonly Member[], now: number): Promise<Map<string, number>> {
  const running = weekOf(now)
  // Both ways of counting cover the same weeks, the running one included: with week 100 running,
  // this list holds 100, 99, 98, 97 and 96, and the query takes what is after 95.
  const weeks = Array.from({ length: BOSS_WEEKS }, (_, back) => week(running.id - back))
  const rows = await store.query<{ player: string; total: number }>(
    'select player, sum(result) as total from clan_boss_results where language = $1 and week > $2 and player = any($3) group by player',
    [language, running.id - BOSS_WEEKS, members.map(({ key }) => key)],
  )
  const totals = new Map(rows.map(({ player, total }) => [player, total]))
  for (const { key, simulated } of members) {
    if (!simulated) continue
    const sum = (period: (typeof weeks)[number]) =>
      bossCategories.reduce((total: number, category: BossCategory) => total + bossResult(simulated, period, category, now), 0)
    // For a simulated member the calculated sum takes the place of whatever the query returned for
    // that key.
    totals.set(
      key,
      weeks.reduce((total, period) => total + sum(period), 0),
    )
  }
  return totals
}
