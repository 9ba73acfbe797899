import { TOP_LEVEL } from '../beasts/beastGrowth'
import { getBeastInfo } from '../beasts/beastInfo'
import { beasts } from '../beasts/beastKinds'
import { getWildName } from '../beasts/beastNames'
import type { BeastRecord, EnemyRecord, LineupRow, OpponentBeast, SpiritRecord } from '../beasts/beastRecords'
import { type Chance, chance, drawOne, getRandomInt } from '../chance'
import type { Attributes } from '../values'

/** Milliseconds between two attacks, before the difficulty counts. */
const getAttackSpeed = (speed: number): number => 2000 - speed * (100 - 1.5 * speed)

export function buildEnemyObject(
  name: string,
  level: number,
  attack: number,
  speed: number,
  life: number,
  img?: string | null,
  won?: number,
  spirit?: SpiritRecord | null,
): EnemyRecord {
  const kind = img || 'wolf'
  const known = getBeastInfo('name', kind.toLowerCase())
  const beastName = known === 'Unknown' ? 'wolf' : known
  return { name, level, attack, speed, life, eCurLife: life, attackSpeed: getAttackSpeed(speed), won, img: kind, spirit, beastName }
}

// ---------------------------------------------------------------- wild beasts

/** Beasts hit harder above level 24, the player's in study battles too. */
export const getExtraAttack = (level: number): number => Math.max(level - 24, 0) * 19

/** A wild beast of the player's level, about as strong as the player's own and a little tougher. */
export function createRandomEnemy(
  img: string,
  curBeast: Pick<BeastRecord, 'level' | 'life' | 'speed'>,
  lifeBase: number,
  attackBase: number,
  luck: Chance = chance,
): EnemyRecord {
  const level = Math.min(curBeast.level, TOP_LEVEL)
  const drawAbout = (base: number, least: number, most: number) => getRandomInt(Math.round(base * least), Math.round(base * most), luck)
  const attack = (drawAbout(attackBase, 0.96, 1.04) + getExtraAttack(level)) * 0.9
  const life = drawAbout(lifeBase || curBeast.life, 1.01, 1.07)
  const { speed } = curBeast
  return {
    name: getWildName(img, level),
    img,
    level,
    attack,
    attackSpeed: getAttackSpeed(speed) - (level < 6 ? 300 : 0),
    speed,
    life,
    eCurLife: life,
    height: 100,
    width: 100,
  }
}

/** The opponent of a study battle: the kind that was met, or one of the commoner ones. */
export function selectWhichEnemy(
  curBeast: Pick<BeastRecord, 'level' | 'life' | 'speed'>,
  heroLife: number,
  xp: number,
  item: { beast?: string } | null | undefined,
  heroAttack: number,
  position = 0,
  luck: Chance = chance,
): EnemyRecord {
  if (item?.beast) {
    const { level } = curBeast
    const lifeBase = heroLife + getBeastInfo('advantage', item.beast) * level * (Math.floor(level / 10) + 1)
    return createRandomEnemy(item.beast, curBeast, lifeBase * (1 + 0.02 * position), heroAttack, luck)
  }
  const commonKinds = Object.values(beasts).filter(({ advantage }) => advantage <= 2)
  // The first battle of all is always the same.
  const img = xp === 0 ? 'anaconda' : drawOne(commonKinds, luck).img
  return createRandomEnemy(img, curBeast, heroLife, heroAttack, luck)
}

// ---------------------------------------------------------------- line-ups

/** The opponents of a line-up battle, fought one after the other. Without any, `tell` says so to the player. */
export function createExploreEnemy(lineup: readonly OpponentBeast[] | null | undefined, tell?: (message: string) => void): EnemyRecord[] {
  if (!lineup) {
    tell?.('No opponent.')
    return []
  }
  return lineup.map(({ name, level, attack, speed, life, img, won }) => buildEnemyObject(name, level, attack, speed, life, img, won))
}

type Fighter = Attributes & { level: number }
type PlayerSide = readonly LineupRow[] | readonly Fighter[]

const getFighters = (side: PlayerSide): Fighter[] => side.flatMap(fighter => ('gradeNeeded' in fighter ? (fighter.beast ?? []) : fighter))

/** Gives every opponent of a line-up the averages of the player's beasts, and the last one a little more. Changes the line-up itself. */
export function createAutoFillLineup(lineup: OpponentBeast[], playerSide: PlayerSide): OpponentBeast[] {
  const fighters = getFighters(playerSide)
  const average = (field: keyof Fighter) => Math.round(fighters.reduce((sum, fighter) => sum + fighter[field], 0) / fighters.length)
  const averages = { attack: average('attack'), speed: average('speed'), level: average('level'), life: average('life') }
  for (const opponent of lineup) Object.assign(opponent, averages)

  const last = lineup.at(-1)
  if (last) {
    last.life += Math.round(averages.life * 0.2)
    last.level++
  }
  return lineup
}
