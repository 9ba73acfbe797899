import type { TilePictureName } from '../../assets/tiles'
import { lookUp } from '../../rules/lookUp'

/** What comes, goes or moves on the maps while one plays. All other pieces are only needed one by one to change a map. */
const lively: Readonly<Record<string, number>> = {
  trapI: require('../../assets/images/explore/objects/trap.png'),
  chstI: require('../../assets/images/explore/objects/chest.png'),
  foodI: require('../../assets/images/explore/objects/food.png'),
  pontI: require('../../assets/images/explore/objects/point.png'),
  potnI: require('../../assets/images/explore/objects/potion.png'),
  schsI: require('../../assets/images/explore/objects/super_chest.png'),
  coinI: require('../../assets/images/explore/objects/coins.png'),
  ex031S: require('../../assets/images/explore/assets/extras/tile031.png'),
  ex239S: require('../../assets/images/explore/assets/extras/tile239.png'),
  in251S: require('../../assets/images/explore/assets/inner/tile251.png'),
  'ps-S': require('../../assets/images/explore/assets/post-small.png'),
  g2001: require('../../assets/images/explore/assets/grassland2/tile001.png'),
  g2002: require('../../assets/images/explore/assets/grassland2/tile002.png'),
  sn187: require('../../assets/images/explore/assets/snow/tile187.png'),
  tn2244S: require('../../assets/images/explore/assets/town2/tile244.png'),
  tt202S: require('../../assets/images/explore/assets/trees/tile202.png'),
  tt205S: require('../../assets/images/explore/assets/trees/tile205.png'),
  tt239S: require('../../assets/images/explore/assets/trees/tile239.png'),
}

let all: Readonly<Record<string, () => number>> | undefined

/** The picture of a code, if it has one. Most have none before `loadTiles` is done. */
export const tilePicture = (code: string | null | undefined): number | undefined => lookUp(lively, code) ?? lookUp(all ?? {}, code)?.()

/** Fetches the list of all two thousand pieces: for the map editor, and for maps that were changed with it. */
export async function loadTiles(): Promise<void> {
  if (all) return
  const [{ tiles }, { assetObjects, tileObjects }] = await Promise.all([
    import('../../assets/tiles'),
    import('../../rules/island/tileRegistry'),
  ])
  const known = Object.entries({ ...tileObjects, ...assetObjects })
  all = Object.fromEntries(known.flatMap(([code, { source }]) => (source ? [[code, tiles[source as TilePictureName]]] : [])))
}
