/*
 * Turns lists of names, places and sizes into drawings for a map. Reading a list gives entries
 * that hold a depth and a function that draws later; sorting by depth then settles what covers
 * what before anything is painted. A name is looked up first among the large things built here,
 * and otherwise taken from the world and set down by its foot. Either way the picture is built
 * around 0, 0 as its standing point, so one placement can shift and scale it.
 */
import { ellipse, intersect, type Layer, limb, mix, moved, polygon, subtract, unite } from '../drawing'
import { codesOf, things } from '../world/allThings'
import { wallFoot, wallTop } from '../world/ground/boulders'
import { colours } from '../world/ground/colours'
import { pieces } from '../world/ground/pieces'
import { waterfall } from '../world/ground/waterfall'
import { area, CELL, dot, numbers, outline, part, picture, placed, soft, tinted } from '../world/paint'
import { within } from './ground'

// What stands on the maps: the things of the world, and below them what only a map is large enough for.

const thingOf = (name: string) => {
  // The lookup can come back empty, so a misspelt name stops here with the name in the message.
  const thing = things[name]
  if (!thing) throw new Error(`nothing in the world is called ${name}`)
  return thing
}

/** A thing of the world with its upper left corner at 0, 0. */
export function wholeThing(name: string): string {
  const { draw } = thingOf(name)
  if (draw) return draw()
  const cells = codesOf(name)?.flatMap((row, y) =>
    row.map((code, x) => {
      const piece = code && pieces.get(code)
      if (!piece) return ''
      // The cut is 0.6 larger than a cell, so that neighbours overlap and no hairline shows
      // between them.
      const cell = part(piece.picture(), piece.x * CELL, piece.y * CELL, CELL + 0.6, CELL + 0.6)
      // The piece moves by a difference only: one from column 1 of its picture that is wanted in
      // column 3 goes 2 cells to the right.
      return placed(cell, (x - piece.x) * CELL, (y - piece.y) * CELL)
    }),
  )
  return cells?.join('') ?? ''
}

function onItsFeet(name: string): string {
  const { mask } = thingOf(name)
  // Rows of the mask may differ in length, so the widest one decides. The bottom row ends 12 below
  // 0, which puts the standing point slightly inside the foot.
  const width = Math.max(...mask.map(row => row.length)) * CELL
  return placed(wholeThing(name), -width / 2, 12 - mask.length * CELL)
}

/** A crown of leaves over its trunk. */
const tree = (trunk: string, crown: string) => placed(wholeThing(trunk), -96, -116) + placed(wholeThing(crown), -160, -272)

/**
 * The caps start at -400, far above either peak, because mountain cuts them to the whole form;
 * only their lower zigzag shows, as the snow line.
 */
const broad = {
  whole: '-176 0!, -150 -52, -104 -104, -84 -120!, -56 -190, 0 -296!, 46 -206, 70 -160!, 112 -110, 150 -48, 178 0!, 0 8',
  cap: '-200 -400!, 200 -400!, 120 -150!, 74 -176!, 52 -146!, 28 -188!, 4 -140!, -22 -186!, -44 -150!, -70 -176!, -110 -150!',
}
/** It leans to the left. */
const pointed = {
  whole: '-112 0!, -118 -90, -96 -190, -38 -300!, -4 -214, 60 -120, 112 0!, 0 8',
  cap: '-200 -400!, 100 -400!, 60 -176!, 18 -200!, -8 -160!, -36 -204!, -62 -168!, -110 -190!',
}

/** One rounded mass, lit from the upper left. */
const mountain = (stone: string, snow: string, form = broad) =>
  dot(0, 0, 190, 20, '#3a3560', 0.25) +
  picture(on => {
    const whole = outline(form.whole)
    const dark = mix(stone, '#3b1d6e', 0.26)
    soft(on, whole, stone, { shadow: null, rim: 0 })
    // The shaded side begins at a jagged ridge. The shade on the snow uses the same points 8 -400
    // and 30 -210, so both meet along one ridge and have to change together.
    on.fill(intersect(whole, outline('8 -400!, 30 -210!, -6 -150!, 40 -90!, 10 -40!, 30 20!, 300 20!, 300 -400!')), dark)
    on.fill(intersect(whole, outline('-120 -60, -88 -110, -70 -96!, -80 -40, -110 -20')), mix(stone, '#ffffff', 0.28))
    on.fill(intersect(whole, outline('60 -110, 92 -60, 86 -20, 64 -54')), mix(dark, '#3b1d6e', 0.2))
    const cap = intersect(whole, outline(form.cap))
    on.fill(cap, snow)
    on.fill(intersect(cap, polygon([8, -400], [30, -210], [10, -150], [300, -100], [300, -400])), mix(snow, '#7d9cc9', 0.42))
    on.line(whole, 3.2, mix(stone, '#3b1d6e', 0.5))
  })

