/*
 * Paints the winter ground: snow, trail, ice, a ravine and frosted cliffs. Trail and ice lay one
 * shared snowdrift over their finished floor, while the ravine is built from its depth upwards and
 * continues its wall in the cell below. The crags reuse registered cliff drawings with their
 * colours swapped. No name is taken from the import of `./cliffs`; it is there for what that
 * module does when it loads.
 */
import { moved, type Shape } from '../../drawing'
import { area, bar, CELL, cover, dash, dot, numbers, streak } from '../paint'
import { borders, clipped, inside, type Kind, laid, pathOf, region, surrounded } from './borders'
import { colours } from './colours'
import { drawingOf, lay } from './pieces'
import './cliffs'

// Snow, a trodden path, ice, a blue ravine, ledges of rock under snow.

const snow = { base: '#f1f7ff', light: '#ffffff', blue: '#d5e4f6', shadow: '#b4cbe9' }
const worn = { base: '#c9d9ee', dark: '#afc4e0', light: '#dfeafa' }
const ice = { base: '#a6dcf6', light: '#d8f3ff', dark: '#7fc3ea' }
const gorge = { deep: '#2c4c97', mist: '#4468b4', foot: '#3f63ad', wall: '#86c3ec', wallDark: '#5f9fd8', crack: '#4f88c6' }

const field = cover(snow.base)
const trodden = cover(worn.base) + dash(12, 20, 10, worn.light) + dash(38, 46, 9, worn.dark)
const frozen = cover(ice.base) + streak('M12 40L26 22M20 44L28 34M42 26L50 14', ice.light, 3.4)
const flake = (x: number, y: number) => streak(`M${x - 4} ${y}h8M${x} ${y - 4}v8`, snow.light, 2.4)

/**
 * Returns only the snow, without a floor, so the caller has to put its own ground in front of it
 * in the string.
 */
const drift = (corners: number, wave: number) => {
  const shape = region(corners, wave)
  return laid(shape, 9, snow.shadow, 0, 0.8) + laid(shape, 4, snow.blue) + laid(shape, 0, snow.base, 2, 1, snow.light)
}

const depth = cover(gorge.deep)
/**
 * Each row is tip x, tip y, half width and foot y. The first needle has its tip at 20 26 and its
 * foot from 11 to 29 at y 56; the lighter face ends at 19.1, and an oval in the colour of the
 * depth hides the straight foot.
 */
const needles =
  depth +
  numbers('20 26 9 56, 42 12 12 58')
    .map(
      ([x, top, width, foot]) =>
        area(`M${x - width} ${foot}L${x} ${top}L${x + width} ${foot}Z`, gorge.foot) +
        area(`M${x - width} ${foot}L${x} ${top}L${x - width * 0.1} ${foot}Z`, gorge.mist) +
        dot(x, foot, width + 2, 5, gorge.deep),
    )
    .join('')

/**
 * Odd positions, here 17, 27 and 41, take the crack colour, even ones the darker wall.
 */
const cracks = numbers('4 5, 17 3, 27 6, 41 3, 52 5')
  .map(([x, width]) => bar(x, -1, width, 66, x % 2 ? gorge.crack : gorge.wallDark, 2))
  .join('')
/**
 * The foot is the same outline 9 lower, painted first, so that a strip of it shows below the wall.
 * The id carries the corners of both cells, which gives each pair its own.
 */
const iceWall = (id: string, rim: Shape, drop: number) =>
  pathOf(moved(rim, 0, drop + 9), gorge.foot) + clipped(id, moved(rim, 0, drop), cover(gorge.wall) + cracks)

const WALL = 66
/** The far wall of the ravine is one cell high: it hangs down into the next row. `above`: the corners of the cell above. */
const gap = (corners: number, wave: number, above = 0) => {
  const shape = region(corners, wave)
  // The wall of the cell above, moved up by one cell so that it goes on where that cell stopped.
  // Its wave is worked out from the corners above; with 0 above, nothing hangs.
  const hanging = above ? iceWall(`under${above}${corners}`, surrounded(above, above % 3), WALL - CELL) : ''
  // With no corners of its own the cell has no rim: only the depth and what hangs into it.
  if (!corners) return depth + hanging
  const rim = laid(shape, 9, ice.light) + laid(shape, 0, snow.base, 3, 1, snow.light)
  // The hanging wall lies behind this cell's own wall, and the snowy rim goes over both.
  return depth + hanging + iceWall(`gorge${corners}${above}`, surrounded(corners, wave), WALL) + rim
}

