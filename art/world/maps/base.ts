import { way } from '../compile/cells'
import type { MapText } from '../compile/grid'

/** The empty field: what an unknown name gives, and the beginning of every new outdoor map. */
export const base: MapText = {
  name: 'base',
  land: 'valley',
  plan: Array(35)
    .fill(`${'.'.repeat(30)} |`)
    .join('\n'),
  data: { areaName: '', entrance: { ...way(1, 3, 'down'), to: null }, exit: way(34, 26, 'up') },
  animations: [],
  without: 'grf-E gp-E',
}
