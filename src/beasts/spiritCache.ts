import { imageCache } from '../platform/imageCache'
import type { SpiritRecord } from '../rules/records'
import { preLoadImages } from '../rules/spiritPictures'

/** Fetches spirits' pictures ahead. */
export const preloadOwn = (spirits: readonly (SpiritRecord | null | undefined)[], server: string): void =>
  preLoadImages(spirits, server, imageCache.preload)
