import type { PictureName } from '../../assets/pictures'
import { lookUp } from '../lookUp'
import { beasts } from './beastKinds'
import type { BeastKind } from './beastRecords'

/** What a kind reads that the catalogue doesn't hold, such as the road's phantom: the wolf, at plain size and pace. */
const unknownKind: Required<BeastKind> = {
  ...(beasts.wolf as BeastKind),
  name: 'Unknown',
  rarityString: 'Unknown',
  advantage: 0,
  speed: 0,
  top: 0,
  source: 'wolf',
  sourceThumb: 'wolf',
  fullImage: 'wolf',
  silhouette: 'wolf',
  face: 'wolf',
}

/** One field of a kind. The key must be exact: "Wolf" is no kind. */
export function getBeastInfo<Field extends keyof BeastKind>(field: Field, img: string | null | undefined): Required<BeastKind>[Field]
export function getBeastInfo(field: keyof BeastKind, img: string | null | undefined) {
  // It haunts the road without being a kind that anybody could own.
  if (field === 'name' && img === 'phantom') return 'Phantom'
  const kind = lookUp(beasts, img)
  if (kind && field === 'rarityString') return getRarityName(kind.advantage)
  return kind?.[field] ?? unknownKind[field]
}

const prices: readonly [upToAdvantage: number, coins: number][] = [
  [0, 35],
  [2, 100],
  [4, 250],
  [5, 700],
  [6, 2000],
  [7, 4000],
  [8, 8000],
  [10, 20_000],
  [12, 40_000],
  [14, 60_000],
]

/** The coins that the player gets for a beast of this kind. */
export function getBeastPrice(img: string): number {
  const advantage = getBeastInfo('advantage', img.toLowerCase())
  return prices.find(([upToAdvantage]) => advantage <= upToAdvantage)?.[1] ?? 35
}

type RarityBand = { fromAdvantage: number; title: string; color: string; icon: PictureName }
const common: RarityBand = { fromAdvantage: 0, title: 'Common', color: 'rgb(169, 111, 40)', icon: 'icons/rarity/common' }
const rarityBands: readonly RarityBand[] = [
  { fromAdvantage: 11, title: 'Mythical', color: 'rgb(97, 178, 244)', icon: 'icons/rarity/mythical' },
  { fromAdvantage: 9, title: 'Legendary', color: 'rgb(166, 28, 12)', icon: 'icons/rarity/legendary' },
  { fromAdvantage: 7, title: 'Epic', color: 'rgb(143, 71, 169)', icon: 'icons/rarity/epic' },
  { fromAdvantage: 6, title: 'Elite', color: 'rgb(81, 97, 187)', icon: 'icons/rarity/elite' },
  { fromAdvantage: 5, title: 'Very Rare', color: 'rgb(55, 144, 115)', icon: 'icons/rarity/very-rare' },
  { fromAdvantage: 4, title: 'Rare', color: 'rgb(191, 125, 5)', icon: 'icons/rarity/rare' },
  { fromAdvantage: 2, title: 'Uncommon', color: 'rgb(100, 109, 125)', icon: 'icons/rarity/uncommon' },
]
const getBand = (advantage: number): RarityBand => rarityBands.find(({ fromAdvantage }) => advantage >= fromAdvantage) ?? common

export const getRarityIcon = (advantage: number): PictureName => getBand(advantage).icon

export function getRarityObject(advantage: number): { title: string; color: string } {
  const { title, color } = getBand(advantage)
  return { title, color }
}

const rarityWords: readonly [belowAdvantage: number, word: string][] = [
  [1, 'Common'],
  [3, 'Rare'],
  [5, 'Elite'],
  [6, 'Infamous'],
  [7, 'Fabled'],
  [10, 'Legendary'],
]

/** An older scale of rarity words. Players see the titles of `getRarityObject`. */
export const getRarityName = (advantage: number): string => rarityWords.find(([below]) => advantage < below)?.[1] ?? 'Mythical'
