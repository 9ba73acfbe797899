import { getPosition } from '../../src/rankings/rankPositionHelpers'

/** Rewards go by brackets of places, and the game reads these labels to the letter. */
export const brackets = ['1st', '2nd', '3rd', '4th-5th', '6th-10th', '11th-20th', '20th-50th'] as const

/** The amounts of a ranking, from the first bracket on. */
export const amountAt = (amounts: readonly number[], rank: number | undefined): number =>
  amounts[(brackets as readonly string[]).indexOf(getPosition(rank))] ?? 0
