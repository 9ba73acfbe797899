import { assetObjects, type TileEntry, tileObjects } from '../../src/rules/island/tileRegistry'
import { type Picture, svg } from '../drawing'
import { filler } from './filler'
import { lay, type Piece, pieces } from './ground/pieces'
import { CELL } from './paint'
import './ground/caves'
import './ground/cliffs'
import './ground/crowns'
import './ground/decks'
import './ground/fields'
import './ground/isles'
import './ground/meadow'
import './ground/paving'
import './ground/plateau'
import './ground/snow'
import './ground/stage'
import './ground/walls'
import './ground/woods'
import './allThings'

/** Tiles are shown up to 45 points wide, on screens with two to three dots a point. */
const SIZE = 96

const registry = Object.entries<TileEntry>({ ...tileObjects, ...assetObjects })

/** Codes that nothing on the maps needs yet: places for new objects. */
export const spare = registry.flatMap(([code, { source, type, which }]) => {
  const isFree = source && !source.startsWith('explore/objects/') && !pieces.has(code)
  return isFree ? [{ code, isGround: which === 'tile' || code in tileObjects, type }] : []
})
for (const { code, isGround } of spare) lay(code, () => filler(code, isGround))

/** The cell of a piece as a picture of its own. */
export const tile = ({ picture, x, y }: Piece): string =>
  svg(CELL, CELL, `<g transform="translate(${-x * CELL} ${-y * CELL})">${picture()}</g>`)

export const tilePictures: Picture[] = registry.flatMap(([code, { source = '' }]) => {
  const piece = pieces.get(code)
  if (!piece) return []
  const [name = '', ending] = source.split('.')
  return [{ name, width: SIZE, height: SIZE, format: ending === 'jpg' ? 'jpg' : 'png', draw: () => tile(piece) }]
})
