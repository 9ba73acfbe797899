/*
 * Draws tables, cupboards, counters, food and a sleeping cat for indoor rooms, each as a string of
 * picture markup registered with its map of cells. A piece that stands on the floor puts a room
 * shadow in front of its picture, while the cutting board and the teapot have none. Within a
 * picture the far parts come first and nearer ones cover them. The counter pieces repeat the same
 * heights and overhangs so that they join side by side, and a change to one has to be made in the
 * others too.
 */
import { ellipse, type Layer, mix, rectangle } from '../../drawing'
import { room } from '../ground/walls'
import { inked, numbers, outline, picture, plain, soft, tinted, trace } from '../paint'
import { type Things, thing } from './thing'
import { roomShadow } from './tools'

// Kitchens and laid tables.

const flowerOn = (on: Layer, x: number, y: number, r: number, col: string) => {
  // Five petals, 72 degrees apart, with the angle counted from straight up: sine moves sideways
  // and minus cosine moves up, as heights grow downwards. With r = 7 at 96, 50 the first petal
  // sits at 96, 43 and the second near 102.7, 47.8.
  for (const a of [0, 72, 144, 216, 288]) {
    const t = (a * Math.PI) / 180
    on.fill(ellipse(x + Math.sin(t) * r, y - Math.cos(t) * r, r * 0.8), col)
  }
  // Comes last to cover the inner ends of the petals.
  on.fill(ellipse(x, y, r * 0.6), '#ffd34d')
}

/** The family's table, laid for a meal. */
const longTable = () =>
  roomShadow(96, 182, 92, 10) +
  picture(on => {
    // Legs, then apron, then top: each covers the upper edge of the one before, so the legs can
    // start at 132 behind an apron that reaches down to 152.
    for (const x of [14, 164]) soft(on, rectangle(x, 132, 14, 52, 4), room.woodDark, plain)
    soft(on, rectangle(4, 124, 184, 28, 6), room.wood, { shadow: [0, 9] })
    soft(on, rectangle(0, 66, 192, 66, 12), room.woodLight, { shadow: null, rim: 3 })
    // The runner goes down to 147, past the front edge of the top at 132, which makes it hang over
    // the apron.
    soft(on, outline('66 64!, 126 64!, 126 146!, 116 140, 106 147, 96 140, 86 147, 76 140, 66 146!'), '#e5686a', { shadow: [0, 6] })
    for (const y of [72, 122]) on.fill(rectangle(66, y, 60, 4), '#fff0d0')
    // Plates at 36 and 156 lie 60 to either side of the table's middle at 96. The loaf that
    // follows rests on the left one and so must come after it.
    for (const x of [36, 156]) {
      inked(on, ellipse(x, 100, 22, 14), room.cream, { outline: 2.2, shadow: [3, 3] })
      on.fill(ellipse(x, 99, 14, 8), '#d9e8f5')
    }
    inked(on, outline('16 94, 26 84, 44 84, 54 94, 46 102, 24 102'), '#e09a4c', { outline: 2.2, shadow: [4, 4] })
    for (const x of [28, 36, 44]) on.line(trace('0 88, -4 96', x, 0), 2.4, '#ffd9a0')
    inked(on, outline('82 74!, 110 74!, 106 104, 100 110, 92 110, 86 104'), '#7fb6f0', { outline: 2.2, shadow: [5, 3] })
    // The three stems begin at the jug's rim at 74. Their upper ends are covered by the flowers
    // painted last, so stems and flowers have to move together.
    on.line(trace('96 74, 96 56'), 3, '#3f8f3f')
    on.line(trace('88 74, 82 60'), 3, '#3f8f3f')
    on.line(trace('104 74, 111 58'), 3, '#3f8f3f')
    for (const x of [28, 164]) {
      inked(on, rectangle(x - 4, 46, 8, 34, 3), '#fff6e2', { outline: 2, shadow: [3, 0] })
      on.fill(outline('0 22!, 6 34, 0 42, -6 34', x, 0), '#ffb02e').fill(ellipse(x, 36, 2.4, 3.6), '#fff3c4')
    }
    flowerOn(on, 96, 50, 7, '#ff8ab5')
    flowerOn(on, 81, 56, 6, '#fffdf4')
    flowerOn(on, 112, 54, 6, '#ffb84d')
  })

