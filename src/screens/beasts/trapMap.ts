import type { Shape } from '../../platform/vector'

export const COLUMNS = 4
export const ROWS = 9
/** Of the map's picture: its height for a width of 1. */
export const MAP_SHAPE = 1170 / 844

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

/** Two puffs inside a cloud. */
function puffsOf(area: number): string {
  const { row, column } = placeOf(area)
  const puff = (x: number, y: number) =>
    `M${column * FIELD.width + x} ${row * FIELD.height + y}a11 11 0 0 1 -2 -21a17 17 0 0 1 28 -9a15 15 0 0 1 27 10a10 10 0 0 1 -1 20z`
  return puff(24, 50) + puff(128, 84)
}

/** All clouds as one: the land shines through, and each row of them has a light upper edge. */
export function cloudShapes(areas: readonly number[]): Shape[] {
  return [
    { d: areas.map(cloudOver).join(''), fill: 'rgba(62,48,138,.9)' },
    { d: areas.map(puffsOf).join(''), fill: 'rgba(122,104,214,.5)' },
    { d: areas.map(upperEdgeOf).join(''), stroke: '#9a88ee', strokeWidth: 2.6 },
  ]
}
