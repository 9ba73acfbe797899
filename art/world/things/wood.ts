/*
 * Draws wooden things from plain shapes, mostly for cells of 64 units. Parts are painted from back
 * to front, and joints are hidden by letting a later part overlap an earlier one. Fences, bridges
 * and boards run up to or past the edges of their cells so that neighbours join. One function
 * serves for a family where only the direction differs: `fence` takes the sides to go on to, `way`
 * an angle.
 */
import { ellipse, type Layer, rectangle, stroke, subtract, turned } from '../../drawing'
import { bar, corners, inked, numbers, outline, oval, picture, plain, soft, tinted } from '../paint'
import { type Things, thing } from './thing'
import { DEEP, IRON, PALE, shadow, WOOD } from './tools'

// Wood work: signs, fences, bridges, posts, lanterns, flags.

const post = (on: Layer, x: number, top: number, bottom: number, w = 13) => {
  inked(on, rectangle(x - w / 2, top, w, bottom - top, 4), WOOD, { outline: 2.2, shadow: [4, 0] })
  // The cap sticks out 2 on either side and rises 4 above `top`, so a post with `top` 14 really
  // begins at 10.
  inked(on, rectangle(x - w / 2 - 2, top - 4, w + 4, 8, 4), PALE, { outline: 2.2, shadow: null })
}

/** Rails run from edge to edge. `ends`: the sides on which the fence goes on, by their first letters. */
const fence = (ends: string) =>
  shadow(32, 56, ends.includes('l') || ends.includes('r') ? 36 : 14, 6) +
  picture(on => {
    // A rail that goes on runs 12 past the cell, which puts its outlined end outside the picture
    // that `tile` cuts out. One that stops does so at 32, the middle of the post, and is hidden
    // behind it.
    const x0 = ends.includes('l') ? -12 : 32
    const x1 = ends.includes('r') ? 76 : 32
    // Seen from the end, the two rails fill 25.5 to 38.5, just the width of the post. This pair
    // ends at 38 and the one below starts at 40, both behind the post.
    if (ends.includes('t')) for (const x of [28, 36]) inked(on, rectangle(x - 2.5, -12, 5, 50, 0), PALE, { outline: 2.2, shadow: null })
    if (ends.includes('b')) for (const x of [28, 36]) inked(on, rectangle(x - 2.5, 40, 5, 40, 0), PALE, { outline: 2.2, shadow: null })
    // With "tb" both ends are 32 and no rail is wanted; without the test, outlined rectangles of
    // no width would be drawn.
    if (x1 > x0) for (const y of [24, 40]) inked(on, rectangle(x0, y, x1 - x0, 8, 2), PALE, { outline: 2.2, shadow: [0, 3] })
    // The post comes last because it has to cover the ends of the rails.
    post(on, 32, 14, 58)
  })

const signBoard = () =>
  shadow(32, 118, 22, 7) +
  picture(on => {
    inked(on, rectangle(26, 60, 12, 58, 4), DEEP, { shadow: [4, 0] })
    // The board hides the head of its post, which starts at 60, well above the lower edge.
    inked(on, outline('3 26!, 12 22, 52 24, 61 22!, 60 74!, 50 77, 14 75, 4 78!'), PALE, { shadow: [5, 6] })
    for (const y of [38, 50, 62]) on.line(stroke([14, y], [y === 62 ? 38 : 50, y]), 4, DEEP)
  })

const bridge = () =>
  picture(on => {
    // four cells long, two high; the middle repeats
    on.fill(rectangle(0, 34, 256, 88, 4), '#2b6fae', 0.35)
    for (let i = 0; i < 16; i++) {
      // The dark ground fills the whole 16 units and the plank only 14, which leaves a gap of 2
      // between neighbours.
      on.fill(rectangle(i * 16, 20, 16, 90), DEEP)
      on.fill(rectangle(i * 16 + 1, 20, 14, 88, 3), i % 3 === 1 ? '#d9a268' : WOOD)
      on.fill(rectangle(i * 16 + 3, 23, 4, 80, 2), PALE, 0.7)
    }
    // The dark strip lies 4 lower than the light one and is 3 higher in size. For 10 12 the light
    // covers 10 to 19, and the dark shows from there to 26 as the rail's front.
    for (const [y, h] of numbers('10 12, 98 14')) {
      on.fill(rectangle(-4, y + 4, 264, h, 0), DEEP)
      on.fill(rectangle(-4, y, 264, h - 3, 0), PALE)
    }
    // Posts stand in the first and last cell only, at 0 to 16 and 240 to 256. The cells between
    // must stay without them, as they are repeated.
    for (const x of [8, 248])
      for (const [a, b] of numbers('-6 30, 80 122')) {
        soft(on, rectangle(x - 8, a, 16, b - a, 5), WOOD, { shadow: [5, 0] })
        soft(on, rectangle(x - 10, a - 2, 20, 9, 4), PALE, plain)
      }
  })

