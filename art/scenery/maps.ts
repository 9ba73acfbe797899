/*
 * Paints the two maps of the game from tables of places. The trap map is a grid: each area gets a
 * patch of ground and then its landmarks, placed from the middle of its cell. The school map is
 * one landscape whose schools and gates are given in percent, because the rings laid over it use
 * the same numbers. Both look up landmarks by name, and both paint the ground first and what
 * stands on it afterwards.
 */
import { curve, ellipse, type Knot, type Layer, limb, moved, type Shape, stroke } from '../drawing'
import { type LandmarkName, landmarks } from './landmarks'
import { drawSchool } from './schools'
import type { Scene } from './tools'

/**
 * The maps have a width of their own; the one the other scenes take from the tools does not apply
 * here.
 */
const WIDTH = 844

const grounds = {
  grass: '#a3d985',
  wood: '#86c07c',
  jungle: '#93c968',
  snow: '#eef4fa',
  rock: '#cfc4c8',
  dry: '#ecd797',
  ash: '#b5a0ac',
  sky: '#cbe8f6',
  dusk: '#a9b0cc',
}

/** Something that stands on a map: what, where (from the middle of its area), how large. */
type Thing = readonly [what: LandmarkName, x: number, y: number, size?: number]
/**
 * The ground comes first and any number of things after it. Things are painted in the order given,
 * so those in front belong at the end.
 */
type Area = readonly [ground: keyof typeof grounds, ...things: Thing[]]

