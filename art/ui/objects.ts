/*
 * Draws icons of everyday things around the centre (64, 64) and exports them by key. Parts are
 * painted from back to front, and a later one often hides the end of an earlier one, so a changed
 * order can uncover a joint. Holes are cut out of a shape with subtract before it is painted. The
 * key and the wrench are laid out upright and then turned as a whole.
 */
import { curve, ellipse, ink, ivory, polygon, rectangle, type Shape, stroke, subtract, turned, unite } from '../drawing'
import { around, bit, body, type Drawing, type Drawings, shine, star } from './tools'

const gold = '#ffc83d'
const red = '#e5483f'
const blue = '#3f8fe8'

const lock: Drawing = on => {
  // The cut-out reaches y 82, below the bow's own end at 72, so the bow is open at the foot and
  // has two legs. The case starts at 56 and hides their lowest 16 units.
  const bow = subtract(unite(ellipse(64, 42, 32), rectangle(32, 42, 64, 30)), unite(ellipse(64, 42, 17), rectangle(47, 42, 34, 40)))
  body(on, bow, '#c9d3e6', { shadow: [4, 4] })
  body(on, rectangle(18, 56, 92, 64, 12), gold, { shadow: [7, 8] })
  on.fill(unite(ellipse(64, 82, 9), polygon([59, 84], [69, 84], [73, 104], [55, 104])), ink)
}

const key: Drawing = on => {
  // Shaft and ring must turn by the same angle about the same point to stay joined. Upright, the
  // shaft starts at y 50 and the ring ends at 58, and the ring, painted second, covers the joint.
  const tilt = (shape: Shape) => turned(shape, 45, 64, 64)
  const bit1 = unite(rectangle(58, 50, 12, 74, 3), rectangle(66, 98, 20, 11, 2), rectangle(66, 80, 15, 11, 2))
  body(on, tilt(bit1), gold, { shadow: [4, 4] })
  body(on, tilt(subtract(ellipse(64, 30, 28), ellipse(64, 27, 11))), gold, { shadow: [5, 5] })
}

const bell: Drawing = on => {
  // Clapper and knob come before the bell, which hides their inner parts: the clapper spans y 95
  // to 121 and shows only below the rim at 106.
  body(on, ellipse(64, 108, 13), '#d98a1c', { shadow: [4, 4] })
  body(on, ellipse(64, 14, 9), gold, { shadow: [3, 3] })
  body(
    on,
    curve([
      [64, 14],
      [90, 28],
      [98, 60],
      [104, 82],
      [116, 98, 1],
      [114, 106, 1],
      [14, 106, 1],
      [12, 98, 1],
      [24, 82],
      [30, 60],
      [38, 28],
    ]),
    gold,
  )
  on.line(stroke([20, 93], [64, 97], [108, 93]), 4, '#c98524')
  shine(on, 46, 44, 5, 14, 18)
}

const flame: Drawing = on => {
  body(
    on,
    curve([
      [66, 4, 1],
      [78, 34],
      [94, 46],
      [98, 34, 1],
      [114, 66],
      [106, 102],
      [64, 122],
      [22, 102],
      [14, 68],
      [30, 42, 1],
      [38, 56],
      [50, 36],
    ]),
    '#f2602b',
  )
  on.fill(
    curve([
      [68, 46, 1],
      [74, 66],
      [88, 76],
      [88, 100],
      [64, 114],
      [38, 100],
      [40, 76, 1],
      [50, 82],
      [58, 66],
    ]),
    '#ffc03d',
  )
  on.fill(
    curve([
      [64, 80, 1],
      [76, 98],
      [64, 112],
      [52, 100],
    ]),
    '#fff0a8',
  )
}

const hourglass: Drawing = on => {
  body(
    on,
    curve([
      [32, 18, 1],
      [96, 18, 1],
      [94, 40],
      [70, 64],
      [94, 88],
      [96, 110, 1],
      [32, 110, 1],
      [34, 88],
      [58, 64],
      [34, 40],
    ]),
    '#d5f0fb',
    { shadow: [6, 5] },
  )
  on.fill(
    curve([
      [42, 40, 1],
      [86, 40, 1],
      [76, 54],
      [64, 62, 1],
      [52, 54],
    ]),
    '#ffb52e',
  )
  on.fill(
    curve([
      [38, 106, 1],
      [44, 96],
      [62, 84],
      [66, 84],
      [84, 96],
      [90, 106, 1],
    ]),
    '#ffb52e',
  ).fill(rectangle(62.5, 60, 3, 28), '#ffb52e')
  // These bars span y 6 to 22 and 106 to 122. They cover the ends of the glass at 18 and 110, so
  // they have to follow it.
  for (const y of [6, 106]) body(on, rectangle(20, y, 88, 16, 6), '#b5682f', { shadow: [3, 4] })
  shine(on, 45, 30, 3, 6, 10)
}

