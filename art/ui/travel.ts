/*
 * Paints objects for pictures whose names begin with icons/, each as a function that receives a
 * layer and adds pieces to it on a grid of 128 units. The exported table only pairs names with
 * these functions, so nothing is painted until one is called. They share a few colours and no
 * other state. Within each one the order of calls matters, because later pieces cover the ends and
 * joints of earlier ones.
 */
import { curve, ellipse, ink, intersect, ivory, limb, polygon, rectangle, stroke, unite } from '../drawing'
import { around, bit, body, type Drawing, type Drawings, star } from './tools'

const gold = '#ffc83d'
const red = '#e5483f'
const blue = '#3f8fe8'
const leather = '#9a5a34'

const flag: Drawing = on => {
  body(on, limb([26, 122, 5], [26, 60, 5], [26, 12, 5]), '#b97a45', { shadow: [3, 0] })
  // The cloth overlaps the pole's right edge by one unit, so it follows the pole. Its three
  // corners on the right, at x 118, 108 and 118, cut a notch 10 units deep.
  body(
    on,
    curve([
      [30, 14, 1],
      [54, 8],
      [82, 20],
      [118, 14, 1],
      [108, 42, 1],
      [118, 72, 1],
      [82, 78],
      [54, 66],
      [30, 72, 1],
    ]),
    red,
    { shadow: [5, 9] },
  )
  body(on, ellipse(26, 10, 8), gold, { shadow: [3, 3] })
}

const magnifier: Drawing = on => {
  // The handle starts right at the edge of the gold disc, which is painted next and covers its
  // round end. The glass then leaves a gold ring 13 units wide.
  body(on, limb([84, 84, 9], [98, 98, 10], [112, 112, 10]), leather, { shadow: [5, 4] })
  body(on, ellipse(52, 52, 45), gold, { shadow: [6, 6] })
  bit(on, ellipse(52, 52, 32), '#bfeaff', { shadow: [5, 5] })
  on.line(stroke([31, 50], [37, 37], [50, 30]), 6, '#ffffff')
}

const map: Drawing = on => {
  // One panel, 36 wide and 88 high, whose top edge falls from y 14 to 26 or rises from 26 to 14.
  // Neighbours must alternate for their edges to meet: the first ends at (46, 26), where the
  // second begins.
  const fold = (x: number, down: boolean, colour: string) => {
    const [a, b] = down ? [14, 26] : [26, 14]
    body(on, polygon([x, a], [x + 36, b], [x + 36, b + 88], [x, a + 88]), colour, { shadow: null, rim: 0 })
  }
  fold(10, true, '#f6e3b0')
  fold(46, false, '#e9cf92')
  fold(82, true, '#f6e3b0')
  on.fill(
    curve([
      [14, 60],
      [34, 54],
      [44, 74],
      [44, 106, 1],
      [14, 98, 1],
    ]),
    '#8fcf6c',
  ).fill(
    curve([
      [84, 24, 1],
      [114, 32, 1],
      [114, 56],
      [96, 54],
    ]),
    '#7cc5ee',
  )
  const route = [
    [26, 44],
    [38, 50],
    [52, 46],
    [62, 56],
    [66, 70],
    [76, 80],
  ] as const
  for (const [x, y] of route) on.fill(ellipse(x, y, 3.6), '#8c4a2f')
  on.line(stroke([88, 74], [106, 92]), 9, red).line(stroke([106, 74], [88, 92]), 9, red)
}

const compass: Drawing = on => {
  body(on, ellipse(64, 64, 55), gold, { shadow: [7, 8] })
  bit(on, ellipse(64, 64, 41), ivory, { shadow: null })
  for (let i = 0; i < 4; i++) on.fill(ellipse(...around(64, 64, 34, i * 90), 3.4), '#8d93ad')
  // The needle's points lie at 40 degrees and 40 plus 180, and its sides at 90 degrees either way.
  // To turn it, change all four angles by the same amount.
  const tip = around(64, 64, 33, 40)
  const tail = around(64, 64, 33, 220)
  const sides = [around(64, 64, 11, 130), around(64, 64, 11, 310)] as const
  // The outline of the whole needle goes first, so the two coloured halves cover its inner half
  // and meet without a line between them.
  on.line(polygon(tip, sides[0], tail, sides[1]), 5)
    .fill(polygon(tip, sides[0], sides[1]), red)
    .fill(polygon(tail, sides[0], sides[1]), '#c9d3e6')
  on.fill(ellipse(64, 64, 5), ink)
}

