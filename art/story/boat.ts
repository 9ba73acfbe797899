import { curve, Figure, fitted, limb, type Picture, star, stroke, svg } from '../drawing'
import { type Facing, wholePerson } from '../people/body'
import { heroes } from '../people/everyone'
import type { Person } from '../people/person'
import { WIDTH } from '../scenery/tools'
import { bank } from './land'

const hero: Person = { ...(heroes.zBrownHair as Person), outfit: 'cloak', trim: '#e5483f' }

/** An open book as a hull. The pages rise to both sides. */
function hull(figure: Figure): void {
  const cover = curve([
    [14, 300, 1],
    [60, 296],
    [200, 350],
    [340, 296],
    [386, 300, 1],
    [366, 372, 1],
    [250, 378],
    [200, 404],
    [150, 378],
    [34, 372, 1],
  ])
  const on = figure.layer('hull').part(cover, '#e0443c', { outline: 4, shadow: [0, 12] })
  for (const [corner, x] of [
    [-1, 22],
    [1, 378],
  ] as const) {
    const brass = curve([
      [x, 299, 1],
      [x - corner * 14, 300, 1],
      [x - corner * 10, 334, 1],
      [x - corner * 1, 330, 1],
    ])
    on.part(brass, '#ffc94f', { outline: 3, shadow: null, rim: 0 })
  }
  for (const side of [-1, 1]) {
    const page = curve([
      [200, 312, 1],
      [200 + side * 70, 280],
      [200 + side * 128, 284],
      [200 + side * 168, 300, 1],
      [200 + side * 150, 352, 1],
      [200 + side * 70, 344],
      [200, 372, 1],
    ])
    on.part(page, '#fffdf4', { outline: 4, shadow: side > 0 ? [10, 6] : [0, 6], rim: 0 })
    for (const down of [16, 28, 40])
      on.line(
        stroke([200 + side * 26, 300 + down], [200 + side * 76, 286 + down], [200 + side * (146 - down * 0.3), 296 + down]),
        3,
        '#cfc7e2',
      )
  }
}

/** A feather as a sail. */
function sail(figure: Figure): void {
  const vane = curve([
    [262, 292, 1],
    [226, 240],
    [232, 206, 1],
    [218, 196, 1],
    [222, 140],
    [246, 74],
    [300, 22],
    [372, 8, 1],
    [374, 70],
    [352, 118, 1],
    [360, 132, 1],
    [346, 186],
    [318, 218, 1],
    [322, 236, 1],
    [294, 278],
  ])
  const tip = curve([
    [210, 92, 1],
    [300, 108],
    [390, 66, 1],
    [390, -10, 1],
    [210, -10, 1],
  ])
  const on = figure.layer('sail').part(vane, '#fffdf4', { outline: 4, marks: [[tip, '#ff9069']], shadow: [14, 6] })
  for (const [x, y, toX, toY] of [
    [248, 128, 276, 150],
    [236, 186, 262, 208],
    [318, 176, 340, 152],
    [290, 236, 312, 214],
  ] as const)
    on.line(stroke([x, y], [toX, toY]), 3.4, '#c3b8dc')
  on.part(limb([258, 318, 6], [276, 214, 5.4], [306, 118, 4.4], [362, 22, 0.6]), '#ffc94f', { outline: 3, shadow: null, rim: 1 })
}

function boat(): string {
  const figure = new Figure()
  sail(figure)
  hull(figure)
  const person = new Figure()
  wholePerson(person, hero, 'up')
  for (const layer of person.layers) figure.layers.push(layer.place(200 - 100 * 0.68, 350 - 250 * 0.68, 0.68))
  const lights = figure.layer('lights')
  for (const [x, y, size] of [
    [24, 190, 11],
    [92, 206, 10],
    [54, 248, 15],
    [322, 264, 11],
  ] as const)
    lights.part(star(x, y, size, { points: 4, inner: 0.34, tips: 'sharp' }), '#ffd766', { outline: 2.4, shadow: null, rim: 0 })
  return fitted(figure, 640)
}

/** Clouds that lie before everything else, on a transparent ground. */
function nearClouds(): string {
  const figure = new Figure()
  const swells = [
    [30, 8, 110],
    [210, 46, 120],
    [420, 20, 110],
    [560, 34, 90],
    [740, 50, 120],
    [930, 22, 100],
    [1090, 54, 130],
    [1310, 34, 110],
    [1470, 26, 90],
    [1640, 56, 130],
  ] as const
  bank(figure.layer('clouds'), 96, swells, '#e9dcf7', '#ffffff', 34)
  return svg(WIDTH, 316, figure.elements())
}

const standing = (name: string, facing: Facing): Picture => ({
  name,
  width: 256,
  height: 400,
  colours: 256,
  draw: () => {
    const figure = new Figure()
    wholePerson(figure, hero, facing)
    return fitted(figure, 256, 400)
  },
})

export const travellers: readonly Picture[] = [
  { name: 'story/book-boat', width: 640, height: 640, colours: 256, draw: boat },
  { name: 'story/near-clouds', width: 1280, height: 240, colours: 64, draw: nearClouds },
  standing('story/hero', 'down'),
  standing('story/hero-away', 'up'),
]
