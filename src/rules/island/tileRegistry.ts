import { groundCodes, namedCodes, sheetCodes } from './tileCodes'

/** The tab of the map editor that lists a piece. Pieces without one stand under "Assets". */
export type TileTab = 'item' | 'town' | 'inner' | 'snow' | 'mine'

export type TileEntry = {
  /** The picture, below `src/assets/images/`. */
  source?: string
  /** In place of a picture: "clear" empties a cell, "clearS" blocks it without being seen. */
  name?: 'clear' | 'clearS'
  type?: TileTab
  /** The piece belongs to the ground, although an asset tab lists it. */
  which?: 'tile'
}
/** A piece that the editor offers. `name` is what it writes; "clear" empties a cell. */
export type Piece = Omit<TileEntry, 'name'> & { name: string }
type Tiles = Readonly<Record<string, TileEntry>>
type Row = readonly [code: string, entry: TileEntry]

type SheetName = keyof typeof sheetCodes
/** `paved`: its ground is kept as .jpg, or only the pictures up to that number. */
const sheets: Record<SheetName, { type?: TileTab; paved?: true | number }> = {
  trees: {},
  grassland2: {},
  extras: { type: 'item' },
  town: { type: 'town', paved: true },
  town2: { type: 'town', paved: true },
  inner: { type: 'inner', paved: 8 },
  inner2: { type: 'inner', paved: true },
  snow: { type: 'snow' },
  mine: { type: 'mine' },
}

const words = (text: string) => text.trim().split(/\s+/)

/** Code and picture stand in turn. */
const named = (text: string, picture: (name: string) => string): Row[] => {
  const list = words(text)
  return list.flatMap((code, i) => (i % 2 ? [] : [[code, { source: picture(`${list[i + 1]}`) }] as const]))
}

const clear = (code: string, type?: TileTab): Row => [code, { name: /S$/.test(code) ? 'clearS' : 'clear', ...(type && { type }) }]

function sheet(folder: SheetName): Row[] {
  const { type, paved } = sheets[folder]
  return words(sheetCodes[folder]).map(word => {
    const code = word.replace('.', '')
    // Two gaps of the grassland sheet are listed with the town.
    if (code.startsWith('clr')) return clear(code, code === 'clr-33' || code === 'clr-34' ? 'town' : type)
    const number = `${code.match(/\d{3}(?=\D?$)/)}`
    const isGround = word !== code
    const ending = isPhoto(isGround, Number(number), paved) ? 'jpg' : 'png'
    return [code, { source: `explore/assets/${folder}/tile${number}.${ending}`, ...(type && { type }), ...(isGround && { which: 'tile' }) }]
  })
}
const isPhoto = (isGround: boolean, number: number, paved?: true | number) =>
  paved === true ? isGround : paved !== undefined && number <= paved

const items = 'trapI trap  chstI chest  foodI food  pontI point  potnI potion  schsI super_chest  coinI coins'
const item = ([code, entry]: Row): Row => [code, { ...entry, type: 'item' }]

/** The ground of the outdoor maps, in the order of the editor. */
export const tileObjects: Tiles = Object.fromEntries([
  ['S', { name: 'clear' }],
  ...Object.entries(groundCodes).flatMap(([folder, text]) => named(text, name => `explore/tiles/${folder}/${name}.jpg`)),
])

/** Everything else, in the order of the editor. No code stands in both tables. */
export const assetObjects: Tiles = Object.fromEntries([
  clear('clr-'),
  clear('clrS'),
  ...named(namedCodes, name => `explore/assets/${name}.png`),
  ...sheet('trees'),
  ...sheet('grassland2'),
  clear('clr-i', 'inner'),
  clear('clriS', 'inner'),
  ...named(items, name => `explore/objects/${name}.png`).map(item),
  ...sheet('extras'),
  clear('clrtS', 'town'),
  ...sheet('town'),
  ...sheet('town2'),
  ...sheet('inner'),
  ...sheet('inner2'),
  ...sheet('snow'),
  ...sheet('mine'),
])
