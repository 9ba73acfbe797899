import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { percentOf } from '../../rules/battles/hits'
import type { Fight } from './fight'

export const MOST_POTIONS = 2
const HEALED_PART = 0.2
const LOW_LIFE = 20

/** A battle allows two potions, in Play and Learn one, and never more than the player owns. Gives how many are gone already. */
export function getPotionsUsed({ type }: BattleLaunch, potions: number): number {
  const allowed = type === 'playAndLearn' ? 1 : MOST_POTIONS
  return MOST_POTIONS - Math.min(allowed, Math.max(0, potions))
}

/** Gives back a fifth of the full life. At full life nothing is spent. It still saves a beast whose last hit hasn't shown yet. */
export function pressPotion(fight: Fight): void {
  const { state, game } = fight
  const { hero, hCurLife, hCurLifeToShow } = state
  if (game.state.potions < 1 || hCurLife >= hero.life || hCurLifeToShow <= 0 || state.phase === 'ended') return
  if (state.potionsUsed >= MOST_POTIONS) {
    game.setCustom('showAlert', 'You can only use two potions per battle.')
    return
  }
  fight.play('playPotion')
  game.setPotions(-1)
  const life = Math.min(hero.life, hCurLife + Math.round(hero.life * HEALED_PART))
  const hLifePercent = percentOf(life, hero.life)
  if (hLifePercent > LOW_LIFE) fight.stopHeartBeat()
  fight.update({ hCurLife: life, hCurLifeToShow: life, hLifePercent, potionsUsed: state.potionsUsed + 1 })
}
