import {
  curve,
  ellipse,
  ink,
  intersect,
  ivory,
  type Layer,
  limb,
  polygon,
  rectangle,
  type Shape,
  stroke,
  subtract,
  turned,
  unite,
} from '../drawing'
import { sword } from './rewards'
import { around, bit, body, type Drawing, type Drawings, shine, star } from './tools'

const gold = '#ffc83d'
const red = '#e5483f'
const blue = '#3f8fe8'
const leather = '#9a5a34'

const lock: Drawing = on => {
  const bow = subtract(unite(ellipse(64, 42, 32), rectangle(32, 42, 64, 30)), unite(ellipse(64, 42, 17), rectangle(47, 42, 34, 40)))
  body(on, bow, '#c9d3e6', { shadow: [4, 4] })
  body(on, rectangle(18, 56, 92, 64, 12), gold, { shadow: [7, 8] })
  on.fill(unite(ellipse(64, 82, 9), polygon([59, 84], [69, 84], [73, 104], [55, 104])), ink)
}

const key: Drawing = on => {
  const tilt = (shape: Shape) => turned(shape, 45, 64, 64)
  const bit1 = unite(rectangle(58, 50, 12, 74, 3), rectangle(66, 98, 20, 11, 2), rectangle(66, 80, 15, 11, 2))
  body(on, tilt(bit1), gold, { shadow: [4, 4] })
  body(on, tilt(subtract(ellipse(64, 30, 28), ellipse(64, 27, 11))), gold, { shadow: [5, 5] })
}

