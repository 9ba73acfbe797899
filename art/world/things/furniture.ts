/*
 * Paints indoor furnishings and registers them as things, some drawings under more than one name.
 * Most join a room shadow with a picture whose callback fills shapes from back to front; flat
 * pieces such as the back door are plain SVG strings without a layer. Shared room and cloth
 * colours tie wood, gold and fabric together across the pieces. Functions with parameters, such as
 * the bed and the plant, give variants that differ in colour or size.
 */
import { ellipse, ink, intersect, type Layer, mix, rectangle, subtract, turned } from '../../drawing'
import { carpet, halfRail, medallion } from '../ground/stage'
import { cloth, room } from '../ground/walls'
import { area, bar, inked, numbers, outline, oval, picture, plain, soft, tinted, trace } from '../paint'
import { type Things, thing } from './thing'
import { roomShadow } from './tools'

// Furniture of the halls, tents and houses.

const rug = () => carpet(3, 3, '#4f7fd6', '#86aef0', '#365bb0') + medallion(96, 96, 38, '#a9c8f7')

/**
 * The shelf picks from these by a remainder of 7, so adding or removing a colour means changing
 * that number as well.
 */
const BOOKS = ['#e5583f', '#3f8fe8', '#57b84a', '#f2b23a', '#8a5cf0', '#f7ecd0', '#e06a9a'] as const

const shelf = () =>
  roomShadow(64, 182, 62, 9) +
  picture(on => {
    soft(on, rectangle(4, 10, 120, 172, 6), room.wood, { shadow: [8, 0] })
    soft(on, rectangle(0, 4, 128, 14, 5), room.woodLight, { shadow: [0, 5] })
    // The counter runs on across all three boards, which makes colours and gaps differ from board
    // to board.
    let i = 0
    for (const y of [26, 76, 126]) {
      on.fill(rectangle(13, y, 102, 44, 3), '#6d3f34')
      // No step in the loop head: x grows by the width of the current book, also where a gap is
      // left, so the loop ends either way.
      for (let x = 16; x < 106; ) {
        // Widths cycle through 9, 11, 13 and 15. Eight books add up to 96, filling x 16 to 112
        // inside a recess that runs from 13 to 115.
        const w = 9 + ((i * 5) % 4) * 2
        // Heights come out as 30, 39, 36 or 33, below the 44 of the recess.
        const h = 30 + ((i * 7) % 4) * 3
        // The index lies between 0 and 6, so the fallback serves the type checker rather than a
        // real case.
        const colour = BOOKS[(i * 3 + y) % 7] ?? BOOKS[0]
        // Numbers 5, 12 and 19 are left out, which is one gap on each board, a place further left
        // each time.
        if (i % 7 !== 5) {
          // Subtracting h from y + 44 stands books of any height on the same line, whose edge the
          // board then covers.
          on.fill(rectangle(x, y + 44 - h, w - 1, h, 2), colour)
          on.fill(rectangle(x + 2, y + 50 - h, w - 5, 4, 1), '#ffffff', 0.55)
        }
        x += w
        i++
      }
      on.fill(rectangle(10, y + 43, 108, 6, 2), room.woodLight)
    }
  })

const deskGlobe = (on: Layer, x: number, y: number) => {
  inked(on, rectangle(x - 11, y + 14, 22, 7, 3), room.woodDark, { outline: 2, shadow: null })
  inked(on, ellipse(x, y, 16), '#4aa8ee', { outline: 2.2 })
  // The land is cut to a radius of 15, one less than the ball, so it does not paint over the ink
  // line.
  on.fill(intersect(outline('-12 -8, -2 -12, 4 -4, -4 6, -10 2', x, y), ellipse(x, y, 15)), '#74c45c')
  on.fill(ellipse(x + 8, y + 6, 5, 4), '#74c45c')
}

const openBook = (on: Layer, x: number, y: number) => {
  inked(on, outline('-22 -6!, -10 -9, 0 -5!, 10 -9, 22 -6!, 22 10!, 10 7, 0 11!, -10 7, -22 10!', x, y), '#fffdf4', {
    outline: 2.2,
    shadow: null,
  })
  on.line(trace('0 -4, 0 10', x, y), 2)
  // s mirrors the lines onto the facing page, and d sets the two heights, 4 units apart.
  for (const s of [-1, 1]) for (const d of [-1, 3]) on.line(trace('6 0, 16 -2', x, y + d, s, 1), 1.8, '#9a94b0')
}

