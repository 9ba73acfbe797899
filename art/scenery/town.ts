import { ellipse, type Layer, mix, polygon, rectangle, stroke } from '../drawing'
import { arch, cloud, HEIGHT, land, type Scene, tree, WIDTH } from './tools'

/** A house of the square. `near` and `far` are its walls' ends, seen from the middle; it leans on neither side. */
type House = { near: number; far: number; top: number; wall: string; roof: string }

const MIDDLE = WIDTH / 2
const HORIZON = 512

/** From the edge of the picture to the end of the square: pale, so that the people stand out. */
const left: readonly House[] = [
  { near: 944, far: 728, top: 262, wall: '#f3e2c8', roof: '#9cc0a8' },
  { near: 728, far: 526, top: 302, wall: '#e6ecf0', roof: '#9cb4d6' },
  { near: 526, far: 364, top: 336, wall: '#f2dcd0', roof: '#d99a8c' },
  { near: 360, far: 242, top: 382, wall: '#f5e6c4', roof: '#c9a6d0' },
  { near: 242, far: 166, top: 424, wall: '#eef0ea', roof: '#b8c6e0' },
]
const right: readonly House[] = [
  { near: 940, far: 738, top: 272, wall: '#f2dcd0', roof: '#9cb4d6' },
  { near: 738, far: 540, top: 312, wall: '#e8e2f2', roof: '#b5a6da' },
  { near: 540, far: 366, top: 344, wall: '#f3e2c8', roof: '#dba18c' },
  { near: 364, far: 242, top: 380, wall: '#e8eedc', roof: '#a9c8b2' },
  { near: 242, far: 166, top: 420, wall: '#f5e2d4', roof: '#dcb2a6' },
]

/** The edge of the pavement falls towards the onlooker. */
const footAt = (fromMiddle: number) => HORIZON + Math.max(0, fromMiddle - 130) * 0.083

function house(on: Layer, { near, far, top, wall, roof }: House, side: -1 | 1): void {
  const width = near - far
  const at = (fromMiddle: number) => MIDDLE + side * fromMiddle
  const foot = footAt(far) - 4
  const x = Math.min(at(near), at(far))
  const shade = width * 0.14
  on.fill(rectangle(x, top, width, footAt(near) - top), wall)
  on.fill(rectangle(side < 0 ? at(far) - shade : at(far), top, shade, foot - top + 6), mix(wall, '#7c1538', 0.09))
  const peak = [at(far + width * 0.56), top - width * 0.55] as const
  on.fill(polygon([at(near + width * 0.09), top + 2], peak, [at(far - width * 0.09), top + 2]), roof)
  on.fill(polygon(peak, [at(far - width * 0.09), top + 2], [at(far + width * 0.15), top + 2]), mix(roof, '#3b1d6e', 0.12))
  const pane = width * 0.21
  const places = [
    [0.37, 0.14],
    [0.76, 0.14],
    [0.76, 0.62],
  ] as const
  for (const [along, down] of places) {
    const [centre, y] = [at(far + width * along), top + width * down]
    on.fill(arch(centre, y, pane * 1.24, pane * 1.5), '#ffffff').fill(arch(centre, y + pane * 0.12, pane, pane * 1.3), '#bfe0ee')
    on.fill(rectangle(centre - pane * 0.74, y + pane * 1.42, pane * 1.48, pane * 0.18, 3), mix(roof, '#ffffff', 0.25))
  }
  const door = width * 0.25
  on.fill(arch(at(far + width * 0.36), foot - width * 0.47, door, width * 0.47), mix(roof, '#6b4028', 0.45))
}

