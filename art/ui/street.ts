import { curve, ellipse, type Layer, moved, type Picture, polygon, rectangle, stroke, subtract, unite } from '../drawing'
import { flower } from '../scenery/tools'
import { awning } from './houses'
import { objects } from './objects'
import { rewards } from './rewards'
import { bit, body, type Drawing, drawn, sizedPicture } from './tools'

/** The shadow under what stands on the street. */
const shadow = (on: Layer, x: number, y: number, radius: number) => on.fill(ellipse(x, y, radius, radius * 0.13), '#3b1d6e', 0.16)

/** A small object as goods on a shelf, standing on `foot`. */
function goods(on: Layer, name: string, x: number, foot: number, size: number): void {
  const drawing = { ...objects, ...rewards }[name]
  if (!drawing) throw new Error(`No drawing of ${name}`)
  const layer = drawn(drawing).layers[0] as Layer
  on.paints.push(...layer.place(x - size / 2, foot - size, size / 128, 0.7).paints)
}

/** The trader's stall. Its sign carries the game's own text. */
const stall: Drawing = on => {
  const wood = '#a8673c'
  for (const x of [66, 400]) body(on, rectangle(x, 82, 34, 300, 8), wood)
  on.fill(rectangle(92, 160, 316, 180), '#6b4440')
  for (const [name, x, size] of [
    ['icons/potion', 134, 52],
    ['icons/potion', 188, 52],
    ['icons/chest', 270, 56],
    ['icons/gem', 355, 50],
  ] as const)
    goods(on, name, x, 240, size)
  bit(on, rectangle(90, 240, 320, 17, 6), wood)
  for (const [name, x, size] of [
    ['icons/food', 155, 62],
    ['icons/trap', 256, 74],
    ['icons/coins', 355, 56],
  ] as const)
    goods(on, name, x, 338, size)
  body(on, rectangle(62, 330, 376, 154, 12), '#c98a54', { shadow: [16, 14] })
  for (const x of [157, 250, 343]) on.line(stroke([x, 372], [x, 466]), 4, '#9c643c')
  const cloth = curve([
    [46, 324, 1],
    [454, 324, 1],
    [454, 362, 1],
    [402, 392],
    [350, 368, 1],
    [300, 392],
    [250, 368, 1],
    [200, 392],
    [150, 368, 1],
    [98, 392],
    [46, 362, 1],
  ])
  body(on, cloth, '#7b55ee', { shadow: [0, 7] })
  on.fill(rectangle(55, 333, 390, 9, 4), '#ffcf5a')
  awning(on, 34, 466, 100, ['#8b66f4', '#fff6dc'])
  body(on, rectangle(92, 18, 316, 94, 16), '#8c5834', { shadow: [6, 8] })
  on.fill(rectangle(109, 34, 282, 62, 9), '#6d402c').fill(polygon([122, 34], [188, 34], [152, 96], [109, 96], [109, 48]), '#ffffff', 0.1)
  for (const x of [115, 385]) bit(on, ellipse(x, 65, 7), '#ffcf5a', { outline: 3 })
}

/** What follows belongs to the background: pale, and without outlines. */
const flowers: Drawing = on => {
  shadow(on, 80, 150, 74)
  const leaves = unite(ellipse(80, 46, 42, 40), ellipse(44, 66, 38, 36), ellipse(116, 66, 38, 36), rectangle(30, 60, 100, 30))
  on.fill(leaves, '#86bf74').fill(subtract(leaves, moved(leaves, 9, 10)), '#a3d68e')
  for (const [x, y, petals] of [
    [38, 62, '#ff9cc0'],
    [78, 36, '#fffdf4'],
    [118, 60, '#ffb49a'],
    [80, 74, '#ff9cc0'],
  ] as const)
    flower(on, x, y, 10, petals)
  on.fill(polygon([22, 92], [138, 92], [126, 152], [34, 152]), '#c9976f')
  on.fill(polygon([108, 92], [138, 92], [126, 152], [104, 152]), '#b3835e')
  on.fill(rectangle(14, 80, 132, 17, 7), '#dcb08a')
}

const lamp: Drawing = on => {
  const iron = '#7f86ad'
  shadow(on, 90, 348, 40)
  for (const radius of [70, 50]) on.fill(ellipse(90, 72, radius), '#fff0a0', 0.3)
  on.fill(rectangle(84, 100, 12, 230), iron).fill(rectangle(92, 100, 4, 230), '#6a7097')
  on.fill(unite(ellipse(90, 336, 22, 16), rectangle(68, 336, 44, 12)), iron)
  on.fill(polygon([68, 52], [112, 52], [106, 100], [74, 100]), '#ffefae').fill(polygon([82, 52], [94, 52], [94, 100], [84, 100]), '#fffbe4')
  on.fill(polygon([56, 54], [90, 26], [124, 54]), iron).fill(rectangle(71, 98, 38, 9, 3), iron)
}

const bunting: Drawing = on => {
  const yAt = (x: number) => 12 + 62 * (1 - ((x - 500) / 496) ** 2)
  const colours = ['#e98a82', '#ffd98a', '#98cc9c', '#8fb8e6', '#bfa4e0']
  for (let i = 0; i < 19; i++) {
    const x = 54 + i * 49.6
    const [top, colour] = [yAt(x), colours[i % colours.length] as string]
    on.fill(polygon([x - 19, yAt(x - 19)], [x + 19, yAt(x + 19)], [x, top + 58]), colour)
    on.fill(polygon([x + 3, top], [x + 19, yAt(x + 19)], [x, top + 58]), '#3b1d6e', 0.1)
  }
  on.line(stroke([4, yAt(4)], [250, yAt(250)], [500, yAt(500)], [750, yAt(750)], [996, yAt(996)]), 4, '#b3a09c')
}

const fountain: Drawing = on => {
  const [stone, edge, water, spray] = ['#d9d3e2', '#ece7f2', '#92d0ee', '#c8eafb']
  shadow(on, 200, 268, 190)
  on.fill(
    curve([
      [16, 198, 1],
      [384, 198, 1],
      [372, 246],
      [330, 274],
      [200, 282],
      [70, 274],
      [28, 246],
    ]),
    stone,
  )
  on.fill(ellipse(200, 200, 186, 36), edge).fill(ellipse(200, 202, 164, 27), water)
  on.fill(rectangle(186, 110, 28, 96, 5), stone).fill(rectangle(202, 110, 12, 96, 4), '#c2bbd0')
  on.fill(
    curve([
      [122, 86, 1],
      [278, 86, 1],
      [244, 122],
      [200, 128],
      [156, 122],
    ]),
    stone,
  )
  on.fill(ellipse(200, 86, 79, 15), edge).fill(ellipse(200, 87, 66, 10), '#a6dcf8')
  for (const side of [-1, 1]) {
    on.line(stroke([200 + side * 74, 90], [200 + side * 106, 130], [200 + side * 116, 200]), 8, spray)
    on.line(stroke([200, 34], [200 + side * 34, 24], [200 + side * 60, 82]), 7, spray)
  }
  on.line(stroke([200, 18], [200, 86]), 9, '#e4f6fe')
}

export const street: Picture[] = [
  sizedPicture('ui/town/trader-stall', 500, 500, stall),
  sizedPicture('ui/town/flowers', 160, 160, flowers),
  sizedPicture('ui/town/lamp', 180, 360, lamp),
  sizedPicture('ui/town/bunting', 1000, 140, bunting),
  sizedPicture('ui/town/fountain', 400, 300, fountain),
]
