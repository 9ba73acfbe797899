import type { Shape } from '../../platform/vector'

export const COLUMNS = 4
export const ROWS = 9
/** Of the map's picture: its height for a width of 1. */
export const MAP_SHAPE = 1331 / 960

export const placeOf = (area: number) => ({ row: Math.floor(area / COLUMNS), column: area % COLUMNS })

/** The grid on which the clouds are drawn. */
export const FIELD = { width: 200, height: (200 * COLUMNS * MAP_SHAPE) / ROWS }

const billow = (dx: number, dy: number) => {
  const radius = (Math.hypot(dx, dy) * 0.6).toFixed(1)
  return `a${radius} ${radius} 0 0 1 ${dx} ${dy}`
}
const [across, down] = [FIELD.width / 4, FIELD.height / 3]

function upperEdgeOf(area: number): string {
  const { row, column } = placeOf(area)
  return `M${column * FIELD.width} ${row * FIELD.height}${billow(across, 0).repeat(4)}`
}

/** One cloud over a field. Its edge billows outwards over the neighbours. */
const cloudOver = (area: number): string =>
  `${upperEdgeOf(area)}${billow(0, down).repeat(3)}${billow(-across, 0).repeat(4)}${billow(0, -down).repeat(3)}z`

/** Soft lines inside a cloud. */
function curlsOf(area: number): string {
  const { row, column } = placeOf(area)
  const [x, y] = [column * FIELD.width, row * FIELD.height]
  return `M${x + 34} ${y + 56}q2-20 22-18q8-18 34-14q26 2 30 16M${x + 92} ${y + 96}q4-20 24-18q10-12 28-8q16 2 18 18`
}

/** All clouds as one: the land shines through, and each row of them has a light upper edge. */
export function cloudShapes(areas: readonly number[]): Shape[] {
  return [
    { d: areas.map(cloudOver).join(''), fill: 'rgba(74,58,156,.8)' },
    { d: areas.map(upperEdgeOf).join(''), stroke: '#a493f2', strokeWidth: 3.4 },
    { d: areas.map(curlsOf).join(''), stroke: '#7f6cd6', strokeWidth: 3.4 },
  ]
}
