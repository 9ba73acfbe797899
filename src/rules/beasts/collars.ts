/*
 * Finds a collar's picture and price by its name, and works out which collars of the player are
 * spare. Picture and price come from one table, whose lookup ignores case and falls back to
 * default facts for an unknown name. Listing and selling share one test of what is worn, which
 * goes by id, so the count offered for a name is also the most that a sale of that name removes.
 */
import type { PictureName } from '../../assets/pictures'
import { lookUp } from '../lookUp'
import { extractNumber } from '../texts/numberTexts'
import type { CollarRecord } from './beastRecords'

/**
 * Spreads over the union of picture names and keeps what follows "collars/", so a table entry
 * without a matching picture fails to compile.
 */
type CollarPicture = PictureName extends infer Name ? (Name extends `collars/${infer File}` ? File : never) : never
type CollarFacts = { picture: CollarPicture; sellPrice: number }
/**
 * Shared by two spellings of the name in the table.
 */
const dragonplate: CollarFacts = { picture: '9dragon_plate_collar', sellPrice: 400 }

/** By name in lower case. */
const collars: Readonly<Record<string, CollarFacts>> = {
  'the one collar': { picture: '13the_one_collar', sellPrice: 60_000 },
  'collar of the gods': { picture: '12collar_of_the_gods', sellPrice: 30_000 },
  'the ultimate collar': { picture: '11ultimate_collar', sellPrice: 10_000 },
  'unicorn horn spiked collar': { picture: '10unicorn_spiked_collar', sellPrice: 2500 },
  'dragon plate collar': dragonplate,
  'dragonplate collar': dragonplate,
  'crocodile tooth collar': { picture: '8crocodile_tooth_collar', sellPrice: 150 },
  'iron plate collar': { picture: '7iron_plate_collar', sellPrice: 150 },
  'leather collar': { picture: '6leather_collar', sellPrice: 35 },
  'bronze plate collar': { picture: '5bronze_plate_collar', sellPrice: 35 },
  'synthetic collar': { picture: '4synthetic_collar', sellPrice: 20 },
  'fur collar': { picture: '3fur_collar', sellPrice: 20 },
  'cloth collar': { picture: '2cloth_collar', sellPrice: 10 },
  'feather collar': { picture: '1feather_collar', sellPrice: 10 },
}

/**
 * Looks like the feather collar but sells for 30, not 10.
 */
const unknownCollar: CollarFacts = { picture: '1feather_collar', sellPrice: 30 }
const getFacts = (name: string | null | undefined): CollarFacts => lookUp(collars, name?.toLowerCase()) ?? unknownCollar

export const getCollarImage = (name?: string | null): PictureName => `collars/${getFacts(name).picture}`

export const getCollarSellPrice = (name?: string | null): number => getFacts(name).sellPrice

/** Makes the attack bonuses of collars comparable: each percent counts like ten points. */
export function convPercent(bonus: number | string | null | undefined): number {
  if (!bonus) return 0
  return typeof bonus === 'string' && bonus.includes('%') ? extractNumber(bonus) * 10 : Number(bonus)
}

/**
 * An empty place may come as undefined or as an object without an id.
 */
type Worn = Partial<Pick<CollarRecord, 'id'>> | undefined

/**
 * The check for undefined matters: without it a collar lacking an id would match an empty place
 * and count as worn.
 */
const isWorn = ({ id }: CollarRecord, worn: readonly Worn[]): boolean => id !== undefined && worn.some(other => other?.id === id)

type SpareCollars = { name: string; count: number; source: PictureName; price: number }

/** The collars that no beast of the line-up wears, by name, the cheapest first. */
export function getCollars(collars: readonly CollarRecord[], ...worn: Worn[]): SpareCollars[] {
  const counts = new Map<string, number>()
  for (const collar of collars) {
    // Names are grouped exactly as spelled, unlike the lookup of facts, which ignores case.
    if (collar && !isWorn(collar, worn)) counts.set(collar.name, (counts.get(collar.name) ?? 0) + 1)
  }
  return [...counts]
    .map(([name, count]) => ({ name, count, source: getCollarImage(name), price: getCollarSellPrice(name) }))
    .sort((one, other) => one.price - other.price)
}

/** The collars that are left when so many of one name are sold. No beast loses the one it wears. */
export function removeCollars(collars: readonly CollarRecord[], name: string, count: number, ...worn: Worn[]): CollarRecord[] {
  let left = count
  // The order of the tests matters: `left` goes down only for a spare collar of this name. With a
  // count of 1 the first such collar sees 1 and goes, the next sees 0 and stays.
  return collars.filter(collar => collar && (collar.name !== name || isWorn(collar, worn) || left-- <= 0))
}
