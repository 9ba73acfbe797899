import type { State } from './state'

/** The size of the super chests' opening that the server has not answered: of the earlier one, if there are two. */
export function waitingOpening({ chestOpenings: { 1: one, 10: ten } }: Pick<State, 'chestOpenings'>): 1 | 10 | undefined {
  if (one && ten) return one < ten ? 1 : 10
  return one ? 1 : ten ? 10 : undefined
}
