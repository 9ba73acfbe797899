/*
 * Paints the rooms, and the night skies in which spirits appear. A room is built from the back:
 * wall, windows with a clipped landscape, furniture, and then the floor, which covers whatever
 * reaches below its upper edge; rugs and desks come after the floor. The card background and the
 * spirit stages share `nightSky` and `hills`, and the stages put a wreath of flames between the
 * two. Books, stars and stones are spread by arithmetic on their counters, so a scene comes out
 * the same each time.
 */
import { curve, ellipse, intersect, Layer, mix, polygon, rectangle, type Shape, unite } from '../drawing'
import { auras, wreath } from '../effects/spirits'
import { arch, cloud, HEIGHT, type Scene, WIDTH } from './tools'

const middle = WIDTH / 2
/** How much larger a spirit's flames are here than around a face. */
const FLAMES = 4.7

/** Floor boards that run towards the viewer. */
function boards(on: Layer, top: number, colour: string, joint: string): void {
  on.fill(rectangle(-10, top, WIDTH + 20, HEIGHT - top + 10), colour)
  // Nineteen joints fan out from the middle: 110 apart at the wall and 210 apart at the lower
  // edge, widening from 3 to 8. The one for 0 runs straight down, and the others lean outwards
  // more the further they are from it.
  for (let i = -9; i <= 9; i++) {
    const [far, near] = [middle + i * 110, middle + i * 210]
    on.fill(polygon([far - 1.5, top], [far + 1.5, top], [near + 4, HEIGHT], [near - 4, HEIGHT]), joint)
  }
  // A darker strip where the floor meets the wall. It is painted last so that it runs over the
  // joints too.
  on.fill(rectangle(-10, top, WIDTH + 20, 10), mix(colour, '#7c1538', 0.22))
}

/** What can be seen through a window. */
function view(on: Layer, opening: Shape, y: number): void {
  // The hills are drawn across the whole picture and cut to the opening. Several windows given the
  // same `y` therefore look out on one continuous landscape.
  const inside = (shape: Shape, colour: string) => on.fill(intersect(shape, opening), colour)
  on.fill(opening, '#bfe6fa')
  inside(
    curve([
      [0, y + 30, 1],
      [500, y + 10],
      [middle, y + 34],
      [1200, y + 6],
      [WIDTH, y + 24, 1],
      [WIDTH, 900, 1],
      [0, 900, 1],
    ]),
    '#cfe8d0',
  )
  inside(
    curve([
      [0, y + 60, 1],
      [600, y + 66],
      [900, y + 46],
      [WIDTH, y + 60, 1],
      [WIDTH, 900, 1],
      [0, 900, 1],
    ]),
    '#b4dc9c',
  )
}

const spines = ['#e59a90', '#8fb8e6', '#a8d49a', '#f0cf8a', '#b8a4e4', '#e8b4c8', '#8fcfc4']

/** A shelf of books; the same place always holds the same ones. */
function shelf(on: Layer, left: number, top: number, width: number, rows: number): void {
  // The space for books is 74 high, as 10 of each row go to the board. The tallest book is 46 + 4
  // * 5 = 66, so it fits.
  const rowHeight = 84
  on.fill(rectangle(left - 14, top - 16, width + 28, rows * rowHeight + 30, 6), '#c99f78')
  on.fill(rectangle(left - 22, top - 26, width + 44, 16, 6), '#d9b48c')
  for (let row = 0; row < rows; row++) {
    const foot = top + (row + 1) * rowHeight - 10
    on.fill(rectangle(left, top + row * rowHeight, width, rowHeight - 10), '#a67c5e')
    let x = left + 6
    // `x` moves on for a book and for a gap alike, so the loop ends. A book may start up to 22
    // before the end and be 26 thick; it then reaches less than 4 past the back panel, still
    // within the 14 of frame.
    for (let i = 0; x < left + width - 22; i++) {
      // Stands in for chance and lies between 0 and 100. `left` takes part, so shelves in
      // different places differ. For `left` 40, the first place of the first row gives 40: a book
      // 14 thick and 46 high in colour 40 % 7 = 5.
      const dice = (i * 37 + row * 53 + left) % 101
      const [thick, high] = [14 + (dice % 4) * 4, 46 + (dice % 5) * 5]
      // Multiples of 11 leave a gap of 20 instead of a book. The counter still goes up, so the
      // next place gets another number.
      if (dice % 11 === 0) {
        x += 20
        continue
      }
      // Whole numbers always find a colour. A fractional `left` would make the index fractional
      // too, and the fallback would be used.
      const colour = spines[dice % spines.length] ?? '#e59a90'
      on.fill(rectangle(x, foot - high, thick, high, 2), colour).fill(rectangle(x, foot - high + 9, thick, 5), mix(colour, '#ffffff', 0.5))
      x += thick + 2
    }
  }
}

