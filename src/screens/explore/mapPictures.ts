import { Asset } from 'expo-asset'
import { type MapPictureName, maps } from '../../assets/maps'
import { imageCache } from '../../platform/imageCache'
import { lookAlikes } from '../../rules/island/lookAlikes'
import { lookUp } from '../../rules/lookUp'

/** A map in two pictures, 30 cells wide: what lies below the hero and what above him. `changingCells` are left out of both. */
export function mapPictures(name: string): { below: number; above: number } {
  const drawn = lookUp(lookAlikes, name) ?? name
  const part = (which: 'below' | 'above') =>
    (lookUp<() => number>(maps, `explore/maps/${drawn}-${which}`) ?? maps[`explore/maps/base-${which}` as MapPictureName])()
  return { below: part('below'), above: part('above') }
}

/** Fetches the pictures of a map while the hero still walks through the door. */
export function prepareMap(name: string): void {
  const { below, above } = mapPictures(name)
  imageCache.preload([below, above].map(picture => Asset.fromModule(picture).uri))
}
