import type { TitleRecord } from '../rewards/questRecords'
import { extractNumber } from '../texts/numberTexts'
import type { BonusValue } from '../values'
import type { BeastRecord, CollarRecord, SpiritRecord } from './beastRecords'

/** The number in a text, with its decimal point: 12.5 for "12.5%". Anything but a text stays as it is. */
export const getNumbersFromString = <Value>(value: Value): Value | number =>
  typeof value === 'string' && value ? Number(value.replace(/[^0-9.]/g, '')) : value

// ---------------------------------------------------------------- titles

/** What titles add: flat to the base first, then in percent, then flat at the end. */
export type TitleBonuses = {
  baseAttack: number
  baseLife: number
  attackPercent: number
  lifePercent: number
  attack: number
  life: number
}

/** A title's bonus at the tier reached. */
export const ofTier = (value: TitleRecord['attack'], tier = 0): BonusValue | undefined =>
  Array.isArray(value) ? value[tier] : (value as BonusValue)

/** The bonuses of all titles, but of those won by one beast only when it is this one. */
export function getTitlesObj(titles: readonly TitleRecord[] | null | undefined, beastId?: BeastRecord['id']): TitleBonuses {
  const total: TitleBonuses = { baseAttack: 0, baseLife: 0, attackPercent: 0, lifePercent: 0, attack: 0, life: 0 }
  const add = (value: BonusValue | undefined, base: keyof TitleBonuses, percent: keyof TitleBonuses, flat: keyof TitleBonuses) => {
    if (typeof value === 'number') total[flat] += value
    else if (value) total[value.includes('%') ? percent : base] += extractNumber(value)
  }
  for (const { attack, life, index, beast_id } of titles ?? []) {
    if (beast_id != null && beast_id !== beastId) continue
    add(ofTier(attack, index), 'baseAttack', 'attackPercent', 'attack')
    add(ofTier(life, index), 'baseLife', 'lifePercent', 'life')
  }
  return total
}

// ---------------------------------------------------------------- loyalty and wins

/** The loyalty at which each band ends. */
const loyaltyBounds = [0, 4, 16, 43, 91, 166, 274, 445.5, 701.5, 1066, 1566, 2231.5]
const TOP_LOYALTY_LEVEL = 11

type LoyaltyLevel = {
  level: number
  /** Loyalty within the band, of the `total` that it takes. */
  current: number
  total: number
  /** "6" */
  attack: string
  /** "9%" */
  life: string
}

export function getLoyaltyLevel(loyalty: number, timesPet = 0): LoyaltyLevel {
  const found = loyaltyBounds.findIndex((bound, band) => band > 0 && loyalty <= bound)
  const band = found < 0 ? TOP_LOYALTY_LEVEL : found
  const start = loyaltyBounds[band - 1] ?? 0
  const end = loyaltyBounds[band] ?? 0
  const level = loyalty === 0 ? 0 : loyalty === end ? band + 1 : band
  const lifePercent = level * 2 + getTimesPercent(timesPet)
  return {
    level,
    // The first point of loyalty fills the bar.
    current: loyalty === 1 ? end - start : loyalty - start,
    total: end - start,
    attack: level > 0 ? String(level * 2) : '',
    life: lifePercent > 0 ? `${lifePercent}%` : '',
  }
}

/** Petting adds a percent of life at each of these counts. */
const pettingSteps = [10, 50, 100, 500, 1000, 5000, 10_000]
const getTimesPercent = (timesPet = 0): number => pettingSteps.filter(step => timesPet >= step).length

/** The percent that a beast's wins add: one at 50 wins, and then ever more slowly. */
export function getWinsBonus(won: unknown): number {
  if (typeof won !== 'number') return 0
  const tens = Math.floor(won / 10)
  let bonus = 0
  for (let step = 5; step <= tens; step += 10 + Math.floor(step / 8)) bonus++
  return bonus
}

// ---------------------------------------------------------------- totals

const partOf = (base: number, percent: number): number => (base * percent) / 100

/** A collar's number counts as it is, its text in whole percents of the base. */
const collarBonus = (value: BonusValue | undefined, base: number): number =>
  typeof value === 'string' ? partOf(base, extractNumber(value)) : (value ?? 0)

/** A spirit's value is always a percentage. */
const spiritBonus = (value: BonusValue | undefined, base: number): number => partOf(base, Number(getNumbersFromString(value)) || 0)

type Collar = Partial<CollarRecord> | null | undefined | false
type Spirit = Pick<SpiritRecord, 'attack' | 'life'> | null | undefined | false | ''
type Total = (
  base: number,
  collar?: Collar,
  loyalty?: number,
  won?: number,
  spirit?: Spirit,
  timesPet?: number,
  titles?: readonly TitleRecord[] | null,
  slot?: number,
  id?: BeastRecord['id'],
) => number

const titleKeys = { attack: ['baseAttack', 'attackPercent'], life: ['baseLife', 'lifePercent'] } as const

const totalOf =
  (attribute: 'attack' | 'life'): Total =>
  (own, collar, loyalty, won, spirit, timesPet, titles, slot, id) => {
    // Titles help the current beast only, in slot 0.
    const fromTitles = getTitlesObj(slot === 0 ? titles : [], id)
    const [flatFirst, percent] = titleKeys[attribute]
    const base = own + fromTitles[flatFirst]
    const loyaltyPercent = extractNumber(getLoyaltyLevel(loyalty ?? 0, timesPet)[attribute])
    return Math.round(
      base +
        Math.round(partOf(base, loyaltyPercent)) +
        collarBonus(collar ? collar[attribute] : undefined, base) +
        partOf(base, getWinsBonus(won)) +
        spiritBonus(spirit ? spirit[attribute] : undefined, base) +
        partOf(base, fromTitles[percent]) +
        fromTitles[attribute],
    )
  }

/** What a beast fights with: its own attack or life and all that the player has added to it. */
export const getTotalAttack = totalOf('attack')
export const getTotalLife = totalOf('life')
