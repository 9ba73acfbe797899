import type { Animation } from '../drawing'
import { confettiCannons, levelUpConfetti } from './confetti'
import { crate } from './crate'
import { heart, superChest, treasureChest } from './rewards'
import { spirits } from './spirits'

/** Celebrations, the trap's crate, and the flames around beasts that carry a spirit. */
export const animations: Animation[] = [
  { name: 'confetti-cannons', draw: confettiCannons },
  { name: 'level-up-confetti', draw: levelUpConfetti },
  { name: 'heart1', draw: heart },
  { name: 'super-chest', draw: superChest },
  { name: 'treasure-chest', draw: treasureChest },
  { name: 'trap-crate', draw: crate },
  ...spirits.map((draw, i) => ({ name: `spirit_${i + 1}`, draw })),
]
