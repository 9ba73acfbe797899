/*
 * Draws the small things that stand on the maps, such as peaks, huts, water and trees, and
 * collects them under names in `landmarks`. They all share one signature: offsets are multiplied
 * by the size and added to x, y, so a thing grows around that point. For things that stand, y is
 * the foot; water, mist and the abyss spread around it. `peak`, `hut` and `crystals` take colours
 * and return such a function, while the last entries adapt the clouds and trees of the tools.
 * Within a landmark the order of the fills matters, because later ones cover earlier ones.
 */
import { curve, ellipse, intersect, type Layer, limb, mix, polygon, rectangle, type Shape, subtract, unite } from '../drawing'
import { arch, cloud, fir, flower, summerTree, tree } from './tools'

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
    // The shade is cut to the mountain's outline, so its polygon may be rough on the outside; only
    // its left edge, which runs down from the summit, is seen.
    on.fill(whole, stone).fill(
      intersect(whole, polygon([x, y - 80 * s], [x + 60 * s, y], [x + 4 * s, y], [x + 12 * s, y - 30 * s])),
      mix(stone, '#3b1d6e', 0.22),
    )
    // The cap is far wider and higher than the summit. Only its jagged lower edge, between 42 and
    // 54 above the foot, matters after the cut.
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

const hut =
  (roof: string): Landmark =>
  (on, x, y, s) => {
    on.fill(rectangle(x - 17 * s, y - 22 * s, 34 * s, 22 * s), '#fdeed2').fill(rectangle(x + 9 * s, y - 22 * s, 8 * s, 22 * s), '#e9cfa8')
    // The eaves reach 7 beyond the walls on each side and overlap their top by 3, so no gap opens
    // between wall and roof.
    on.fill(polygon([x - 24 * s, y - 19 * s], [x, y - 42 * s], [x + 24 * s, y - 19 * s]), roof).fill(
      polygon([x, y - 42 * s], [x + 24 * s, y - 19 * s], [x + 9 * s, y - 19 * s]),
      mix(roof, '#3b1d6e', 0.2),
    )
    on.fill(arch(x - 2 * s, y - 14 * s, 10 * s, 14 * s), '#8c5a40')
  }

const tower: Landmark = (on, x, y, s) => {
  on.fill(rectangle(x - 8 * s, y - 46 * s, 16 * s, 46 * s), '#e8e2f2').fill(rectangle(x + 2 * s, y - 46 * s, 6 * s, 46 * s), '#c9c0de')
  on.fill(polygon([x - 13 * s, y - 44 * s], [x, y - 70 * s], [x + 13 * s, y - 44 * s]), '#6f8fd8').fill(
    arch(x, y - 34 * s, 6 * s, 10 * s),
    '#7a6fa8',
  )
}

const isle: Landmark = (on, x, y, s) => {
  // The hanging rock goes first, and the turf then hides its upper edge. The turf's middle lies 6
  // above `y`, so something standing on the isle needs a `y` slightly smaller than the isle's.
  on.fill(
    curve([
      [x - 38 * s, y - 6 * s],
      [x + 38 * s, y - 6 * s],
      [x + 20 * s, y + 14 * s],
      [x + 4 * s, y + 34 * s, 1],
      [x - 16 * s, y + 16 * s],
    ]),
    '#a98a7a',
  )
  on.fill(ellipse(x, y - 6 * s, 40 * s, 12 * s), '#8fd06c').fill(ellipse(x - 6 * s, y - 9 * s, 28 * s, 7 * s), '#a8e085')
}

const lake: Landmark = (on, x, y, s) => {
  const water = curve([
    [x - 52 * s, y],
    [x - 26 * s, y - 20 * s],
    [x + 14 * s, y - 16 * s],
    [x + 52 * s, y - 6 * s],
    [x + 34 * s, y + 18 * s],
    [x - 22 * s, y + 18 * s],
  ])
  // The shore is a line along the outline. The water is filled afterwards and covers the part of
  // the line that falls inside.
  on.line(water, 7 * s, '#f0dca0').fill(water, '#5fb4ea')
  for (const [dx, dy] of [
    [-22, -4],
    [10, 4],
    [24, -6],
  ] as const)
    on.fill(limb([x + (dx - 9) * s, y + dy * s, 1.4 * s], [x + (dx + 9) * s, y + dy * s, 1.4 * s]), '#c6ecff')
}