/** It closes the square, and its clock stands in the middle of the screen. */
function townHall(on: Layer): void {
  const [wall, roof] = ['#ebe4f2', '#a9bbe2']
  on.fill(rectangle(MIDDLE - 74, 422, 148, HORIZON - 422), wall)
  on.fill(polygon([MIDDLE - 86, 423], [MIDDLE - 26, 390], [MIDDLE + 26, 390], [MIDDLE + 86, 423]), roof)
  on.fill(rectangle(MIDDLE - 27, 288, 54, HORIZON - 288), '#f3eef7').fill(rectangle(MIDDLE + 12, 288, 15, HORIZON - 288), '#dcd3e8')
  on.line(stroke([MIDDLE, 220], [MIDDLE, 186]), 4, '#8d86b8').fill(
    polygon([MIDDLE + 2, 186], [MIDDLE + 30, 196], [MIDDLE + 2, 206]),
    '#ee9184',
  )
  on.fill(polygon([MIDDLE - 36, 290], [MIDDLE, 216], [MIDDLE + 36, 290]), '#8fa9dc').fill(
    polygon([MIDDLE, 216], [MIDDLE + 36, 290], [MIDDLE + 12, 290]),
    '#7a94cc',
  )
  on.fill(ellipse(MIDDLE, 322, 18), '#ffffff').line(stroke([MIDDLE, 311], [MIDDLE, 323, 1], [MIDDLE + 8, 323]), 3.5, '#8d86b8')
  on.fill(arch(MIDDLE, HORIZON - 52, 30, 52), '#a893a8')
}

/** Stones grow towards the onlooker; every other one is lighter than the ground. */
function pavement(on: Layer): void {
  for (let row = 0, y = HORIZON + 22; y < HEIGHT; row++, y += 16 + row * 2.6) {
    const near = (y - HORIZON) / (HEIGHT - HORIZON)
    const [width, height] = [50 + near * 115, 11 + near * 30]
    const step = width * (2.3 + (row % 3) * 0.35)
    const half = 100 + (y - HORIZON) * 8
    for (let i = -9; i <= 9; i++) {
      const x = (i + ((row * 0.618) % 1)) * step
      if (Math.abs(x) + width / 2 > half) continue
      on.fill(rectangle(MIDDLE + x - width / 2, y, width, height, height / 2), (row + i) % 2 ? '#e2cfae' : '#f3e4c8')
    }
  }
}

export const town: Scene = {
  name: 'town',
  back: [
    [0, '#6fc3f7'],
    [0.6, '#ffe9c2'],
  ],
  draw: on => {
    for (let size = 1; size > 0.4; size -= 0.07) on.fill(ellipse(MIDDLE, 500, 520 * size, 440 * size), '#fff4d0', 0.08)
    cloud(on, 470, 120, 1)
    cloud(on, 1190, 96, 1.2)
    cloud(on, 902, 190, 0.58, 0.55)
    land(
      on,
      [
        [500, 440],
        [760, 402],
        [1000, 432],
        [1240, 430],
      ],
      '#c2dfd8',
    )
    on.fill(rectangle(MIDDLE - 180, 474, 360, 60), '#b9dfa8')
    const leaves = { leaf: '#a2cf90', light: '#b4dca2', trunk: '#b9a688' }
    for (const x of [-128, 126]) tree(on, MIDDLE + x, HORIZON, 0.52, leaves)
    townHall(on)
    for (const item of left) house(on, item, -1)
    for (const item of right) house(on, item, 1)

    const edge = [footAt(MIDDLE + 10), footAt(MIDDLE + 10) + 30] as const
    on.fill(
      polygon([-10, edge[0]], [MIDDLE - 130, HORIZON], [MIDDLE + 130, HORIZON], [WIDTH + 10, edge[0]], [WIDTH + 10, HEIGHT], [-10, HEIGHT]),
      '#d6bf9c',
    )
    on.fill(
      polygon([-10, edge[1]], [MIDDLE - 118, HORIZON], [MIDDLE + 118, HORIZON], [WIDTH + 10, edge[1]], [WIDTH + 10, HEIGHT], [-10, HEIGHT]),
      '#ead8b8',
    )
    pavement(on)
    const summer = { leaf: '#8cc47a', light: '#a3d68e', trunk: '#b39a78' }
    for (const [x, size] of [
      [-424, 0.78],
      [418, 0.78],
      [800, 1.08],
    ] as const)
      tree(on, MIDDLE + x, footAt(Math.abs(x)) + 12, size, summer)
  },
}
