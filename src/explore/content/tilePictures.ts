import type { TilePictureName } from '../../assets/tiles'
import { lookUp } from '../../rules/lookUp'

/** What comes and goes on the maps while one plays. All other pieces are only needed one by one to change a map. */
const changing: Readonly<Record<string, number>> = {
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
}

let all: Readonly<Record<string, number>> | undefined

/** The picture of a code, if it has one. Most have none before `loadTiles` is done. */
export const tilePicture = (code: string | null | undefined): number | undefined => lookUp(changing, code) ?? lookUp(all ?? {}, code)

/** Fetches the list of all two thousand pieces: for the map editor, and for maps that were changed with it. */
export async function loadTiles(): Promise<void> {
  if (all) return
  const [{ tiles }, { assetObjects, tileObjects }] = await Promise.all([import('../../assets/tiles'), import('./tileRegistry')])
  const known = Object.entries({ ...tileObjects, ...assetObjects })
  all = Object.fromEntries(known.flatMap(([code, { source }]) => (source ? [[code, tiles[source as TilePictureName]]] : [])))
}
