import type { ArenaRow, BeastRecord } from '../../src/rules/records'
import { dayOf, type Period } from '../calendar/periods'
import { ratingIn } from '../simulated/deeds'
import { luckOf } from '../simulated/luck'
import { beastOf, careerOf, findSimulated, simulatedPlayers } from '../simulated/players'
import type { Store } from '../store/store'
import { type Arena, FIRST_RATING } from './ratings'

/** Each arena's results stand in fields of their own. */
const prefixes = { global: '', even: 'e_', class: 'c_' } as const

type Entry = {
  key: string
  username: string
  class?: string
  rating: number
  wins: number
  losses: number
  mmr: number
  last_login_seconds: number
}
export type Standing = Entry & { rank: number }
type Table = { language: string; arena: Arena; season: Period; now: number; classKey?: string }

/** The members of an arena with their results in a season. */
async function readMembers(store: Store, { language, arena, season, classKey }: Table): Promise<Entry[]> {
  const members = await store.query<Omit<Entry, 'class'> & { class: string | null }>(
    `select p.key, p.username, coalesce(k.name, c.class) as class, coalesce(a.mmr, $5) as mmr, coalesce(a.last_login, 0) / 1000 as last_login_seconds,
       coalesce(r.rating, $5) as rating, coalesce(r.wins, 0) as wins, coalesce(r.losses, 0) as losses
     from arena_members m join players p on p.key = m.player
     left join class_members c on c.player = m.player and c.language = m.language
     left join classes k on k.key = c.class
     left join arena_players a on a.player = m.player and a.language = m.language
     left join arena_ratings r on r.player = m.player and r.language = m.language and r.arena = m.arena and r.season = $3
     where m.language = $1 and m.arena = $2 and ($4::text is null or c.class = $4) and m.joined < $6`,
    [language, arena, season.id, classKey ?? null, FIRST_RATING, season.end],
  )
  return members.map(member => ({ ...member, class: member.class ?? undefined }))
}

/** Simulated players come by at least so often: opponents are sought among those seen lately. */
const SECONDS_AWAY = 30 * 3600

/** Everybody but the members of a class made by players, who are among themselves. */
function simulatedEntries({ language, arena, season, now }: Table): Entry[] {
  if (arena === 'class') return []
  return simulatedPlayers(language).map(player => {
    const { key, username, className } = player
    const result = ratingIn(player, arena, season, now)
    const away = SECONDS_AWAY * luckOf('away', username, dayOf(now).id)
    return { key, username, class: className, ...result, mmr: result.rating, last_login_seconds: Math.floor(now / 1000 - away) }
  })
}

/** Who stands where in an arena, the first place first. */
export async function arenaStandings(store: Store, table: Table): Promise<Standing[]> {
  const entries = [...(await readMembers(store, table)), ...simulatedEntries(table)]
  return entries
    .sort((one, other) => other.rating - one.rating || other.wins - one.wins)
    .map((entry, place) => ({ ...entry, rank: place + 1 }))
}

type Seen = { xp: number; beast?: string }

/** Adds what others see of the players: their experience, and the beast that they fight with. */
export async function withBeasts(store: Store, standings: Standing[], language: string, now: number): Promise<(Standing & Seen)[]> {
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
export function arenaRow({ key: _, rating, wins, losses, ...row }: Standing & Seen, arena: Arena): ArenaRow {
  const prefix = prefixes[arena]
  return { ...row, [`${prefix}rating`]: rating, [`${prefix}wins`]: wins, [`${prefix}losses`]: losses }
}
