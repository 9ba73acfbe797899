/*
 * Hands the spirits of both fighting beasts to the cache, with the game's server.
 */
import { preloadOwn } from '../../kit/beasts/spiritCache'
import type { Fight } from './fight'

/** Fetches the spirits' pictures ahead. */
export function preloadSpirits({ state, game }: Fight): void {
  preloadOwn([state.hero.spirit, state.enemy.spirit], game.state.server)
}
