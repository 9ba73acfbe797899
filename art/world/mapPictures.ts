/*
 * Describes each map as two mosaics, one below the hero and one above. A map is compiled, cleared
 * of animals and changing cells, dressed in its look and turned into one document per piece. This
 * happens inside layers and seams, so nothing is compiled here until one of them is called. Maps
 * named in lookAlikes get no mosaics.
 */
import { isAnimal } from '../../src/rules/island/animals'
import { changingCells } from '../../src/rules/island/changingCells'
import { lookAlikes } from '../../src/rules/island/lookAlikes'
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
  // The two asset layers are new arrays, so clearing cells in them leaves the compiled ones as
  // they were; tiles is still the same array as in layers.
  const lasting: Layers = { ...layers, assets: still(layers.assets), assetsAbove: still(layers.assetsAbove) }
  // The changing cells are worked out from the full layers, before animals are taken out. Layers
  // are stored row by row, so x 4, y 2 is entry 2 * WIDTH + 4.
  for (const { x, y, layer } of changingCells({ ...layers, data: map.data })) lasting[layer][y * WIDTH + x] = null
  return lasting
}

/**
 * Shared by all maps and keyed by the piece object itself, not by its code, because one code can
 * look different in another hall.
 */
const documents = new Map<Piece, string>()
function documentOf(piece: Piece | undefined): string | undefined {
  if (!piece) return undefined
  const document = documents.get(piece) ?? tile(piece)
  documents.set(piece, document)
  return document
}

/** Where a thing reaches from one picture into the other. */
const isTorn = ({ assets, assetsAbove }: Layers, i: number) =>
  !!assetsAbove[i] && [i - 1, i + 1, i - WIDTH, i + WIDTH].some(near => assets[near])

/** Each map in two pictures: what lies below the hero and what above him. */
export const mapPictures: Mosaic[] = maps
  .filter(({ name }) => !Object.hasOwn(lookAlikes, name))
  .flatMap(map => {
    const drawn = () => withoutChanging(map, compile(map).layers)
    const documentsOf = (codes: Layers['assets']) => dressed(codes, map.look).map(documentOf)
    const mosaic = { columns: WIDTH, cell: CELL_PIXELS }
    return [
      {
        ...mosaic,
        name: `explore/maps/${map.name}-below`,
        layers: () => {
          const { tiles, assets } = drawn()
          return [tiles, assets].map(documentsOf)
        },
        // The list keeps its full length, with null where nothing is torn, so that each entry
        // still stands for its cell.
        seams: () => {
          const layers = drawn()
          return documentsOf(layers.assetsAbove.map((code, i) => (isTorn(layers, i) ? code : null)))
        },
      },
      { ...mosaic, name: `explore/maps/${map.name}-above`, layers: () => [documentsOf(drawn().assetsAbove)] },
    ]
  })
