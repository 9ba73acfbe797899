import {
  curve,
  ellipse,
  intersect,
  type Layer,
  type Picture,
  polygon,
  rectangle,
  scaled,
  shaded,
  stroke,
  subtract,
  unite,
} from '../drawing'
import { allObjects } from './allObjects'
import { plate } from './plates'
import { sizedPicture, star } from './tools'

const gold = '#f2b23a'
const paper = '#fffdf4'
const wood = '#b5794a'

function stud(on: Layer, x: number, y: number): void {
  on.part(ellipse(x, y, 16), '#ffcf5a', { outline: 4.5, shadow: [4, 5] })
  on.fill(ellipse(x, y, 7.5), '#e5483f').fill(ellipse(x - 3, y - 3, 3, 2.5), '#ffffff')
}

/** The gold frame of every modal. Ornaments stand in the corners only, so that it can be cut in nine. */
function frame(on: Layer, width: number, height: number, panel: string, rim: string): void {
  on.part(rectangle(12, 12, width - 24, height - 24, 30), gold, { outline: 6, shadow: [5, 7] })
  on.fill(subtract(rectangle(18, 18, width - 36, height - 36, 25), rectangle(18, 22, width - 36, height - 36, 25)), '#fff0b8', 0.9)
  const inside = rectangle(29, 29, width - 58, height - 58, 19)
  on.inked(inside, rim, 4)
  on.fill(intersect(rectangle(29, 29, width - 58, 14), inside), shaded(rim, 0.25))
  on.fill(rectangle(38, 42, width - 76, height - 80, 13), panel)
  for (const x of [31, width - 31]) for (const y of [31, height - 31]) stud(on, x, y)
}

function ribbon(on: Layer, width: number, height: number): void {
  const middle = width / 2
  for (const side of [-1, 1]) {
    const x = (offset: number) => middle + side * offset
    on.part(
      polygon(
        [x(middle - 90), 26],
        [x(middle - 8), 26],
        [x(middle - 28), (height + 20) / 2],
        [x(middle - 8), height - 8],
        [x(middle - 90), height - 8],
      ),
      '#b5303f',
      { shadow: [4, 6] },
    )
  }
  on.part(
    curve([
      [56, 14, 1],
      [middle, 7],
      [width - 56, 14, 1],
      [width - 56, height - 22, 1],
      [middle, height - 29],
      [56, height - 22, 1],
    ]),
    '#e5483f',
    { shadow: [0, 9] },
  )
}

/** The two bubbles of the library: one whose tip points to the speaker on the right, one for the speaker on the left. */
const dialogue = (name: string, side: 'left' | 'right'): Picture =>
  sizedPicture(name, 480, 240, on => {
    const right = unite(rectangle(10, 10, 420, 220, 34), polygon([466, 176], [420, 110], [420, 186]))
    on.part(side === 'right' ? right : scaled(right, -1, 1, 240), paper, { shadow: [6, 8] })
  })

/** A thought, as a cloud. */
const thought = (name: string, draw?: (on: Layer) => void): Picture =>
  sizedPicture(name, 240, 200, on => {
    const puffs = [
      ellipse(70, 82, 56, 52),
      ellipse(126, 62, 58, 50),
      ellipse(176, 92, 52, 52),
      ellipse(146, 134, 62, 50),
      ellipse(76, 132, 52, 46),
    ]
    on.part(unite(ellipse(120, 100, 70, 60), ...puffs), paper, { shadow: [8, 9] })
    draw?.(on)
  })

/** Wooden boards with gold nails. */
function board(on: Layer, width: number, height: number): void {
  on.part(rectangle(10, 10, width - 20, height - 20, 18), wood, { shadow: [0, 9] })
  on.fill(subtract(rectangle(20, 20, width - 40, height - 40, 11), rectangle(24, 24, width - 48, height - 48, 9)), shaded(wood, 0.35))
  for (let i = 1; i < 3; i++) on.line(stroke([30, (height / 3) * i], [width - 30, (height / 3) * i]), 3, shaded(wood, 0.22))
  for (const x of [34, width - 34]) for (const y of [32, height - 32]) on.inked(ellipse(x, y, 6), '#ffcf5a', 3)
}

/** Parchment with rolled ends. */
function parchment(on: Layer, width: number, height: number): void {
  on.part(rectangle(34, 18, width - 68, height - 36), '#f7e3b2', { shadow: [0, 10] })
  for (const x of [12, width - 44]) on.part(rectangle(x, 8, 32, height - 16, 14), '#e9c586', { shadow: [6, 4] })
}

/** The hand that shows what to press next; its finger points up. */
function finger(on: Layer): void {
  const skin = '#ffd9b0'
  on.part(
    curve([
      [66, 176, 1],
      [150, 176, 1],
      [154, 232, 1],
      [62, 232, 1],
    ]),
    '#3f8fe8',
    { shadow: [8, 0] },
  )
  on.part(
    curve([
      [68, 28],
      [84, 14],
      [100, 28],
      [102, 92],
      [128, 96],
      [152, 108],
      [164, 132],
      [156, 172],
      [136, 190],
      [84, 192],
      [62, 176],
      [36, 138],
      [26, 114],
      [38, 102],
      [54, 112],
      [66, 126],
    ]),
    skin,
    { shadow: [9, 8] },
  )
  for (const [x, y] of [
    [102, 100],
    [124, 104],
    [145, 116],
  ] as const)
    on.line(stroke([x, y], [x + 1, y + 22]), 5, shaded(skin, 0.5))
  on.part(rectangle(56, 184, 104, 18, 9), paper, { outline: 4.5, shadow: [4, 5] })
  on.fill(
    curve([
      [78, 26],
      [84, 21],
      [91, 27],
      [91, 38],
      [78, 38],
    ]),
    '#fff4e2',
  )
}

