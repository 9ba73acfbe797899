import { GRID_SIZE_HORIZONTAL } from '../../../src/rules/island/layers'
import type { MapRecord } from '../../../src/rules/island/mapRecords'

export const WIDTH = GRID_SIZE_HORIZONTAL

export type LayerName = 'tiles' | 'assets' | 'assetsAbove'
export type Layers = Record<LayerName, MapRecord['tiles']>

/** A map as a person writes it. */
export type MapText = {
  name: string
  land: string
  /** Two grids side by side: the ground, a bar, the things. Numbers of rows and columns are for the eye. */
  plan: string
  data: MapRecord['data']
  animations: MapRecord['animations']
  /** Variants of ground that this map does without. */
  without?: string
  /** Changes the colours of a room: see `looks.ts`. */
  look?: string
  /** Single cells that the text can't say, by row and column. */
  cells?: Readonly<Record<string, Partial<Record<LayerName, string | null>>>>
}

export type Compiled = { layers: Layers; height: number; faults: string[] }

export function readPlan(plan: string): { ground: string[]; things: string[] } {
  const lines = plan
    .split('\n')
    .filter(line => line.includes('|'))
    .map(line => line.replace(/^\s*\d+ /, ''))
  return { ground: lines.map(line => line.slice(0, WIDTH)), things: lines.map(line => line.slice(WIDTH + 2).padEnd(WIDTH)) }
}

export const blocks = (code: string | null | undefined): boolean => !!code?.endsWith('S')

/** Puts a code into a layer; reports what lies on something else. */
export type Put = (layer: LayerName, x: number, y: number, code: string | null) => void

/** Layers to be filled. The ground is pushed cell by cell, the rest is put in place. */
export function emptyLayers(height: number) {
  const empty = () => Array<string | null>(height * WIDTH).fill(null)
  const layers: Layers = { tiles: [], assets: empty(), assetsAbove: empty() }
  const faults: string[] = []
  const report = (x: number, y: number, fault: string) => faults.push(`row ${y}, column ${x}: ${fault}`)

  const put: Put = (layer, x, y, code) => {
    if (x < 0 || y < 0 || x >= WIDTH || y >= height || !code) return
    const i = y * WIDTH + x
    const { assets, assetsAbove } = layers
    // What stands behind moves back.
    if (layer === 'assetsAbove' && assetsAbove[i] && !assets[i]) {
      assets[i] = assetsAbove[i] ?? null
      assetsAbove[i] = null
    }
    if (layers[layer][i]) report(x, y, `${code} lies on ${layers[layer][i]}`)
    else layers[layer][i] = code
  }
  return { layers, faults, report, put }
}
export type Sheet = ReturnType<typeof emptyLayers>
