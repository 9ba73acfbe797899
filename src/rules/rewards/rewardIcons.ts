import type { PictureName } from '../../assets/pictures'
import type { CollarRecord } from '../beasts/beastRecords'
import { getCollarImage } from '../beasts/collars'

const icons = new Map<string, PictureName>([
  ['points', 'icons/point'],
  ['potions', 'icons/potion'],
  ['coins', 'icons/coins'],
  ['food', 'icons/food'],
  ['traps', 'icons/trap'],
  ['arenaAttacksExtra', 'icons/attack_extra'],
  ['superChests', 'icons/super_chest'],
])

/** The picture of a reward type; the point for a type without one. */
export const getImageSource = (rewardType: string): PictureName => icons.get(rewardType) ?? 'icons/point'

/** The picture of a reward; a collar has its own. */
export function getTypeSources(type: string, collar?: Pick<CollarRecord, 'name'> | null): PictureName {
  if (type === 'collar') return getCollarImage(collar?.name ?? 'none')
  return type === 'chest' ? 'icons/chest' : getImageSource(type)
}

export function getRewardString(amount: number, type: string): string {
  const word = type === 'arenaAttacksExtra' ? 'attacks' : type
  return `${amount} ${amount === 1 ? word.replace(/s$/, '') : word}`
}