const globe: Drawing = on => {
  // Cuts the land to a circle of radius 53, three less than the sea, so that a rim of water stays
  // visible. Points may lie outside, such as (124, 52), about 61 from the centre.
  const land = (...points: [number, number][]) => intersect(curve(points), ellipse(64, 64, 53))
  body(on, ellipse(64, 64, 56), '#57b3f2', { shadow: [8, 9] })
  bit(on, land([30, 18], [58, 12], [68, 26], [54, 40], [56, 54], [38, 62], [20, 52], [12, 44]), '#5fc257', { shadow: [3, 4] })
  bit(on, land([38, 72], [60, 76], [64, 88], [52, 104], [46, 118], [34, 104]), '#5fc257', { shadow: [3, 4] })
  bit(on, land([86, 36], [104, 30], [124, 52], [122, 84], [104, 98], [92, 82], [82, 66], [78, 50]), '#5fc257', { shadow: [3, 4] })
}

const envelope: Drawing = on => {
  body(on, rectangle(6, 24, 116, 82, 9), ivory, { shadow: [5, 8] })
  // The seams come before the flap, so the flap lies over them; the seal goes last, across the
  // flap's lower edge at y 72.
  on.line(stroke([12, 102], [50, 64]), 3.6, '#8d93ad').line(stroke([116, 102], [78, 64]), 3.6, '#8d93ad')
  bit(
    on,
    curve([
      [8, 27, 1],
      [120, 27, 1],
      [72, 72],
      [56, 72],
    ]),
    '#e3e7f6',
    { shadow: [0, 5] },
  )
  bit(on, ellipse(64, 68, 12), red)
}

/**
 * The tail's two base points lie inside the rectangle, so the union has one outline. For the white
 * bubble they are (29, 57.6) and about (59.4, 71.2). The tip must lie outside the rectangle for a
 * tail to show.
 */
const bubble = (x: number, y: number, width: number, height: number, tip: [number, number]) =>
  unite(
    rectangle(x, y, width, height, height * 0.42),
    polygon([tip[0], tip[1]], [x + width * 0.25, y + height * 0.7], [x + width * 0.58, y + height * 0.9]),
  )

const chat: Drawing = on => {
  body(on, bubble(42, 44, 80, 58, [108, 122]), '#7bd0ff')
  body(on, bubble(6, 10, 92, 68, [18, 100]), '#ffffff', { shadow: [6, 8] })
  for (const x of [30, 52, 74]) on.fill(ellipse(x, 44, 7), '#4a4f8a')
}

const house: Drawing = on => {
  body(on, rectangle(82, 14, 16, 36), '#c7605a', { shadow: [4, 0] })
  body(on, polygon([22, 58], [64, 24], [106, 58], [106, 118], [22, 118]), '#fff0cc', { shadow: [6, 4] })
  // Six corners make a straight-edged chevron. Its inner peak is at y 30, below the wall's peak at
  // y 24, so no gap opens between them. It also hides the foot of the chimney.
  body(
    on,
    curve([
      [64, 6, 1],
      [122, 56, 1],
      [112, 70, 1],
      [64, 30, 1],
      [16, 70, 1],
      [6, 56, 1],
    ]),
    red,
    { shadow: [0, 7] },
  )
  bit(
    on,
    curve([
      [52, 118, 1],
      [52, 90],
      [64, 80],
      [76, 90],
      [76, 118, 1],
    ]),
    '#a8633c',
    { shadow: [3, 0] },
  )
  on.fill(ellipse(71, 100, 2.6), gold)
  bit(on, ellipse(64, 57, 9), '#8fdcff', { shadow: null })
  on.line(stroke([64, 48], [64, 66]), 2.6).line(stroke([55, 57], [73, 57]), 2.6)
  body(
    on,
    curve([
      [8, 120, 1],
      [8, 106],
      [20, 98],
      [34, 106],
      [38, 120, 1],
    ]),
    '#57b84a',
    { shadow: [4, 4], outline: 4 },
  )
}

