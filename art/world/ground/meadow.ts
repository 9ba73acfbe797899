/*
 * Draws the green country's tiles, registers them by code and bundles the codes into kinds of
 * ground. Plain cells are laid from one table; borders come from a shape cut for a set of corners,
 * painted in layers and laid in loops. The exported kinds hold codes and shares, not pictures, so
 * a code in a `full` list needs its drawing laid here as well.
 */
import { cover, dash, dot, numbers, oval } from '../paint'
import { above, cornerAt, type Kind, laid, named, pathOf, region, type Share, sideAt, surrounded, turfOver } from './borders'
import { colours } from './colours'
import { lily, ripple, tuft, wetStone } from './marks'
import { drawingOf, lay, layAll } from './pieces'

// Grass, path, dark grass and water: the ground of the green country.

const grass = cover(colours.grass)
const path = cover(colours.path)
const darkGrass = cover(colours.dark)
const water = cover(colours.water)

/**
 * The path covers the whole cell first and the marks come last, so that tufts stand on the turf.
 */
const turf = (corners: number, marks = '', wave = 0) => path + turfOver(corners, wave, colours.pathDark, 0.75) + marks

/** Turf, a sandy rim, an earth bank on the far side, foam, a darker shallow. */
const shore = (corners: number, wave = 0, land: string = colours.grass) => {
  // The string is built from the bottom up: water first, land last. Another order would hide the
  // rim or the foam. Land in any colour but plain grass gets the dark path colour as its rim.
  const shape = region(corners, wave)
  return (
    water +
    laid(shape, 21, colours.waterDark) +
    laid(shape, 13, colours.foam, 9) +
    laid(shape, 0, colours.foam, 10) +
    laid(shape, 10, colours.earth, 3) +
    laid(shape, 3.5, land === colours.grass ? colours.grassDark : colours.pathDark, 2) +
    laid(shape, 0, land)
  )
}

const darkOver = (corners: number) => {
  const shape = region(corners, 2)
  return darkGrass + laid(shape, 5, colours.darkEdge) + laid(shape, 0, colours.grass)
}

// Strings are built while the module loads. Entries given as functions are stored uncalled and
// draw afresh whenever their picture is asked for.
layAll({
  'g--E': grass + dash(8, 14, 9, colours.grassLight) + dash(40, 44, 7, colours.grassLight),
  'grf-E': grass + tuft(20, 28, 0.85) + tuft(45, 52, 0.7),
  'gp-E': grass + dot(33, 34, 19, 11, colours.grassLight) + tuft(40, 38, 0.6),
  'p--E': path + dash(10, 18, 10, colours.pathLight) + dash(38, 46, 8, colours.pathDark),
  'pc-E': path + dot(32, 34, 17, 9, colours.pathDark) + dot(32, 36, 14, 6.5, '#e6c98c'),
  pgpE: path + dot(32, 38, 21, 13, colours.grass) + tuft(26, 34, 0.9) + tuft(42, 44, 0.7),
  'dg-E': darkGrass + tuft(16, 24, 0.8, colours.darkEdge) + tuft(46, 36, 0.95, colours.darkEdge) + tuft(22, 56, 0.9, colours.darkEdge),
  dgiE: darkGrass + tuft(22, 30, 0.9, colours.darkEdge) + tuft(46, 50, 0.8, colours.darkEdge),
  dglE:
    darkGrass +
    numbers('18 20 20, 40 40 -30, 24 50 60')
      .map(([x, y, turn]) => oval(x, y, 6, 3, '#9fdc74', `transform="rotate(${turn} ${x} ${y})"`))
      .join(''),
  'w--S': water + ripple(14, 24, 16, '#52aff0'),
  'wRi-S': water + ripple(10, 26, 26) + ripple(32, 44, 20),
  'wS-S': water + dot(32, 34, 24, 12, colours.waterDark) + ripple(22, 30, 18, '#5db5f2'),
  'wR-S': () => water + wetStone(32, 32, 1.1),
  wRsS: () => water + wetStone(20, 24, 0.75) + wetStone(44, 42, 0.9),
  wprS: () => water + wetStone(18, 40, 0.8) + wetStone(46, 26, 0.8),
  wlpS: water + lily(20, 22, 1, true) + lily(45, 42, 1.1),
  wliS:
    water +
    dot(32, 38, 25, 14, colours.foam) +
    dot(32, 37, 22, 12, colours.earth) +
    dot(32, 33, 22, 11, colours.grass) +
    tuft(26, 34, 0.9) +
    tuft(42, 36, 0.7),
})