const table = () =>
  roomShadow(64, 176, 62, 10) +
  picture(on => {
    for (const x of [14, 102]) soft(on, rectangle(x, 120, 13, 56, 4), room.woodDark, plain)
    // The front board goes below the table top, which overlaps it by 10 and hides its upper edge.
    soft(on, rectangle(4, 118, 120, 30, 6), room.wood, { shadow: [0, 10] })
    soft(on, rectangle(0, 62, 128, 66, 12), room.woodLight, { shadow: null, rim: 3 })
    // Subtracting the inner rectangle from the outer leaves a border 3 units wide.
    on.fill(subtract(rectangle(8, 69, 112, 52, 8), rectangle(11, 72, 106, 46, 7)), room.wood, 0.6)
    deskGlobe(on, 30, 64)
    openBook(on, 74, 98)
    inked(on, rectangle(88, 66, 26, 8, 2), BOOKS[0], { outline: 2, shadow: null })
    inked(on, rectangle(91, 58, 22, 8, 2), BOOKS[1], { outline: 2, shadow: null })
  })

const stool = () =>
  roomShadow(32, 54, 22, 7) +
  picture(on => {
    for (const x of [16, 42]) soft(on, rectangle(x, 34, 7, 20, 3), room.woodDark, plain)
    // The same ellipse 5 units lower becomes the thickness of the seat.
    soft(on, ellipse(32, 34, 22, 12), room.woodDark, plain)
    soft(on, ellipse(32, 29, 22, 12), '#5a86dc', { shadow: null, rim: 3 })
  })

/**
 * height is the length of the upright middle leaf; the four leaning leaves keep theirs.
 */
const plant = (height: number) =>
  roomShadow(32, 118, 22, 7) +
  picture(on => {
    for (const [lean, length] of numbers(`-58 46, 58 46, -32 62, 32 62, 0 ${height}`)) {
      // The leaf is drawn one unit tall and stretched by length, then turned about its root at 32,
      // 88. A length of 66 puts the upright tip at y 22.
      const leaf = turned(outline('32 0!, 24 -0.55, 32 -1!, 40 -0.55', 0, 88, 1, length), lean, 32, 88)
      // The remainder is zero for -58, 0 and 58, which get the lighter green, while -32 and 32 get
      // the darker one.
      soft(on, leaf, lean % 58 ? '#3fa05a' : '#57b865', { shadow: [4, 3] })
    }
    // The pot has to come after the leaves, to hide the point where their roots cross.
    soft(on, outline('12 84!, 52 84!, 46 118, 32 121, 18 118'), '#d9704a', { shadow: [6, 3] })
    soft(on, rectangle(9, 80, 46, 11, 4), '#ea8a5e', plain)
  })

const fireplace = () =>
  picture(on => {
    soft(on, rectangle(6, 20, 116, 164, 5), '#b3a7bd', { shadow: [8, 0] })
    // Odd rows shift left by 14, about half a stone. The intersection trims whatever passes the
    // chimney's sides, as the first stone of those rows does at x -6.
    for (let r = 0; r < 6; r++)
      for (let i = 0; i < 4; i++)
        on.fill(
          intersect(rectangle(8 + i * 30 - (r % 2) * 14, 64 + r * 20, 28, 17, 5), rectangle(8, 60, 112, 122)),
          (r + i) % 3 ? '#c7bccd' : '#d6cdd9',
        )
    soft(on, rectangle(0, 50, 128, 17, 6), room.woodLight, { shadow: [0, 6] })
    // The opening covers the stones, the two flames lie on it, and the log painted next hides the
    // foot of the fire.
    on.fill(outline('28 186!, 28 116, 44 96, 64 90, 84 96, 100 116, 100 186!'), '#4a3350')
    on.fill(outline('40 180, 36 150, 50 132, 54 112!, 72 130, 78 122!, 92 154, 86 180'), '#f2772e')
    on.fill(outline('50 180, 48 160, 62 136!, 78 162, 76 180'), '#ffd24d')
    soft(on, rectangle(38, 172, 52, 12, 5), room.woodDark, plain)
    inked(on, ellipse(64, 30, 17), room.gold, { outline: 2.2 })
    on.fill(ellipse(64, 30, 12), '#fff6d8')
    on.line(trace('64 30, 64 21'), 2.4)
    on.line(trace('64 30, 71 33'), 2.4)
  })

const curtained = () =>
  picture(on => {
    soft(on, rectangle(6, 16, 52, 92, 8), room.woodLight, plain)
    on.fill(rectangle(12, 22, 40, 80, 5), '#a9dcff')
    // The green hill is cut by the pane's own rectangle, so it cannot spill over the frame.
    on.fill(intersect(ellipse(20, 100, 30, 20), rectangle(12, 22, 40, 80, 5)), '#8fd06c')
    on.fill(ellipse(40, 42, 9, 5), '#ffffff')
    on.fill(rectangle(30, 22, 4, 80), room.woodLight)
    on.fill(rectangle(12, 58, 40, 4), room.woodLight)
    // One curtain shape serves both sides: a scale of -1 at x 58 mirrors the one at x 6.
    for (const [x, s] of numbers('6 1, 58 -1')) soft(on, outline('0 12!, 17 12!, 12 50, 3 82, -3 82!', x, 0, s, 1), cloth.base, plain)
  })

