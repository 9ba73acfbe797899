import type { GradeValue } from '../values'
import type { KindKey } from './beastKinds'

/** The beasts of Brightway Road, one for each stage, over and over. The phantom is no kind of the catalogue. */
export const arrayOfLegends: readonly (KindKey | 'phantom')[] = [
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
