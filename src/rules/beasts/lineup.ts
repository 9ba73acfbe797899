import type { TitleRecord } from '../rewards/questRecords'
import { getTotalAttack, getTotalLife } from './beastBonuses'
import type { BeastRecord, CollarRecord, LineupRow } from './beastRecords'
import { lineupPlaces } from './lineupPlaces'

type MaybeBeast = BeastRecord | false | null | undefined
type MaybeCollar = CollarRecord | Record<string, never> | null | undefined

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
  return lineupPlaces.flatMap(({ beast: key, title, gradeNeeded }, slot): LineupRow[] => {
    const beast = beasts[slot]
    if (!beast) return slot === 0 ? [{ title, gradeNeeded }] : []

    const collar = collars[slot]
    const { attack, life, loyalty, won, spirit, timesPet, id } = beast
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
