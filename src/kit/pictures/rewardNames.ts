import type { PictureName } from '../../assets/pictures'

/** What a number beside such a picture counts. */
export const rewardNames: { readonly [Name in PictureName]?: string } = {
  'icons/point': 'Points',
  'icons/bw-point': 'Points',
  'icons/potion': 'Potions',
  'icons/coins': 'Coins',
  'icons/food': 'Food',
  'icons/trap': 'Traps',
  'icons/attack_extra': 'Attacks',
  'icons/super_chest': 'Super Chests',
}