const clock: Drawing = on => {
  body(on, ellipse(64, 64, 55), blue, { shadow: [7, 8] })
  on.fill(ellipse(64, 64, 42), ivory).fill(subtract(ellipse(64, 64, 42), ellipse(67, 69, 41)), '#c7cbe2')
  for (let hour = 0; hour < 12; hour += 3) on.fill(ellipse(...around(64, 64, 33, hour * 30), 3.6), '#8d93ad')
  on.line(stroke([64, 40], [64, 64]), 7)
    .line(stroke([64, 64], [82, 74]), 7)
    .fill(ellipse(64, 64, 6), red)
}

const calendar: Drawing = on => {
  body(on, rectangle(12, 20, 104, 98, 12), ivory, { shadow: [6, 7], marks: [[rectangle(0, 0, 128, 50), red]] })
  on.line(stroke([13, 50], [115, 50]), 3.4)
  for (const x of [40, 88]) bit(on, rectangle(x - 6, 8, 12, 26, 6), '#c9d3e6')
  // The second row leaves out x 92, because the star centred on (99, 92) takes that place.
  for (const [row, y] of [63, 85].entries())
    for (const x of [26, 48, 70, 92]) if (row === 0 || x < 92) on.fill(rectangle(x, y, 14, 14, 3), '#c7cbe2')
  on.fill(star(99, 92, 13), '#ffb52e')
}

const crown: Drawing = on => {
  body(
    on,
    curve([
      [14, 36, 1],
      [38, 62, 1],
      [64, 18, 1],
      [90, 62, 1],
      [114, 36, 1],
      [104, 106, 1],
      [64, 112],
      [24, 106, 1],
    ]),
    gold,
  )
  for (const [x, y] of [
    [14, 32],
    [64, 16],
    [114, 32],
  ] as const)
    body(on, ellipse(x, y, 8.5), '#ffdf7a', { shadow: [3, 3], outline: 4 })
  on.line(stroke([27, 92], [64, 97], [101, 92]), 4, '#c98524')
  bit(on, ellipse(64, 76, 9, 11), red, { shadow: [3, 3] })
  bit(on, ellipse(38, 78, 6, 7), blue, { shadow: [2, 2] })
  bit(on, ellipse(90, 78, 6, 7), blue, { shadow: [2, 2] })
}

const gear: Drawing = on => {
  // The foot of a tooth at y 22 lies just inside the disc, whose edge there is at about 21, so the
  // union has no gaps.
  const teeth = Array.from({ length: 8 }, (_, i) =>
    turned(
      curve([
        [51, 22, 1],
        [55, 4],
        [73, 4],
        [77, 22, 1],
      ]),
      i * 45,
      64,
      64,
    ),
  )
  body(on, subtract(unite(ellipse(64, 64, 45), ...teeth), ellipse(64, 64, 17)), '#b4bfd6', { shadow: [6, 7] })
  on.line(ellipse(64, 64, 29), 4, '#8d98b5')
}

const wrench: Drawing = on => {
  // The slot starts above the head and ends at its centre, y 26, which leaves the jaw open at the
  // top. The handle begins at 44, 8 units inside the head, so the union is one piece.
  const head = subtract(ellipse(64, 26, 26), rectangle(53, -6, 22, 32, 4))
  body(on, turned(unite(head, rectangle(52, 44, 24, 78, 12)), 45, 64, 64), '#c9d3e6')
}

/** Things of every day. */
export const objects: Drawings = {
  'icons/lock': lock,
  'icons/key': key,
  'icons/bell': bell,
  'icons/flame': flame,
  'icons/hourglass': hourglass,
  'icons/clock': clock,
  'icons/calendar': calendar,
  'icons/crown': crown,
  'icons/gear': gear,
  'icons/wrench': wrench,
}
