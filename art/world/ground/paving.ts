/*
 * Paints stone squares, streets and golden grass, and hands each drawing over together with its
 * tile codes. `inside` gets the open ground with shares, `borders` a function that draws one edge
 * from its corners and wave. Floors are built once as strings and reused as the bottom layer of
 * their own borders. The two stones with a sign are in none of the kinds and are laid on their
 * own.
 */
import { area, bar, cover, dash, dot, numbers, oval, streak } from '../paint'
import { borders, inside, type Kind, laid, region } from './borders'
import { colours } from './colours'
import { tuft } from './marks'
import { cutRegion, flagstones, marble, usualStones, wideStones } from './masonry'
import { layAll } from './pieces'

// Stone under foot: the school's square, the white city, the old avenue in golden grass.

const tones = ['#e3d5c4', '#dccbb8', '#eadfce'] as const
const slabs = numbers('0 0 36 30, 38 0 26 30, 0 32 22 32, 24 32 40 32')
/**
 * Each slab is drawn one unit smaller on every side, so the base colour shows as the joint: `38 0
 * 26 30` becomes a bar at 39 1, 24 wide and 28 high.
 */
const square = (variant: number) =>
  cover('#c3ae9c') +
  slabs
    .map(([x, y, width, height], i) => {
      // The variant shifts the cycle of tones: with variant 2 the first slab takes the third tone
      // and the second slab the first.
      const tone = tones[(i + variant) % 3] ?? tones[0]
      return bar(x + 1, y + 1, width - 2, height - 2, tone, 5) + bar(x + 6, y + 5, width * 0.4, 3, '#fff8ea', 1.5, 'fill-opacity=".7"')
    })
    .join('')

const kerb = (corners: number, wave: number) => {
  // The wave goes to `square`, where it changes the tones of the slabs; the outline of the grass
  // is cut without it.
  const shape = region(corners)
  return (
    square(wave) +
    laid(shape, 9, '#8f7a70', 0, 0.35) +
    laid(shape, 0, '#b39c8c', 13) +
    laid(shape, -2, '#f3e8da', 9) +
    laid(shape, 0, colours.grassDark) +
    laid(shape, -3, colours.grass)
  )
}

export const schoolSquare: Kind = {
  full: inside('tn126', [[square(0), 1]]),
  edge: borders('tn109 tn110 tn111 tn127 tn143 tn142 tn141 tn125 tn175 tn159 tn094 tn158', kerb),
}

const city = flagstones(marble, usualStones)
/**
 * Corners with 4 or 8 among them, such as 6 or 12, get the inner grass at -4; 1, 2 and 3 get it at
 * 2.
 */
const lawn = (corners: number) => {
  const shape = cutRegion(corners)
  return (
    city +
    laid(shape, 6, marble.joint, 8) +
    laid(shape, 0, marble.rim, 9) +
    laid(shape, 0, colours.grassDark, 1) +
    laid(shape, corners & 12 ? -4 : 2, colours.grass)
  )
}

export const cityStreet: Kind = {
  full: inside('tn184 tn185 tn187', [
    [city, 1],
    [flagstones(marble, wideStones), 0.3],
    [city + tuft(34, 38, 0.6, '#8fc97a'), 0.03],
  ]),
  edge: borders('tn152 tn153 tn154 tn155 tn156 tn157 tn168 tn169 tn170 tn171 tn172 tn173', lawn),
}

/**
 * The same three keys as in `marble`, so `flagstones` can lay the same pattern in other colours.
 */
const royal = { slab: '#d8d0de', light: '#e8e2ec', joint: '#b4a9c2' }
const gold = { grass: '#efcf6a', light: '#f7e08f', dark: '#d2a440' }
const old = flagstones(royal, usualStones)

const overgrown = (corners: number, wave: number) => {
  const shape = region(corners, wave)
  return old + laid(shape, 7, royal.joint, 0, 0.8) + laid(shape, 3.5, gold.dark) + laid(shape, 0, gold.grass)
}

export const avenue: Kind = {
  full: inside('tn174 tn189 tn188', [
    [old, 1],
    [flagstones(royal, wideStones), 0.3],
    [old + streak('M8 10L22 24L18 34L34 46', royal.joint) + tuft(36, 52, 0.6, gold.dark), 0.07],
  ]),
  edge: borders('tn2218 tn2219 tn2220 tn2221 tn2234 tn2235 tn2236 tn2237 tn2250 tn2251 tn2252 tn2253', overgrown),
}

/**
 * Each pair is lean and rise from the foot at `x`, `y`; a negative rise goes up. At size 1 the
 * pair 10 -12 puts the tip 10 to the right and 12 up, bends the stem through a point 3 right and
 * 7.2 up, and turns the ear by 30 degrees.
 */
const stalks = (x: number, y: number, size: number) =>
  numbers('-9 -13, -3 -19, 4 -17, 10 -12')
    .map(([lean, rise]) => {
      const tip = [x + lean * size, y + rise * size] as const
      const stem = streak(`M${x} ${y}Q${x + lean * 0.3 * size} ${y + rise * 0.6 * size} ${tip.join(' ')}`, gold.dark, 2.4 * size)
      return stem + oval(...tip, 2.6 * size, 4.6 * size, '#fff0b0', `transform="rotate(${lean * 3} ${tip.join(' ')})"`)
    })
    .join('')

const meadow = cover(gold.grass)
export const goldenGrass: Kind = {
  full: inside('tn2213 tn2214 tn2215 tn2216', [
    [meadow + dash(8, 14, 9, gold.light) + dash(40, 44, 7, gold.light), 1],
    [meadow + tuft(20, 28, 0.85, gold.dark) + tuft(45, 52, 0.7, gold.dark), 0.07],
    [meadow + dot(33, 34, 19, 11, gold.light) + tuft(40, 38, 0.6, gold.dark), 0.03],
    [meadow + stalks(24, 44, 1) + stalks(46, 30, 0.7), 0.04],
  ]),
}

// Single stones with a sign: a star before a door of the city, a crown where the avenues meet
layAll({
  tn186:
    city +
    dot(32, 32, 24, 24, marble.joint) +
    dot(32, 32, 21, 21, '#8fb9ee') +
    area('M32 13L37 27L51 32L37 37L32 51L27 37L13 32L27 27Z', marble.rim),
  tn190:
    old +
    dot(32, 32, 25, 25, royal.joint) +
    dot(32, 32, 22, 22, '#e9c65a') +
    area('M14 42L12 22L23 31L32 16L41 31L52 22L50 42Z', '#fff3c4') +
    bar(14, 43, 36, 5, '#fff3c4', 2),
})
