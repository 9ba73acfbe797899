import { imageCache } from '../../platform/imageCache'
import type { Owner } from '../../platform/owner'
import type { SpiritRecord } from '../../rules/beasts/beastRecords'
import { preLoadImages } from '../../rules/beasts/spiritPictures'

/** Fetches spirits' pictures ahead. */
export const preloadOwn = (spirits: readonly (SpiritRecord | null | undefined)[], server: string): void =>
  preLoadImages(spirits, server, imageCache.preload)

/** Places in the list, and when their pictures are fetched: the spirit on the screen must not wait for those that follow. */
const batches = [
  { from: 1, to: 3, after: 0 },
  { from: 3, to: 6, after: 3_000 },
  { from: 6, to: 9, after: 6_000 },
]

export function preloadNext(owner: Owner, spirits: readonly SpiritRecord[], server: string): void {
  for (const { from, to, after } of batches) owner.after(after, () => preloadOwn(spirits.slice(from, to), server))
}
