import { imageCache } from '../platform/imageCache'
import { preLoadImages } from '../rules/spiritPictures'
import type { Fight } from './fight'

/** Fetches the spirits' pictures ahead. Another player's record may name any address: only the game's own server is asked. */
export function preloadSpirits({ state, game }: Fight): void {
  const { server } = game.state
  preLoadImages([state.hero.spirit, state.enemy.spirit], urls => {
    const own = urls.filter(url => url.startsWith(server))
    if (own.length) imageCache.preload(own)
  })
}