/** The arrow of the first steps. */
const arrow = curve([
  [46, 10, 1],
  [114, 10, 1],
  [114, 84, 1],
  [150, 84, 1],
  [80, 152, 1],
  [10, 84, 1],
  [46, 84, 1],
])

/** What the game shows where a picture is still missing. */
function placeholder(on: Layer): void {
  on.part(rectangle(10, 10, 236, 236, 30), '#8d93ad', { shadow: [8, 9] })
  const hook = stroke([92, 100], [104, 68], [140, 64], [160, 92], [146, 118], [130, 134], [128, 154])
  on.line(hook, 40)
    .line(hook, 26, '#ffffff')
    .inked(ellipse(128, 186, 14), '#ffffff', 6)
}

/** Hangs from the upper edge of the season's screen. */
const seasonTab = (name: string, colour: string): Picture =>
  sizedPicture(name, 384, 128, on => {
    on.part(
      curve([
        [8, -20, 1],
        [376, -20, 1],
        [346, 84, 1],
        [330, 112],
        [300, 118, 1],
        [84, 118, 1],
        [54, 112],
        [38, 84, 1],
      ]),
      colour,
      { shadow: [0, 9] },
    )
  })

/** Rarer levels of the season get a richer frame. */
const seasonFrame = (name: string, metal: string, panel: string): Picture =>
  sizedPicture(name, 240, 320, on => {
    on.part(rectangle(10, 10, 220, 300, 26), metal, { shadow: [5, 7] })
    on.inked(rectangle(24, 24, 192, 272, 16), panel, 3.5)
    on.fill(intersect(rectangle(24, 160, 192, 140), rectangle(24, 24, 192, 272, 16)), shaded(panel, 0.14))
  })

const onGrid = (x: number, y: number, size: number, name: string) => (on: Layer) => {
  const already = on.paints.splice(0)
  allObjects[name]?.(on)
  on.place(x, y, size / 128, 0.6)
  on.paints.unshift(...already)
}

export const frames: Picture[] = [
  sizedPicture('ui/modal/new-modal', 960, 420, on => frame(on, 960, 420, '#3366c9', '#2b59ba')),
  sizedPicture('ui/modal/bar', 560, 112, on => ribbon(on, 560, 112)),
  sizedPicture('ui/vocab/results-pop-up-box', 640, 420, on => frame(on, 640, 420, '#3366c9', '#2b59ba')),
  sizedPicture('ui/border', 560, 640, on => frame(on, 560, 640, '#2b59ba', '#234a9c')),
  sizedPicture('ui/battle/header-overlay-bar', 960, 96, on => {
    const shape = curve([
      [8, -20, 1],
      [952, -20, 1],
      [952, 66, 1],
      [946, 82],
      [930, 88, 1],
      [30, 88, 1],
      [14, 82],
      [8, 66, 1],
    ])
    on.inked(shape, '#232a63', 5)
    on.fill(intersect(shape, rectangle(0, 76, 960, 20)), '#1a1f4d')
  }),
  sizedPicture('ui/brightway/back-button-bg', 192, 144, on => {
    const shape = curve([
      [-20, -20, 1],
      [184, -20, 1],
      [184, 92, 1],
      [172, 124],
      [140, 136, 1],
      [-20, 136, 1],
    ])
    on.inked(shape, '#232a63', 5)
    on.fill(intersect(shape, rectangle(-20, 122, 220, 30)), '#1a1f4d')
  }),
  seasonTab('ui/brightway/tab', '#7b55ee'),
  seasonTab('ui/brightway/tab-active', '#f2a52e'),
  seasonFrame('ui/brightway/frame', '#5f8ee6', '#234a9c'),
  seasonFrame('ui/brightway/frame-special', '#ffc83d', '#6a3fe4'),
  sizedPicture('ui/library/library-header', 640, 128, on => board(on, 640, 128)),
  sizedPicture('ui/library/book-title', 640, 224, on => parchment(on, 640, 224)),
  dialogue('ui/library/dialogue-box-1', 'right'),
  dialogue('ui/library/dialogue-box-2', 'left'),
  thought('ui/cabin/bubble-big'),
  thought('ui/cabin/bubble-food', onGrid(60, 42, 116, 'icons/food')),
  sizedPicture('ui/cabin/bubble-small', 64, 64, on => void on.part(ellipse(32, 32, 25), paper, { shadow: [5, 6] })),
  sizedPicture('ui/cabin/banner', 560, 128, on => {
    ribbon(on, 560, 112)
    for (const x of [100, 460]) on.part(star(x, 50, 22, { tips: 'sharp', inner: 0.5 }), '#ffcf3f', { outline: 4, shadow: [3, 4] })
  }),
  sizedPicture('ui/cabin/main-icon', 128, 128, on => {
    plate(on, 6, 6, 116, 116, '#3366c9', 58)
    onGrid(27, 22, 74, 'icons/crown')(on)
  }),
  sizedPicture('ui/finger', 192, 240, finger),
  sizedPicture('arrow', 160, 164, on => void on.part(arrow, '#ffc83d', { outline: 7 })),
  sizedPicture(
    'ui/icons/drop-down-button',
    64,
    48,
    on =>
      void on.part(
        curve([
          [8, 10, 1],
          [56, 10, 1],
          [32, 40, 1],
        ]),
        '#ffffff',
        { outline: 4, shadow: null },
      ),
  ),
  sizedPicture('ui/placeholder', 256, 256, placeholder),
]