const library: Scene = {
  name: 'library',
  back: [
    [0, '#f3dfc0'],
    [1, '#e9cda4'],
  ],
  draw: on => {
    for (let i = 0; i < 12; i++) on.fill(rectangle(i * 150 - 10, 0, 66, 600), '#efd8b4')
    on.fill(arch(middle, 70, 300, 420), '#d9b48c')
    view(on, arch(middle, 90, 260, 380), 320)
    // The crossed bars come after the view, or the landscape would cover them.
    on.fill(rectangle(middle - 4, 90, 8, 390), '#e6c9a2').fill(rectangle(middle - 130, 260, 260, 8), '#e6c9a2')
    shelf(on, 40, 84, 270, 6)
    shelf(on, 372, 84, 270, 6)
    shelf(on, 1046, 84, 270, 6)
    shelf(on, 1378, 84, 270, 6)
    boards(on, 588, '#dfbb8e', '#cda67a')
    on.fill(ellipse(middle, 730, 560, 84), '#d98f84')
      .fill(ellipse(middle, 730, 520, 74), '#e6a89c')
      .fill(ellipse(middle, 730, 440, 60), '#eab5a8')
    // A ladder leans against the shelf on the right.
    const rail = (x: number) => polygon([x, 70], [x + 12, 70], [x + 70, 640], [x + 56, 640])
    on.fill(rail(1240), '#b98a63').fill(rail(1310), '#b98a63')
    // Each rung is 66 lower and 7 further right than the last, which keeps it on the rails; these
    // lean by nearly 60 over their 570.
    for (let i = 0; i < 8; i++) on.fill(rectangle(1252 + i * 7, 120 + i * 66, 70, 9, 3), '#c99a70')
  },
}

