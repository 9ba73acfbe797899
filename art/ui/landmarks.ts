/*
 * Paints small pieces of landscape that can be set anywhere at any size. The position is the foot
 * of the piece, upwards is negative, and each offset is multiplied by the size, so a piece grows
 * from where it stands. Shading and snow are cut from the outline they lie on, and later fills
 * cover earlier ones.
 */
import { curve, ellipse, intersect, type Layer, mix, polygon, rectangle, unite } from '../drawing'
import { arch, tree } from '../scenery/tools'

/** Draws something that is about 60 wide at size 1 and stands at x, y. */
type Landmark = (on: Layer, x: number, y: number, size: number) => void

const peak =
  (stone: string, snow: string): Landmark =>
  (on, x, y, s) => {
    const whole = curve([
      [x - 48 * s, y, 1],
      [x - 22 * s, y - 40 * s, 1],
      [x - 14 * s, y - 38 * s],
      [x, y - 74 * s, 1],
      [x + 16 * s, y - 44 * s, 1],
      [x + 24 * s, y - 46 * s],
      [x + 50 * s, y, 1],
    ])
    // The shade is a rough polygon on the right side; only its overlap with the mountain is
    // painted, so it needs no exact edge.
    on.fill(whole, stone).fill(
      intersect(whole, polygon([x, y - 80 * s], [x + 60 * s, y], [x + 4 * s, y], [x + 12 * s, y - 30 * s])),
      mix(stone, '#3b1d6e', 0.22),
    )
    // Only the jagged lower edge of this polygon is seen. Its top, at 90 above the foot, lies
    // beyond the summit at 74 and is cut away with the sides.
    const cap = polygon(
      [x - 60 * s, y - 90 * s],
      [x + 60 * s, y - 90 * s],
      [x + 22 * s, y - 46 * s],
      [x + 10 * s, y - 52 * s],
      [x + 2 * s, y - 42 * s],
      [x - 8 * s, y - 54 * s],
      [x - 20 * s, y - 44 * s],
    )
    on.fill(intersect(whole, cap), snow)
  }

const tower: Landmark = (on, x, y, s) => {
  on.fill(rectangle(x - 8 * s, y - 46 * s, 16 * s, 46 * s), '#e8e2f2').fill(rectangle(x + 2 * s, y - 46 * s, 6 * s, 46 * s), '#c9c0de')
  // The roof starts 2 below the top of the wall and juts out 5 on either side, so no gap opens
  // between them.
  on.fill(polygon([x - 13 * s, y - 44 * s], [x, y - 70 * s], [x + 13 * s, y - 44 * s]), '#6f8fd8').fill(
    arch(x, y - 34 * s, 6 * s, 10 * s),
    '#7a6fa8',
  )
}

const volcano: Landmark = (on, x, y, s) => {
  const cone = curve([
    [x - 56 * s, y, 1],
    [x - 28 * s, y - 34 * s],
    [x - 14 * s, y - 62 * s, 1],
    [x + 14 * s, y - 62 * s, 1],
    [x + 28 * s, y - 34 * s],
    [x + 56 * s, y, 1],
  ])
  on.fill(unite(ellipse(x - 4 * s, y - 78 * s, 15 * s, 11 * s), ellipse(x + 12 * s, y - 90 * s, 19 * s, 13 * s)), '#efe6ee', 0.85)
  on.fill(cone, '#94778a').fill(intersect(cone, rectangle(x + 6 * s, y - 70 * s, 60 * s, 80 * s)), '#7a6078')
  // The lava's upper edge matches the crater, 28 wide at 62 above the foot. It follows the shade
  // so that it glows evenly across it.
  on.fill(
    curve([
      [x - 14 * s, y - 62 * s, 1],
      [x + 14 * s, y - 62 * s, 1],
      [x + 12 * s, y - 40 * s],
      [x + 4 * s, y - 46 * s],
      [x - 2 * s, y - 24 * s],
      [x - 10 * s, y - 46 * s],
    ]),
    '#ff8a4c',
  )
}

const mist: Landmark = (on, x, y, s) => {
  // The third number is half the width: 62 makes a bank 124 wide. At size 1 the three together
  // reach from 92 left of x to 88 right of it.
  for (const [dx, dy, half] of [
    [-30, 0, 62],
    [34, -18, 54],
    [14, 16, 66],
  ] as const)
    on.fill(ellipse(x + dx * s, y + dy * s, half * s, 8 * s), '#ffffff', 0.62)
}

/** What stands in the views that beasts think of. */
export const landmarks = {
  snowPeak: peak('#a9a4c0', '#ffffff'),
  peak: peak('#b5a596', '#e6dccf'),
  volcano,
  tower,
  mist,
  // The shared tree has a scale of its own; size 1 here asks it for 0.34.
  tree: (on, x, y, s) => tree(on, x, y, s * 0.34),
} satisfies Record<string, Landmark>

/**
 * Because the table is checked with "satisfies" and not given a wide type, its keys stay known,
 * and this becomes a union of the exact names.
 */
export type LandmarkName = keyof typeof landmarks
