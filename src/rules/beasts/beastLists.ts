import { getNumbersFromString } from './beastBonuses'
import { getBeastInfo } from './beastInfo'
import type { BeastRecord, SpiritRecord } from './beastRecords'

type Order<Item> = (one: Item, other: Item) => number

/** Highest first; what is equal in one value is ordered by the next. */
const highestFirst =
  <Item>(...values: ((item: Item) => number)[]): Order<Item> =>
  (one, other) => {
    for (const value of values) {
      const difference = value(other) - value(one)
      if (difference) return difference
    }
    return 0
  }

const byText =
  <Item>(text: (item: Item) => string): Order<Item> =>
  (one, other) =>
    text(one) < text(other) ? -1 : text(one) > text(other) ? 1 : 0

const advantage = ({ img }: BeastRecord): number => getBeastInfo('advantage', img)

/** A beast without a time has only just come. */
const FAR_FUTURE = 9_999_999_999_999
const addedAt = ({ timestamp }: BeastRecord): number => timestamp ?? FAR_FUTURE

const beastOrders = new Map<string, Order<BeastRecord>>([
  [
    'level',
    highestFirst(
      ({ level }) => level,
      ({ loyalty }) => loyalty,
      advantage,
    ),
  ],
  ['rarity', highestFirst(advantage)],
  ['type', byText(({ img }) => img)],
  ['recent', highestFirst(addedAt, ({ id }) => Number(id))],
  [
    'loyalty',
    highestFirst(
      ({ loyalty }) => loyalty,
      ({ level }) => level,
    ),
  ],
])

/** The player's beasts, each once and the current one as it is now, in the order of that name. */
export function arrangeBeasts(
  beasts: readonly (BeastRecord | null | undefined | false)[],
  curBeast: BeastRecord | null | undefined,
  order = 'level',
): BeastRecord[] {
  const byKey = new Map<string, BeastRecord>()
  for (const beast of beasts) {
    if (beast && !byKey.has(`${beast.id}-${beast.name}`)) byKey.set(`${beast.id}-${beast.name}`, beast)
  }
  const shown = [...byKey.values()].map(beast => (curBeast && beast.id === curBeast.id ? curBeast : beast))
  const compare = beastOrders.get(order)
  return compare ? shown.sort(compare) : shown
}

export const getSpiritId = (spirit: SpiritRecord | null | undefined | false): string | undefined =>
  spirit ? `${spirit.timestamp_seconds}-${spirit.name}` : undefined

const rarity = ({ rarity }: SpiritRecord): number => rarity
const lifeBonus = ({ life }: SpiritRecord): number => Number(getNumbersFromString(life))
const speciesAdvantage = ({ beast }: SpiritRecord): number => getBeastInfo('advantage', beast)

const spiritOrders = new Map<string, Order<SpiritRecord>>([
  ['power', highestFirst(rarity, lifeBonus, speciesAdvantage)],
  ['rarity', highestFirst(speciesAdvantage, rarity, lifeBonus)],
  ['type', byText(({ beast }) => beast)],
  ['recent', highestFirst(({ timestamp_seconds }) => timestamp_seconds, rarity, lifeBonus, speciesAdvantage)],
])

/** Sorts the spirits in their own list. `hash` tells by a spirit's id which beast holds it. */
export function arrangeSpirits(
  spirits: SpiritRecord[],
  beasts: readonly (BeastRecord | null | undefined | false)[],
  order = 'power',
): { sorted: SpiritRecord[]; hash: Record<string, BeastRecord['id']> } {
  const holders = beasts.flatMap(beast => {
    const spiritId = beast ? getSpiritId(beast.spirit) : undefined
    return beast && spiritId ? [[spiritId, beast.id] as const] : []
  })
  const compare = spiritOrders.get(order)
  return { sorted: compare ? spirits.sort(compare) : spirits, hash: Object.fromEntries(holders) }
}