/** A dresser with plates. */
const dresser = () =>
  roomShadow(96, 122, 92, 8) +
  picture(on => {
    soft(on, rectangle(6, 6, 180, 72, 5), room.wood, { shadow: [8, 0] })
    soft(on, rectangle(0, 0, 192, 11, 4), room.woodLight, plain)
    on.fill(rectangle(16, 16, 160, 56, 3), '#6d3f34')
    // Each entry gives a colour and the middle of a plate. Plates of radius 14 stand 32 apart,
    // which leaves 4 units between them, and their lower edge at 54 comes just above the shelf at
    // 56.
    for (const [colour, x] of tinted('#8fc4ff 32, #fff6e2 64, #ff9cb4 96, #fff6e2 128, #8fc4ff 160')) {
      inked(on, ellipse(x, 40, 14), colour, { outline: 2, shadow: [3, 3] })
      on.fill(ellipse(x, 40, 7), mix(colour, '#ffffff', 0.55))
    }
    on.fill(rectangle(14, 56, 164, 5), room.woodLight)
    soft(on, rectangle(2, 74, 188, 46, 5), room.wood, { shadow: [8, 0] })
    // The worktop lies over the joint between the upper part, which ends at 78, and the lower one,
    // which starts at 74.
    soft(on, rectangle(-1, 68, 194, 12, 5), room.woodLight, { shadow: [0, 4] })
    // Three drawers 48 wide at steps of 60, the first from 12 to 60. The knob is at half the
    // width, so the 24 must change with the 48.
    for (const x of [12, 72, 132]) {
      soft(on, rectangle(x, 86, 48, 28, 4), room.woodLight, { shadow: [3, 4] })
      inked(on, ellipse(x + 24, 100, 3.5), '#ffd978', { outline: 1.6, shadow: null })
    }
    // These two stand on the worktop in front of shelf and plates, hence their place at the end.
    for (const [col, x] of tinted('#57b84a 40, #f2b23a 150')) inked(on, rectangle(x, 52, 16, 20, 4), col, { outline: 2, shadow: [3, 3] })
  })

const kitchenStove = () =>
  roomShadow(32, 120, 30, 7) +
  picture(on => {
    soft(on, rectangle(2, 66, 60, 54, 5), '#5d5a76', { shadow: [7, 0] })
    soft(on, rectangle(0, 58, 64, 14, 4), '#8a86a6', plain)
    // The dark opening from 82 to 108 holds both flames, the yellow one inside the orange, so
    // neither may grow beyond it.
    soft(on, rectangle(12, 82, 40, 26, 5), '#3a3450', plain)
    on.fill(outline('20 106, 18 96, 26 86!, 32 94, 38 84!, 46 98, 44 106'), '#f2872e')
    on.fill(outline('26 106, 28 98, 34 94!, 39 106'), '#ffd24d')
  })

const sink = () =>
  roomShadow(32, 120, 30, 7) +
  picture(on => {
    // Cupboard and worktop run from -2 to 66, 2 units beyond the cell on both sides, to close the
    // joint with a neighbour. Jars and herbs use the same two shapes, and the worktop comes second
    // to cover the cupboard's top edge.
    soft(on, rectangle(-2, 84, 68, 36, 3), room.wood, { shadow: [0, 6] })
    soft(on, rectangle(-2, 58, 68, 30, 4), '#e9ddd0', { shadow: [0, 4] })
    on.fill(rectangle(10, 64, 44, 17, 7), '#8fb9d6')
    on.fill(rectangle(14, 70, 36, 11, 5), '#bfe6fb')
    on.line(trace('32 62, 32 48, 42 48, 42 56'), 4.5, '#8a86a6')
    // The doors span 8 to 30 and 34 to 56, an equal distance either side of the middle at 32.
    on.fill(rectangle(8, 94, 22, 20, 3), room.woodLight)
    on.fill(rectangle(34, 94, 22, 20, 3), room.woodLight)
  })