const cabin: Scene = {
  name: 'cabin',
  back: [
    [0, '#e9c79a'],
    [1, '#dcb484'],
  ],
  draw: on => {
    // Ten planks of 62 reach down to 620. The floor starts at 588 and hides the rest of the last
    // one.
    for (let y = 0; y < 600; y += 62) {
      on.fill(rectangle(-10, y, WIDTH + 20, 62), '#e6c294')
        .fill(rectangle(-10, y + 48, WIDTH + 20, 14), '#dcb487')
        .fill(rectangle(-10, y + 6, WIDTH + 20, 8), '#ebcba0')
    }
    for (const x of [0, WIDTH - 46]) on.fill(rectangle(x, 0, 46, 600), '#cc9f6e').fill(rectangle(x + 8, 0, 10, 600), '#dcb484')
    on.fill(rectangle(middle - 190, 96, 380, 250, 14), '#b98a63')
    view(on, rectangle(middle - 170, 116, 340, 210, 6), 220)
    cloud(on, middle - 70, 170, 0.6)
    on.fill(rectangle(middle - 5, 116, 10, 210), '#c99a70').fill(rectangle(middle - 170, 214, 340, 10), '#c99a70')
    // Both curtains come from one set of offsets, mirrored by `side`. The second shape is the
    // darker outer fold and shares the outer edge with the first.
    for (const side of [-1, 1]) {
      const [outer, inner] = [middle + side * 214, middle + side * 118]
      on.fill(
        curve([
          [outer, 92, 1],
          [inner, 92, 1],
          [middle + side * 150, 210],
          [middle + side * 176, 330, 1],
          [outer, 346, 1],
        ]),
        '#e59a90',
      )
      on.fill(
        curve([
          [outer, 92, 1],
          [middle + side * 176, 92, 1],
          [middle + side * 186, 220],
          [middle + side * 200, 336, 1],
          [outer, 346, 1],
        ]),
        '#d98478',
      )
    }
    on.fill(rectangle(middle - 240, 78, 480, 16, 8), '#a67c5e')
    // Fireplace on the right, shelf with keepsakes on the left.
    on.fill(rectangle(1250, 150, 260, 450, 6), '#c9c3cf')
    // Odd rows are shifted by 14 so that the joints do not line up. The lighter stones climb
    // diagonally, because the comparison moves one stone along with each row.
    for (let row = 0; row < 9; row++)
      for (let i = 0; i < 4; i++)
        on.fill(rectangle(1256 + i * 64 + (row % 2) * 14, 158 + row * 49, 52, 40, 8), row % 3 === i % 3 ? '#d9d4de' : '#bdb6c6')
    // The mantelpiece and the opening have to follow the stones, which are laid over the whole
    // chimney without leaving room for them.
    on.fill(rectangle(1226, 336, 308, 24, 6), '#a67c5e')
    on.fill(arch(1380, 400, 160, 200), '#6f5f78')
    on.fill(
      curve([
        [1380, 456, 1],
        [1404, 510],
        [1424, 540],
        [1416, 590, 1],
        [1344, 590, 1],
        [1336, 540],
        [1360, 516],
      ]),
      '#f5a06a',
    ).fill(
      curve([
        [1382, 510, 1],
        [1400, 550],
        [1398, 590, 1],
        [1362, 590, 1],
        [1362, 552],
      ]),
      '#ffd98a',
    )
    on.fill(rectangle(150, 250, 300, 16, 5), '#a67c5e')
    // The keepsakes are given by height and stand on the shelf at 250. The plant below sits over
    // the last one, whose middle is 360 + 26 = 386.
    for (const [x, width, height, colour] of [
      [180, 34, 60, '#8fb8e6'],
      [222, 26, 72, '#e59a90'],
      [254, 30, 54, '#a8d49a'],
      [360, 52, 40, '#f0cf8a'],
    ] as const)
      on.fill(rectangle(x, 250 - height, width, height, 5), colour)
    on.fill(ellipse(386, 200, 22, 20), '#a8d49a')
    boards(on, 588, '#d3a878', '#c19465')
    on.fill(ellipse(middle, 724, 430, 76), '#7fa6d6')
      .fill(ellipse(middle, 724, 396, 67), '#f3ead8')
      .fill(ellipse(middle, 724, 352, 57), '#8fb8e6')
  },
}

/** A table to write at, with its sheet of paper. */
function desk(on: Layer, x: number, y: number, size: number): void {
  // `x` is the middle of the desk and `y` the far edge of its top. The top widens from 140 to 168
  // towards the viewer, and the legs go first so that the front board covers their upper ends.
  const plank = polygon([x - 70 * size, y], [x + 70 * size, y], [x + 84 * size, y + 24 * size], [x - 84 * size, y + 24 * size])
  for (const side of [-1, 1]) on.fill(rectangle(x + side * 66 * size - 5 * size, y + 30 * size, 10 * size, 52 * size), '#a67c5e')
  on.fill(plank, '#dcb084').fill(rectangle(x - 84 * size, y + 24 * size, 168 * size, 12 * size, 2), '#c09068')
  on.fill(
    polygon([x - 17 * size, y + 5 * size], [x + 17 * size, y + 5 * size], [x + 22 * size, y + 19 * size], [x - 22 * size, y + 19 * size]),
    '#fffdf4',
  )
}

