import type { PictureName } from '../../assets/pictures'
import type { BeastKind, BeastRecord } from './beastRecords'

export type BeastiaryEntry = { img: string; sourceThumb: PictureName; silhouette: PictureName; captured?: true }

/** Which kinds the player owns: `array` has an entry for every kind, in which `img` is its name. */
export function createBeastiary(
  owned: readonly (Pick<BeastRecord, 'img'> | null | undefined | false)[],
  kinds: Readonly<Record<string, BeastKind>>,
): { beasts: number; total: number; array: BeastiaryEntry[] } {
  const ownedKinds = new Set(owned.map(beast => (beast ? beast.img : '')))
  const array = Object.values(kinds).map(({ img, name, fullImage, silhouette }): BeastiaryEntry => {
    const entry = { img: name, sourceThumb: fullImage, silhouette }
    return ownedKinds.has(img) ? { ...entry, captured: true } : entry
  })
  return { beasts: array.filter(({ captured }) => captured).length, total: array.length, array }
}

/** How many kinds the player owns. The list may have empty places. */
export const getTotalBeastsInDex = (beasts: readonly (Pick<BeastRecord, 'img'> | null | undefined | false)[]): number =>
  new Set(beasts.flatMap(beast => (beast ? [beast.img] : []))).size