const cupboard = () =>
  roomShadow(32, 120, 30, 8) +
  picture(on => {
    soft(on, rectangle(3, 20, 58, 100, 6), room.wood, { shadow: [6, 0] })
    soft(on, rectangle(0, 14, 64, 12, 5), room.woodLight, plain)
    for (const y of [34, 78]) {
      soft(on, rectangle(10, y, 44, 36, 4), room.woodLight, { shadow: [3, 4] })
      inked(on, ellipse(32, y + 18, 3.5), room.goldLight, { outline: 1.6, shadow: null })
    }
  })

const candles = () =>
  roomShadow(32, 120, 20, 6) +
  picture(on => {
    inked(on, rectangle(28, 50, 8, 66, 3), room.gold, { outline: 2 })
    inked(on, rectangle(16, 112, 32, 9, 4), room.gold, { outline: 2 })
    inked(on, outline('8 40!, 14 40!, 16 54, 48 54, 50 40!, 56 40!, 54 62, 10 62'), room.gold, { outline: 2 })
    for (const x of [11, 32, 53]) {
      inked(on, rectangle(x - 4, 26, 8, 18, 2), '#fffdf4', { outline: 2, shadow: null })
      // The flame's points hold their final heights, so only x is shifted here; moving the candles
      // up or down means editing the points too.
      on.fill(outline('0 6!, 6 18, 0 25, -6 18', x, 0), '#ffb02e')
      on.fill(ellipse(x, 19, 2.6, 4), '#fff3c4')
    }
  })

const railGate = () =>
  picture(on => {
    soft(on, rectangle(20, 20, 24, 92, 4), room.wood, { shadow: [6, 0] })
    soft(on, rectangle(16, 14, 32, 10, 4), room.woodLight, plain)
    soft(on, rectangle(16, 104, 32, 10, 4), room.woodLight, plain)
    inked(on, ellipse(32, 8, 9), room.gold, { outline: 2 })
  })

/** A bed seen from its foot: head board at the wall. */
const bed = (quilt: string, patch: string) =>
  roomShadow(64, 122, 58, 8) +
  picture(on => {
    soft(on, outline('8 44!, 8 14, 24 4, 64 1, 104 4, 120 14, 120 44!'), room.wood, { shadow: [8, 0] })
    soft(on, outline('18 40!, 18 20, 64 11, 110 20, 110 40!'), room.woodLight, plain)
    soft(on, rectangle(12, 34, 104, 82, 8), '#f3e6d6', { shadow: [6, 0] })
    for (const x of [20, 68]) soft(on, rectangle(x, 32, 40, 24, 9), '#ffffff', { shadow: [4, 5] })
    // Used twice: as the quilt itself and as the limit for its patches.
    const cover = rectangle(8, 58, 112, 60, 9)
    soft(on, cover, quilt, { shadow: [8, 7] })
    // An odd sum of row and column gives a checker pattern: columns 1 and 3 in the first row, 0
    // and 2 in the second.
    for (let r = 0; r < 2; r++)
      for (let i = 0; i < 4; i++) if ((i + r) % 2) on.fill(intersect(rectangle(10 + i * 27, 72 + r * 22, 27, 22, 2), cover), patch)
    // Mixing the quilt colour with white gives the folded edge a matching tint for any quilt
    // passed in.
    soft(on, rectangle(8, 54, 112, 13, 6), mix(quilt, '#ffffff', 0.55), { shadow: [0, 4] })
    for (const x of [6, 110]) soft(on, rectangle(x, 102, 12, 22, 4), room.woodDark, plain)
    soft(on, rectangle(6, 112, 116, 11, 5), room.wood, { shadow: [0, 4] })
  })

/**
 * Rows of three, two and one are listed from the bottom, so upper logs overlap lower ones. Four
 * discs of shrinking radius make up one log end, the ink disc being its outline.
 */
const logs = () =>
  roomShadow(32, 56, 28, 6) +
  numbers('14 46, 32 46, 50 46, 23 32, 41 32, 32 18')
    .map(
      ([x, y]) =>
        oval(x, y, 10.5, 10.5, ink) + oval(x, y, 8.8, 8.8, '#a8744c') + oval(x, y, 6.6, 6.6, '#e8c08a') + oval(x, y, 3, 3, '#c2925c'),
    )
    .join('')