const volcano = () =>
  dot(0, 0, 190, 20, '#2a1a3a', 0.35) +
  picture(on => {
    on.fill(unite(ellipse(-18, -262, 44, 34), ellipse(30, -292, 56, 42), ellipse(-8, -330, 40, 32)), '#d9cfe0')
    on.fill(unite(ellipse(-26, -272, 30, 20), ellipse(22, -306, 38, 26)), '#f3eef6')
    const whole = outline('-180 0!, -120 -76, -74 -170, -54 -226!, -20 -214, 20 -214, 54 -226!, 74 -170, 120 -76, 180 0!, 0 8')
    soft(on, whole, '#b06a5a', { shadow: [44, 0], rim: 5 })
    // The lava starts at -240, above the crater's rim, and is cut to the cone, so its upper edge
    // follows the rim.
    const lava = outline('-60 -240!, 60 -240!, 62 -176, 40 -120, 26 -170, 8 -70, -12 -150, -30 -110, -54 -170')
    on.fill(intersect(whole, lava), '#ff8a2e')
    on.fill(intersect(whole, outline('-44 -240!, 44 -240!, 38 -190, 8 -150, -30 -180')), '#ffd35c')
    on.line(whole, 3.2, '#5d2a4a')
  })

/** A wall of boulders with turf on top: the edge of a plateau, so many cells wide. */
function ledge(cells: number): string {
  const width = cells * CELL
  const columns = Array.from({ length: cells }, (_, i) => i)
  const stones = columns.map(i => placed(wallTop(8, i) + placed(wallFoot(i), 0, CELL), i * CELL, 0)).join('')
  const face = outline(`10 0!, ${width - 10} 0!, ${width - 2} 50, ${width - 10} 100!, ${width / 2} 102, 12 98!, 4 46`)
  // The doubled list serves only as a count, two blades to a cell. Each blade goes 18 and then 14
  // to the left and returns to its height, so 4 cells give 8 blades and 256 units along a level
  // edge.
  const blades = [...columns, ...columns].map((_, i) => `q-8 ${18 + (i % 3) * 5} -18 ${i % 2 ? 8 : 4}t-14 -${i % 2 ? 8 : 4}`).join('')
  const turf = `M-4 8C${width * 0.12} -76 ${width * 0.88} -76 ${width + 4} 8${blades}Z`
  const shadow = dot(width / 2, 100, width / 2, 14, '#2c5a34', 0.3)
  // The dark turf, 6 lower, shows as a rim under the bright one. The last shift brings the middle
  // of the wall's foot to 0, 0.
  return placed(shadow + within(face, stones) + placed(area(turf, colours.grassDark), 0, 6) + area(turf, colours.grass), -width / 2, -100)
}

const grassy: Record<'rock' | 'light' | 'under' | 'top' | 'middle', string> = {
  rock: '#b98a5c',
  light: '#cfa272',
  under: colours.grassDark,
  top: colours.grass,
  middle: colours.grassLight,
}
const marble = { rock: '#c3bbd8', light: '#dcd6ea', under: '#a096c2', top: '#fdfcff', middle: '#ebe7f2' }

/** An island in the air, its ground at 0, 0. */
const isle = (half: number, { rock, light, under, top, middle } = grassy) =>
  picture(on => {
    // Widths are shares of half, depths are plain units: -.7 becomes -77 for a half of 110, while
    // the tip stays 150 deep for every size.
    const form = '-1 -6, -.7 44, -.36 66!, -.2 116, 0 150!, .2 84!, .5 70, .8 36, 1 -6'
    const whole = outline(form, 0, 0, half, 1)
    soft(on, whole, rock, { shadow: [half * 0.32, 10], rim: 0 })
    on.fill(intersect(whole, outline('-.5 10, -.3 60, -.56 40', 0, 0, half, 1)), light)
    const ground = ellipse(0, 0, half * 1.05, 30)
    on.fill(moved(ground, 0, 9), under).fill(ground, top)
    on.fill(ellipse(-half * 0.16, -6, half * 0.7, 16), middle)
  })

