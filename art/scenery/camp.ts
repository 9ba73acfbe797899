/*
 * Paints a camp scene from back to front: each call on the layer lands over what was painted
 * before it, so the order in `draw` decides what covers what. Clouds and a row of firs come first,
 * then a strip of land, the tents, a nearer strip, the round clearing with its tufts and pebbles,
 * and last the line of flags near the top. The positions passed on are constants or come from loop
 * counters; nothing here is random.
 */
import { curve, ellipse, type Layer, moved, polygon, shaded, subtract } from '../drawing'
import { cloud, fir, land, pebble, type Scene, tuft, WIDTH } from './tools'

const cloths = ['#f4a6a6', '#f7d488', '#a9d8ea', '#b9e0a0', '#d3b8ee']

/** Coloured flags on a line that hangs through between two heights. */
function flags(on: Layer, from: number, to: number, depth: number): void {
  // A parabola on top of the straight slope: the extra drop is 0 at both ends and `depth` halfway.
  // With 40, 64 and 36 the middle hangs at 52 + 36 = 88.
  const heightAt = (share: number) => from + (to - from) * share + depth * 4 * share * (1 - share)
  const line = Array.from({ length: 13 }, (_, place) => [(WIDTH * place) / 12, heightAt(place / 12)] as const)
  // The lower edge is walked backwards, so that the outline closes round a band 5 high instead of
  // crossing itself.
  on.fill(curve([...line.map(([x, y]) => [x, y - 3] as const), ...[...line].reverse().map(([x, y]) => [x, y + 2] as const)]), '#b9a58c')
  for (let place = 0; place < 17; place++) {
    const share = (place + 0.5) / 17
    const [x, y] = [WIDTH * share, heightAt(share)]
    on.fill(polygon([x - 24, y], [x + 24, y + 1], [x + 1, y + 52]), cloths[place % cloths.length]!)
  }
}

function tent(on: Layer, x: number, y: number, size: number, cloth: string): void {
  const walls = polygon([x, y - 210 * size], [x + 170 * size, y], [x - 170 * size, y])
  on.fill(
    polygon([x - 3 * size, y - 262 * size], [x + 3 * size, y - 262 * size], [x + 3 * size, y - 205 * size], [x - 3 * size, y - 205 * size]),
    '#a08b74',
  )
  on.fill(polygon([x + 3 * size, y - 262 * size], [x + 46 * size, y - 248 * size], [x + 3 * size, y - 234 * size]), shaded(cloth, 0.2))
  // Taking away the same walls moved to the right leaves a strip along the left slope, which gets
  // the light.
  on.fill(walls, cloth).fill(subtract(walls, moved(walls, 46 * size, 0)), '#ffffff', 0.3)
  on.fill(polygon([x, y - 150 * size], [x + 52 * size, y], [x - 52 * size, y]), shaded(cloth, 0.75))
}

const pine = { leaf: '#7d9fc0', light: '#8fb0cd', trunk: '#8b8fae' }

/** Where the clans meet: tents under flags, late in the afternoon. */
export const camp: Scene = {
  name: 'camp',
  back: [
    [0, '#8c9cec'],
    [0.34, '#d9bfe8'],
    [0.58, '#ffdcc4'],
  ],
  draw: on => {
    cloud(on, 300, 250, 1.2, 0.45)
    cloud(on, 1370, 220, 1.3, 0.5)
    for (let place = 0; place < 13; place++) fir(on, 40 + place * 136, 500 + (place % 3) * 10, 1.1 + (place % 4) * 0.16, pine)
    land(
      on,
      [
        [200, 500],
        [600, 478],
        [1050, 494],
        [1450, 474],
      ],
      '#b7d79a',
    )
    tent(on, 260, 560, 0.95, '#f2a39a')
    tent(on, 1440, 556, 1, '#9cc3ee')
    tent(on, 1130, 530, 0.6, '#f6cf86')
    tent(on, 560, 530, 0.62, '#b7a5ea')
    land(
      on,
      [
        [200, 566],
        [620, 548],
        [1060, 560],
        [1460, 546],
      ],
      '#a2cb86',
    )
    on.fill(ellipse(WIDTH / 2, 700, 470, 84), '#f0dcae')
    on.fill(ellipse(WIDTH / 2, 694, 400, 64), '#f7e8c2')
    for (const [x, y] of [
      [130, 660],
      [330, 770],
      [1360, 760],
      [1560, 650],
      [90, 800],
      [1600, 800],
    ] as const)
      tuft(on, x, y, 1.1, '#8ab86d')
    pebble(on, 420, 660, 10, '#cbb693', '#e2d2b2')
    pebble(on, 1290, 690, 12, '#cbb693', '#e2d2b2')
    flags(on, 40, 64, 36)
  },
}
