import { GRID_SIZE_HORIZONTAL } from '../../rules/island/layers'
import type { MapLocation, MapRecord } from '../../rules/island/mapRecords'

export type LayerCode = string | null | undefined
export type Layers = Pick<MapRecord, 'tiles' | 'assets' | 'assetsAbove'>
/** The column is `x`, the row `y`. */
export type Cell = Pick<MapLocation, 'x' | 'y'>

/** The name of a cell in the map's data and in the counts: the row comes first. */
export const cellKey = (x: number, y: number): `${number},${number}` => `${y},${x}`

export const indexOf = (x: number, y: number): number => y * GRID_SIZE_HORIZONTAL + (x % GRID_SIZE_HORIZONTAL)

export const rowsOf = ({ tiles }: Pick<Layers, 'tiles'>): number => Math.floor(tiles.length / GRID_SIZE_HORIZONTAL)

/** Rooms leave their lowest rows dark. These don't count for the camera. */
export function seenRowsOf(map: Pick<Layers, 'tiles'>): number {
  let rows = rowsOf(map)
  const isDark = (row: number) => map.tiles.slice(row * GRID_SIZE_HORIZONTAL, (row + 1) * GRID_SIZE_HORIZONTAL).every(code => code === 'S')
  while (rows > 1 && isDark(rows - 1)) rows--
  return rows
}

const isSolid = (code: LayerCode) => !!code?.endsWith('S')

/** What can be walked on opens water or a cliff that lies under it, but nothing opens what stands above it. */
export function isBlocked({ tiles, assets, assetsAbove }: Layers, x: number, y: number): boolean {
  const i = indexOf(x, y)
  return isSolid(assetsAbove[i]) || (assets[i] ? isSolid(assets[i]) : isSolid(tiles[i]))
}
