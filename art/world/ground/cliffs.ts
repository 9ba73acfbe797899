import { area, bar, CELL, cover, flipped, numbers, part, placed } from '../paint'
import { boulder, wallFoot, wallTop } from './boulders'
import { colours } from './colours'
import { tuft } from './marks'
import { lay, layAll } from './pieces'

// Cliffs: grass hangs over boulders, each piece differently. A ledge is two rows high, runs out into the meadow at its ends
// or turns into a wall that runs north and south.

const grass = cover(colours.grass)
const SHADE = '#3d7f3c'

/** Turf that ends on a wall: its shadow, its dark lip, the grass. */
const hung = (path: string, x = 0, steps: readonly [number, number] = [9, 4]) =>
  placed(area(path, '#5d3440', 'fill-opacity=".25"'), x * steps[0], steps[0]) +
  placed(area(path, colours.grassDark), x * steps[1], steps[1]) +
  area(path, colours.grass)

// ---- the ledge

const hems = [
  'C60 20 58 30 48 31S38 17 30 16S18 27 10 25S4 20 -2 20',
  'C60 20 57 14 48 15S36 34 27 34S14 18 8 18S2 20 -2 20',
  'C62 20 58 26 52 26S42 22 36 27S22 36 15 31S6 20 -2 20',
] as const
const ledge = (i: 0 | 1 | 2) => wallTop(10, i) + hung(`M-2 -2H66V20${hems[i]}L-2 20V-2Z`) + (i === 1 ? tuft(46, 11, 0.8) : '')

const foot = (seed: number) =>
  area('M-1 30H65V52C50 56 40 50 30 54S10 54 -1 52Z', SHADE, 'fill-opacity=".45"') +
  wallFoot(seed) +
  numbers('2 46, 24 48, 47 47, 66 46')
    .map(([x, y], i) => ((i + seed) % 2 ? tuft(x, y, 0.9) : ''))
    .join('')

/** The stones sink and the turf slopes down. One cell wide, two high, the meadow on the left. */
const end =
  area('M66 94H10V112C30 120 50 118 66 116Z', SHADE, 'fill-opacity=".45"') +
  wallTop(10, 1) +
  placed(wallFoot(1), 0, CELL) +
  hung('M-2 -2H66V20C52 20 46 28 40 44S34 66 24 78S10 100 -8 110L-12 130Z', 0.5) +
  tuft(12, 108, 0.9) +
  tuft(30, 112, 0.8)
const endOnGrass = bar(-1, -1, 66, 130, colours.grass) + end

layAll({ catmS: ledge(0), citmS: ledge(0), citmpS: ledge(1), catmpS: ledge(2), cabmS: grass + foot(0), cabmpS: grass + foot(1) })
for (const [top, bottom, picture] of [
  ['ctlS', 'cblS', end],
  ['ctrS', 'cbrS', flipped(end)],
  ['catlS', 'cablS', endOnGrass],
  ['catrS', 'cabrS', flipped(endOnGrass)],
] as const) {
  lay(top, picture)
  lay(bottom, picture, 0, 1)
}

// Single pieces of a wall, to be laid on any ground
for (const i of [0, 1, 2] as const) lay(`ctm${i + 1}S`, ledge(i))
lay('ctm4S', wallTop(10, 3) + hung(`M-2 -2H66V20${hems[0]}L-2 20V-2Z`) + tuft(30, 9, 0.8))
for (const seed of [1, 2, 3, 4]) {
  lay(`cbm${seed}S`, foot(seed))
  const rounded = part(foot(seed), 8, 0, 56, CELL)
  if (seed > 1) lay(`cml${seed}S`, rounded)
  if (seed % 2) lay(`cmr${seed}S`, flipped(rounded))
}

// ---- the wall from north to south, the high ground on its right: two cells side by side

const stones = numbers(
  '0 -6 32 34 1, 28 -18 34 35 0, 56 -8 36 33 1, -2 27 34 33 0, 30 16 32 32 1, 56 24 36 34 0, 0 58 32 34 1, 28 46 34 35 0, 56 56 36 33 1',
)
const laidStones = (from = 0) =>
  stones
    .slice(from)
    .map(([x, y, width, height, warm]) => boulder(x, y, width, height, !!warm))
    .join('')

const brinks = [
  'M132 -2H86C86 8 76 14 78 26S92 36 90 46S86 58 86 66H132Z',
  'M132 -2H86C86 8 92 12 90 24S78 36 80 46S86 58 86 66H132Z',
] as const
const wall = (i: 0 | 1) =>
  bar(-1, -1, 130, 66, colours.grass) +
  area('M-2 -2H80V66H-2Z', SHADE, 'fill-opacity=".4"') +
  bar(6, -2, 82, 68, colours.gap) +
  laidStones() +
  hung(brinks[i], -2, [4, 2]) +
  (i ? tuft(112, 40, 0.7) : '')

/** Where a ledge meets that wall: its last two cells, two rows high. */
const bend =
  wallTop(10) +
  placed(wallTop(10, 1), CELL, 0) +
  placed(wall(0) + area('M-2 -2H52V40C40 48 20 44 -2 50Z', colours.gap) + wallFoot() + laidStones(3), 0, CELL) +
  hung('M-2 -2H132V130H86C86 118 92 108 90 94S78 84 80 70S86 50 78 38S58 30 48 31S38 17 30 16S18 27 10 25S4 20 -2 20Z', 0.5)

for (const [code, x, y] of [
  ['cibmpS', 0, 1],
  ['cmr2S', 1, 0],
  ['cmr4S', 1, 1],
  ['citrS', 1, 0],
] as const)
  lay(code, bend, x, y)
layAll({ cimrS: wall(0), cimrpS: wall(1) })
lay('camlS', wall(0), 1)
lay('camlpS', wall(1), 1)
layAll({ camrS: flipped(wall(0), 2 * CELL), camrpS: flipped(wall(1), 2 * CELL) })

// ---- a sunken yard: its far side is a ledge, its near side only a lip

const side = (i: 0 | 1) => placed(part(wall(i), CELL, 0, CELL, CELL), -CELL, 0)
const near = 'M-2 30C10 27 22 33 34 30S54 27 66 30V66H-2Z'
const nearLip = (under: string, from = 0, to = CELL) =>
  under +
  part(
    placed(area(near, SHADE, 'fill-opacity=".45"'), 0, -10) + placed(area(near, colours.grassLight), 0, -3.5) + area(near, colours.grass),
    from,
    0,
    to - from,
    CELL,
  )
const corner = (y: number) => flipped(placed(part(bend, CELL, y, CELL, CELL), -CELL, -y))

layAll({
  citlS: grass + corner(0),
  cml1S: corner(CELL),
  cimlS: flipped(side(0)),
  cimlpS: flipped(side(1)),
  cibmS: nearLip(grass),
  ciblS: nearLip(flipped(side(0)), 36),
  cibrS: nearLip(side(1), 0, 28),
})
