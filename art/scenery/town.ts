import { curve, ellipse, type Layer, mix, polygon, rectangle } from '../drawing'
import { arch, cloud, HEIGHT, land, type Scene, tree, WIDTH } from './tools'

type House = { x: number; width: number; height: number; wall: string; roof: string }

/** Houses of the far side of the street, pale so that the people stand out. */
const row: readonly House[] = [
  { x: -30, width: 210, height: 300, wall: '#f3e2c8', roof: '#d99a8c' },
  { x: 176, width: 200, height: 250, wall: '#e6ecf0', roof: '#9cb4d6' },
  { x: 760, width: 190, height: 270, wall: '#f5e6c4', roof: '#c9a6d0' },
  { x: 946, width: 220, height: 320, wall: '#f2dcd0', roof: '#d99a8c' },
  { x: 1162, width: 200, height: 260, wall: '#e8eedc', roof: '#9cc0a8' },
  { x: 1358, width: 190, height: 300, wall: '#f3e2c8', roof: '#9cb4d6' },
  { x: 1544, width: 190, height: 250, wall: '#f2dcd0', roof: '#c9a6d0' },
]

const FOOT = 560

function house(on: Layer, { x, width, height, wall, roof }: House): void {
  const top = FOOT - height
  on.fill(rectangle(x, top, width, height), wall).fill(rectangle(x + width - 18, top, 18, height), mix(wall, '#7c1538', 0.08))
  on.fill(polygon([x - 14, top + 8], [x + width / 2, top - 96], [x + width + 14, top + 8]), roof)
  on.fill(polygon([x + width / 2, top - 96], [x + width + 14, top + 8], [x + width - 26, top + 8]), mix(roof, '#3b1d6e', 0.12))
  for (const [dx, dy] of [
    [0.28, 40],
    [0.72, 40],
    [0.28, 130],
  ] as const) {
    const centre = x + width * dx
    on.fill(rectangle(centre - 24, top + dy, 48, 56, 5), '#ffffff').fill(rectangle(centre - 19, top + dy + 5, 38, 46, 3), '#b9dcee')
    on.fill(rectangle(centre - 2, top + dy + 5, 4, 46), '#ffffff').fill(
      rectangle(centre - 28, top + dy + 56, 56, 7, 3),
      mix(roof, '#ffffff', 0.2),
    )
  }
  on.fill(arch(x + width * 0.72, FOOT - 100, 48, 100), mix(roof, '#6b4028', 0.35))
}

/** The trader's shop. Its empty sign board carries the game's own text. */
function stall(on: Layer): void {
  const [left, right] = [396, 752]
  on.fill(rectangle(left, 214, right - left, FOOT - 214), '#e3c39a').fill(rectangle(right - 24, 214, 24, FOOT - 214), '#d2ad82')
  on.fill(polygon([left - 22, 216], [left + 40, 120], [right - 40, 120], [right + 22, 216]), '#b98a78')
  on.fill(rectangle(left + 10, 224, right - left - 20, 66, 10), '#8c6650').fill(
    rectangle(left + 17, 230, right - left - 34, 54, 7),
    '#a67c5e',
  )
  on.fill(rectangle(left + 30, 372, right - left - 60, 110), '#7f6258').fill(rectangle(left + 30, 372, right - left - 60, 24), '#6c5250')
  for (const [x, colour] of [
    [448, '#e59a90'],
    [520, '#f0cf8a'],
    [592, '#a8d49a'],
    [664, '#8fb8e6'],
  ] as const)
    on.fill(ellipse(x, 470, 22, 26), colour).fill(ellipse(x + 26, 476, 16, 18), mix(colour, '#ffffff', 0.3))
  on.fill(rectangle(left + 8, 482, right - left - 16, 78, 4), '#c99f78').fill(rectangle(left, 476, right - left, 16, 4), '#ddb88e')
  const width = (right - left + 40) / 8
  for (let i = 0; i < 8; i++) {
    const x = left - 20 + i * width
    on.fill(
      curve([
        [x, 300, 1],
        [x + width, 300, 1],
        [x + width, 356, 1],
        [x + width / 2, 378],
        [x, 356, 1],
      ]),
      i % 2 ? '#fdf3e2' : '#e59a90',
    )
  }
}

export const town: Scene = {
  name: 'town',
  back: [
    [0, '#6fc3f7'],
    [0.6, '#ffe9c2'],
  ],
  draw: on => {
    cloud(on, 560, 84, 0.9)
    cloud(on, 1240, 76, 1.1)
    land(
      on,
      [
        [300, 330],
        [700, 290],
        [1200, 340],
        [1500, 300],
      ],
      '#b5d8e4',
    )
    for (const item of row) house(on, item)
    stall(on)
    for (const [x, size] of [
      [386, 0.9],
      [790, 0.7],
      [1560, 0.9],
    ] as const)
      tree(on, x, FOOT + 8, size, { leaf: '#8cc47a', light: '#a3d68e', trunk: '#b39a78' })
    on.fill(rectangle(-10, FOOT, WIDTH + 20, HEIGHT - FOOT + 10), '#e6d3b4')
      .fill(rectangle(-10, FOOT, WIDTH + 20, 22), '#cdb796')
      .fill(rectangle(-10, FOOT + 22, WIDTH + 20, 8), '#b8a184')
    for (let line = 0; line < 6; line++) {
      const y = FOOT + 50 + line * 42
      const width = 74 + line * 16
      for (let x = -60 + (line % 2) * (width / 2); x < WIDTH; x += width) {
        const dice = (Math.round(x) * 7 + line * 31) % 5
        if (dice < 2) on.fill(rectangle(x + 4, y, width - 12, 26 + line * 2, 12), dice ? '#efdfc4' : '#dcc7a6')
      }
    }
  },
}
