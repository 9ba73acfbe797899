import type { PictureName } from '../assets/pictures'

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