function crack(on: Layer, x: number, y: number, reach: number, turn: number): void {
  // The numbers -90 -70 130 24 give a crack from -220 -46 to 40 -94, thin at both ends. A negative
  // turn tilts it the other way.
  const gap = limb(
    [x - reach, y + turn, 0.5],
    [x - reach * 0.3, y - turn * 0.4, 17],
    [x + reach * 0.3, y + turn * 0.7, 15],
    [x + reach, y - turn, 0.5],
  )
  on.line(gap, 22, '#4d3a58')
    .line(moved(gap, 0, 3), 9, '#e5583f')
    .fill(gap, '#ff8a2e')
  on.fill(limb([x - reach * 0.6, y + turn * 0.6, 0.5], [x, y + turn * 0.3, 5], [x + reach * 0.6, y, 0.5]), '#ffd35c')
}
const lavaCracks = () =>
  picture(on => {
    for (const [x, y, reach, turn] of numbers('-90 -70 130 24, 40 -10 170 -20, 120 -110 100 14')) crack(on, x, y, reach, turn)
  })

const abyss = () =>
  picture(on => {
    const hole = outline('-210 -60, -120 -128, 10 -138, 150 -120, 214 -56, 150 6, 20 22, -130 6')
    // The hole minus a copy of itself moved down leaves a strip along its upper edge.
    const farWall = (depth: number) => intersect(subtract(hole, moved(hole, 0, depth)), hole)
    // The deeper strip comes first; the one of 24 then covers its upper part. In the other order
    // the lighter tone would vanish.
    on.line(hole, 22, '#ab958f').fill(hole, '#1d1440').fill(farWall(46), '#7a6a94').fill(farWall(24), '#9a89a8')
    for (const [x, y, radius] of numbers('-70 -34 60, 40 -22 80, 110 -44 44'))
      on.fill(intersect(ellipse(x, y, radius, 12), hole), '#5b4a9c', 0.7)
    for (const [x, y] of numbers('-30 -62, 70 -54, 10 -18, 120 -74')) on.fill(ellipse(x, y, 4), '#ffe08a')
  })

const drawings: Readonly<Record<string, () => string>> = {
  oak: () => tree('trunkRoots', 'oakCrown'),
  flowerOak: () => tree('trunkFlowers', 'oakCrown'),
  tallOak: () => tree('trunkMushrooms', 'tallCrown'),
  peak: () => mountain('#9d97bd', '#ffffff'),
  brownPeak: () => mountain('#b79c8e', '#fff6e8'),
  darkPeak: () => mountain('#6f7aa6', '#dfe8fa'),
  fang: () => mountain('#b7a79f', '#ffffff', pointed),
  volcano,
  ledge4: () => ledge(4),
  ledge6: () => ledge(6),
  waterfall: () => placed(waterfall(2), -64, -150),
  isle: () => isle(110),
  smallIsle: () => isle(70),
  marbleIsle: () => isle(190, marble),
  lavaCracks,
  abyss,
  bigNest: () => placed(wholeThing('nest'), -122, -209, 1.9),
}

/** Something on a map: the point at which it stands, and the point that says what it hides. */
export type Standing = { depth: number; draw: () => string }

/** A list of things by name, place and size: `standing('cabin -32 36 .27, firTree 28 8 .2')`. */
export const standing = (list: string, fromX = 0, fromY = 0): Standing[] =>
  tinted(list).map(([name, x, y, size]) => ({
    // What stands on a ledge stands before it.
    depth: fromY + y - (name.startsWith('ledge') ? 40 : 0),
    // An unknown name throws here, while drawing, and not when the list is read.
    draw: () => placed((drawings[name] ?? (() => onItsFeet(name)))(), fromX + x, fromY + y, size),
  }))

/**
 * Sorts a copy, because the list is readonly. A smaller depth lies farther up the map and is drawn
 * first; equal depths keep their listed order. A ledge at 40 sorts as 0, so a tent at 10 still
 * covers it.
 */
export const inOrder = (things: readonly Standing[]): string =>
  [...things]
    .sort((one, other) => one.depth - other.depth)
    .map(({ draw }) => draw())
    .join('')
