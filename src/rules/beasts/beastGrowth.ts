import type { Attributes } from '../values'
import { getBeastInfo } from './beastInfo'
import { getName } from './beastNames'
import type { BeastRecord } from './beastRecords'

export const TOP_LEVEL = 70
/** Taming costs levels. */
export const TOP_TAMED_LEVEL = 50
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
  const grown = getGrowth(beast, pointsBeingSpent)
  return {
    ...beast,
    name: getName(img, level),
    ...(isFromFight(beast) ? grown : keepLead(beast, pointsBeingSpent ? getGrowth(beast, 0) : grown, grown)),
    level: cappedLevel,
    pointsOfFive: pointsOfFive > TOP_LEVEL * POINTS_PER_LEVEL ? cappedLevel * POINTS_PER_LEVEL : pointsOfFive,
  }
}

function getGrowth({ img, level, pointsOfFive }: BeastRecord, pointsBeingSpent: number): Attributes {
  const step = getPointsOfFiveToAdd(level)
  const opensLevel = pointsOfFive % POINTS_PER_LEVEL === 0 && pointsBeingSpent > 0
  // Beasts from old games may lack the points; they count as a completed level.
  const begun = pointsOfFive === undefined ? 0 : (pointsOfFive + pointsBeingSpent * step) % POINTS_PER_LEVEL
  return returnAtr(
    Math.min(level, TOP_LEVEL) + (opensLevel ? 1 : 0),
    getBeastInfo('advantage', img.toLowerCase()),
    // Where it takes several points to make one of five, the first of them already counts.
    begun && Math.min(begun + 1 - step, POINTS_PER_LEVEL),
  )
}

/** Beasts that are trapped come with what they fought with, which isn't their own. */
const isFromFight = ({ level, attributesUsed }: BeastRecord): boolean => !attributesUsed && level <= TOP_TAMED_LEVEL

/** A beast that was given ahead of its level stays ahead. By a single step, as the first wolf is, it is soon caught up with. */
function keepLead(had: Attributes, before: Attributes, grown: Attributes): Attributes {
  const keep = (key: keyof Attributes) =>
    had[key] > before[key] + 1 ? had[key] + grown[key] - before[key] : Math.max(had[key], grown[key])
  return { attack: keep('attack'), speed: Math.min(keep('speed'), TOP_SPEED), life: keep('life') }
}

/** How far one spent point brings a beast towards its next five. */
export function getPointsOfFiveToAdd(level: number): number {
  if (level < 50) return 1
  return level < 60 ? 0.5 : 0.25
}

/** The first attribute that has grown: "+5 Attack"; 0 if there is none. */
export function getDifference(before: Attributes, after: Attributes): string | 0 {
  const names = { attack: 'Attack', speed: 'Speed', life: 'Life' }
  for (const key of ['attack', 'speed', 'life'] as const) {
    if (after[key] > before[key]) return `+${after[key] - before[key]} ${names[key]}`
  }
  return 0
}
