import { curve, ellipse, intersect, ivory, type Layer, limb, polygon, rectangle, type Shape, stroke } from '../drawing'
import { around, bit, body, type Drawing, type Drawings, shine, star } from './tools'

const gold = '#ffc83d'
const red = '#e5483f'
const blue = '#3f8fe8'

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
    '#cbbcff',
  )
}

/** Stands in every row of a list, so it is only a line around a pale ground: the words stay in front. */
const quiet = (on: Layer, shape: Shape): Layer => on.line(shape, 15, quietLine).fill(shape, '#cfe0ff')
const quietLine = '#4b62b4'

/** Speaks slowly: a snail sits where the sound comes out. */
const slowSpeaker: Drawing = on => {
  quiet(
    on,
    curve([
      [6, 38, 1],
      [26, 38, 1],
      [56, 14, 1],
      [56, 106, 1],
      [26, 82, 1],
      [6, 82, 1],
    ]),
  )
  on.line(stroke([108, 84], [102, 58]), 7, quietLine).line(stroke([116, 84], [122, 60]), 7, quietLine)
  quiet(
    on,
    curve([
      [38, 116, 1],
      [62, 100],
      [92, 104],
      [100, 84],
      [114, 78],
      [122, 90],
      [118, 106],
      [104, 116, 1],
    ]),
  )
  quiet(on, ellipse(74, 76, 26))
  on.line(stroke([74, 90], [62, 82], [64, 69], [78, 66], [84, 77]), 7, quietLine)
}

/** For counting. */
const abacus: Drawing = on => {
  body(on, rectangle(6, 10, 116, 108, 14), '#c9713a')
  on.fill(rectangle(20, 24, 88, 80, 6), '#fff0cc')
  const rows = [
    { y: 38, colour: red, beads: [34, 52, 94] },
    { y: 64, colour: gold, beads: [34, 76, 94] },
    { y: 90, colour: blue, beads: [34, 52, 70] },
  ]
  for (const { y, colour, beads } of rows) {
    on.line(stroke([20, y], [108, y]), 5, '#8a4a2e')
    for (const x of beads) bit(on, ellipse(x, y, 8.5, 11), colour)
  }
}

/** On its way: for words that say what somebody does. */
const shoe: Drawing = on => {
  for (const [x, y, length] of [
    [2, 54, 20],
    [0, 74, 14],
    [4, 94, 18],
  ] as const) {
    on.line(stroke([x, y], [x + length, y]), 9).line(stroke([x, y], [x + length, y]), 4, '#7bd0ff')
  }
  body(
    on,
    curve([
      [28, 90, 1],
      [122, 90, 1],
      [126, 102],
      [116, 112, 1],
      [34, 112, 1],
      [26, 104],
    ]),
    ivory,
    { shadow: [0, 6] },
  )
  body(
    on,
    curve([
      [30, 34, 1],
      [44, 40],
      [62, 28, 1],
      [78, 56],
      [108, 68],
      [124, 94, 1],
      [28, 94, 1],
      [32, 66],
    ]),
    red,
    { shadow: [7, 8] },
  )
  for (const [x, y] of [
    [64, 50],
    [74, 61],
    [86, 68],
  ] as const) {
    on.line(stroke([x, y], [x - 13, y + 9]), 5.5, ivory)
  }
  on.fill(
    curve([
      [34, 84, 1],
      [60, 84],
      [80, 76],
      [72, 88],
      [34, 92, 1],
    ]),
    gold,
  )
}

/** A bubble with room for a letter. */
const note: Drawing = on => {
  quiet(
    on,
    curve([
      [64, 10],
      [110, 22],
      [120, 52],
      [108, 84],
      [68, 94],
      [54, 94, 1],
      [28, 118, 1],
      [32, 88, 1],
      [12, 73],
      [8, 48],
      [20, 20],
    ]),
  )
}

/** A book with room for a letter on its cover. */
const phrases: Drawing = on => {
  quiet(on, rectangle(14, 10, 100, 106, 10))
  on.line(stroke([18, 98], [112, 98]), 6, quietLine)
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

const music: Drawing = on => {
  const frame = polygon([46, 26], [112, 10], [112, 92], [98, 92], [98, 44], [60, 53], [60, 106], [46, 106])
  body(on, frame, '#8a5cf0', { shadow: [3, 4] })
  body(on, ellipse(39, 104, 22, 17), '#8a5cf0', { shadow: [5, 6] })
  body(on, ellipse(91, 90, 22, 17), '#8a5cf0', { shadow: [5, 6] })
  shine(on, 31, 98, 6, 4, -20)
  shine(on, 83, 84, 6, 4, -20)
}

/** Things of the school and the library. */
export const study: Drawings = {
  'icons/microphone': microphone,
  'icons/speaker': speaker,
  'icons/speaker-slow': slowSpeaker,
  'icons/abacus': abacus,
  'icons/shoe': shoe,
  'icons/note': note,
  'icons/music': music,
  'icons/phrases': phrases,
  'icons/book': book,
  'icons/books': books,
  'icons/open-book': openBook,
  'icons/scroll': scroll,
  'icons/notepad': notepad,
  'icons/quill': quill,
  'icons/graduation-cap': cap,
  'icons/titles_icon': titles,
  'icons/beginner': seedling,
  'icons/graduate': cap,
}