const cart: Drawing = on => {
  const frame = stroke([6, 18], [24, 22], [38, 88], [104, 90])
  on.line(frame, 17).line(frame, 8, '#c9d3e6')
  body(on, polygon([26, 34], [120, 34], [106, 78], [36, 78]), red, { shadow: [6, 7] })
  // Each bar has its own x at the top and bottom, because the basket narrows downwards: the outer
  // bars lean in from 48 to 52 and from 96 to 90.
  for (const [x, to] of [
    [48, 52],
    [72, 72],
    [96, 90],
  ] as const)
    on.line(stroke([x, 38], [to, 74]), 4, '#a12c3c')
  on.line(stroke([30, 56], [112, 56]), 4, '#a12c3c')
  for (const x of [48, 94]) {
    body(on, ellipse(x, 108, 12), '#5b6079', { shadow: [3, 3] })
    on.fill(ellipse(x, 108, 4.5), '#c9d3e6')
  }
}

const bag: Drawing = on => {
  body(
    on,
    curve([
      [46, 36, 1],
      [82, 36, 1],
      [112, 76],
      [106, 112],
      [64, 120],
      [22, 112],
      [16, 76],
    ]),
    '#c98a4b',
    { shadow: [9, 8] },
  )
  body(
    on,
    curve([
      [46, 34, 1],
      [34, 12, 1],
      [52, 16],
      [64, 8],
      [76, 16],
      [94, 12, 1],
      [82, 34, 1],
    ]),
    '#dba365',
    { shadow: [4, 5] },
  )
  // The band spans y 30 to 40 and hides the joint between the neck, which ends at y 34, and the
  // sack, which starts at y 36.
  bit(on, rectangle(40, 30, 48, 10, 5), red)
  // The darker disc sits 2 units lower and is slightly larger, so it shows as an edge 3 units
  // thick under the coin and not at the top.
  on.fill(ellipse(62, 80, 20), '#b8741a')
    .fill(ellipse(62, 78, 19), gold)
    .fill(star(62, 79, 12), '#fff3b8')
}

/** The way out: an arrow through an open door. */
const exit: Drawing = on => {
  body(on, rectangle(10, 8, 66, 112, 6), '#a8633c', { shadow: [5, 4] })
  bit(on, rectangle(22, 20, 42, 100), '#fff0cc', { shadow: null })
  // The arrow starts inside the opening and ends at x 122, beyond the door frame's edge at x 76,
  // so it has to be painted last.
  body(
    on,
    curve([
      [36, 52, 1],
      [78, 52, 1],
      [78, 32, 1],
      [122, 66, 1],
      [78, 100, 1],
      [78, 80, 1],
      [36, 80, 1],
    ]),
    red,
    { shadow: [0, 5] },
  )
}

const people: Drawing = on => {
  // The position is the centre of the head, and size scales the body around it. Shoulders go first
  // so that the head covers their top.
  const person = (x: number, y: number, size: number, cloth: string, skin: string, hair: string) => {
    body(
      on,
      curve([
        [x - 30 * size, y + 62 * size, 1],
        [x - 28 * size, y + 36 * size],
        [x, y + 22 * size],
        [x + 28 * size, y + 36 * size],
        [x + 30 * size, y + 62 * size, 1],
      ]),
      cloth,
      { shadow: [6, 5] },
    )
    // The hair's upper points are fixed distances, not scaled, and must stay beyond the head. At
    // size 1.05 the head reaches 21 sideways and 23.1 up, against 30 and 40 for the hair; above
    // size 1.5 the head would become wider than the hair.
    body(on, ellipse(x, y, 20 * size, 22 * size), skin, {
      shadow: [4, 5],
      marks: [
        [
          curve([
            [x - 30, y - 40, 1],
            [x + 30, y - 40, 1],
            [x + 26 * size, y - 2],
            [x, y - 10 * size],
            [x - 26 * size, y],
          ]),
          hair,
        ],
      ],
    })
  }
  person(34, 42, 0.9, '#57b84a', '#f7c59a', '#7a4326')
  person(94, 42, 0.9, '#f2a52e', '#9a5f3d', '#3a2240')
  // The middle person comes last, larger and lower, to stand in front of the other two.
  person(64, 56, 1.05, blue, '#ffd9b0', '#b5532a')
}

/** Things of the road, the town and the post. */
export const travel: Drawings = {
  'icons/flag': flag,
  'icons/magnifier': magnifier,
  'icons/map': map,
  'icons/compass': compass,
  'icons/globe': globe,
  'icons/envelope': envelope,
  'icons/chat': chat,
  'icons/house': house,
  'icons/exit': exit,
  'icons/cart': cart,
  'icons/people': people,
  'icons/bag': bag,
}
