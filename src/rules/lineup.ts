/*
 * Builds the rows of the line-up from the current beast, four slots, their collars and the
 * player's titles. A fixed table gives order, heading and needed grade, and its index picks the
 * beast and the collar that belong together. The same index goes into the attack and life totals,
 * so the table and both arrays must keep one order.
 */
import { getTotalAttack, getTotalLife } from './beastBonuses'
import { slotRequirements } from './levelGates'
import type { BeastRecord, CollarRecord, LineupKey, LineupRow, TitleRecord } from './records'

type MaybeBeast = BeastRecord | false | null | undefined
/**
 * An empty object also stands for no collar.
 */
type MaybeCollar = CollarRecord | Record<string, never> | null | undefined

const positions: readonly { key: LineupKey; title: string; gradeNeeded: number }[] = [
  { key: 'curBeast', title: 'Main', gradeNeeded: 0 },
  { key: 'slot1', title: 'Slot 1', gradeNeeded: slotRequirements.slot1 },
  { key: 'slot2', title: 'Slot 2', gradeNeeded: slotRequirements.slot2 },
  { key: 'slot3', title: 'Slot 3', gradeNeeded: slotRequirements.slot3 },
  { key: 'slot4', title: 'Slot 4', gradeNeeded: slotRequirements.slot4 },
]

/** The line-up with the totals of each beast. The current beast always has a row, a slot only while it holds one. */
export function orderBeasts(
  curBeast: MaybeBeast,
  slot1?: MaybeBeast,
  slot2?: MaybeBeast,
  slot3?: MaybeBeast,
  slot4?: MaybeBeast,
  collarSelected?: MaybeCollar,
  collarSelected1?: MaybeCollar,
  collarSelected2?: MaybeCollar,
  collarSelected3?: MaybeCollar,
  collarSelected4?: MaybeCollar,
  titles?: readonly TitleRecord[],
): LineupRow[] {
  const beasts = [curBeast, slot1, slot2, slot3, slot4]
  const collars = [collarSelected, collarSelected1, collarSelected2, collarSelected3, collarSelected4]
  return positions.flatMap(({ key, title, gradeNeeded }, slot) => {
    const beast = beasts[slot]
    // The row of a missing current beast has only title and grade, without `key` or totals.
    if (!beast) return slot === 0 ? [{ title, gradeNeeded }] : []

    // The totals get the collar as it came, while the row shows it only if it has a name.
    const collar = collars[slot]
    const { attack, life, loyalty, won, spirit, timesPet, id } = beast
    return {
      title,
      beast,
      collar: collar?.name ? (collar as CollarRecord) : undefined,
      attack: getTotalAttack(attack, collar, loyalty, won, spirit, timesPet, titles, slot, id),
      life: getTotalLife(life, collar, loyalty, won, spirit, timesPet, titles, slot, id),
      gradeNeeded,
      key,
    }
  })
}
