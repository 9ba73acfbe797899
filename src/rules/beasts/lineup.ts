/*
 * Turns the player's state into rows for the line-up, in the order of `lineupPlaces`. Each place
 * names the state fields of its beast and collar, and the totals come from the shared bonus
 * functions.
 */
import type { TitleRecord } from '../rewards/questRecords'
import { getTotalAttack, getTotalLife } from './beastBonuses'
import type { BeastRecord, CollarRecord, LineupKey, LineupRow } from './beastRecords'
import { type CollarField, lineupPlaces } from './lineupPlaces'

/**
 * A place without a collar may hold an empty object.
 */
type Worn = CollarRecord | Record<string, never>

/** The line-up with the totals of each beast. The current beast always has a row, a slot only while it holds one. */
export function orderBeasts(
  state: Readonly<Partial<Record<LineupKey, BeastRecord | false> & Record<CollarField, Worn>>>,
  titles?: readonly TitleRecord[],
): LineupRow[] {
  return lineupPlaces.flatMap(({ beast: key, collar: collarKey, title, gradeNeeded }, slot): LineupRow[] => {
    const beast = state[key]
    // Only the main place, at index 0, leaves a row behind when empty, and that row has no key.
    if (!beast) return slot === 0 ? [{ title, gradeNeeded }] : []

    const collar = state[collarKey]
    const { attack, life, loyalty, won, spirit, timesPet, id } = beast
    // Passed by position to both totals, so the order must suit both functions.
    const bonuses = [collar, loyalty, won, spirit, timesPet, titles, slot, id] as const
    return [
      {
        title,
        beast,
        collar: collar?.name ? (collar as CollarRecord) : undefined,
        attack: getTotalAttack(attack, ...bonuses),
        life: getTotalLife(life, ...bonuses),
        gradeNeeded,
        key,
      },
    ]
  })
}