/** Way out: a woven mat with an arrow, the same outdoors and in front of a door. */
const way = (turn: number) =>
  picture(on => {
    inked(on, rectangle(5, 8, 54, 48, 9), '#e5583f', { shadow: [0, 5] })
    // Taking the inner rectangle out of the outer one leaves a border 3 wide, through which the
    // red mat still shows.
    on.fill(subtract(rectangle(11, 14, 42, 34, 5), rectangle(14, 17, 36, 28, 3)), '#ffd98a')
    // Unturned, the arrow points down. It turns about 32 32, the middle of the cell, so it stays
    // centred: 90 gives west, 180 north.
    const arrow = turned(corners('20 24, 32 33, 44 24, 44 31, 32 41, 20 31'), turn, 32, 32)
    on.fill(arrow, '#fff6d8')
  })

/** A bridge that runs north and south: two cells wide, the middle row repeats. */
const bridgeNorth = () =>
  picture(on => {
    // Twelve planks of 16 make 192, three rows of cells.
    for (let i = 0; i < 12; i++) {
      on.fill(rectangle(12, i * 16, 104, 16), DEEP)
      on.fill(rectangle(12, i * 16 + 1, 104, 14, 3), i % 3 === 1 ? '#d9a268' : WOOD)
      on.fill(rectangle(18, i * 16 + 3, 92, 4, 2), PALE, 0.7)
    }
    for (const x of [6, 108]) {
      on.fill(rectangle(x, -2, 14, 196), DEEP)
      on.fill(rectangle(x, -2, 10, 196), PALE)
      // The posts fill 0 to 28 and 164 to 192, so the middle row has none and can be repeated.
      for (const y of [0, 164]) {
        soft(on, rectangle(x - 3, y, 20, 28, 5), WOOD, { shadow: [5, 0] })
        soft(on, rectangle(x - 5, y - 2, 24, 9, 4), PALE, plain)
      }
    }
  })

const flagPole = () =>
  shadow(32, 182, 20, 7) +
  picture(on => {
    inked(on, rectangle(27, 10, 10, 172, 4), WOOD, { shadow: [4, 0] })
    // The flag begins at 34, inside the pole that ends at 37, so no gap opens between them.
    inked(on, outline('34 20!, 62 24!, 54 46!, 62 68!, 34 72!'), '#e5583f', { shadow: [0, 5] })
    on.fill(ellipse(45, 46, 6), '#ffd95a')
    inked(on, ellipse(32, 9, 7), '#ffcf5a', plain)
  })

const blueFlag = () =>
  shadow(32, 184, 18, 6) +
  picture(on => {
    inked(on, rectangle(27, 12, 9, 172, 4), '#cfc6d2', { outline: 2.2, shadow: [4, 0] })
    inked(on, outline('35 20!, 60 18!, 60 74!, 48 66, 35 76!'), '#5b6fd6', { outline: 2.2, shadow: [0, 6] })
    on.fill(ellipse(48, 44, 8), '#ffd95a')
    inked(on, ellipse(31, 10, 7), '#ffcf5a', { outline: 2.2, shadow: null })
  })

const pinBoard = () =>
  shadow(32, 118, 24, 7) +
  picture(on => {
    for (const x of [12, 46]) soft(on, rectangle(x, 60, 7, 58, 2), DEEP, plain)
    inked(on, rectangle(4, 24, 56, 56, 5), PALE, { outline: 2.4, shadow: [4, 5] })
    for (const [col, x, y, w, h] of tinted('#fffdf4 10 32 18 20, #ffe08a 34 31 20 16, #bfe6fb 12 57 20 15, #fffdf4 37 53 15 20')) {
      on.fill(rectangle(x, y, w, h, 2), col)
      // The pin sits in the middle of the note's upper edge: for 10 32 18 20 at 19 34.
      on.fill(ellipse(x + w / 2, y + 2, 2), '#e5583f')
    }
    soft(on, outline('0 26!, 32 8!, 64 26!, 64 33!, 0 33!'), '#e2604a', { shadow: [0, 4] })
  })

