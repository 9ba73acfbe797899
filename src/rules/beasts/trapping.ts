import { getBeastInfo } from './beastInfo'

/** What a trap costs, by its stars. */
export const trapPrices = { 1: 1, 2: 10, 3: 100 } as const
export type TrapStars = keyof typeof trapPrices

const TIME_TO_TRAP = 16_000

const getAnswersNeeded = (advantage: number): number => {
  if (advantage < 4) return 5
  if (advantage < 7) return 6
  return advantage < 10 ? 7 : 8
}

/** The right answers that trap a beast, and the milliseconds for them. Better traps need fewer, sentences count for more. */
export function getTrapInfo(img: string, stars = 1, isSentenceBattle = false): { time: number; amount: number } {
  const needed = getAnswersNeeded(getBeastInfo('advantage', img))
  const base = isSentenceBattle ? Math.round(needed * 0.7) : needed
  return { time: TIME_TO_TRAP, amount: Math.max(base - (stars - 1), 2) }
}

/** A trap works on a beast that is weak but not beaten, whatever its kind. */
export const checkIfCanTrap = (lifePercent: number, _img: string, traps: number): boolean =>
  traps > 0 && lifePercent > 0 && lifePercent < 20
