/*
 * Pins the two piece tables of the tile registry to fixed counts, orders and picture paths, then
 * looks for the pictures on disk. The asset entries are read once and split by `type` into the
 * lists of the tabs, which one table-driven test compares with its figures. Adding or moving a
 * piece therefore means changing the numbers here as well.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { lookAlikes } from './lookAlikes'
import { mapNames } from './maps'
import { assetObjects, type TileEntry, tileObjects } from './tileRegistry'

const assets = Object.entries(assetObjects)
/**
 * Called with undefined it gives the entries that have no `type` at all, which is how the "Assets"
 * tab gets its list.
 */
const listed = (type?: string) => assets.filter(([, entry]) => entry.type === type)

it.each([
  { tab: 'Tiles', entries: Object.entries(tileObjects), all: 106, clear: 1, ground: 0, first: ['S', 'gtlE'] },
  { tab: 'Assets', entries: listed(undefined), all: 373, clear: 24, ground: 88, first: ['clr-', 'clrS', 'b--E'] },
  { tab: 'Town', entries: listed('town'), all: 511, clear: 33, ground: 55, first: ['clr-33', 'clr-34', 'clrtS', 'tn000'] },
  { tab: 'Inner', entries: listed('inner'), all: 504, clear: 86, ground: 120, first: ['clr-i', 'clriS', 'in000'] },
  { tab: 'Items', entries: listed('item'), all: 263, clear: 0, ground: 0, first: ['trapI', 'chstI'] },
  { tab: 'Snow', entries: listed('snow'), all: 256, clear: 0, ground: 112, first: ['sn000'] },
  { tab: 'Mine', entries: listed('mine'), all: 256, clear: 0, ground: 123, first: ['mn000'] },
])('the tab "$tab" lists $all pieces', ({ entries, all, clear, ground, first }) => {
  const having = (test: (entry: TileEntry) => boolean) => entries.filter(([, entry]) => test(entry)).length
  // The pieces of `tileObjects` carry no `which`, so the ground count of their tab is 0.
  expect([entries.length, having(({ source }) => !source), having(({ which }) => which === 'tile')]).toEqual([all, clear, ground])
  expect(entries.slice(0, first.length).map(([code]) => code)).toEqual(first)
})

it('names the picture of each code, upper and lower case apart', () => {
  expect(tileObjects.wtlS).toEqual({ source: 'explore/tiles/water/water-grass-top-left.jpg' })
  expect(tileObjects.WtlS).toEqual({ source: 'explore/tiles/water/water-path-top-left.jpg' })
  expect(assetObjects.cfbrS).toEqual({ source: 'explore/assets/cliffs/clifffull-bottom-right.png' })
  expect(assetObjects.potnI).toEqual({ source: 'explore/objects/potion.png', type: 'item' })
  expect(assetObjects.tn2121).toEqual({ source: 'explore/assets/town2/tile121.png', type: 'town' })
  // A dot in the sheet's word marks ground, and `town2` keeps its ground as .jpg; `tn2121` has no
  // dot and stays .png.
  expect(assetObjects.tn2188).toEqual({ source: 'explore/assets/town2/tile188.jpg', type: 'town', which: 'tile' })
  expect(assetObjects.in2000S).toEqual({ source: 'explore/assets/inner2/tile000.png', type: 'inner' })
  expect(assetObjects.in000).toEqual({ source: 'explore/assets/inner/tile000.jpg', type: 'inner', which: 'tile' })
  expect(assetObjects.clriS).toEqual({ name: 'clearS', type: 'inner' })
})

it('finds all pictures of pieces and maps', () => {
  // Pieces without a picture drop out here: 2269 listed pieces less 144 clear ones leave 2125. A
  // code that stood in both tables would be merged into one and lower the count.
  const pieces = Object.values({ ...tileObjects, ...assetObjects }).flatMap(({ source }) => source ?? [])
  expect(pieces).toHaveLength(2125)
  const maps = mapNames
    .map(name => lookAlikes[name] ?? name)
    .flatMap(name => [`explore/maps/${name}-below.png`, `explore/maps/${name}-above.png`])
  const images = join(__dirname, '../../assets/images')
  expect([...pieces, ...maps].filter(file => !existsSync(join(images, file)))).toEqual([])
})
