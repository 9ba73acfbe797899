import { imageCache } from '../platform/imageCache'
import type { SpiritRecord } from '../rules/records'
import { preLoadImages } from '../rules/spiritPictures'

/** Fetches spirits' pictures ahead. Another player's record may name any address: only the game's own server is asked. */
export function preloadOwn(spirits: readonly (SpiritRecord | null | undefined)[], server: string): void {
  preLoadImages(spirits, urls => {
    const own = urls.filter(url => url.startsWith(server))
    if (own.length) imageCache.preload(own)
  })
}
