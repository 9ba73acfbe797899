/*
 * Builds the frames and pointers of the interface: a wooden header, thought bubbles, a round icon,
 * a pointing hand, an arrow and a question mark. Each picture pairs a name and a size with a
 * function that paints one layer. Where a ready-made object is put inside a frame, the frame is
 * painted first and lifted off the layer while the object is being scaled.
 */
import { curve, ellipse, type Layer, type Picture, rectangle, shaded, stroke, subtract, unite } from '../drawing'
import { allObjects } from './allObjects'
import { plate } from './plates'
import { sizedPicture } from './tools'

const paper = '#fffdf4'
const wood = '#b5794a'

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
    // The ellipse in the middle closes the gaps between the puffs. Uniting them all gives the
    // cloud one outline instead of five crossing ones.
    on.part(unite(ellipse(120, 100, 70, 60), ...puffs), paper, { shadow: [8, 9] })
    draw?.(on)
  })

/** Wooden boards with gold nails. */
function board(on: Layer, width: number, height: number): void {
  on.part(rectangle(10, 10, width - 20, height - 20, 18), wood, { shadow: [0, 9] })
  on.fill(subtract(rectangle(20, 20, width - 40, height - 40, 11), rectangle(24, 24, width - 48, height - 48, 9)), shaded(wood, 0.35))
  // Two seams at thirds of the height make three boards; for a height of 128 they lie at about y
  // 43 and 85.
  for (let i = 1; i < 3; i++) on.line(stroke([30, (height / 3) * i], [width - 30, (height / 3) * i]), 3, shaded(wood, 0.22))
  for (const x of [34, width - 34]) for (const y of [32, height - 32]) on.inked(ellipse(x, y, 6), '#ffcf5a', 3)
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
  // The cuff has to come last: it spans y 184 to 202 and hides the lower edge of the hand, which
  // ends at 192 on top of the sleeve.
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
  // The same stroke is drawn 40 wide and then 26 wide in white, which leaves an edge of 7 on both
  // sides.
  const hook = stroke([92, 100], [104, 68], [140, 64], [160, 92], [146, 118], [130, 134], [128, 154])
  on.line(hook, 40)
    .line(hook, 26, '#ffffff')
    .inked(ellipse(128, 186, 14), '#ffffff', 6)
}

const onGrid = (x: number, y: number, size: number, name: string) => (on: Layer) => {
  // Placing works on everything the layer holds, so earlier paint is taken off first and would
  // otherwise shrink along with the object. It goes back to the start of the list and thus lies
  // underneath. An unknown name draws nothing and leaves the frame as it was. Objects are drawn on
  // a grid of 128, so a size of 74 scales by about 0.58.
  const already = on.paints.splice(0)
  allObjects[name]?.(on)
  on.place(x, y, size / 128, 0.6)
  on.paints.unshift(...already)
}

export const frames: Picture[] = [
  sizedPicture('ui/library/library-header', 640, 128, on => board(on, 640, 128)),
  thought('ui/cabin/bubble-big'),
  thought('ui/cabin/bubble-food', onGrid(60, 42, 116, 'icons/food')),
  sizedPicture('ui/cabin/bubble-small', 64, 64, on => void on.part(ellipse(32, 32, 25), paper, { shadow: [5, 6] })),
  sizedPicture('ui/cabin/main-icon', 128, 128, on => {
    plate(on, 6, 6, 116, 116, '#3366c9', 58)
    onGrid(27, 22, 74, 'icons/crown')(on)
  }),
  sizedPicture('ui/finger', 192, 240, finger),
  sizedPicture('arrow', 160, 164, on => void on.part(arrow, '#ffc83d', { outline: 7 })),
  sizedPicture('ui/placeholder', 256, 256, placeholder),
]