/** The areas where beasts are trapped, four to a row, in the order of their numbers. */
const areas: readonly Area[] = [
  ['sky', ['snowPeak', -44, 40, 1], ['snowPeak', 30, 46, 1.25], ['cloud', -50, -30, 0.9], ['cloud', 54, -36, 0.7]],
  ['snow', ['snowPeak', -64, 36, 1.1], ['snowPeak', 62, 36, 1.1], ['fir', -6, 46, 0.9], ['fir', 18, 54, 0.7]],
  ['rock', ['peak', -60, 40, 1], ['snowPeak', 0, 48, 1.35], ['peak', 60, 44, 1.05]],
  ['snow', ['snowPeak', 10, 50, 1.5], ['fir', -66, 50, 0.9], ['fir', 78, 54, 0.8]],
  ['wood', ['tree', -60, 50, 2], ['tree', 4, 30, 2.3], ['tree', 62, 54, 1.9], ['cloud', -20, 46, 0.6]],
  ['grass', ['blooms', -30, 30, 1.2], ['blooms', 50, -10, 1], ['tree', 70, 50, 0.9], ['blooms', -54, -26, 0.9]],
  ['grass', ['hut', 4, 30, 1.4], ['tree', -58, 34, 1.1], ['tree', 62, 24, 1], ['blooms', 10, 48, 0.7]],
  ['dry', ['crate', 40, 20, 0.9], ['tree', -56, 14, 1], ['tree', -20, 44, 0.8], ['peak', 70, -4, 0.6]],
  ['wood', ['darkTree', -70, 20, 1.2], ['tree', -30, 46, 1.3], ['darkTree', 14, 16, 1.2], ['tree', 52, 48, 1.3], ['darkTree', 84, 18, 1]],
  ['wood', ['fir', -66, 38, 1.2], ['fir', -28, 20, 1.1], ['fir', 14, 48, 1.3], ['fir', 52, 22, 1.1], ['fir', 82, 48, 1]],
  ['grass', ['lake', 0, 12, 1.35], ['crystals', -64, 44, 0.7], ['crystals', 70, 36, 0.6]],
  ['dry', ['cliff', 0, 44, 1.5], ['tent', -30, -2, 0.9], ['tent', 30, -4, 0.9]],
  ['ash', ['cave', -24, 40, 1.2], ['cracks', 56, 16, 0.9], ['cave', 66, -8, 0.5]],
  ['jungle', ['river', 0, 10, 0.98], ['tree', -60, 56, 1], ['tree', 50, -14, 1]],
  ['dry', ['columns', -36, 30, 1.1], ['columns', 46, 36, 1.1]],
  ['sky', ['isle', -34, 22, 1.1], ['tower', -34, 14, 0.9], ['isle', 48, -2, 0.9], ['tower', 48, -10, 0.8], ['cloud', 20, 46, 0.8]],
  ['dusk', ['hedge', -46, 8, 1], ['hedge', 40, 20, 1.1], ['hedge', -20, 50, 1]],
  ['wood', ['crate', -30, 18, 1.1], ['crate', 40, 42, 0.8], ['fir', 70, 18, 1], ['fir', -76, 40, 1]],
  ['jungle', ['river', 0, -4, 0.98], ['tree', 68, 50, 0.9], ['tree', -66, 46, 1.1]],
  ['sky', ['isle', -50, -8, 0.9], ['isle', 20, 26, 1.2], ['isle', 70, -24, 0.7], ['cloud', -44, 44, 0.7]],
  ['wood', ['tree', -56, 30, 1.4], ['darkTree', -10, 46, 1.3], ['tree', 50, 26, 1.2]],
  ['jungle', ['waterfall', -42, 26, 1], ['hut', 40, 14, 0.9], ['blueHut', 66, 46, 0.9]],
  ['jungle', ['waterfall', 0, 24, 1.25], ['blossomTree', -76, 46, 1], ['blossomTree', 74, 44, 1]],
  ['dusk', ['snowPeak', 4, 40, 1.35], ['mist', 0, 36, 1]],
  ['grass', ['cliff', -20, 46, 1.3], ['windmill', -10, 0, 1]],
  ['ash', ['volcano', -30, 36, 1.1], ['hut', 48, 18, 0.8], ['hut', 72, 44, 0.9]],
  ['dry', ['blooms', -40, 10, 1], ['mist', 0, 10, 1.05], ['tree', 66, 30, 0.8]],
  ['dusk', ['blueHut', -46, 16, 1], ['hut', 4, 36, 1], ['blueHut', 56, 10, 1], ['mist', 0, 34, 1]],
  ['rock', ['crystals', -50, 38, 1.2], ['pinkCrystals', 10, 30, 1.4], ['crystals', 64, 44, 1]],
  ['ash', ['cracks', -40, -6, 1.1], ['cracks', 30, 26, 1.3], ['cracks', 58, -26, 0.7]],
  ['grass', ['cliff', 30, 42, 1], ['tree', -56, 20, 1], ['tree', -26, 46, 1.1], ['blooms', 20, -22, 0.8]],
  ['rock', ['nest', -20, 34, 1.3], ['peak', 58, 30, 1], ['nest', 20, -14, 0.6]],
  ['rock', ['cliff', -40, 6, 1], ['cliff', 36, 26, 1.1], ['cliff', -24, 54, 1]],
  ['snow', ['peak', -46, 40, 1], ['snowPeak', 20, 44, 1.1], ['fir', 78, 46, 0.9]],
  ['sky', ['cliff', -46, 30, 1.2], ['cloud', 40, 6, 0.9], ['cloud', 60, 44, 1.1]],
  ['dusk', ['abyss', 0, 14, 1.35], ['peak', -76, 0, 0.6], ['peak', 80, 4, 0.6]],
]

/**
 * The number of areas has to be a multiple of this, or `ROWS` would be a fraction and the cells
 * would no longer match the grid. Now 36 areas make 9 rows, and a cell is 211 by 130.
 */
const COLUMNS = 4
const ROWS = areas.length / COLUMNS
const TRAP_HEIGHT = 1170

/** An uneven patch that reaches a little into the neighbouring areas. */
function patch(x: number, y: number, halfWidth: number, halfHeight: number, seed: number): Shape {
  // Eleven knots around the middle, each pushed out by a factor between 1.12 and about 1.26 that
  // depends on the seed, so neighbouring patches differ in outline. For seed 1 the first knot has
  // 1.12 + 4 / 9 * 0.16, about 1.19, which puts it 125.7 from the middle when the half width is
  // 105.5.
  const knots = Array.from({ length: 11 }, (_, i): Knot => {
    const angle = (i / 11) * Math.PI * 2
    const reach = 1.12 + (((i * 7 + seed * 13) % 9) / 9) * 0.16
    // A rounded rectangle rather than an ellipse, so that no corner is left bare.
    const square = Math.min(1 / Math.max(Math.abs(Math.cos(angle)), 0.01), 1 / Math.max(Math.abs(Math.sin(angle)), 0.01))
    // `square` is 1 along the axes and would reach 1.41 at the diagonals; the limit of 1.3 rounds
    // the corners off. The 0.01 above keeps the division from running to infinity where a sine or
    // cosine is 0.
    return [
      x + Math.cos(angle) * halfWidth * reach * Math.min(square, 1.3),
      y + Math.sin(angle) * halfHeight * reach * Math.min(square, 1.3),
    ]
  })
  return curve(knots)
}

