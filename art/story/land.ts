import { curve, ellipse, intersect, type Layer, mix, moved, polygon, rectangle, type Shape, subtract, unite } from '../drawing'
import { HEIGHT, type TreeColours, tree, WIDTH } from '../scenery/tools'

type Ground = { grass: string; light: string; rock: string; trees: TreeColours }
export const dayGround: Ground = {
  grass: '#8fd06c',
  light: '#b2e28a',
  rock: '#b4a3c4',
  trees: { leaf: '#74b95c', light: '#93cf76', trunk: '#a98a62' },
}
export const duskGround: Ground = {
  grass: '#86c184',
  light: '#b6dc90',
  rock: '#a98abb',
  trees: { leaf: '#6fae8b', light: '#a4d49a', trunk: '#8c6a94' },
}

/** Rock that hangs in the air, in facets from light to dark. Its upper edge runs from `left` to `right`. */
export function crag(on: Layer, left: number, right: number, top: number, depth: number, colour: string): void {
  const width = right - left
  const foot = (share: number) => top + depth * share
  const whole = curve([
    [left, top, 1],
    [right, top, 1],
    [right - width * 0.1, foot(0.34), 1],
    [right - width * 0.2, foot(0.42), 1],
    [right - width * 0.27, foot(0.74), 1],
    [left + width * 0.54, foot(1), 1],
    [left + width * 0.36, foot(0.66), 1],
    [left + width * 0.22, foot(0.56), 1],
    [left + width * 0.1, foot(0.28), 1],
  ])
  on.fill(whole, colour)
  for (const [from, to, lean, tone] of [
    [0.14, 0.3, 0.06, 0.16],
    [0.42, 0.5, 0.1, 0.1],
    [0.56, 0.74, -0.06, 0.22],
    [0.82, 1.02, -0.12, 0.32],
  ] as const) {
    const facet = polygon(
      [left + width * from, top],
      [left + width * to, top],
      [left + width * (to + lean), foot(1)],
      [left + width * (from + 1.7 * lean), foot(1)],
    )
    on.fill(intersect(whole, facet), mix(colour, '#4a2a80', tone))
  }
}

export function fall(on: Layer, x: number, top: number, width: number, height: number): void {
  on.fill(rectangle(x - width / 2, top, width, height, width / 3), '#a9dcf7').fill(
    rectangle(x - width * 0.22, top, width * 0.26, height * 0.94, 2),
    '#ffffff',
  )
  on.fill(
    unite(ellipse(x, top + height, width * 1.1, width * 0.5), ellipse(x - width * 0.7, top + height + 3, width * 0.7, width * 0.4)),
    '#ffffff',
    0.75,
  )
}

/** A small island in the air with two trees, about 200 wide at size 1. */
export function islet(on: Layer, x: number, y: number, size: number, { grass, light, rock, trees }: Ground, water = true): void {
  crag(on, x - 84 * size, x + 84 * size, y, 104 * size, rock)
  if (water) fall(on, x - 66 * size, y, 11 * size, 98 * size)
  const lawn = curve([
    [x - 100 * size, y - 2 * size],
    [x - 50 * size, y - 14 * size],
    [x + 52 * size, y - 15 * size],
    [x + 100 * size, y - 2 * size],
    [x + 52 * size, y + 13 * size],
    [x, y + 8 * size],
    [x - 54 * size, y + 14 * size],
  ])
  on.fill(lawn, grass).fill(subtract(lawn, moved(lawn, 0, 7 * size)), light)
  tree(on, x - 24 * size, y - 8 * size, 0.5 * size, trees)
  tree(on, x + 36 * size, y - 8 * size, 0.38 * size, trees)
}

/** A bank of clouds from edge to edge. Each swell is a place, a height above `y` and a width. */
export function bank(
  on: Layer,
  y: number,
  swells: readonly (readonly [x: number, up: number, half: number])[],
  colour: string,
  rim: string,
  edge = 16,
): void {
  const puff = (x: number, up: number, half: number) => ellipse(x, y + half * 0.5 - up, half, half * 0.72)
  const puffs = swells.flatMap(([x, up, half]) => [
    puff(x, up, half * 0.72),
    puff(x - half * 0.78, up * 0.3, half * 0.52),
    puff(x + half * 0.74, up * 0.45, half * 0.48),
  ])
  const all: Shape = unite(rectangle(-40, y, WIDTH + 80, HEIGHT), ...puffs)
  on.fill(all, rim).fill(intersect(all, moved(all, edge * 0.4, edge)), colour)
}

export function rays(on: Layer, x: number, y: number, count: number, opacity: number): void {
  for (let i = 0; i < count; i++) {
    const [from, to] = [(i / count) * Math.PI * 2, ((i + 0.46) / count) * Math.PI * 2]
    const far = (angle: number) => [x + Math.cos(angle) * 1900, y + Math.sin(angle) * 1900] as const
    on.fill(polygon([x, y], far(from), far(to)), '#ffffff', opacity)
  }
}

export function bird(on: Layer, x: number, y: number, size: number, colour: string): void {
  const wing = curve([
    [x - 18 * size, y - 5 * size, 1],
    [x - 8 * size, y - 8 * size],
    [x, y, 1],
    [x + 8 * size, y - 8 * size],
    [x + 18 * size, y - 5 * size, 1],
    [x + 8 * size, y - 3 * size],
    [x, y + 5 * size, 1],
    [x - 8 * size, y - 3 * size],
  ])
  on.fill(wing, colour)
}