const cutting = () =>
  picture(on => {
    // A counter seen running away from the viewer. It goes from -2 to 66 in height, so pieces
    // stacked in a column overlap instead of showing a gap.
    soft(on, rectangle(2, -2, 60, 68, 0), '#e9ddd0', { shadow: [6, 0] })
    soft(on, rectangle(10, 14, 42, 34, 6), room.woodLight, { shadow: [3, 4] })
    // Slices of radius 7 at steps of 11 overlap by 3, each lying on the one to its left.
    for (const [col, x] of tinted('#ff7a59 20, #ff7a59 31, #8ed05a 42')) inked(on, ellipse(x, 30, 7), col, { outline: 1.8, shadow: [2, 2] })
  })

const counterEnd = () =>
  roomShadow(32, 58, 28, 6) +
  picture(on => {
    soft(on, rectangle(2, 30, 60, 28, 4), room.wood, { shadow: [5, 5] })
    // Has the width and colour of the cutting piece and also starts at -2, so it can close a
    // column of them at the front. Painted after the front board, it hides that board's upper
    // edge.
    soft(on, rectangle(2, -2, 60, 38, 4), '#e9ddd0', { shadow: [6, 4] })
    inked(on, outline('12 22, 20 10, 42 9, 52 20, 46 30, 20 30'), '#e09a4c', { outline: 2.2, shadow: [4, 4] })
    for (const x of [25, 33, 41]) on.line(trace('0 13, -4 22', x, 0), 2.4, '#ffd9a0')
  })

/** Stands on stoves and cupboards. */
const teapot = () =>
  `${picture(on => {
    inked(on, outline('46 34!, 60 22!, 62 28, 52 48!'), '#4fb8c4', plain)
    on.line(trace('16 32, 4 34, 6 48, 17 50'), 5)
    inked(on, ellipse(32, 42, 18, 15), '#4fb8c4', { shadow: [6, 6] })
    inked(on, rectangle(22, 25, 20, 6, 3), '#8fe0e4', plain)
    inked(on, ellipse(32, 22, 4), '#ffd24d', plain)
  })}<path d="M58 16q-5 -5 0 -9t0 -8" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round"/>`

const cauldron = () =>
  roomShadow(32, 56, 25, 6) +
  picture(on => {
    // The feet come first, since the pot's body reaches down to 50 and has to cover their tops at
    // 46.
    for (const x of [16, 42]) soft(on, rectangle(x, 46, 7, 12, 2), '#3a3450', plain)
    inked(on, outline('10 14!, 54 14!, 58 32, 46 50, 18 50, 6 32'), '#5d5a76', { outline: 2.4, shadow: [7, 6] })
    // The brew is an ellipse centred on the pot's straight upper edge, which it hides to give a
    // round opening.
    inked(on, ellipse(32, 14, 24, 8), '#8ed05a', { outline: 2.4, shadow: null })
    // Bubbles are flattened to 0.7 of their width to lie on the slanted surface: a radius of 4
    // becomes 2.8 high.
    for (const [x, r] of numbers('24 4, 36 5, 43 3')) on.fill(ellipse(x, 13, r, r * 0.7), '#c8eb9c')
  })

