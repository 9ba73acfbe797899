import type { Attributes } from '../values'
import type { BeastRecord } from './beastRecords'

/** How far one spent point brings a beast towards its next five. */
export function getPointsOfFiveToAdd(level: number): number {
  if (level < 50) return 1
  return level < 60 ? 0.5 : 0.25
}

/** The first attribute in which a beast has changed: "+5 Attack"; 0 if there is none. */
export function getDifference(before: Attributes, after: Attributes): string | 0 {
  const names = { attack: 'Attack', speed: 'Speed', life: 'Life' }
  for (const key of ['attack', 'speed', 'life'] as const) {
    if (before[key] !== after[key]) return `+${Math.abs(after[key] - before[key])} ${names[key]}`
  }
  return 0
}

/** How many kinds the player owns. The list may have empty places. */
export const getTotalBeastsInDex = (beasts: readonly (Pick<BeastRecord, 'img'> | null | undefined | false)[]): number =>
  new Set(beasts.flatMap(beast => (beast ? [beast.img] : []))).size