const river: Landmark = (on, x, y, s) => {
  // Far wider than the other landmarks: at size 0.98 its ends are 215.6 apart, just over the 211
  // of one area on the trap map, so it crosses the whole area.
  const water = limb(
    [x - 110 * s, y - 20 * s, 10 * s],
    [x - 50 * s, y + 10 * s, 13 * s],
    [x, y - 8 * s, 13 * s],
    [x + 54 * s, y + 14 * s, 13 * s],
    [x + 110 * s, y - 4 * s, 10 * s],
  )
  on.line(water, 6 * s, '#f0dca0').fill(water, '#5fb4ea')
  for (const [dx, dy] of [
    [-56, 4],
    [2, -8],
    [58, 10],
  ] as const)
    on.fill(limb([x + (dx - 9) * s, y + dy * s, 1.4 * s], [x + (dx + 9) * s, y + dy * s, 1.4 * s]), '#c6ecff')
}

const cliff: Landmark = (on, x, y, s) => {
  const face = curve([
    [x - 54 * s, y - 34 * s, 1],
    [x + 50 * s, y - 40 * s, 1],
    [x + 56 * s, y, 1],
    [x + 20 * s, y + 6 * s],
    [x - 20 * s, y],
    [x - 58 * s, y + 6 * s, 1],
  ])
  on.fill(face, '#bfae9e')
  // The dark clefts start at 36 above the foot, where the grass laid on afterwards hides their
  // blunt upper ends.
  for (const dx of [-34, -10, 14, 36])
    on.fill(polygon([x + dx * s, y - 36 * s], [x + (dx + 9) * s, y - 36 * s], [x + (dx + 5) * s, y + 2 * s]), '#a08e86')
  on.fill(
    curve([
      [x - 60 * s, y - 34 * s],
      [x - 10 * s, y - 46 * s],
      [x + 56 * s, y - 42 * s],
      [x + 40 * s, y - 32 * s],
      [x - 20 * s, y - 28 * s],
    ]),
    '#8fd06c',
  )
}