const jars = () =>
  roomShadow(32, 120, 30, 7) +
  picture(on => {
    soft(on, rectangle(-2, 84, 68, 36, 3), room.wood, { shadow: [0, 6] })
    soft(on, rectangle(-2, 58, 68, 30, 4), '#e9ddd0', { shadow: [0, 4] })
    // Colour, left edge, top and height. A taller jar needs a smaller top to keep its foot on the
    // worktop: 40 + 30 and 36 + 34 both give 70, while the middle one stands slightly nearer at
    // 72.
    for (const [col, x, y, h] of tinted('#8ed05a 8 40 30, #ffcf5a 25 48 24, #ff9cb4 42 36 34')) {
      inked(on, rectangle(x, y, 15, h, 4), col, { outline: 2, shadow: [4, 3] })
      on.fill(rectangle(x + 1, y - 3, 13, 6, 2), room.woodDark)
    }
    for (const x of [8, 34]) on.fill(rectangle(x, 94, 22, 20, 3), room.woodLight)
  })

const herbs = () =>
  roomShadow(32, 120, 30, 7) +
  picture(on => {
    soft(on, rectangle(-2, 84, 68, 36, 3), room.wood, { shadow: [6, 6] })
    soft(on, rectangle(-2, 58, 68, 30, 4), '#e9ddd0', { shadow: [5, 4] })
    // The leaves come before the pot, whose rim at 48 cuts off their lower parts.
    for (const [x, y, r] of numbers('22 40 11, 42 42 10, 32 32 12')) soft(on, ellipse(x, y, r), '#57b865', { shadow: [3, 3] })
    inked(on, outline('18 48!, 46 48!, 42 70, 22 70'), '#d9704a', { outline: 2, shadow: [4, 3] })
    for (const x of [8, 34]) on.fill(rectangle(x, 94, 22, 20, 3), room.woodLight)
  })

const cat = () =>
  roomShadow(32, 118, 28, 7) +
  picture(on => {
    inked(on, outline('4 94!, 60 94!, 56 116, 32 121, 8 116'), '#e3b47c', { outline: 2.4, shadow: [6, 5] })
    on.fill(rectangle(9, 102, 46, 3, 1), '#9a6440')
    // The body comes after the basket, so it lies over the rim, and the head comes after the body
    // to cover its left end.
    inked(on, outline('8 94, 12 78, 28 72, 46 76, 56 92, 46 97, 16 98'), '#f2a04a', { outline: 2.4, shadow: [5, 4] })
    for (const x of [28, 36, 44]) on.line(trace('0 75, 2 84', x, 0), 3, '#d07a2c')
    inked(on, outline('8 90, 9 72, 10 60!, 17 68, 24 68, 32 60!, 33 74, 32 90, 20 95'), '#f2a04a', { outline: 2.4, shadow: [3, 3] })
    for (const x of [15, 26]) on.line(trace('-3 80, 0 83, 3 80', x, 0), 2)
    // The nose sits at 20.5, halfway between the eyes at 15 and 26.
    on.fill(ellipse(20.5, 86, 2.4, 1.8), '#e5686a')
  })

const apples = () =>
  roomShadow(32, 56, 25, 6) +
  picture(on => {
    // Apples first: the bowl's rim at 30 then hides their lower parts and they seem to lie inside.
    for (const [x, y] of numbers('20 26, 34 20, 46 27, 30 30')) inked(on, ellipse(x, y, 9), '#ee4f48', { outline: 2, shadow: [3, 3] })
    inked(on, outline('6 30!, 58 30!, 52 54, 32 57, 12 54'), '#e3b47c', { outline: 2.4, shadow: [5, 5] })
    on.fill(rectangle(11, 40, 42, 3, 1), '#9a6440')
  })

/**
 * Widths follow the maps: a table 192 wide has three letters in a row, a counter 64 wide has one.
 * The teapot, which is set on other pieces, is the only one with a small letter.
 */
export const kitchen: Things = {
  longTable: thing('AAA|SSS|SSS', longTable),
  dresser: thing('AAA|SSS', dresser),
  stove: thing('A|S', kitchenStove),
  sink: thing('A|S', sink),
  cutting: thing('S', cutting),
  counterEnd: thing('S', counterEnd),
  teapot: thing('s', teapot),
  cauldron: thing('S', cauldron),
  jars: thing('A|S', jars),
  herbs: thing('A|S', herbs),
  cat: thing('A|S', cat),
  apples: thing('S', apples),
}