const trapMap: Scene = {
  name: 'mapDarkTrap',
  width: WIDTH,
  height: TRAP_HEIGHT,
  back: [
    [0, '#bfe0f2'],
    [1, '#a3d985'],
  ],
  draw: on => {
    const [width, height] = [WIDTH / COLUMNS, TRAP_HEIGHT / ROWS]
    // Column from the remainder, row from the quotient. Area 5 lies in the second column of the
    // second row, with its middle at 316.5, 195.
    const middle = (i: number) => [((i % COLUMNS) + 0.5) * width, (Math.floor(i / COLUMNS) + 0.5) * height] as const
    // All patches are laid before any landmark. They reach into neighbouring cells, so painting
    // area by area would cover things that already stand there.
    areas.forEach(([ground], i) => {
      const [x, y] = middle(i)
      on.fill(patch(x, y, width / 2, height / 2, i), grounds[ground])
    })
    areas.forEach(([, ...things], i) => {
      const [x, y] = middle(i)
      // A thing without a size gets 1.
      for (const [what, dx, dy, size = 1] of things) landmarks[what](on, x + dx, y + dy, size)
    })
  },
}

/** Middles of the rings that the school ladder lays over its map, in percent: nine grades, then six stretches of the road. */
const grades = [
  [64, 17],
  [46.5, 18.3],
  [49.5, 27],
  [16, 35],
  [30.5, 43],
  [30.5, 52.5],
  [71, 43.5],
  [82, 35.4],
  [83, 26],
] as const
/**
 * The order follows the rings, and the path below runs through the places in the same order.
 */
const road = [
  [31.5, 59.8],
  [43.5, 66.3],
  [80.8, 64.3],
  [90, 57.8],
  [65, 72.3],
  [18, 73.3],
] as const
const SCHOOL_HEIGHT = 1200

/**
 * From percent to the map's own units: 50, 50 becomes 422, 600.
 */
const place = ([x, y]: readonly [number, number]): [x: number, y: number] => [(x / 100) * WIDTH, (y / 100) * SCHOOL_HEIGHT]

/** A trodden path through some places. */
function path(on: Layer, places: readonly (readonly [number, number])[], colour: string, edge: string): void {
  const line = stroke(...places.map(place))
  // The edge is 6 wider and 3 lower than the path, so it shows 6 below a level stretch and nothing
  // above it.
  on.line(moved(line, 0, 3), 30, edge).line(line, 24, colour)
}

