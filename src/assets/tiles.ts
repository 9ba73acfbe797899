/** The single pieces of the maps, by their path below `images/`. Made by `npm run art`; change the drawings in `art/` instead. */
export const tiles = {
  'explore/assets/extras/tile031.png': require('./images/explore/assets/extras/tile031.png'),
  'explore/assets/extras/tile239.png': require('./images/explore/assets/extras/tile239.png'),
  'explore/assets/inner/tile251.png': require('./images/explore/assets/inner/tile251.png'),
  'explore/assets/post-small.png': require('./images/explore/assets/post-small.png'),
  'explore/objects/chest.png': require('./images/explore/objects/chest.png'),
  'explore/objects/coins.png': require('./images/explore/objects/coins.png'),
  'explore/objects/food.png': require('./images/explore/objects/food.png'),
  'explore/objects/point.png': require('./images/explore/objects/point.png'),
  'explore/objects/potion.png': require('./images/explore/objects/potion.png'),
  'explore/objects/super_chest.png': require('./images/explore/objects/super_chest.png'),
  'explore/objects/trap.png': require('./images/explore/objects/trap.png'),
} satisfies Record<string, number>

export type TilePictureName = keyof typeof tiles
