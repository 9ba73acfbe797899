import type { BeastRecord, CollarRecord } from '../../src/rules/beasts/beastRecords'
import { parseJson } from '../../src/rules/json'
import { isFitForAll } from './names'

/** Reads a value as others may see it, or gives nothing. */
type Part = (value: unknown) => unknown

const number: Part = value => (typeof value === 'number' && Math.abs(value) < 1e15 ? value : undefined)
const text =
  (longest: number): Part =>
  value =>
    typeof value === 'string' ? value.slice(0, longest) : undefined
/** As the owner has called it. */
const givenName: Part = value => (typeof value === 'string' && isFitForAll(value) ? value.slice(0, 60) : undefined)
/** "12%" or 12. */
const either: Part = value => number(value) ?? text(60)(value)
const json: Part = value => text(200)(typeof value === 'string' ? value : JSON.stringify(value))
const record =
  (parts: Readonly<Record<string, Part>>): Part =>
  value => {
    if (typeof value !== 'object' || value === null) return undefined
    const read = Object.entries(parts).map(([name, part]) => [name, part((value as Record<string, unknown>)[name])])
    return Object.fromEntries(read.filter(([, part]) => part !== undefined))
  }

const all = (part: Part, ...names: string[]) => Object.fromEntries(names.map(name => [name, part]))

const strength = all(number, 'attack', 'speed', 'life')
const spirit = record({
  ...all(text(60), 'name', 'beast', 'type', 'language'),
  ...all(number, 'rarity', 'timestamp_seconds'),
  ...all(either, 'id', 'attack', 'life'),
  ...all(json, 'background', 'beast_image'),
})
const beast = record({
  name: givenName,
  img: text(60),
  ...all(number, 'level', 'loyalty', 'won', 'lost', 'timesPet', 'pointsOfFive', 'height', 'width', 'timestamp'),
  ...strength,
  id: either,
  attributesUsed: record(strength),
  spirit,
})
const collar = record({ ...all(either, 'id', 'attack', 'life'), ...all(number, 'rarity', 'price'), name: text(60), info: text(300) })

const read = <Shown>(part: Part, sent: unknown) => part(typeof sent === 'string' ? parseJson(sent) : sent) as Partial<Shown> | undefined

/**
 * A beast as others see it, in tables of hundreds: a few hundred characters, whatever a game has sent or an older server has kept.
 * It comes as a record or as JSON text.
 */
export const readBeast = (sent: unknown) => read<BeastRecord>(beast, sent)
export const readCollar = (sent: unknown) => read<CollarRecord>(collar, sent)
