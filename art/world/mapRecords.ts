/*
 * Describes a JSON file for each map, with its compiled layers packed and its data and animations
 * added.
 */
import { packLayer } from '../../src/rules/island/layers'
import { compile, maps } from './maps'

/** What the game reads of the maps. */
export const records = maps.map(map => ({
  name: `rules/island/maps/${map.name}.json`,
  // Compiles only when called; land, plan and look are not written.
  write: () => {
    const { tiles, assets, assetsAbove } = compile(map).layers
    const { data, animations } = map
    return `${JSON.stringify({ tiles: packLayer(tiles), assets: packLayer(assets), assetsAbove: packLayer(assetsAbove), data, animations }, null, 1)}\n`
  },
}))
