import type { Duel } from '../contests/duels'
import type { Settings } from '../settings'
import { isSimulatedClan } from '../simulated/clans'
import type { Store } from '../store/store'
import { cycleAt, SEASON } from './cycle'
import { duelsOf } from './duels'
import { type War, warsBetween } from './wars'

export type ClanStanding = { key: string; name: string; wins: number; losses: number; ties: number; rating: number }
/** A war that is over, with the clans as they were before it. */
export type PastWar = { war: War; duels: Duel[]; a: ClanStanding; b: ClanStanding; points: number }
type Season = {
  id: number
  clans: Map<string, ClanStanding>
  wars: PastWar[]
}
type Place = { store: Store; settings: Settings }

const FIRST_RATING = 1200
const HIGHEST_STAKE = 40
const newcomer = ({ key, name }: { key: string; name: string }): ClanStanding => ({
  key,
  name,
  wins: 0,
  losses: 0,
  ties: 0,
  rating: FIRST_RATING,
})

const known = new WeakMap<Store, Map<string, Season>>()

export const seasonAt = (now: number, settings: Settings): number => Math.floor(cycleAt(now, settings).id / SEASON)

/**
 * The clans begin each season anew. All that they have reached follows from the season's wars, which never change once they are over:
 * it is worked out once after each of them.
 */
export async function seasonTable({ store, settings }: Place, language: string, id: number, now: number): Promise<Season> {
  const first = id * SEASON
  const last = Math.min(first + SEASON, cycleAt(now, settings).id) - 1
  const seasons = known.get(store) ?? new Map<string, Season>()
  known.set(store, seasons)
  const name = `${language} ${first} ${last}`
  const before = seasons.get(name)
  if (before) return before
  const season: Season = { id, clans: new Map(), wars: [] }
  const wars = last < first ? [] : await warsBetween(store, language, first, last, settings)
  for (const war of wars) addWar(season, war, await duelsOf(store, war, war.cycle.end))
  if (wars.some(({ isStored, outcome }) => isStored && !outcome)) return season
  seasons.delete(`${language} ${first} ${last - 1}`)
  seasons.set(name, season)
  return season
}

/** The clan with more pairings won wins; if both have as many, the battles decide. */
export function winnerOf(duels: readonly Duel[]): 'a' | 'b' | undefined {
  const { a, b } = scoreOf(duels)
  const lead = a.pairings - b.pairings || a.battles - b.battles
  return lead > 0 ? 'a' : lead < 0 ? 'b' : undefined
}

export function scoreOf(duels: readonly Duel[]) {
  const of = (side: 'a' | 'b') => ({
    pairings: duels.filter(duel => duel[`${side}_wins`] >= 2).length,
    battles: duels.reduce((sum, duel) => sum + duel[`${side}_wins`], 0),
  })
  return { a: of('a'), b: of('b') }
}

function addWar({ clans, wars }: Season, war: War, duels: Duel[]): void {
  const a = clans.get(war.sides.a.key) ?? newcomer(war.sides.a)
  const b = clans.get(war.sides.b.key) ?? newcomer(war.sides.b)
  const winner = winnerOf(duels)
  const lead = winner === 'b' ? b.rating - a.rating : a.rating - b.rating
  const points = winner ? Math.max(1, Math.round(HIGHEST_STAKE / (1 + 10 ** (lead / 400)))) : 0
  wars.push({ war, duels, a, b, points })
  const after = (clan: ClanStanding, side: 'a' | 'b') => ({
    ...clan,
    wins: clan.wins + Number(winner === side),
    losses: clan.losses + Number(winner !== undefined && winner !== side),
    ties: clan.ties + Number(!winner),
    rating: clan.rating + (winner === side ? points : -points),
  })
  clans.set(a.key, after(a, 'a')).set(b.key, after(b, 'b'))
}

/** A clan's place in a season; 0 before its first war. */
export async function clanPlace(place: Place, language: string, id: number, key: string, now: number): Promise<number> {
  const season = await seasonTable(place, language, id, now)
  const [founded] = await place.store.query<{ created: number }>('select created from clans where language = $1 and key = $2', [
    language,
    key,
  ])
  const own = standingIn(season, { key, name: key, ...founded })
  const isNew = own.wins + own.losses + own.ties === 0
  return isNew ? 0 : 1 + [...season.clans.values()].filter(({ rating }) => rating > own.rating).length
}

/** What a clan has reached since it was `created`: another one may have had its name before. */
export function standingIn({ clans, wars }: Season, clan: { key: string; name: string; created?: number }): ClanStanding {
  const standing = clans.get(clan.key) ?? newcomer(clan)
  const since = isSimulatedClan(clan.key) ? 0 : (clan.created ?? 0)
  const first = wars.find(({ war, a, b }) => war.cycle.attack > since && [a.key, b.key].includes(clan.key))
  const before = first ? (first.a.key === clan.key ? first.a : first.b) : standing
  return {
    ...standing,
    name: clan.name,
    wins: standing.wins - before.wins,
    losses: standing.losses - before.losses,
    ties: standing.ties - before.ties,
    rating: FIRST_RATING + standing.rating - before.rating,
  }
}

const REMEMBERED = 24

/** The seasons that are over, the first one first. */
export async function pastSeasons(place: Place, language: string, now: number): Promise<Season[]> {
  const running = seasonAt(now, place.settings)
  const first = Math.max(firstSeason(place.settings), running - REMEMBERED)
  const seasons: Season[] = []
  for (let id = first; id < running; id++) seasons.push(await seasonTable(place, language, id, now))
  return seasons
}

/** The season that is number 1. */
export const firstSeason = (settings: Settings): number => seasonAt(Date.UTC(2025, 0, 1), settings)