/**
 * The dark ground fills the whole two by three cells, 128 by 192, and the rest is laid over it in
 * order.
 */
const backDoor = () =>
  bar(0, 0, 128, 192, '#211d3f') +
  bar(104, 0, 24, 192, '#6b66ab') +
  area('M0 58H116Q126 58 126 68V140H0Z', '#8a5238') +
  area('M0 68H108Q114 68 114 76V132H0Z', '#f7e8b8') +
  area('M0 100H114V132H0Z', '#fff6d8') +
  bar(110, 62, 14, 76, '#d0925f', 3) +
  bar(104, 132, 24, 10, '#b5744a', 2)

const tentStove = () =>
  roomShadow(32, 122, 24, 7) +
  picture(on => {
    // The pipe reaches y 66, 4 units into the stove body, which is painted afterwards and covers
    // the joint.
    inked(on, rectangle(26, 0, 12, 66, 2), '#6d6883', { shadow: [4, 0] })
    inked(on, rectangle(8, 62, 48, 56, 10), '#5a5570', { shadow: [8, 6] })
    inked(on, rectangle(17, 78, 30, 24, 6), '#f2872e', plain)
    on.fill(outline('24 100!, 25 90, 32 80!, 39 90, 40 100!'), '#ffe08a')
  })

const trunk = () =>
  roomShadow(32, 122, 28, 6) +
  picture(on => {
    inked(on, rectangle(4, 28, 56, 90, 5), '#a8744c', { shadow: [7, 6] })
    inked(on, rectangle(2, 22, 60, 32, 6), '#e3b47c', plain)
    for (const y of [66, 92]) {
      inked(on, rectangle(10, y, 44, 18, 3), '#c98f58', { outline: 2, shadow: null })
      on.fill(ellipse(32, y + 9, 3.4), '#ffd24d')
    }
  })

const books = () =>
  roomShadow(32, 56, 24, 6) +
  picture(on => {
    // The values after the colour are x, y and width. At 12 high, the books at y 42, 30 and 18
    // rest exactly on one another.
    for (const [colour, x, y, w] of tinted('#3f8fe8 10 42 44, #e5583f 14 30 38, #57b84a 11 18 36')) {
      inked(on, rectangle(x, y, w, 12, 3), colour, { outline: 2.2, shadow: [0, 4] })
      on.fill(rectangle(x + 5, y + 4, w - 8, 3, 1), '#fff6e2')
    }
  })

const tableLamp = () =>
  picture(on => {
    inked(on, rectangle(28, 30, 8, 22, 3), '#f2b23a', { outline: 2, shadow: null })
    inked(on, ellipse(32, 52, 12, 5), '#f2b23a', { outline: 2, shadow: null })
    inked(on, outline('20 8!, 44 8!, 52 32!, 12 32!'), '#57b865', { outline: 2.2, shadow: [6, 4] })
  })

/**
 * Plant and roomPalm differ in the length of the middle leaf, 66 against 78. Candles and lampStand
 * share one drawing under different patterns, so an edit to it reaches both.
 */
export const furniture: Things = {
  rug: thing('ooo|ooo|ooo', rug),
  shelf: thing('AA|SS|SS', shelf),
  table: thing('AA|SS|SS', table),
  stool: thing('S', stool),
  plant: thing('A|S', () => plant(66)),
  roomPalm: thing('A|S', () => plant(78)),
  fireplace: thing('ss|ss|SS', fireplace),
  window: thing('S|S', curtained),
  cupboard: thing('A|S', cupboard),
  candles: thing('s|S', candles),
  gateway: thing(
    'o|o',
    () =>
      bar(4, 26, 56, 102, cloth.dark, 3) +
      bar(4, 22, 56, 100, cloth.base, 3) +
      bar(9, 22, 3, 100, room.goldLight) +
      bar(52, 22, 3, 100, room.goldLight) +
      bar(4, 76, 56, 5, cloth.dark),
  ),
  gateLeft: thing('S|S', () => halfRail('left') + railGate()),
  gateRight: thing('S|S', () => halfRail('right') + railGate()),
  lampStand: thing('A|S', candles),
  bed: thing('SS|SS', () => bed('#5b8df0', '#9cc0ff')),
  bedRose: thing('SS|SS', () => bed('#e5686a', '#ffb3a8')),
  woodPile: thing('S', logs),
  backDoor: thing('SS|oo|SS', backDoor),
  ironStove: thing('A|S', tentStove),
  drawers: thing('S|S', trunk),
  books: thing('s', books),
  tableLamp: thing('s', tableLamp),
}