/** By the corners outside of the cell above and of this cell. */
const hangingWalls: Record<string, string> = {
  '12 0': 'sn164S',
  '13 9': 'sn165S',
  '13 8': 'sn166S',
  '14 6': 'sn167S',
  '14 4': 'sn186S',
  '8 0': 'sn217S',
  '4 0': 'sn231S',
}
for (const [key, code] of Object.entries(hangingWalls)) {
  // The key `13 9` gives 13 above and 9 here, so the wave is 9 % 3 = 0.
  const [above = 0, corners = 0] = key.split(' ').map(Number)
  lay(code, () => gap(corners, corners % 3, above))
}

/** Cliffs of the meadow in the colours of the mountains. */
const frosted: readonly (readonly [summer: string, winter: string])[] = [
  [colours.grass, snow.base],
  [colours.grassDark, snow.shadow],
  ['#3d7f3c', '#7d9cc9'],
  [colours.stone, '#aebfdd'],
  [colours.stoneWarm, '#b9c8e2'],
  [colours.stoneLight, '#dfeafa'],
  [colours.stoneDark, '#8a9cc2'],
  [colours.gap, '#6478a6'],
]
/**
 * The cliff is looked up only when the inner function runs; its code must be laid by then or
 * `drawingOf` throws. The colours are replaced in the text one pair after another, so a winter
 * colour must not equal a summer colour further down the list, or it would be changed twice.
 */
const crag = (code: string) => () =>
  field + frosted.reduce((picture, [summer, winter]) => picture.replaceAll(summer, winter), drawingOf(code))
/**
 * The crags are exported as bare codes, so the shares are dropped.
 */
const codesOf = (shares: Kind['full']) => shares.map(([code]) => code)

export const cragTops = codesOf(
  inside('sn043S sn044S', [
    [crag('catmS'), 1],
    [crag('catmpS'), 1],
  ]),
)
export const cragFeet = codesOf(
  inside('sn058S sn059S sn060S', [
    [crag('cbm2S'), 1],
    [crag('cbm3S'), 1],
    [crag('cbm4S'), 1],
  ]),
)

export const snowField: Kind = {
  full: inside('sn007 sn008 sn009 sn023', [
    [field + dash(10, 16, 10, snow.light) + dash(40, 46, 9, snow.blue), 1],
    [field + dot(34, 36, 22, 9, snow.blue) + dot(32, 33, 21, 8, snow.light), 0.08],
    [field + streak('M14 40q9 -7 18 0t18 0', snow.blue), 0.07],
    [field + flake(18, 20) + flake(40, 30) + flake(28, 48), 0.05],
  ]),
}

/**
 * `under` hands on the codes of the cells into which a wall hangs, keyed by the corners above and
 * here.
 */
export const ravine: Kind = {
  full: inside('sn010S sn011S', [
    [depth, 1],
    [needles, 0.2],
  ]),
  edge: borders('sn012S sn013S sn014S sn015S sn026S sn027S sn028S sn029S sn030S sn031S sn042S sn061S', gap),
  under: hangingWalls,
}

export const iceField: Kind = {
  full: inside('sn138 sn140', [
    [frozen, 1],
    [cover(ice.base) + dot(32, 34, 20, 9, ice.dark, 0.6) + streak('M22 34L30 24', ice.light), 0.15],
  ]),
  edge: borders(
    'sn141 sn142 sn143 sn154 sn155 sn156 sn157 sn170 sn171 sn172 sn173 sn037',
    (corners, wave) => frozen + drift(corners, wave),
  ),
}

export const trail: Kind = {
  full: inside('sn000', [[trodden, 1]]),
  edge: borders(
    'sn001 sn002 sn003 sn004 sn005 sn006 sn016 sn018 sn020 sn021 sn022 sn032',
    (corners, wave) => trodden + drift(corners, wave),
  ),
}
