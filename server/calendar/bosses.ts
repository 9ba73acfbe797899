/*
 * Draws seven boss kinds by sorting them on a luck number made from contest, kind and period.
 */
import { luckOf } from '../simulated/luck'

/**
 * Lowercased before the draw, so luckOf and the callers get the same spelling.
 */
const kinds = [
  ...['minotaur', 'nightDragon', 'evilTroll', 'crocodile', 'gorilla', 'anaconda', 'griffin', 'yeti', 'bull', 'tRex'],
  ...['bigFoot', 'dragon', 'grizzlyBear', 'blackUnicorn'],
].map(kind => kind.toLowerCase())

/** The kinds of a period's seven bosses. */
export const drawBosses = (contest: string, period: number): string[] =>
  [...kinds].sort((one, other) => luckOf(contest, one, period) - luckOf(contest, other, period)).slice(0, 7)
