import type { Duel } from '../contests/duels'
import type { Settings } from '../settings'
import { clanCompany } from '../simulated/clans'
import { luckOf } from '../simulated/luck'
import { findSimulated, type SimulatedPlayer } from '../simulated/players'
import type { Store } from '../store/store'
import { type Cycle, cycle, WAR_SIZE } from './cycle'

export type Fighter = {
  key: string
  username: string
  /** JSON text. Simulated players have theirs from their name. */
  beast?: string
  /** How the pairing stood when its fighter left the game, if it was decided by then. */
  decided?: Duel
}
export type Side = { key: string; name: string; fighters: Fighter[] }
export type War = {
  id: string
  language: string
  cycle: Cycle
  sides: { a: Side; b: Side }
  /** Between simulated clans nothing is stored. */
  isStored: boolean
  /** Once it is over. */
  outcome?: Duel[] | null
}

type Rules = Pick<Settings, 'clanWarMinutes'>
type Row = Pick<War, 'id' | 'sides' | 'outcome'> & { cycle: number }

const read = (language: string, { cycle: id, ...row }: Row, rules: Rules): War => ({
  ...row,
  language,
  cycle: cycle(id, rules),
  isStored: true,
})

export const warId = ({ id }: Pick<Cycle, 'id'>, { key }: Pick<Side, 'key'>): string => `${id}-${key}`

/** The wars of some cycles in a row, from the first one's start to the last one's end. */
export async function warsBetween(store: Store, language: string, first: number, last: number, rules: Rules): Promise<War[]> {
  const rows = await store.query<Row>(
    'select id, cycle, sides, outcome from clan_wars where language = $1 and cycle between $2 and $3 order by cycle, id',
    [language, first, last],
  )
  const stored = rows.map(row => read(language, row, rules))
  const cycles = Array.from({ length: last - first + 1 }, (_, place) => cycle(first + place, rules))
  return cycles.flatMap(cycle => {
    const own = stored.filter(war => war.cycle.id === cycle.id)
    const busy = new Set(own.flatMap(({ sides }) => [sides.a.key, sides.b.key]))
    return [...own, ...simulatedWars(language, cycle, busy)]
  })
}

/** Simulated clans that aren't busy fight each other, in another order each time. */
function simulatedWars(language: string, cycle: Cycle, busy: ReadonlySet<string>): War[] {
  const sides = clanCompany(language)
    .clans.filter(({ key, members }) => members.length >= WAR_SIZE && !busy.has(key))
    .map(clan => ({ clan, luck: luckOf('war', clan.key, cycle.id) }))
    .sort((one, other) => one.luck - other.luck)
    .map(({ clan: { key, name, members } }) => ({ key, name, fighters: chooseFighters(members, cycle) }))
  return Array.from({ length: Math.floor(sides.length / 2) }, (_, place) => {
    const [a, b] = [sides[2 * place]!, sides[2 * place + 1]!]
    return { id: warId(cycle, a), language, cycle, sides: { a, b }, isStored: false }
  })
}

/** The strongest mostly, but everybody has a turn. */
export function chooseFighters(members: readonly SimulatedPlayer[], { id }: Pick<Cycle, 'id'>): Fighter[] {
  const form = (player: SimulatedPlayer) => player.skill + 0.5 * luckOf('form', player.username, id)
  const chosen = [...members].sort((one, other) => form(other) - form(one)).slice(0, WAR_SIZE)
  return chosen.sort((one, other) => other.skill - one.skill).map(({ key, username }) => ({ key, username }))
}

export async function findWar(store: Store, language: string, id: string, rules: Rules): Promise<War | undefined> {
  const [row] = await store.query<Row>('select id, cycle, sides, outcome from clan_wars where language = $1 and id = $2', [language, id])
  if (row) return read(language, row, rules)
  const place = Number.parseInt(id, 10)
  if (!Number.isSafeInteger(place) || Math.abs(place) > 1e9) return undefined
  return (await warsBetween(store, language, place, place, rules)).find(war => war.id === id)
}

/** The two who meet at a place of the line-ups, counted from 0. */
export const pairingOf = ({ sides }: Pick<War, 'sides'>, place: number) => ({ a: sides.a.fighters[place]!, b: sides.b.fighters[place]! })
export const simulatedPair = (war: War, place: number) => {
  const { a, b } = pairingOf(war, place)
  return { a: findSimulated(a.key, war.language), b: findSimulated(b.key, war.language) }
}
export const places = Array.from({ length: WAR_SIZE }, (_, place) => place)
