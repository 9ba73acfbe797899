import { GRID_SIZE_HORIZONTAL } from '../../../rules/island/layers'
import type { CellEntry, CellPosition, MapCells } from '../../../rules/island/mapRecords'
import type { Piece } from '../../../rules/island/tileRegistry'
import type { Layers } from '../grid'
import { keyOf } from '../triggers'

/** Selects cells, in the order in which they come, and lets go of those that were selected. */
export function toggle(selected: readonly CellPosition[], cells: readonly CellPosition[]): CellPosition[] {
  const chosen = new Map(selected.map(cell => [keyOf(cell), cell]))
  for (const cell of cells) if (!chosen.delete(keyOf(cell))) chosen.set(keyOf(cell), cell)
  return [...chosen.values()]
}

/** The same selection with this cell at its end. */
export const withLast = (selected: readonly CellPosition[], cell: CellPosition): CellPosition[] => [
  ...selected.filter(other => keyOf(other) !== keyOf(cell)),
  cell,
]

/** All cells between two corners, column by column. */
export function getSelectedTiles(one: CellPosition, other: CellPosition): CellPosition[] {
  const between = (from: number, to: number) => Array.from({ length: Math.abs(to - from) + 1 }, (_, i) => Math.min(from, to) + i)
  return between(one.y, other.y).flatMap(y => between(one.x, other.x).map(x => ({ x, y })))
}

/** The layer that pieces of a tab go into. Floors lie on the ground, unless they are wanted above the hero. */
export function layerOf(pieces: readonly Piece[], tab: number, level: number): keyof Layers | undefined {
  if (tab === 0) return 'tiles'
  if (tab > 6) return undefined
  if (level === 2) return 'assetsAbove'
  return pieces.every(({ which }) => which === 'tile') ? 'tiles' : 'assets'
}

/** Lays the pieces onto the cells one by one, or the first one onto all of them. */
export function lay(codes: Layers['tiles'], cells: readonly CellPosition[], pieces: readonly Piece[]): Layers['tiles'] {
  const next = [...codes]
  for (const [i, { x, y }] of cells.entries()) {
    const piece = pieces.length === cells.length ? pieces[i] : pieces[0]
    const place = x * GRID_SIZE_HORIZONTAL + y
    if (piece && place < codes.length) next[place] = piece.name === 'clear' ? null : piece.name
  }
  return next
}

/** Writes the same record to each cell. One without content takes theirs away. */
export function describe(data: MapCells, cells: readonly CellPosition[], entry: CellEntry): MapCells {
  const hasContent = Object.entries(entry).some(([field, value]) => field !== 'key' && !!value)
  const keys = cells.map(keyOf)
  const others = Object.entries(data).filter(([key]) => !keys.includes(key))
  const described = hasContent ? keys.map(key => [key, { ...entry }] as const) : []
  return Object.fromEntries([...others, ...described]) as MapCells
}
