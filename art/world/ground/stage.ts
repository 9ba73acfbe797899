/*
 * Draws the furniture of the halls and registers it by tile code. The platform is made of bars on
 * one wooden floor, with left corners drawn and right ones flipped. The carpet is a single large
 * picture from which each code takes one cell, and the rails are layered pictures that get a post
 * where they end or turn. `carpet`, `medallion` and `halfRail` can be used for other pieces too.
 */
import { ellipse, type Layer, rectangle, subtract } from '../../drawing'
import { bar, CELL, cover, dot, flipped, inked, oval, part, picture, placed, plain, soft } from '../paint'
import { lay, layAll } from './pieces'
import { boards, cloth, room } from './walls'

// The stage of the halls: a platform with a step in front, a long carpet, rails around it.

const floor = boards('#f0cf9c', '#e6bf86', '#d3a871', 13)
/**
 * Bars that cross the whole cell start at -1 and are 66 long, so they reach a little past both
 * edges.
 */
const leftEdge = bar(-1, -1, 12, 66, room.woodLight) + bar(9, -1, 3, 66, room.woodDark)
const back = floor + bar(-1, -1, 66, 12, room.woodLight) + bar(-1, 10, 66, 3, room.woodDark)
const panel = (x: number) => bar(x, 38, 22, 14, room.woodDark, 3) + bar(x + 2, 40, 20, 12, room.woodLight, 2)
const front =
  floor +
  bar(-1, 18, 66, 12, room.woodLight) +
  bar(-1, 29, 66, 28, room.wood) +
  bar(-1, 29, 66, 5, room.woodDark) +
  panel(6) +
  panel(38) +
  bar(-1, 57, 66, 9, '#b07f50')
/**
 * Steps start at 8, 26 and 44. Each tread covers 12 of its 18 units and leaves 6 of dark wood as
 * the riser; the third ends at 62, where the floor bar begins.
 */
const step = (i: number) =>
  bar(2, 8 + i * 18, 60, 18, room.woodDark, 3) + bar(2, 8 + i * 18, 60, 12, cloth.light, 3) + bar(9, 8 + i * 18, 46, 12, cloth.base)

/** A flower of four crossed petals. */
export const medallion = (x: number, y: number, radius: number, colour: string): string =>
  [0, 45, 90, 135].map(turn => oval(x, y, radius, radius * 0.3, colour, `transform="rotate(${turn} ${x} ${y})"`)).join('') +
  dot(x, y, radius * 0.34, radius * 0.34, room.goldLight)

/**
 * The dark side bar starts at 10, not at -1, so the light edge runs round the corner without a
 * break.
 */
const backCorner = back + bar(-1, -1, 12, 66, room.woodLight) + bar(9, 10, 3, 56, room.woodDark)
const frontCorner = front + bar(-1, -1, 12, 30, room.woodLight)
layAll({
  in002: cover(cloth.base),
  in003: cover(cloth.base) + medallion(32, 32, 26, cloth.pattern),
  in005: floor + step(0) + step(1) + step(2) + bar(-1, 62, 66, 4, '#b07f50'),
  in024S: backCorner,
  in025S: back,
  in026S: flipped(backCorner),
  in040S: floor + leftEdge,
  in042S: flipped(floor + leftEdge),
  in056S: frontCorner,
  in057S: front,
  in058S: flipped(frontCorner),
})

/** Carpets are drawn whole. */
export const carpet = (columns: number, rows: number, main: string, light: string, dark: string): string =>
  picture(on => {
    // Both sizes are given in cells. The inner cut of the frame takes 68 off the width and 70 off
    // the height, so the carpet has to be larger than that.
    const width = columns * CELL
    const height = rows * CELL
    on.fill(rectangle(8, 13, width - 16, height - 18, 10), '#7a4a30', 0.35)
    // The fringe is painted before the gold border, which covers its inner part: the upper threads
    // run from 5 to 14 and show only down to 10.
    for (let x = 18; x < width - 14; x += 12) for (const y of [5, height - 13]) on.fill(rectangle(x, y, 5, 9, 2), '#fff0c8')
    on.fill(rectangle(9, 10, width - 18, height - 20, 8), room.gold)
    on.fill(rectangle(15, 16, width - 30, height - 32, 5), dark)
    on.fill(rectangle(21, 22, width - 42, height - 44, 4), main)
    // Cutting a rectangle that is 4 smaller on each side out of the outer one leaves a thin frame.
    on.fill(subtract(rectangle(30, 31, width - 60, height - 62, 4), rectangle(34, 35, width - 68, height - 70, 3)), light)
  })

/** The border of the stage's carpet, as nine different cells of a long runner. */
const runner = () =>
  Array.from({ length: 27 }, (_, i) => placed(floor, (i % 9) * CELL, Math.floor(i / 9) * CELL)).join('') +
  carpet(9, 3, cloth.base, cloth.light, cloth.dark)
// Code, column and row in the runner of nine by three cells. All of them share one function; only
// the cell taken from its picture differs.
for (const [code, x, y] of [
  ['in011', 0, 0],
  ['in046', 2, 0],
  ['in012', 8, 0],
  ['in031', 0, 1],
  ['in029', 8, 1],
  ['in027', 0, 2],
  ['in014', 2, 2],
  ['in028', 8, 2],
] as const)
  lay(code, runner, x, y)

// ---- rails

const balusters = () =>
  picture(on => {
    on.fill(rectangle(-2, 42, 68, 10), '#6b3f2a', 0.25)
    // Posts come before the rails, so their ends disappear: they run from 20 to 48, under a top
    // rail down to 23 and a lower one from 44.
    for (const x of [8, 24, 40, 56]) soft(on, rectangle(x - 4, 20, 8, 28, 3), room.woodLight, plain)
    soft(on, rectangle(-6, 12, 76, 11), room.wood, { shadow: [0, 4] })
    soft(on, rectangle(-6, 44, 76, 7), room.wood, plain)
  })
/** A rail that ends in the middle of its cell, on the left or on the right. */
export const halfRail = (side: 'left' | 'right'): string => part(balusters(), side === 'left' ? 0 : 32, 0, 32, CELL)

const sideRail = () =>
  picture(on => {
    soft(on, rectangle(26, -4, 12, 72), room.wood, { shadow: [4, 0] })
    for (const y of [10, 32, 54]) on.fill(rectangle(28, y, 8, 4, 2), room.woodLight)
  })
/**
 * Painted upwards, post, cap and ball, each overlapping the one before.
 */
const newel = (on: Layer) => {
  soft(on, rectangle(21, 16, 22, 50, 4), room.wood, { shadow: [5, 0] })
  soft(on, rectangle(18, 12, 28, 9, 4), room.woodLight, plain)
  inked(on, ellipse(32, 7, 9), room.gold, { outline: 2 })
}
layAll({
  // The half rail is cut at x 32. The post spans 21 to 43 and hides the cut, so it has to be drawn
  // second.
  in144S: () => halfRail('right') + picture(newel),
  in149S: () => halfRail('left') + picture(newel),
  in145S: balusters,
  in160S: sideRail,
  in165S: sideRail,
  in178S: () => sideRail() + picture(newel),
  in179S: () => sideRail() + picture(newel),
})
