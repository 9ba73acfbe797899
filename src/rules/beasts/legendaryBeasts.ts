import { buildEnemyObject } from '../battles/enemies'
import { type Chance, chance, getRandomInt } from '../chance'
import type { GradeValue } from '../values'
import type { EnemyRecord } from './beastRecords'

/** The beasts of Brightway Road, one for each stage, over and over. The phantom is no kind of the catalogue. */
export const arrayOfLegends: readonly string[] = [
  'crocodile',
  'bear',
  'yeti',
  'minotaur',
  'griffin',
  'femaletroll',
  'troll',
  'dragon',
  'unicorn',
  'femaleminotaur',
  'whitetiger',
  'bigfoot',
  'snowunicorn',
  'pegasus',
  'eviltroll',
  'evilfemaletroll',
  'whitelion',
  'woollymamoth',
  'basilisk',
  'direwolf',
  'moongriffin',
  'firefairy',
  'anaconda',
  'forestfairy',
  'sabertoothtiger',
  'phantom',
  'trex',
  'nightdragon',
  'blackwolf',
  'blackunicorn',
  'silverback',
  'redtrex',
  'icedragon',
  'aquafairy',
  'dreamphoenix',
  'elephant',
  'skyphoenix',
  'blackstallion',
  'firephoenix',
]

export const getNextBeast = (stage: number): string => arrayOfLegends[stage % arrayOfLegends.length] ?? 'wolf'

export const getLegendaryBeast = (stage: number): string => (stage === 100 ? 'goldenpegasus' : getNextBeast(stage))

/** The road stage of a grade ("L12" is 12); an Institution grade stays as it is. */
export function extractRoadLevel(grade: GradeValue | string | null | undefined): number {
  if (!grade) return 0
  return typeof grade === 'number' ? grade : Number(grade.slice(1))
}

const professorLife = (boss: number, speechRoadLevel: number | null | undefined): number => {
  if (speechRoadLevel != null) return 100_000 + 300 * speechRoadLevel
  return boss === 1 ? 80_000 : boss === 2 ? 90_000 : 100_000
}

/** The beast of the player's road stage or, with a boss number, that of a speech professor. */
export function legendaryBeastsPicker(grade: GradeValue, boss?: number, speechRoadLevel?: number, luck: Chance = chance): EnemyRecord {
  if (boss) {
    const img = getLegendaryBeast(getRandomInt(0, arrayOfLegends.length - 1, luck))
    return buildEnemyObject('Your professor', 70, 2600, 33, professorLife(boss, speechRoadLevel), img)
  }
  const stage = typeof grade === 'number' ? 0 : extractRoadLevel(grade)
  return buildEnemyObject('Brightway Road', stage, 600 + 6.5 * stage, 33, 13_800 + 1000 * stage, getLegendaryBeast(stage))
}
