import { isAnimal } from '../../src/explore/content/animals'
import { changingCells } from '../../src/explore/content/changingCells'
import { lookAlikes } from '../../src/explore/content/lookAlikes'
import type { Mosaic } from '../drawing/mosaic'
import { type Layers, type MapText, WIDTH } from './compile/grid'
import type { Piece } from './ground/pieces'
import { dressed } from './looks'
import { compile, maps } from './maps'
import { tile } from './tiles'

const CELL_PIXELS = 64

/** What a player may take or open is drawn apart, and so is what moves. */
function withoutChanging(map: MapText, layers: Layers): Layers {
  const still = (codes: Layers['assets']) => codes.map(code => (isAnimal(code) ? null : code))
  const lasting: Layers = { ...layers, assets: still(layers.assets), assetsAbove: still(layers.assetsAbove) }
  for (const { x, y, layer } of changingCells({ ...layers, data: map.data })) lasting[layer][y * WIDTH + x] = null
  return lasting
}

const documents = new Map<Piece, string>()
function documentOf(piece: Piece | undefined): string | undefined {
  if (!piece) return undefined
  const document = documents.get(piece) ?? tile(piece)
  documents.set(piece, document)
  return document
}

const mosaic = (name: string, map: MapText, shown: readonly (keyof Layers)[]): Mosaic => ({
  name,
  columns: WIDTH,
  cell: CELL_PIXELS,
  layers: () => {
    const layers = withoutChanging(map, compile(map).layers)
    return shown.map(layer => dressed(layers[layer], map.look).map(documentOf))
  },
})

/** Each map in two pictures: what lies below the hero and what above him. */
export const mapPictures: Mosaic[] = maps
  .filter(({ name }) => !Object.hasOwn(lookAlikes, name))
  .flatMap(map => [
    mosaic(`explore/maps/${map.name}-below`, map, ['tiles', 'assets']),
    mosaic(`explore/maps/${map.name}-above`, map, ['assetsAbove']),
  ])
