/** Seconds of every answer time that don't count. */
export const ATTACK_HANDICAP = 0.4

type Pace = 'fast' | 'medium' | 'slow'
const colors: Record<Pace, { color: string; color1: string }> = {
  fast: { color: 'green', color1: 'rgb(24, 255, 19)' },
  medium: { color: 'rgb(185, 167, 0)', color1: 'rgb(236, 255, 22)' },
  slow: { color: 'red', color1: 'rgb(250, 79, 79)' },
}

/** The seconds below which an answer is fast, and up to which it is medium. */
function getLimits(attackWeight: number, byVoice: boolean): [fast: number, medium: number] {
  if (attackWeight === 1) return byVoice ? [3, 6] : [2, 5]
  return attackWeight === 3 ? [7, 12] : [6, 10]
}

/** What a quick answer adds to the hero's hit. `attackWeight` tells the kind of question: 1 for a single one, 3 for matching. */
export function getBonus(milliseconds: number, attackWeight: number, attack: number, byVoice?: boolean) {
  const attackTime = Number((milliseconds / 1000 - ATTACK_HANDICAP).toFixed(3))
  const [fast, medium] = getLimits(attackWeight, Boolean(byVoice))
  const pace = attackTime < fast ? 'fast' : attackTime <= medium ? 'medium' : 'slow'
  const isPlain = attackWeight === 1 || attackWeight === 3
  const bonuses: Record<Pace, number> = {
    fast: isPlain ? Math.round(attack / 6) : Math.floor(attack / 3),
    medium: isPlain ? Math.round(attack / 9) : Math.floor(attack / 5),
    slow: 0,
  }
  return { attackTime, bonus: bonuses[pace], ...colors[pace] }
}
