import type { ArenaRow } from '../../src/rules/contests/rankingRecords'
import { dayOf, monthOf, type Period } from '../calendar/periods'
import { type Company, countPlayers, findPlace, type Ladder, readLadder, type Standing, type Viewer } from '../ladder'
import { readBeast } from '../players/beasts'
import { isShown } from '../players/players'
import { ratingIn } from '../simulated/deeds'
import { luckOf } from '../simulated/luck'
import { beastOf, careerOf, findSimulated, type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import { keepAWhile } from '../store/cache'
import type { Store } from '../store/store'
import { type Arena, FIRST_RATING, openSeason } from './ratings'

/** Each arena's results stand in fields of their own. */
const prefixes = { global: '', even: 'e_', class: 'c_' } as const

type Score = { rating: number; wins: number; losses: number }
/** The classroom arena is one for each class. */
type Table = { language: string; arena: Arena; season: Period; now: number; classKey?: string }
export type ArenaStanding = Standing<Score>

const ladderOf = ({ language, arena, season, classKey }: Table): Ladder<Score> => ({
  language,
  rows: `arena_ratings where language = $1 and arena = $2 and season = $3
    and ($4::text is null or player in (select player from class_members where language = $1 and class = $4 and ${isShown('player')}))`,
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

/** Who stands where in an arena, the first place first: as much of it as the viewer sees. */
export async function arenaStandings(store: Store, table: Table, viewer?: Viewer): Promise<ArenaStanding[]> {
  await openSeason(store, table.language, table.arena, table.season, table.now)
  return readLadder(store, ladderOf(table), companyIn(table), viewer)
}

/** A player's own result and place in an arena. */
export async function arenaPlace(store: Store, table: Table, player: string) {
  await openSeason(store, table.language, table.arena, table.season, table.now)
  return findPlace(store, ladderOf(table), companyIn(table), player)
}

/** The same as a place alone; 0 for whoever hasn't fought, though everybody begins a season with a rating. */
export async function foughtPlace(store: Store, table: Table, player: string): Promise<number> {
  const found = await arenaPlace(store, table, player)
  return found && found.wins + found.losses > 0 ? found.rank : 0
}

export async function countInArena(store: Store, table: Table): Promise<number> {
  await openSeason(store, table.language, table.arena, table.season, table.now)
  return countPlayers(store, ladderOf(table), companyIn(table))
}

type Seen = { xp: number; beast?: string; mmr: number; last_login_seconds: number }

/** Simulated players come by at least so often: opponents are sought among those seen lately. */
const SECONDS_AWAY = 30 * 3600

/** So many stand at the top of a long table for everybody: what they look like is kept for some seconds. */
const SHARED = 300

/** Adds what others see of the players: their experience, the beast that they fight with, and when they last came by. */
export async function withBeasts<Row extends { key: string; username: string }>(
  store: Store,
  standings: readonly Row[],
  language: string,
  now: number,
): Promise<(Row & Seen)[]> {
  const keys = standings.map(({ key }) => key)
  const best = keys.length > SHARED ? keys.splice(0, SHARED) : []
  const ofBest = best.length > 0 ? await keepAWhile(store, `seen ${language} ${best}`, now, () => readSeen(store, language, best)) : []
  const found = new Map([...ofBest, ...(await readSeen(store, language, keys))])
  const nobody: Seen = { xp: 0, mmr: FIRST_RATING, last_login_seconds: 0 }
  return standings.map(standing => {
    const simulated = findSimulated(standing.key, language)
    return { ...standing, ...(simulated ? seenOf(simulated, now) : (found.get(standing.key) ?? nobody)) }
  })
}

async function readSeen(store: Store, language: string, players: readonly string[]): Promise<[player: string, seen: Seen][]> {
  const rows = await store.query<Seen & { player: string }>(
    `select player, mmr, last_login / 1000 as last_login_seconds, (snapshot ->> 'xp')::float8 as xp, snapshot ->> 'curBeast' as beast
     from arena_players where language = $1 and player = any($2)`,
    [language, players],
  )
  return rows.map(({ player, beast, xp, ...row }) => [
    player,
    { ...row, xp: xp ?? 0, ...(beast && { beast: JSON.stringify(readBeast(beast)) }) },
  ])
}

function seenOf(player: SimulatedPlayer, now: number): Seen {
  const away = SECONDS_AWAY * luckOf('away', player.username, dayOf(now).id)
  return {
    xp: careerOf(player, now).xp,
    beast: JSON.stringify(beastOf(player, now)),
    mmr: ratingIn(player, 'global', monthOf(now), now).rating,
    last_login_seconds: Math.floor(now / 1000 - away),
  }
}

/** A standing as the game's table reads it. Tables have hundreds, so each is copied once. */
export function arenaRow<More extends object>(standing: ArenaStanding & Seen, arena: Arena, more?: More): ArenaRow & More {
  const { username, class: className, rank, xp, beast, mmr, last_login_seconds } = standing
  const { rating, wins, losses } = standing
  const prefix = prefixes[arena]
  const row = { username, class: className, rank, xp, beast, mmr, last_login_seconds }
  return Object.assign(row, { [`${prefix}rating`]: rating, [`${prefix}wins`]: wins, [`${prefix}losses`]: losses }, more)
}
