import type { ArenaRow, BeastRecord } from '../../src/rules/records'
import { dayOf, type Period } from '../calendar/periods'
import { type Company, countPlayers, findPlace, type Ladder, readLadder, type Standing, type Viewer } from '../ladder'
import { ratingIn } from '../simulated/deeds'
import { luckOf } from '../simulated/luck'
import { beastOf, careerOf, findSimulated, isSimulated, type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import type { Store } from '../store/store'
import { type Arena, FIRST_RATING, openSeason } from './ratings'

/** Each arena's results stand in fields of their own. */
const prefixes = { global: '', even: 'e_', class: 'c_' } as const

type Score = { rating: number; wins: number; losses: number }
/** The classroom arena is one for each class. */
type Table = { language: string; arena: Arena; season: Period; now: number; classKey?: string }
type Seen = Score & { mmr: number; last_login_seconds: number }
export type ArenaStanding = Standing<Seen>

const ladderOf = ({ language, arena, season, classKey }: Table): Ladder<Score> => ({
  language,
  rows: `arena_ratings where language = $1 and arena = $2 and season = $3
    and ($4::text is null or player in (select player from class_members where language = $1 and class = $4))`,
  values: [language, arena, season.id, classKey ?? null],
  columns: 'rating, wins, losses',
  order: { '(-rating)': ({ rating }) => -rating, '(-wins)': ({ wins }) => -wins },
})
const isAhead = (one: Score, other: Score) => one.rating > other.rating || (one.rating === other.rating && one.wins > other.wins)

/** Everybody but the members of a class made by players, who are among themselves. */
const companyIn = ({ language, arena, season, now }: Table): Company<Score> => ({
  players:
    arena === 'class' ? [] : simulatedPlayers(language).map(player => ({ ...namesOf(player), ...ratingIn(player, arena, season, now) })),
  isAhead,
})
const namesOf = ({ key, username, className }: SimulatedPlayer) => ({ key, username, class: className })

/** Simulated players come by at least so often: opponents are sought among those seen lately. */
const SECONDS_AWAY = 30 * 3600

/** Who stands where in an arena, the first place first: as much of it as the viewer sees. */
export async function arenaStandings(store: Store, table: Table, viewer?: Viewer): Promise<ArenaStanding[]> {
  const { language, arena, season, now } = table
  await openSeason(store, language, arena, season, now)
  const shown = await readLadder(store, ladderOf(table), companyIn(table), viewer)
  const rows = await store.query<{ player: string; mmr: number; last_login: number }>(
    'select player, mmr, last_login from arena_players where language = $1 and player = any($2)',
    [language, shown.map(({ key }) => key)],
  )
  const seen = new Map(rows.map(row => [row.player, row]))
  return shown.map(standing => {
    if (isSimulated(standing.key)) {
      const away = SECONDS_AWAY * luckOf('away', standing.username, dayOf(now).id)
      return { ...standing, mmr: standing.rating, last_login_seconds: Math.floor(now / 1000 - away) }
    }
    const { mmr = FIRST_RATING, last_login = 0 } = seen.get(standing.key) ?? {}
    return { ...standing, mmr, last_login_seconds: Math.floor(last_login / 1000) }
  })
}

/** A player's own result and place in an arena. */
export async function arenaPlace(store: Store, table: Table, player: string) {
  await openSeason(store, table.language, table.arena, table.season, table.now)
  return findPlace(store, ladderOf(table), companyIn(table), player)
}

export async function countInArena(store: Store, table: Table): Promise<number> {
  await openSeason(store, table.language, table.arena, table.season, table.now)
  return countPlayers(store, ladderOf(table), companyIn(table))
}

type Beast = { xp: number; beast?: string }

/** Adds what others see of the players: their experience, and the beast that they fight with. */
export async function withBeasts(
  store: Store,
  standings: ArenaStanding[],
  language: string,
  now: number,
): Promise<(ArenaStanding & Beast)[]> {
  const rows = await store.query<{ player: string; beast: BeastRecord | null; xp: number | null }>(
    `select player, snapshot -> 'curBeast' as beast, (snapshot ->> 'xp')::float8 as xp from arena_players where language = $1 and player = any($2)`,
    [language, standings.map(({ key }) => key)],
  )
  const seen = new Map(rows.map(({ player, beast, xp }) => [player, { xp: xp ?? 0, ...(beast && { beast: JSON.stringify(beast) }) }]))
  return standings.map(standing => {
    const simulated = findSimulated(standing.key, language)
    const own = simulated && { xp: careerOf(simulated, now).xp, beast: JSON.stringify(beastOf(simulated, now)) }
    return { ...standing, ...(own ?? seen.get(standing.key) ?? { xp: 0 }) }
  })
}

/** A standing as the game's table reads it. */
export function arenaRow({ key: _, rating, wins, losses, ...row }: ArenaStanding & Beast, arena: Arena): ArenaRow {
  const prefix = prefixes[arena]
  return { ...row, [`${prefix}rating`]: rating, [`${prefix}wins`]: wins, [`${prefix}losses`]: losses }
}