const bench = () =>
  shadow(64, 54, 56, 7) +
  picture(on => {
    for (const x of [14, 104]) soft(on, rectangle(x, 30, 9, 26, 2), IRON, plain)
    for (const y of [8, 19]) soft(on, rectangle(6, y, 116, 9, 4), PALE, { shadow: [0, 3] })
    // The seat comes after the legs and covers their upper ends, which start 2 above it.
    soft(on, rectangle(2, 32, 124, 12, 4), WOOD, { shadow: [0, 5] })
  })

/** The deck on which the lake house stands: five cells, the middle one is a way through. */
const deck = () =>
  bar(0, 0, 320, 24, '#c98f58') +
  Array.from({ length: 20 }, (_, i) => bar(i * 16 + 1, 0, 14, 23, i % 3 ? '#d9a268' : '#c98f58', 2)).join('') +
  bar(0, 22, 320, 7, '#8a5a3c') +
  [14, 96, 212, 294]
    .map(x => oval(x, 58, 15, 5, '#e6fffb') + bar(x - 7, 26, 14, 33, '#9a6440', 3) + bar(x - 7, 26, 4, 33, '#c98f58', 2))
    .join('')

/**
 * Lies over the middle cell, 128 to 192, and must be added behind `deck` to cover its front. Four
 * planks of 15 in steps of 16 fill the 64 units, with a gap of 1 after each.
 */
const deckMiddle = () =>
  Array.from({ length: 4 }, (_, i) => bar(128, i * 16, 64, 15, i % 3 ? '#d9a268' : '#c98f58', 2)).join('') +
  bar(128, 0, 5, 64, '#9a6440') +
  bar(187, 0, 5, 64, '#9a6440')

/**
 * Corners are named for their place in the enclosure, not for where they lead: `fenceTopLeft` goes
 * on to the right and down, "rb". Likewise `fenceLeftEnd` goes on to the right.
 */
export const wood: Things = {
  sign: thing('A|S', signBoard),
  bridge: thing('oo o|oo o', bridge),
  bridgeNorth: thing('oo|oo|oo', bridgeNorth),
  board: thing('p', () =>
    picture(on => {
      // One unit more than the cell on all sides, so that no light line appears between boards
      // laid side by side.
      on.fill(rectangle(-1, -1, 66, 66), DEEP)
      for (const x of [0, 16, 32, 48]) {
        on.fill(rectangle(x + 1, -1, 14, 66), x === 16 ? '#d9a268' : WOOD)
        on.fill(rectangle(x + 3, -1, 4, 66), PALE, 0.7)
      }
    }),
  ),
  postSmall: thing('S', () => shadow(32, 56, 15, 6) + picture(on => post(on, 32, 18, 58, 16))),
  fenceRow: thing('S', () => fence('lr')),
  fenceSide: thing('S', () => fence('tb')),
  fenceTopLeft: thing('S', () => fence('rb')),
  fenceTopRight: thing('S', () => fence('lb')),
  fenceBottomLeft: thing('S', () => fence('tr')),
  fenceBottomRight: thing('S', () => fence('tl')),
  fenceLeftEnd: thing('S', () => fence('r')),
  fenceRightEnd: thing('S', () => fence('l')),
  fenceTopEnd: thing('S', () => fence('b')),
  fenceBottomEnd: thing('S', () => fence('t')),
  flagPole: thing('A|A|S', flagPole),
  lantern: thing(
    'S|S|S',
    () =>
      shadow(32, 180, 22, 8) +
      picture(on => {
        inked(on, rectangle(26, 66, 12, 114, 4), '#8f86a2', { shadow: [4, 0] })
        inked(on, rectangle(16, 170, 32, 14, 5), '#b5aab8', { shadow: [0, 4] })
        // The glass overlaps the pole by 2, and the roof painted last overlaps the glass by 2.
        inked(on, rectangle(14, 22, 36, 46, 10), '#ffe08a', { shadow: [5, 6] })
        on.fill(outline('32 30, 41 46, 32 58, 23 46'), '#ff9a3d')
        inked(on, outline('8 24!, 32 2, 56 24!'), '#5b63b5', { shadow: [5, 4] })
      }),
  ),
  way: thing('o', () => way(0)),
  wayNorth: thing('o', () => way(180)),
  wayWest: thing('o', () => way(90)),
  wayEast: thing('o', () => way(-90)),
  schoolFlag: thing('A|A|o', blueFlag),
  noticeBoard: thing('A|S', pinBoard),
  bench: thing('SS', bench),
  deck: thing('SSpSS', () => `<g>${deck()}</g>${deckMiddle()}`),
}