const examHall: Scene = {
  name: 'examHall',
  back: [
    [0, '#f4e6c8'],
    [1, '#e9cda4'],
  ],
  draw: on => {
    const windows = [130, 400, WIDTH - 400, WIDTH - 130]
    for (const x of windows) {
      on.fill(arch(x, 60, 172, 384), '#e3cfae')
      view(on, arch(x, 76, 142, 352), 316)
      on.fill(rectangle(x - 4, 76, 8, 352), '#ecdcbc')
      for (const y of [190, 300]) on.fill(rectangle(x - 71, y, 142, 7), '#ecdcbc')
    }
    // The pillars stand halfway between neighbouring windows: (130 + 400) / 2 = 265.
    for (const x of [265, 535, WIDTH - 535, WIDTH - 265]) {
      on.fill(rectangle(x - 18, 0, 36, 524), '#e6d0a8').fill(rectangle(x - 18, 0, 11, 524), '#efdfbd')
      on.fill(rectangle(x - 27, 486, 54, 36, 5), '#dcc096')
    }
    on.fill(rectangle(middle - 226, 196, 452, 232, 12), '#b98a63').fill(rectangle(middle - 208, 214, 416, 196, 6), '#5f9482')
    for (const [y, half] of [
      [262, 126],
      [306, 162],
      [350, 96],
    ] as const)
      on.fill(rectangle(middle - half, y, 2 * half, 9, 4.5), '#bcdacd')
    boards(on, 520, '#ddb787', '#cca374')
    // Rows from far to near. Size and spacing grow together, so the desks seem to stand in
    // straight files; five stand in each row, two on either side of the middle one.
    for (const [y, size, apart] of [
      [584, 0.9, 236],
      [672, 1.25, 318],
      [788, 1.7, 428],
    ] as const)
      for (let place = -2; place <= 2; place++) desk(on, middle + place * apart, y, size)
  },
}

const card: Scene = {
  name: 'card_background',
  back: [
    [0, '#3b2f86'],
    [0.55, '#7b55c8'],
    [1, '#e79ac0'],
  ],
  // The same sky colours as the `rare` stage below, but without flames.
  draw: on => {
    nightSky(on)
    hills(on, '#4a3a96', '#3b2f86')
  },
}

/** Rays and stars over a spirit's hills. */
function nightSky(on: Layer): void {
  for (let i = 0; i < 14; i++) {
    // Fourteen rays start about 25.7 degrees apart and are 12 degrees wide, so the gaps are a
    // little wider than the rays.
    const [a, b] = [((i * 360) / 14 + 4) * (Math.PI / 180), ((i * 360) / 14 + 16) * (Math.PI / 180)]
    on.fill(
      polygon(
        [middle, 420],
        [middle + Math.cos(a) * 1200, 420 + Math.sin(a) * 1200],
        [middle + Math.cos(b) * 1200, 420 + Math.sin(b) * 1200],
      ),
      '#ffffff',
      0.08,
    )
  }
  // The squares of the counter break up the regular steps that a plain multiple would show. Star 1
  // lies at height 57 + 211 = 268 with a radius of 3.3.
  for (let i = 0; i < 46; i++)
    on.fill(ellipse((i * i * 131 + i * 397) % WIDTH, (i * i * 57 + i * 211) % 560, 2 + (i % 4) * 1.3), '#fff6d8', 0.75)
}

function hills(on: Layer, far: string, near: string): void {
  // One united shape, because at this opacity separate ellipses would show darker patches where
  // they overlap.
  on.fill(unite(ellipse(middle, 900, 900, 190), ellipse(300, 860, 420, 150), ellipse(1400, 870, 460, 160)), far, 0.55)
  on.fill(ellipse(middle, 930, 1000, 170), near, 0.6)
}

/**
 * The position of a row is the rarity that picks its aura, so the order has to match `auras`, and
 * each row needs an entry there.
 */
const heavens: readonly (readonly [name: string, above: string, between: string, below: string])[] = [
  ['common', '#23408f', '#4b7fd2', '#b8d8ff'],
  ['rare', '#3b2f86', '#7b55c8', '#e79ac0'],
  ['legendary', '#4c1d63', '#b0447f', '#ffb36a'],
]

/** Where spirits appear: their flames burn over the hills. */
export const spiritStages: readonly Scene[] = heavens.map(([name, above, between, below], rarity) => ({
  name: `spirits/${name}`,
  back: [
    [0, above],
    [0.55, between],
    [1, below],
  ],
  draw: on => {
    nightSky(on)
    // The flames get a layer of their own so that they can be enlarged as a whole before their
    // paints join the scene.
    const flames = new Layer('flames')
    wreath(flames, auras[rarity]!)
    // The offset brings the wreath's own point 100, 100 to the middle at height 405. Its paints
    // are added before the hills, which then cover the lower flames.
    on.paints.push(...flames.place(middle - 100 * FLAMES, 405 - 100 * FLAMES, FLAMES).paints)
    hills(on, mix(above, between, 0.4), above)
  },
}))

export const indoors: readonly Scene[] = [library, cabin, examHall, card]
