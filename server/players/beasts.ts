import type { BeastRecord, CollarRecord } from '../../src/rules/beasts/beastRecords'
import { parseJson } from '../../src/rules/json'

/** Reads a value as others may see it, or gives nothing. */
type Part = (value: unknown) => unknown

const number: Part = value => (typeof value === 'number' && Math.abs(value) < 1e15 ? value : undefined)
const text =
  (longest: number): Part =>
  value =>
    typeof value === 'string' ? value.slice(0, longest) : undefined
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

const strength = { attack: number, speed: number, life: number }
const spirit = record({
  ...{ id: either, name: text(60), rarity: number, beast: text(60), type: text(60), language: text(60), timestamp_seconds: number },
  ...{ attack: either, life: either, background: json, beast_image: json },
})
const beast = record({
  ...{
    id: either,
    name: text(60),
    img: text(60),
    level: number,
    ...strength,
    loyalty: number,
    won: number,
    lost: number,
    timesPet: number,
  },
  ...{ pointsOfFive: number, attributesUsed: record(strength), height: number, width: number, timestamp: number, spirit },
})
const collar = record({ id: either, name: text(60), rarity: number, attack: either, life: either, info: text(300), price: number })

const read = <Shown>(part: Part, sent: unknown) => part(typeof sent === 'string' ? parseJson(sent) : sent) as Partial<Shown> | undefined

/**
 * A beast as others see it, in tables of hundreds: a few hundred characters, whatever a game has sent or an older server has kept.
 * It comes as a record or as JSON text.
 */
export const readBeast = (sent: unknown) => read<BeastRecord>(beast, sent)
export const readCollar = (sent: unknown) => read<CollarRecord>(collar, sent)
