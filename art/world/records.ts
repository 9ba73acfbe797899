/*
 * Turns each map into a JSON record whose write compiles the map when called, packs its three
 * layers and passes data and animations on as they are.
 */
import { packLayer } from '../../src/explore/content/layers'
import { compile, maps } from './maps'

/** What the game reads of the maps. */
export const records = maps.map(map => ({
  name: `explore/content/maps/${map.name}.json`,
  write: () => {
    const { tiles, assets, assetsAbove } = compile(map).layers
    const { data, animations } = map
    return `${JSON.stringify({ tiles: packLayer(tiles), assets: packLayer(assets), assetsAbove: packLayer(assetsAbove), data, animations }, null, 1)}\n`
  },
}))
