import type { Period } from '../calendar/periods'
import { seasonMonth, seasonNumber } from '../calendar/season'
import { namesSince } from '../players/players'
import type { Store } from '../store/store'
import { type ArenaStanding, arenaStandings, countInArena, withBeasts } from './standings'

type FinishedSeason = {
  season: number
  date_beginning: number
  date_ending: number
  total_users: number
  /** The ten best, the winner first. */
  topTen: (Pick<ArenaStanding, 'rank' | 'username' | 'rating' | 'wins' | 'losses'> & { beast?: string })[]
}
/** What the final places pay. */
export const seasonRewards: Readonly<Record<string, number>> = { '1st': 5000, '2nd': 3500, '3rd': 2500, '4th-5th': 1500, '6th-10th': 1000 }

const finished = new WeakMap<Store, Map<string, FinishedSeason>>()

/** A season that is over never changes, so it is worked out once. */
export async function finishedSeason(store: Store, language: string, season: number): Promise<FinishedSeason> {
  const seasons = finished.get(store) ?? new Map<string, FinishedSeason>()
  finished.set(store, seasons)
  const known = seasons.get(`${language} ${season}`)
  if (known) return known
  const period = seasonMonth(season)
  const table = { language, arena: 'global', season: period, now: period.end } as const
  const standings = await arenaStandings(store, table, { top: 10 })
  const best = await withBeasts(store, standings.slice(0, 10), language, period.end)
  const topTen = best.map(({ rank, username, rating, wins, losses, beast }) => ({ rank, username, rating, wins, losses, beast }))
  const result = {
    season,
    date_beginning: period.start,
    date_ending: period.end - 1,
    total_users: await countInArena(store, table),
    topTen,
  }
  seasons.set(`${language} ${season}`, result)
  return result
}

/** Every season that is over, the last one first. A name that somebody else has taken since stands for nobody there. */
export async function finishedSeasons(store: Store, language: string, running: Period): Promise<FinishedSeason[]> {
  const seasons: FinishedSeason[] = []
  for (let season = seasonNumber(running) - 1; season > 0; season--) seasons.push(await finishedSeason(store, language, season))
  const nameAt = await namesSince(
    store,
    seasons.flatMap(({ topTen }) => topTen.map(({ username }) => username)),
  )
  return seasons.map(season => ({
    ...season,
    topTen: season.topTen.map(row => ({ ...row, username: nameAt(row.username, season.date_ending) })),
  }))
}

/** By name: past places among the ten best, written as the game reads them. */
export async function bestFinishes(store: Store, language: string, running: Period): Promise<Map<string, string>> {
  const finishes = new Map<string, string>()
  for (const { season, topTen } of await finishedSeasons(store, language, running)) {
    for (const { username, rank, rating, wins, losses } of topTen) {
      finishes.set(username, `${JSON.stringify({ season, rank, rating, wins, losses })};${finishes.get(username) ?? ''}`)
    }
  }
  return finishes
}