const waterfall: Landmark = (on, x, y, s) => {
  // Uses the cliff at the same place and size, so the water's offsets depend on its shape:
  // changing the height of the cliff means moving the water too.
  cliff(on, x, y, s)
  on.fill(rectangle(x - 12 * s, y - 38 * s, 24 * s, 46 * s), '#8fd3f7')
    .fill(rectangle(x - 5 * s, y - 36 * s, 4 * s, 42 * s), '#ffffff')
    .fill(rectangle(x + 5 * s, y - 36 * s, 3 * s, 36 * s), '#dff4ff')
  // The foam comes last and hides the straight lower end of the falling water.
  on.fill(ellipse(x, y + 8 * s, 26 * s, 7 * s), '#dff4ff')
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
  // United into one cloud, since two half-transparent puffs would show where they overlap.
  on.fill(unite(ellipse(x - 4 * s, y - 78 * s, 15 * s, 11 * s), ellipse(x + 12 * s, y - 90 * s, 19 * s, 13 * s)), '#efe6ee', 0.85)
  // The shade is a plain rectangle cut to the cone, so it follows the right slope.
  on.fill(cone, '#94778a').fill(intersect(cone, rectangle(x + 6 * s, y - 70 * s, 60 * s, 80 * s)), '#7a6078')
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

const cracks: Landmark = (on, x, y, s) => {
  for (const [dx, dy, reach] of [
    [-30, -8, 30],
    [16, 10, 36],
    [30, -20, 22],
  ] as const) {
    // The ends stay 0.5 thick at any size and so always run out to a point. The first crack goes
    // from -60 to 0 and is thickest at -30.
    const gap = limb(
      [x + (dx - reach) * s, y + (dy + 6) * s, 0.5],
      [x + dx * s, y + dy * s, 6 * s],
      [x + (dx + reach * 0.4) * s, y + (dy + 7) * s, 5 * s],
      [x + (dx + reach) * s, y + (dy - 2) * s, 0.5],
    )
    // The dark rim goes under the glow, as the shore does under the lake.
    on.line(gap, 5 * s, '#7a6078').fill(gap, '#ff8a4c')
  }
}

const cave: Landmark = (on, x, y, s) => {
  on.fill(
    curve([
      [x - 46 * s, y, 1],
      [x - 38 * s, y - 34 * s],
      [x, y - 54 * s],
      [x + 38 * s, y - 34 * s],
      [x + 46 * s, y, 1],
    ]),
    '#a596ac',
  )
  on.fill(arch(x, y - 34 * s, 40 * s, 34 * s), '#54406a').fill(ellipse(x, y - 3 * s, 13 * s, 5 * s), '#ff9a5c')
}

const crystals =
  (colour: string): Landmark =>
  (on, x, y, s) => {
    // The tallest crystal is last in the list so that it stands in front of the two at its sides.
    for (const [dx, height, half] of [
      [-18, 34, 8],
      [18, 30, 8],
      [0, 58, 11],
    ] as const) {
      // `top` is the tip; the shoulders lie 12 below it. At size 1 the middle crystal has its tip
      // 58 and its shoulders 46 above the foot. The left half is then painted over in a lighter
      // colour.
      const top = y - height * s
      on.fill(
        polygon(
          [x + (dx - half) * s, y],
          [x + (dx - half) * s, top + 12 * s],
          [x + dx * s, top],
          [x + (dx + half) * s, top + 12 * s],
          [x + (dx + half) * s, y],
        ),
        colour,
      )
      on.fill(
        polygon([x + (dx - half) * s, y], [x + (dx - half) * s, top + 12 * s], [x + dx * s, top], [x + dx * s, y]),
        mix(colour, '#ffffff', 0.45),
      )
    }
  }

const tent: Landmark = (on, x, y, s) => {
  on.fill(polygon([x - 28 * s, y], [x, y - 40 * s], [x + 28 * s, y]), '#f6e3c0')
  // The entrance and the right edge share one colour, which leaves two pale panels between the
  // stripes.
  on.fill(polygon([x, y - 40 * s], [x + 10 * s, y], [x - 10 * s, y]), '#e5685f').fill(
    polygon([x, y - 40 * s], [x + 28 * s, y], [x + 18 * s, y]),
    '#e5685f',
  )
}

const columns: Landmark = (on, x, y, s) => {
  for (const [dx, height] of [
    [-30, 44],
    [-4, 30],
    [24, 48],
  ] as const) {
    // The second rectangle starts at the middle of the shaft, so its right half lies in shade.
    on.fill(rectangle(x + (dx - 5) * s, y - height * s, 10 * s, height * s), '#f3ead6').fill(
      rectangle(x + dx * s, y - height * s, 5 * s, height * s),
      '#d9c9ac',
    )
    // Capital and base are 3 wider than the shaft on each side. The base reaches 1 below `y`.
    on.fill(rectangle(x + (dx - 8) * s, y - height * s, 16 * s, 5 * s), '#fff8e6').fill(
      rectangle(x + (dx - 8) * s, y - 4 * s, 16 * s, 5 * s),
      '#e4d6b8',
    )
  }
}

const hedge: Landmark = (on, x, y, s) => {
  for (const dx of [-34, 0, 34]) {
    const bush = unite(ellipse(x + dx * s, y - 16 * s, 15 * s, 22 * s), ellipse(x + (dx + 10) * s, y - 8 * s, 13 * s, 13 * s))
    // Taking a large ellipse, set to the right and lower, out of the bush leaves a lit rim at its
    // upper left.
    on.fill(bush, '#4a7a66').fill(subtract(bush, ellipse(x + (dx + 6) * s, y - 8 * s, 20 * s, 24 * s)), '#6a9c84')
  }
}

const windmill: Landmark = (on, x, y, s) => {
  on.fill(polygon([x - 14 * s, y], [x - 9 * s, y - 38 * s], [x + 9 * s, y - 38 * s], [x + 14 * s, y]), '#fdeed2').fill(
    polygon([x - 12 * s, y - 36 * s], [x, y - 50 * s], [x + 12 * s, y - 36 * s]),
    '#d9756a',
  )
  // The sails run from a hub 38 above the foot to points 24 above and below it, growing from 1.5
  // to 5. The defaults only satisfy the type checker, as each pair holds two numbers.
  const sails: Shape[] = [
    [-26, -62],
    [26, -62],
    [-26, -14],
    [26, -14],
  ].map(([dx = 0, dy = 0]) => limb([x, y - 38 * s, 1.5 * s], [x + dx * s, y + dy * s, 5 * s]))
  for (const sail of sails) on.fill(sail, '#b98a63')
}

const nest: Landmark = (on, x, y, s) => {
  // The egg comes before the nest, whose front rim then hides its lower part.
  on.fill(ellipse(x, y - 20 * s, 12 * s, 17 * s), '#f2a08a').fill(ellipse(x - 4 * s, y - 26 * s, 4 * s, 6 * s), '#ffd9c8')
  on.fill(
    curve([
      [x - 34 * s, y - 14 * s, 1],
      [x, y - 4 * s],
      [x + 34 * s, y - 14 * s, 1],
      [x + 22 * s, y + 6 * s],
      [x - 22 * s, y + 6 * s],
    ]),
    '#9a7058',
  )
}

const abyss: Landmark = (on, x, y, s) => {
  // Each ellipse is smaller and sits lower than the last. The steps are therefore broad at the far
  // rim (10 and 13) and narrow at the near one (2 and 3), which gives the hole its depth.
  on.fill(ellipse(x, y, 58 * s, 26 * s), '#8a7f9c')
    .fill(ellipse(x, y + 4 * s, 50 * s, 20 * s), '#5b4f7a')
    .fill(ellipse(x, y + 9 * s, 38 * s, 12 * s), '#3b3060')
}

const mist: Landmark = (on, x, y, s) => {
  for (const [dx, dy, half] of [
    [-30, 0, 62],
    [34, -18, 54],
    [14, 16, 66],
  ] as const)
    on.fill(ellipse(x + dx * s, y + dy * s, half * s, 8 * s), '#ffffff', 0.62)
}

const blooms: Landmark = (on, x, y, s) => {
  for (const [dx, dy, colour] of [
    [-34, 0, '#ffffff'],
    [-8, 10, '#ffb9d2'],
    [18, -4, '#ffe9a8'],
    [40, 10, '#ffffff'],
    [-20, -14, '#ffb9d2'],
  ] as const)
    flower(on, x + dx * s, y + dy * s, 4.5 * s, colour)
}

const crate: Landmark = (on, x, y, s) => {
  on.fill(rectangle(x - 15 * s, y - 24 * s, 30 * s, 24 * s, 2), '#c99a70')
    .fill(rectangle(x - 15 * s, y - 15 * s, 30 * s, 4 * s), '#a67c5e')
    .fill(polygon([x - 17 * s, y - 26 * s], [x + 15 * s, y - 34 * s], [x + 19 * s, y - 28 * s], [x - 14 * s, y - 20 * s]), '#dcb184')
}

/**
 * The palette for the dark trees, and also for the firs on the maps.
 */
const dark = { leaf: '#4f8f74', light: '#68a88c', trunk: '#7a6250' }
const blossoming = { leaf: '#f0a0c0', light: '#ffc2d8', trunk: '#a98a7a' }

/** What stands on the maps. */
export const landmarks = {
  snowPeak: peak('#a9a4c0', '#ffffff'),
  peak: peak('#b5a596', '#e6dccf'),
  volcano,
  cliff,
  waterfall,
  cave,
  cracks,
  abyss,
  lake,
  river,
  isle,
  crystals: crystals('#8fa8f0'),
  pinkCrystals: crystals('#f0a0d0'),
  hut: hut('#e5685f'),
  blueHut: hut('#6f9fd8'),
  tower,
  tent,
  columns,
  windmill,
  nest,
  crate,
  hedge,
  mist,
  blooms,
  // The tools draw on a larger scale, so these entries shrink the size first: a fir of size 1.2 on
  // a map is passed on as 0.408.
  cloud: (on, x, y, s) => cloud(on, x, y, s * 0.5, 0.9),
  tree: (on, x, y, s) => tree(on, x, y, s * 0.34, summerTree),
  darkTree: (on, x, y, s) => tree(on, x, y, s * 0.34, dark),
  blossomTree: (on, x, y, s) => tree(on, x, y, s * 0.34, blossoming),
  fir: (on, x, y, s) => fir(on, x, y, s * 0.34, dark),
} satisfies Record<string, Landmark>

/**
 * The names come from the object itself. `satisfies` checks the entries without widening the keys
 * to `string`, so a misspelt name in a map fails to compile.
 */
export type LandmarkName = keyof typeof landmarks
