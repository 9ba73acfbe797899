import type { Shape } from '../../platform/vector'

export const COLUMNS = 4
export const ROWS = 9
/** Of the map's picture: its height for a width of 1. */
export const MAP_SHAPE = 1331 / 960

export const placeOf = (area: number) => ({ row: Math.floor(area / COLUMNS), column: area % COLUMNS })

/** The grid on which the clouds are drawn. */
export const FIELD = { width: 200, height: (200 * COLUMNS * MAP_SHAPE) / ROWS }

/** One cloud over a field. Its edge billows outwards over the neighbours. */
function cloudOver(area: number, rise = 0): string {
  const { row, column } = placeOf(area)
  const billow = (dx: number, dy: number) => {
    const radius = (Math.hypot(dx, dy) * 0.6).toFixed(1)
    return `a${radius} ${radius} 0 0 1 ${dx} ${dy}`
  }
  const [across, down] = [FIELD.width / 4, FIELD.height / 3]
  const edges = [billow(across, 0).repeat(4), billow(0, down).repeat(3), billow(-across, 0).repeat(4), billow(0, -down).repeat(3)]
  return `M${column * FIELD.width} ${row * FIELD.height - rise}${edges.join('')}z`
}

/** Soft lines inside a cloud. */
function curlsOf(area: number): string {
  const { row, column } = placeOf(area)
  const [x, y] = [column * FIELD.width, row * FIELD.height]
  return `M${x + 34} ${y + 56}q2-20 22-18q8-18 34-14q26 2 30 16M${x + 92} ${y + 96}q4-20 24-18q10-12 28-8q16 2 18 18`
}

/** All clouds as one: their light upper edge, their body, and the lines in it. */
export function cloudShapes(areas: readonly number[]): Shape[] {
  return [
    { d: areas.map(area => cloudOver(area, 4)).join(''), fill: '#6a55b8' },
    { d: areas.map(area => cloudOver(area)).join(''), fill: '#3a2f7a' },
    { d: areas.map(curlsOf).join(''), stroke: '#4c4091', strokeWidth: 3.4 },
  ]
}
