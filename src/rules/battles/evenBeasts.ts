import { getBeastInfo } from '../beasts/beastInfo'
import type { BeastRecord } from '../beasts/beastRecords'

/** `attack` and `life` are what it fights with, bonuses included. */
export type Hero = BeastRecord

/** In these battles every beast of the player is worth the same. */
const equalBeast = { speed: 33, loyalty: 1, attributesUsed: { attack: 0, speed: 0, life: 0 }, pointsOfFive: 3, height: 100, width: 100 }

export const SPEECH_TEACHER_HERO = { ...equalBeast, attack: 1200, life: 20_000 }

export const EVEN_CLAN_BOSS_HERO = { ...equalBeast, attack: 1000, life: 50_000 }

/** Weaker beasts are raised to this in the arena, so that a newcomer can stand it. */
export const ARENA_FLOOR = { ...equalBeast, attack: 400, life: 25_000 }

/** A named teacher of Play and Learn is fought with these values, halved in the lower grades. */
export const TRAINER_HERO = { attack: 50, speed: 25, life: 1000 }

const getArenaLife = ({ level, img }: Pick<BeastRecord, 'level' | 'img'>): number =>
  ARENA_FLOOR.life - 5000 + 60 * level + 200 * getBeastInfo('advantage', img.toLowerCase())

export const raiseToFloor = <Beast extends BeastRecord>(beast: Beast): Beast =>
  beast.life < ARENA_FLOOR.life ? { ...beast, attack: ARENA_FLOOR.attack, life: getArenaLife(beast) } : beast
