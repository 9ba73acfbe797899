import type { ArenaRow, BeastRecord } from '../../src/rules/records'
import { dayOf, type Period } from '../calendar/periods'
import { seasonMonth, seasonNumber } from '../calendar/season'
import type { Context } from '../context'
import { ratingIn } from '../simulated/deeds'
import { luckOf } from '../simulated/luck'
import { beastOf, careerOf, type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import { type Arena, FIRST_RATING } from './ratings'

/** Each arena's results stand in fields of their own. */
const prefixes = { global: '', even: 'e_', class: 'c_' } as const

type Result = { rating: number; wins: number; losses: number }
type Entry = Result & {
  username: string
  class?: string
  mmr: number
  last_login_seconds: number
  xp?: number
  beast?: string
  /** Whose beast is still to be drawn up: that takes a while, and few are looked at. */
  simulated?: SimulatedPlayer
}
type Snapshot = { curBeast?: BeastRecord; xp?: number }
type Member = Result & { username: string; class: string | null; mmr: number | null; last_login: number | null; snapshot: Snapshot | null }

/** The members of an arena with their results in a season. */
async function readMembers(
  { store }: Pick<Context, 'store'>,
  language: string,
  arena: Arena,
  season: Period,
  classKey?: string,
): Promise<Entry[]> {
  const members = await store.query<Member>(
    `select p.username, coalesce(k.name, c.class) as class, a.mmr, a.last_login, a.snapshot,
       coalesce(r.rating, $5) as rating, coalesce(r.wins, 0) as wins, coalesce(r.losses, 0) as losses
     from arena_members m join players p on p.key = m.player
     left join class_members c on c.player = m.player and c.language = m.language
     left join classes k on k.key = c.class
     left join arena_players a on a.player = m.player and a.language = m.language
     left join arena_ratings r on r.player = m.player and r.language = m.language and r.arena = m.arena and r.season = $3
     where m.language = $1 and m.arena = $2 and ($4::text is null or c.class = $4) and m.joined < $6`,
    [language, arena, season.id, classKey ?? null, FIRST_RATING, season.end],
  )
  return members.map(({ last_login, snapshot, class: className, mmr, ...member }) => ({
    ...member,
    class: className ?? undefined,
    mmr: mmr ?? FIRST_RATING,
    xp: snapshot?.xp ?? 0,
    beast: snapshot?.curBeast && JSON.stringify(snapshot.curBeast),
    last_login_seconds: Math.floor((last_login ?? 0) / 1000),
  }))
}

/** Simulated players come by at least so often: opponents are sought among those seen lately. */
const SECONDS_AWAY = 30 * 3600

/** Everybody but the members of a class made by players, who are among themselves. */
function simulatedEntries(language: string, arena: Arena, season: Period, now: number): Entry[] {
  if (arena === 'class') return []
  return simulatedPlayers(language).map(player => {
    const result = ratingIn(player, arena, season, now)
    const away = SECONDS_AWAY * luckOf('away', player.username, dayOf(now).id)
    const last_login_seconds = Math.floor(now / 1000 - away)
    return { ...result, username: player.username, class: player.className, mmr: result.rating, last_login_seconds, simulated: player }
  })
}

type Standing = Entry & { rank: number }

export async function arenaStandings(
  context: Pick<Context, 'store'>,
  { language, arena, season, now, classKey }: { language: string; arena: Arena; season: Period; now: number; classKey?: string },
): Promise<Standing[]> {
  const entries = [...(await readMembers(context, language, arena, season, classKey)), ...simulatedEntries(language, arena, season, now)]
  return entries
    .sort((one, other) => other.rating - one.rating || other.wins - one.wins)
    .map((entry, place) => ({ ...entry, rank: place + 1 }))
}

const withBeast = ({ simulated, ...standing }: Standing, now: number): Omit<Standing, 'simulated'> =>
  simulated ? { ...standing, xp: careerOf(simulated, now).xp, beast: JSON.stringify(beastOf(simulated, now)) } : standing

/** A standing as the game's table reads it. */
export function arenaRow(standing: Standing, arena: Arena, now: number): ArenaRow {
  const { rating, wins, losses, ...row } = withBeast(standing, now)
  const prefix = prefixes[arena]
  return { ...row, [`${prefix}rating`]: rating, [`${prefix}wins`]: wins, [`${prefix}losses`]: losses }
}

export type FinishedSeason = {
  season: number
  date_beginning: number
  date_ending: number
  total_users: number
  /** The ten best, the winner first. */
  topTen: Pick<Standing, 'rank' | 'username' | 'rating' | 'wins' | 'losses' | 'beast'>[]
}
const finished = new WeakMap<object, Map<string, FinishedSeason>>()

/** A season that is over never changes, so it is worked out once. */
export async function finishedSeason(context: Pick<Context, 'store'>, language: string, season: number): Promise<FinishedSeason> {
  const seasons = finished.get(context.store) ?? new Map<string, FinishedSeason>()
  finished.set(context.store, seasons)
  const known = seasons.get(`${language} ${season}`)
  if (known) return known
  const period = seasonMonth(season)
  const standings = await arenaStandings(context, { language, arena: 'global', season: period, now: period.end })
  const topTen = standings
    .slice(0, 10)
    .map(standing => withBeast(standing, period.end))
    .map(({ rank, username, rating, wins, losses, beast }) => ({ rank, username, rating, wins, losses, beast }))
  const result = { season, date_beginning: period.start, date_ending: period.end - 1, total_users: standings.length, topTen }
  seasons.set(`${language} ${season}`, result)
  return result
}

/** Every season that is over, the last one first. */
export async function finishedSeasons(context: Pick<Context, 'store'>, language: string, running: Period): Promise<FinishedSeason[]> {
  const seasons: FinishedSeason[] = []
  for (let season = seasonNumber(running) - 1; season > 0; season--) seasons.push(await finishedSeason(context, language, season))
  return seasons
}

/** By name: past places among the ten best, written as the game reads them. */
export async function bestFinishes(context: Pick<Context, 'store'>, language: string, running: Period): Promise<Map<string, string>> {
  const finishes = new Map<string, string>()
  for (const { season, topTen } of await finishedSeasons(context, language, running)) {
    for (const { username, rank, rating, wins, losses } of topTen) {
      finishes.set(username, `${JSON.stringify({ season, rank, rating, wins, losses })};${finishes.get(username) ?? ''}`)
    }
  }
  return finishes
}