/** The valley of the Institution, in the evening: what lies over it has to stand out. */
const schoolMap: Scene = {
  name: 'mapDark',
  width: WIDTH,
  height: SCHOOL_HEIGHT,
  back: [
    [0, '#5f83c4'],
    [1, '#3f66a8'],
  ],
  draw: on => {
    // The outline runs beyond both sides of the map, to -40 and 890, so the shore is only seen at
    // the top and the bottom.
    const coast = curve([
      [-40, 110],
      [180, 84],
      [430, 100],
      [660, 78],
      [890, 110],
      [890, 560],
      [880, 900],
      [760, 985],
      [560, 940],
      [380, 990],
      [180, 950],
      [60, 1000],
      [-40, 940],
      [-40, 500],
    ])
    // Two lowered copies lie under the land. Along the lower shore they show as 12 of sand and
    // then 10 of darker water.
    on.fill(moved(coast, 0, 22), '#4f78b8')
      .fill(moved(coast, 0, 12), '#c4ab84')
      .fill(coast, '#6fa67a')
    for (const [x, y, halfWidth, halfHeight, colour] of [
      [170, 260, 220, 130, '#7db386'],
      [640, 300, 230, 120, '#7db386'],
      [420, 560, 260, 90, '#79ae7c'],
      [200, 800, 240, 110, '#8fae74'],
      [660, 800, 220, 120, '#8fae74'],
    ] as const)
      on.fill(ellipse(x, y, halfWidth, halfHeight), colour)
    const stream = limb(
      [844, 470, 16],
      [700, 490, 15],
      [560, 470, 15],
      [470, 500, 14],
      [452, 600, 14],
      [330, 660, 14],
      [170, 664, 15],
      [-20, 690, 17],
    )
    on.line(stream, 8, '#c4ab84').fill(stream, '#5f92cc')
    // The paths are laid after the stream and so cross over it. All three start or end at the
    // sixth grade, where the climb, the upper grades and the road meet.
    path(on, [grades[0], grades[1], grades[2], grades[3], grades[4], grades[5]], '#d9c79a', '#a8966f')
    // The extra point has no ring; it only bends the path. The road below has two of the same
    // kind.
    path(on, [grades[5], [50, 50], grades[6], grades[7], grades[8]], '#d9c79a', '#a8966f')
    path(on, [grades[5], ...road.slice(0, 4), [88, 66], road[4], [42, 76], road[5]], '#e0b58a', '#a87f66')
    // Unlike in the areas, these positions count from the corner of the whole map. They are
    // painted before the schools and gates, which cover them where they meet.
    const things: readonly Thing[] = [
      ['snowPeak', 70, 190, 1.4],
      ['snowPeak', 170, 176, 1.1],
      ['peak', 740, 172, 1.2],
      ['snowPeak', 800, 190, 1.3],
      ['peak', 260, 190, 0.8],
      ['fir', 60, 300, 1.3],
      ['fir', 100, 320, 1.1],
      ['fir', 250, 350, 1.1],
      ['fir', 300, 290, 1],
      ['tree', 560, 350, 1.2],
      ['tree', 600, 380, 1],
      ['tree', 470, 430, 1.1],
      ['darkTree', 400, 520, 1.1],
      ['tree', 560, 560, 1.1],
      ['darkTree', 690, 620, 1.2],
      ['darkTree', 60, 600, 1.2],
      ['tree', 110, 560, 1],
      ['fir', 480, 720, 1.1],
      ['fir', 520, 740, 1],
      ['columns', 600, 760, 0.8],
      ['crystals', 300, 860, 0.9],
      ['pinkCrystals', 770, 900, 1],
      ['cliff', 300, 1000, 1.1],
      ['fir', 90, 960, 1],
      ['fir', 690, 940, 1.1],
    ]
    for (const [what, x, y, size = 1] of things) landmarks[what](on, x, y, size)
    // Inside each ring stands a school, or a gate of the road.
    grades.forEach((grade, i) => {
      const [x, y] = place(grade)
      // A patch of lighter ground under the school, whose foot lies 26 below the middle of the
      // ring.
      on.fill(ellipse(x, y + 24, 44, 14), '#8fc48a')
      // The index chooses the school, so the order of `grades` decides which one stands where.
      drawSchool(on, i, x, y + 26)
    })
    for (const stretch of road) {
      const [x, y] = place(stretch)
      // The same sandy colour as the path, so that the gate seems to stand on a widened part of
      // the road.
      on.fill(ellipse(x, y + 16, 36, 13), '#d9c79a')
      landmarks.columns(on, x + 2, y + 20, 0.85)
    }
    // The Director's island.
    on.fill(ellipse(422, 1116, 150, 40), '#c4ab84').fill(ellipse(422, 1108, 146, 36), '#6fa67a')
    // The three towers share one foot line on the island, and the middle one is half as large
    // again.
    for (const [x, size] of [
      [372, 1],
      [472, 1],
      [422, 1.5],
    ] as const)
      landmarks.tower(on, x, 1112, size)
    // Short strokes of light on the water around the island: each rises 5 in the middle and is 52
    // long.
    for (const [x, y] of [
      [120, 1090],
      [700, 1080],
      [250, 1160],
      [610, 1164],
    ] as const)
      on.fill(limb([x - 26, y, 2], [x, y - 5, 2.5], [x + 26, y, 2]), '#8fb8e6')
  },
}

export const maps: readonly Scene[] = [trapMap, schoolMap]
