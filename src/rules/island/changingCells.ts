import { GRID_SIZE_HORIZONTAL } from './layers'
import type { MapCells, MapRecord } from './mapRecords'

/** Obstacles that disappear once the count of their cell is used up. */
export const spentBarrierCodes: ReadonlySet<string> = new Set(['ex031S', 'ps-S', 'in251S', 'ex239S'])

/** `key` names the cell in the counts. */
type ChangingCell = { x: number; y: number; key: `${number},${number}`; code: string; layer: 'assets' | 'assetsAbove' }

/**
 * What may disappear from a map while one plays: things to pick up, and gates. The pictures of the map leave them out;
 * they are drawn one by one.
 */
export function changingCells(map: Pick<MapRecord, 'assets' | 'assetsAbove'> & { data: MapCells }): ChangingCell[] {
  const gate = new Set(map.data.institutionBlock?.selectedPositions.map(({ x, y }) => `${x},${y}`))
  const changing = (key: ChangingCell['key'], code: string) =>
    code.endsWith('I') || (spentBarrierCodes.has(code) && (gate.has(key) || !!map.data[key]?.times))

  return (['assets', 'assetsAbove'] as const).flatMap(layer =>
    map[layer].flatMap((code, i) => {
      const x = i % GRID_SIZE_HORIZONTAL
      const y = Math.floor(i / GRID_SIZE_HORIZONTAL)
      const key = `${y},${x}` as const
      return code && changing(key, code) ? [{ x, y, key, code, layer }] : []
    }),
  )
}