// A side's one letter is padded to two characters to fit the codes: `t` gives `gt-E`, `wt-S` and
// `dt-E`.
for (const [place, corners] of Object.entries(sideAt)) {
  const name = place.padEnd(2, '-')
  lay(`g${name}E`, turf(corners))
  lay(`w${name}S`, shore(corners))
  lay(`d${name}E`, darkOver(corners))
}
// Corner names go in without padding, and other first letters keep these codes apart from those of
// the sides.
for (const [place, corners] of Object.entries(cornerAt)) {
  lay(`p${place}E`, turf(corners))
  lay(`v${place}S`, shore(corners))
  lay(`G${place}E`, darkOver(corners))
}

/** Straight borders come with a tuft or a stone, too. */
const marks = { t: '14 30, 46 29', b: '14 42, 50 44', l: '24 18, 24 52', r: '40 16, 40 50' }
for (const [place, spots] of Object.entries(marks)) {
  const corners = sideAt[place as keyof typeof marks]
  // Each text holds two spots. For `l` they are 24 18 and 24 52: the code ending in `pE` gets a
  // tuft on both, the one ending in `sE` only the small one on the second.
  const [first = [0, 0], second = [0, 0]] = numbers(spots)
  const small = tuft(second[0], second[1], 0.75)
  lay(`g${place}pE`, turf(corners, tuft(first[0], first[1], 0.9) + small, 1))
  lay(`g${place}sE`, turf(corners, small, 2))
  // The stone stands across the cell from the tufts: further left for `r`, higher up for `b`,
  // otherwise at 42 46.
  const stone = () => wetStone(place === 'r' ? 20 : 42, place === 'b' ? 18 : 46, 0.6)
  // A capital W means the same shore with path instead of grass as its land.
  lay(`W${place}RS`, () => shore(corners, 1, colours.path) + stone())
  lay(`w${place}RS`, () => shore(corners, 1) + stone())
}

/** A flat shore: dry sand, wet sand, two lines of foam. */
const strand = (corners: number, wave: number) => {
  // The water comes from the registered `w--S`, so its ripple shows here too. `drawingOf` throws
  // if that code hasn't been laid before this runs.
  const shape = region(corners, wave)
  return (
    drawingOf('w--S') +
    laid(shape, 0, '#7cc8f4', 34) +
    laid(shape, 0, '#e9f8ff', 20) +
    laid(shape, 0, '#8fd3f6', 15) +
    laid(shape, 0, '#ffffff', 6) +
    laid(shape, 0, '#dfbd82') +
    pathOf(above(surrounded(corners, wave), -3, -5), colours.path)
  )
}

const strandEdge = named('W', 'V', 'S')
// Object keys are strings, hence `Number`. The wave follows from the corners, 13 % 3 = 1 for
// example, so a border keeps its outline each time it is drawn.
for (const [corners, code] of Object.entries(strandEdge)) lay(code, () => strand(Number(corners), Number(corners) % 3))

const still: Share[] = [
  ['w--S', 1],
  ['wRi-S', 0.12],
  ['wS-S', 0.05],
  ['wR-S', 0.02],
  ['wRsS', 0.02],
]
const lawn: Share[] = [
  ['g--E', 1],
  ['grf-E', 0.07],
  ['gp-E', 0.03],
]
const dry: Share[] = [
  ['p--E', 1],
  ['pc-E', 0.05],
]
const deep: Share[] = [
  ['dg-E', 1],
  ['dglE', 0.2],
  ['dgiE', 0.15],
]
/**
 * Used twice: `sand` takes it as it is, `dunes` looks up the opposite corners, so that its entry
 * for 12 is the code stored under 3.
 */
const pathEdge = named('g', 'p', 'E')

export const grassland: Kind = { full: lawn }
export const sand: Kind = { full: dry, edge: pathEdge }
/**
 * The shares are copied into a new list, which keeps lilies and the islet out of `sea`, where
 * `still` is used as well.
 */
export const lake: Kind = { full: [...still, ['wlpS', 0.05], ['wliS', 0.012]], edge: named('w', 'v', 'S') }
export const tallGrass: Kind = { full: deep, edge: named('d', 'G', 'E') }
export const sea: Kind = { full: still, edge: strandEdge }
/** A patch of grass in the sand is the border of a path seen from the other side. */
export const dunes: Kind = {
  full: lawn,
  edge: Object.fromEntries(Object.keys(pathEdge).map(corners => [corners, pathEdge[15 - Number(corners)] ?? ''])),
}
