import { isAnimal } from '../../rules/island/animals'
import { changingCells, spentBarrierCodes } from '../../rules/island/changingCells'
import { GRID_SIZE_HORIZONTAL } from '../../rules/island/layers'
import type { MapCells, TriggerCounts } from '../../rules/island/mapRecords'
import { cellKey, type LayerCode, type Layers } from './grid'
import { isSpent } from './triggers'

/** The layers without the gates that stand open. */
export function openGates(layers: Layers, counts: TriggerCounts): Layers {
  const open = new Set(Object.keys(counts).filter(key => isSpent(counts[key])))
  if (open.size === 0) return layers
  const clear = (codes: Layers['assets']) =>
    codes.map((code, i) => {
      const key = cellKey(i % GRID_SIZE_HORIZONTAL, Math.floor(i / GRID_SIZE_HORIZONTAL))
      return code && spentBarrierCodes.has(code) && open.has(key) ? null : code
    })
  return { ...layers, assets: clear(layers.assets), assetsAbove: clear(layers.assetsAbove) }
}

/** A cell that is drawn by itself, over the picture of the map. One that `covers` hides what the picture shows there. */
export type MapCell = { key: string; x: number; y: number; codes: readonly string[]; covers?: boolean }

const differs = (one: LayerCode, other: LayerCode) => (one || null) !== (other || null)

/**
 * What has to be drawn over the two pictures of a map: whatever comes and goes while one plays, and whatever was changed in the
 * editor, but for the animals. Over the hero nothing can be covered: a map with changes there is drawn without its upper picture.
 */
export function cellsToDraw(map: Layers, data: MapCells, original: Layers, counts: TriggerCounts) {
  const { tiles, assets, assetsAbove } = openGates(map, counts)
  const changing = new Set(changingCells({ ...map, data }).map(({ key, layer }) => `${layer} ${key}`))
  const hasBelow = tiles.length === original.tiles.length
  const hasAbove = hasBelow && !map.assetsAbove.some((code, i) => differs(code, original.assetsAbove[i]))

  const below: MapCell[] = []
  const above: MapCell[] = []
  tiles.forEach((tile, i) => {
    const x = i % GRID_SIZE_HORIZONTAL
    const y = Math.floor(i / GRID_SIZE_HORIZONTAL)
    const key = cellKey(x, y)
    const shown = (code: LayerCode) => (!code || isAnimal(code) || (code.endsWith('I') && isSpent(counts[key])) ? [] : [code])
    const isNew = !hasBelow || (['tiles', 'assets', 'assetsAbove'] as const).some(layer => differs(map[layer][i], original[layer][i]))
    if (isNew) below.push({ key, x, y, codes: [...shown(tile), ...shown(assets[i])], covers: true })
    else if (changing.has(`assets ${key}`)) below.push({ key, x, y, codes: shown(assets[i]) })
    if (!hasAbove || changing.has(`assetsAbove ${key}`)) above.push({ key, x, y, codes: shown(assetsAbove[i]) })
  })
  return { below, above: above.filter(({ codes }) => codes.length > 0), hasBelow, hasAbove }
}