const bell: Drawing = on => {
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

const flag: Drawing = on => {
  body(on, limb([26, 122, 5], [26, 60, 5], [26, 12, 5]), '#b97a45', { shadow: [3, 0] })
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
  body(on, limb([84, 84, 9], [98, 98, 10], [112, 112, 10]), leather, { shadow: [5, 4] })
  body(on, ellipse(52, 52, 45), gold, { shadow: [6, 6] })
  bit(on, ellipse(52, 52, 32), '#bfeaff', { shadow: [5, 5] })
  on.line(stroke([31, 50], [37, 37], [50, 30]), 6, '#ffffff')
}

const gear: Drawing = on => {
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

const microphone: Drawing = on => {
  on.line(stroke([28, 58], [32, 84], [64, 96], [96, 84], [100, 58]), 18).line(
    stroke([28, 58], [32, 84], [64, 96], [96, 84], [100, 58]),
    9,
    '#c9d3e6',
  )
  body(on, rectangle(58, 94, 12, 22), '#c9d3e6', { shadow: [3, 0] })
  body(on, rectangle(36, 112, 56, 12, 6), '#c9d3e6', { shadow: [3, 4] })
  body(on, rectangle(40, 4, 48, 78, 24), red, { shadow: [7, 7] })
  for (const y of [26, 40, 54]) on.line(stroke([62, y], [84, y]), 4, '#a12c3c')
  shine(on, 51, 24, 4, 9, 12)
}

const speaker: Drawing = on => {
  for (const [radius, width] of [
    [30, 10],
    [50, 11],
  ] as const) {
    const wave = stroke([...around(62, 64, radius, 45)], [62 + radius, 64], [...around(62, 64, radius, 135)])
    on.line(wave, width + 8).line(wave, width, '#7bd0ff')
  }
  body(
    on,
    curve([
      [8, 42, 1],
      [30, 42, 1],
      [64, 14, 1],
      [64, 114, 1],
      [30, 86, 1],
      [8, 86, 1],
    ]),
    '#e6ebf8',
  )
}

/** A closed book lying on its side, seen slightly from above. */
function lyingBook(on: Layer, x: number, y: number, width: number, colour: string): void {
  body(
    on,
    curve([
      [x + 10, y, 1],
      [x + width, y, 1],
      [x + width, y + 27, 1],
      [x + 10, y + 27, 1],
      [x, y + 14],
    ]),
    colour,
    { shadow: [0, 6] },
  )
  on.fill(
    curve([
      [x + 16, y + 6, 1],
      [x + width, y + 6, 1],
      [x + width, y + 21, 1],
      [x + 16, y + 21, 1],
      [x + 11, y + 14],
    ]),
    ivory,
  )
  on.line(stroke([x + 18, y + 11], [x + width, y + 11]), 2, '#c7cbe2').line(stroke([x + 18, y + 16], [x + width, y + 16]), 2, '#c7cbe2')
}

const books: Drawing = on => {
  lyingBook(on, 10, 88, 108, '#3f7fd8')
  lyingBook(on, 20, 60, 96, red)
  lyingBook(on, 6, 32, 104, '#57b84a')
  body(on, polygon([16, 32], [40, 8], [122, 12], [108, 33]), '#6fcf5c', { shadow: [0, 4] })
  on.fill(polygon([46, 14], [96, 16], [88, 25], [37, 23]), gold)
}

const book: Drawing = on => {
  body(on, rectangle(18, 8, 90, 112, 10), '#b5303f')
  on.fill(rectangle(28, 102, 78, 12, 3), ivory).line(stroke([30, 108], [106, 108]), 2, '#c7cbe2')
  body(
    on,
    curve([
      [18, 18],
      [28, 8, 1],
      [108, 8, 1],
      [108, 98, 1],
      [30, 98, 1],
      [18, 108, 1],
    ]),
    red,
    { shadow: [0, 0] },
  )
  on.line(stroke([34, 9], [34, 97]), 4, '#a12c3c')
  on.fill(star(72, 52, 24), gold)
}

const openBook: Drawing = on => {
  body(
    on,
    curve([
      [4, 32, 1],
      [64, 40, 1],
      [124, 32, 1],
      [124, 108, 1],
      [64, 116, 1],
      [4, 108, 1],
    ]),
    blue,
    { shadow: [0, 5] },
  )
  const page = (side: 1 | -1) =>
    curve([
      [64, 32, 1],
      [64 + side * 24, 18],
      [64 + side * 52, 20, 1],
      [64 + side * 52, 94, 1],
      [64 + side * 24, 92],
      [64, 106, 1],
    ])
  bit(on, page(-1), ivory, { shadow: null })
  bit(on, page(1), ivory, { shadow: [0, 6] })
  on.fill(
    intersect(
      page(1),
      curve([
        [64, 20, 1],
        [78, 20, 1],
        [72, 110, 1],
        [64, 110, 1],
      ]),
    ),
    '#c7cbe2',
  )
  for (const y of [38, 52, 66])
    on.line(stroke([22, y - 1], [36, y - 2], [52, y + 4]), 4.5, '#a7b0d6').line(
      stroke([106, y - 1], [92, y - 2], [78, y + 4]),
      4.5,
      '#a7b0d6',
    )
}

const map: Drawing = on => {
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
  const tip = around(64, 64, 33, 40)
  const tail = around(64, 64, 33, 220)
  const sides = [around(64, 64, 11, 130), around(64, 64, 11, 310)] as const
  on.line(polygon(tip, sides[0], tail, sides[1]), 5)
    .fill(polygon(tip, sides[0], sides[1]), red)
    .fill(polygon(tail, sides[0], sides[1]), '#c9d3e6')
  on.fill(ellipse(64, 64, 5), ink)
}

const scroll: Drawing = on => {
  body(
    on,
    curve([
      [28, 22, 1],
      [104, 22, 1],
      [98, 60],
      [104, 104, 1],
      [24, 104, 1],
      [30, 64],
    ]),
    '#f7e3b2',
  )
  for (const [y, to] of [
    [44, 88],
    [58, 90],
    [72, 78],
  ] as const)
    on.line(stroke([42, y], [to, y]), 5, '#c29a63')
  body(on, rectangle(16, 8, 100, 22, 11), '#e9c586', { shadow: [4, 6] })
  body(on, rectangle(10, 96, 100, 22, 11), '#e9c586', { shadow: [4, 6] })
  bit(on, ellipse(88, 84, 12), red)
}

const notepad: Drawing = on => {
  body(on, rectangle(18, 16, 92, 104, 10), ivory)
  on.fill(intersect(rectangle(18, 16, 92, 104, 10), rectangle(18, 16, 92, 20)), '#ffc83d').line(stroke([19, 36], [109, 36]), 3)
  for (const x of [34, 54, 74, 94]) bit(on, rectangle(x - 4, 6, 8, 22, 4), '#c9d3e6', { shadow: null })
  for (const y of [54, 75, 96]) {
    on.line(stroke([32, y], [38, y + 6], [48, y - 7]), 5.5, '#3fa83a').line(stroke([60, y], [94, y]), 5.5, '#a7b0d6')
  }
}

const quill: Drawing = on => {
  body(on, limb([18, 116, 1], [34, 92, 3], [52, 70, 3]), ivory, { shadow: null })
  const feather = curve([
    [116, 8, 1],
    [118, 40],
    [104, 66],
    [88, 70, 1],
    [90, 78, 1],
    [66, 92],
    [44, 90, 1],
    [36, 78, 1],
    [38, 56],
    [50, 38, 1],
    [56, 42, 1],
    [74, 18],
  ])
  body(on, feather, '#e0a25a', {
    marks: [
      [
        curve([
          [116, 8, 1],
          [118, 40],
          [104, 66],
          [66, 92],
          [40, 92, 1],
        ]),
        '#b87238',
      ],
    ],
  })
  on.line(stroke([34, 94], [64, 62], [108, 16]), 4.5, ivory)
  on.line(stroke([64, 46], [70, 56]), 3, '#8c4a2f')
    .line(stroke([86, 62], [76, 50]), 3, '#6b3f2c')
    .line(stroke([82, 28], [88, 36]), 3, '#8c4a2f')
}

const envelope: Drawing = on => {
  body(on, rectangle(6, 24, 116, 82, 9), ivory, { shadow: [5, 8] })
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

const trophy: Drawing = on => {
  for (const side of [-1, 1]) {
    const handle = stroke([64 + side * 34, 26], [64 + side * 54, 24], [64 + side * 50, 52], [64 + side * 26, 62])
    on.line(handle, 17).line(handle, 8, '#e09a24')
  }
  body(
    on,
    curve([
      [54, 66, 1],
      [74, 66, 1],
      [72, 84],
      [86, 100, 1],
      [42, 100, 1],
      [56, 84],
    ]),
    '#e8a52c',
    { shadow: [4, 0] },
  )
  body(
    on,
    curve([
      [26, 10, 1],
      [102, 10, 1],
      [98, 50],
      [64, 80],
      [30, 50],
    ]),
    gold,
    { shadow: [9, 6] },
  )
  body(on, rectangle(20, 4, 88, 14, 7), '#ffdf7a', { shadow: [3, 4], outline: 4 })
  body(on, rectangle(32, 98, 64, 24, 6), '#8c4a2f', { shadow: [5, 6] })
  on.fill(star(62, 42, 17), '#fff3b8')
  on.fill(rectangle(48, 106, 32, 8, 3), gold)
}

const swords: Drawing = on => {
  sword(on, 42)
  sword(on, -42)
}

const cap: Drawing = on => {
  body(
    on,
    curve([
      [28, 58, 1],
      [100, 58, 1],
      [98, 92],
      [64, 104],
      [30, 92],
    ]),
    '#2f3f86',
    { shadow: [7, 5] },
  )
  body(on, polygon([64, 18], [124, 50], [64, 82], [4, 50]), '#4a62c4', { shadow: [0, 6] })
  on.line(stroke([64, 50, 1], [28, 62], [24, 84]), 9).line(stroke([64, 50, 1], [28, 62], [24, 84]), 4.5, gold)
  body(
    on,
    curve([
      [20, 84, 1],
      [29, 84, 1],
      [33, 112, 1],
      [15, 112, 1],
    ]),
    gold,
    { shadow: [3, 0], outline: 4 },
  )
  on.fill(ellipse(64, 50, 5), gold)
}

export function paw(on: Layer, colour: string): void {
  for (const [x, y, turn] of [
    [22, 58, -24],
    [47, 28, -8],
    [81, 28, 8],
    [106, 58, 24],
  ] as const)
    body(on, ellipse(x, y, 13, 18, turn), colour, { shadow: [4, 4] })
  body(
    on,
    curve([
      [64, 56],
      [88, 70],
      [100, 98],
      [82, 112],
      [64, 106],
      [46, 112],
      [28, 98],
      [40, 70],
    ]),
    colour,
  )
}

const podium: Drawing = on => {
  body(on, rectangle(8, 74, 40, 46, 4), '#c9d3e6', { shadow: [5, 0] })
  body(on, rectangle(80, 88, 40, 32, 4), '#d98f55', { shadow: [5, 0] })
  body(on, rectangle(42, 50, 44, 70, 4), gold, { shadow: [6, 0] })
  on.fill(star(64, 84, 14), '#fff6cc')
  body(on, star(64, 24, 23, { tips: 'sharp', inner: 0.5 }), '#ffdf5c', { shadow: [3, 4], outline: 4 })
}

const target: Drawing = on => {
  for (const [radius, colour] of [
    [52, red],
    [39, ivory],
    [26, red],
    [12, ivory],
  ] as const)
    if (radius === 52) body(on, ellipse(58, 68, radius), colour)
    else on.fill(ellipse(58, 68, radius), colour)
  on.line(stroke([58, 68], [104, 22]), 13).line(stroke([58, 68], [104, 22]), 5, '#b97a45')
  body(on, polygon([94, 32], [96, 14], [112, 2], [112, 16], [126, 16], [114, 32]), blue, { shadow: [3, 3], outline: 4 })
}

const sign =
  (shape: Shape, colour: string): Drawing =>
  on =>
    void body(on, shape, colour, { shadow: [6, 7] })
const bar = (degrees: number, length = 104) => turned(rectangle(64 - length / 2, 50, length, 28, 8), degrees, 64, 64)

const warning: Drawing = on => {
  body(
    on,
    curve([
      [64, 8],
      [76, 18, 1],
      [122, 100],
      [112, 116, 1],
      [16, 116, 1],
      [6, 100],
      [52, 18, 1],
    ]),
    gold,
  )
  on.line(stroke([64, 46], [64, 76]), 13).fill(ellipse(64, 98, 7.5), ink)
}

const question: Drawing = on => {
  const hook = stroke([38, 42], [46, 22], [72, 18], [90, 36], [80, 58], [65, 68], [64, 82])
  on.line(hook, 31).line(hook, 21, '#ffffff')
  body(on, ellipse(64, 110, 11.5), '#ffffff', { shadow: [3, 4] })
}

const people: Drawing = on => {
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
  person(64, 56, 1.05, blue, '#ffd9b0', '#b5532a')
}

const share: Drawing = on => {
  body(
    on,
    curve([
      [70, 12, 1],
      [122, 54, 1],
      [70, 96, 1],
      [70, 74, 1],
      [40, 78],
      [10, 112, 1],
      [18, 62],
      [46, 38],
      [70, 34, 1],
    ]),
    '#ffffff',
  )
}

const wrench: Drawing = on => {
  const head = subtract(ellipse(64, 26, 26), rectangle(53, -6, 22, 32, 4))
  body(on, turned(unite(head, rectangle(52, 44, 24, 78, 12)), 45, 64, 64), '#c9d3e6')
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
  bit(on, rectangle(40, 30, 48, 10, 5), red)
  on.fill(ellipse(62, 80, 20), '#b8741a')
    .fill(ellipse(62, 78, 19), gold)
    .fill(star(62, 79, 12), '#fff3b8')
}

/** A straw figure on a post, to practise on. */
const dummy: Drawing = on => {
  body(on, rectangle(57, 78, 14, 44, 3), leather, { shadow: [4, 0] })
  body(on, rectangle(8, 56, 112, 14, 7), leather, { shadow: [0, 4] })
  body(
    on,
    curve([
      [38, 52, 1],
      [90, 52, 1],
      [96, 78],
      [88, 104, 1],
      [40, 104, 1],
      [32, 78],
    ]),
    '#f0c56a',
  )
  body(on, ellipse(64, 30, 25, 25), '#f6d48a')
  on.line(stroke([52, 24], [58, 32]), 4.5)
    .line(stroke([58, 24], [52, 32]), 4.5)
    .line(stroke([70, 24], [76, 32]), 4.5)
    .line(stroke([76, 24], [70, 32]), 4.5)
  on.line(stroke([40, 53], [64, 57], [88, 53]), 5, red)
  on.fill(ellipse(64, 80, 15), red)
    .fill(ellipse(64, 80, 9), ivory)
    .fill(ellipse(64, 80, 4), red)
}

const challenge: Drawing = on => {
  body(on, ellipse(64, 64, 56), red)
  sword(on, 42, 0.68)
  sword(on, -42, 0.68)
}

const titles: Drawing = on => {
  for (const side of [-1, 1] as const)
    body(
      on,
      polygon([64 + side * 10, 70], [64 + side * 44, 66], [64 + side * 40, 122], [64 + side * 26, 108], [64 + side * 8, 120]),
      side < 0 ? blue : '#2f6fc0',
      { shadow: null },
    )
  body(on, star(64, 52, 54, { points: 12, inner: 0.84, tips: 'sharp' }), gold)
  bit(on, ellipse(64, 52, 32), red)
  on.fill(star(64, 53, 22), '#fff3b8')
}

const addPoint: Drawing = on => {
  body(on, ellipse(64, 64, 56), '#7b55ee')
  body(on, unite(bar(0, 66), bar(90, 66)), '#ffffff', { shadow: [4, 5], outline: 0 })
}

const seedling: Drawing = on => {
  body(on, limb([64, 104, 6], [62, 78, 5], [64, 50, 4]), '#3f9a44', { shadow: null })
  body(
    on,
    curve([
      [64, 58, 1],
      [34, 58],
      [10, 30],
      [8, 10, 1],
      [42, 14],
      [62, 34],
    ]),
    '#7ccb52',
    { shadow: [4, 7] },
  )
  body(
    on,
    curve([
      [64, 50, 1],
      [70, 26],
      [96, 10],
      [122, 12, 1],
      [114, 40],
      [92, 56],
    ]),
    '#57b84a',
    { shadow: [5, 6] },
  )
  body(
    on,
    curve([
      [14, 120, 1],
      [24, 100],
      [64, 92],
      [104, 100],
      [114, 120, 1],
    ]),
    '#a8633c',
    { shadow: [5, 5] },
  )
}

const mask: Drawing = on => {
  const shape = curve([
    [64, 44],
    [92, 28],
    [122, 30, 1],
    [118, 66],
    [92, 92],
    [64, 76],
    [36, 92],
    [10, 66],
    [6, 30, 1],
    [36, 28],
  ])
  body(on, shape, '#7b55ee')
  for (const side of [-1, 1]) bit(on, ellipse(64 + side * 28, 58, 15, 10, side * -14), ivory, { shadow: [0, -4] })
  on.fill(star(64, 50, 9, { points: 4, inner: 0.35, tips: 'curved' }), gold)
}

/** An open hand that pets, seen from its back. */
const hand: Drawing = on => {
  const skin = '#f7c59a'
  const fingers = [
    [34, 58, 20, 24],
    [50, 60, 44, 10],
    [70, 60, 72, 8],
    [88, 64, 98, 20],
  ] as const
  for (const [x, y, tipX, tipY] of fingers)
    body(on, limb([x, y, 11], [(x + tipX) / 2, (y + tipY) / 2, 10], [tipX, tipY, 8]), skin, { shadow: [3, 3] })
  body(on, limb([92, 92, 12], [108, 76, 10], [118, 62, 7]), skin, { shadow: [3, 4] })
  body(
    on,
    curve([
      [24, 56],
      [50, 50],
      [84, 54],
      [102, 72],
      [98, 104],
      [70, 118],
      [40, 110],
      [24, 84],
    ]),
    skin,
  )
  on.fill(
    curve([
      [30, 50],
      [60, 52],
      [88, 60],
      [90, 84],
      [60, 84],
      [34, 74],
    ]),
    skin,
  )
}

export const objects: Drawings = {
  'icons/lock': lock,
  'icons/key': key,
  'icons/bell': bell,
  'icons/flame': flame,
  'icons/hourglass': hourglass,
  'icons/clock': clock,
  'icons/calendar': calendar,
  'icons/crown': crown,
  'icons/flag': flag,
  'icons/magnifier': magnifier,
  'icons/gear': gear,
  'icons/microphone': microphone,
  'icons/speaker': speaker,
  'icons/book': book,
  'icons/books': books,
  'icons/open-book': openBook,
  'icons/map': map,
  'icons/compass': compass,
  'icons/scroll': scroll,
  'icons/notepad': notepad,
  'icons/quill': quill,
  'icons/envelope': envelope,
  'icons/chat': chat,
  'icons/house': house,
  'icons/cart': cart,
  'icons/trophy': trophy,
  'icons/sword': on => sword(on, 42),
  'icons/swords': swords,
  'icons/graduation-cap': cap,
  'icons/paw': on => paw(on, '#c98a4b'),
  'icons/podium': podium,
  'icons/target': target,
  'icons/check': sign(
    curve([
      [4, 68, 1],
      [26, 46, 1],
      [50, 68, 1],
      [102, 14, 1],
      [124, 36, 1],
      [50, 112, 1],
    ]),
    '#5fd052',
  ),
  'icons/cross': sign(unite(bar(45), bar(-45)), red),
  'icons/plus': sign(unite(bar(0), bar(90)), '#5fd052'),
  'icons/minus': sign(bar(0), red),
  'icons/warning': warning,
  'icons/question': question,
  'icons/people': people,
  'icons/share': share,
  'icons/wrench': wrench,
  'icons/bag': bag,
  'icons/hand': hand,
  'icons/icon-challenge': challenge,
  'icons/icon-practice': dummy,
  'icons/titles_icon': titles,
  'icons/add-point': addPoint,
  'icons/beginner': seedling,
  'icons/graduate': cap,
  'icons/guess': mask,
}
