import type { Attributes } from '../values'
import { getBeastInfo } from './beastInfo'
import { getName } from './beastNames'
import type { BeastRecord } from './beastRecords'

export const TOP_LEVEL = 70
const TOP_SPEED = 33
const POINTS_PER_LEVEL = 5

const addLifePoint = (life: number): number => {
  const raised = life + 5
  return raised + Math.round(((raised - 30) * 0.05) / (Math.floor(raised / 5000) + 1))
}

/**
 * What a beast has grown to. Its points are dealt anew in turns (attack, life, speed), so the same level, advantage and
 * points always make the same beast. Points that would go beyond the top speed go to the attack.
 */
export function returnAtr(level: number, advantage = 0, pointsOfFive = 0): Attributes {
  const points = (level - 1 + advantage) * POINTS_PER_LEVEL + (pointsOfFive % POINTS_PER_LEVEL || POINTS_PER_LEVEL)
  const grown = { attack: 4, speed: 0, life: 30 }
  let turn = 0
  for (let dealt = 0; dealt < points; dealt++) {
    if (turn === 2 && grown.speed === TOP_SPEED) turn = 0
    if (turn === 0) grown.attack += Math.floor(grown.attack / 75) + 1
    else if (turn === 1) grown.life = addLifePoint(grown.life)
    else grown.speed++
    turn = (turn + 1) % 3
  }
  return grown
}

/**
 * The beast with its name, level and attributes worked out anew. A point being spent counts for the attributes only:
 * whoever spends it stores the new `pointsOfFive`.
 */
export function getCurrentBeast(beast: BeastRecord, pointsBeingSpent?: number): BeastRecord
export function getCurrentBeast<None extends false | null | undefined>(
  beast: BeastRecord | None,
  pointsBeingSpent?: number,
): BeastRecord | None
export function getCurrentBeast(beast: BeastRecord | false | null | undefined, pointsBeingSpent = 0) {
  if (!beast) return beast
  const { img, level, pointsOfFive } = beast
  if (!img) return beast

  const cappedLevel = Math.min(level, TOP_LEVEL)
  const opensLevel = pointsOfFive % POINTS_PER_LEVEL === 0 && pointsBeingSpent > 0
  return {
    ...beast,
    name: getName(img, level),
    ...returnAtr(
      cappedLevel + (opensLevel ? 1 : 0),
      getBeastInfo('advantage', img.toLowerCase()),
      // Beasts from old games may lack the points; they count as a completed level.
      pointsOfFive === undefined ? 0 : pointsOfFive + pointsBeingSpent,
    ),
    level: cappedLevel,
    pointsOfFive: pointsOfFive > TOP_LEVEL * POINTS_PER_LEVEL ? cappedLevel * POINTS_PER_LEVEL : pointsOfFive,
  }
}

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
