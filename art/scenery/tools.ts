import { curve, ellipse, Figure, type Knot, type Layer, moved, type Picture, polygon, rectangle, subtract, svg, unite } from '../drawing'

/** Scenery is drawn on this grid, without outlines, and shown as large as the window (cut, never stretched). */
export const WIDTH = 1688
export const HEIGHT = 844

export type Scene = {
  name: string
  /** Colours from above to below behind everything, with their places from 0 to 1. */
  back: readonly (readonly [place: number, colour: string])[]
  draw: (on: Layer) => void
}

/** Width of a scene's picture; its height follows from the grid. */
const PICTURE_WIDTH = 1280

export function scenePicture({ name, back, draw }: Scene): Picture {
  return {
    name,
    width: PICTURE_WIDTH,
    height: Math.round((HEIGHT / WIDTH) * PICTURE_WIDTH),
    colours: 256,
    draw: () => {
      const figure = new Figure()
      draw(figure.layer('scene'))
      const stops = back.map(([place, colour]) => `<stop offset="${place}" stop-color="${colour}"/>`).join('')
      const gradient = `<linearGradient id="back" x1="0" y1="0" x2="0" y2="1">${stops}</linearGradient>`
      const frame = `<clipPath id="frame"><rect width="${WIDTH}" height="${HEIGHT}"/></clipPath>`
      const all = `<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#back)"/>${figure.elements()}`
      return svg(WIDTH, HEIGHT, `${gradient}${frame}<g clip-path="url(#frame)">${all}</g>`)
    },
  }
}

/** Ground that fills the picture from a wavy line down. */
export function land(on: Layer, line: readonly Knot[], colour: string): void {
  const [first, last] = [line[0], line[line.length - 1]] as [Knot, Knot]
  on.fill(curve([[-60, HEIGHT + 60, 1], [-60, first[1], 1], ...line, [WIDTH + 60, last[1], 1], [WIDTH + 60, HEIGHT + 60, 1]]), colour)
}

export function cloud(on: Layer, x: number, y: number, size: number, opacity = 0.8): void {
  const left = ellipse(x - 26 * size, y - 16 * size, 32 * size, 26 * size)
  const right = ellipse(x + 20 * size, y - 22 * size, 40 * size, 34 * size)
  on.fill(unite(ellipse(x, y, 74 * size, 20 * size), left, right), '#ffffff', opacity)
}

export type TreeColours = { leaf: string; light: string; trunk: string }

const summerTree: TreeColours = { leaf: '#74b95c', light: '#8ccb70', trunk: '#a98a62' }

export function tree(on: Layer, x: number, y: number, size: number, { leaf, light, trunk }: TreeColours = summerTree): void {
  on.fill(
    curve([
      [x - 11 * size, y, 1],
      [x - 8 * size, y - 80 * size],
      [x + 8 * size, y - 80 * size],
      [x + 12 * size, y, 1],
    ]),
    trunk,
  )
  const crown = unite(
    ellipse(x, y - 120 * size, 62 * size, 58 * size),
    ellipse(x - 44 * size, y - 86 * size, 46 * size, 42 * size),
    ellipse(x + 44 * size, y - 88 * size, 48 * size, 42 * size),
  )
  on.fill(crown, leaf).fill(subtract(crown, moved(crown, 14 * size, 16 * size)), light)
}

/** A tree's crown that sits on the ground. */
export function bush(on: Layer, x: number, y: number, size: number, { leaf, light } = summerTree): void {
  const crown = unite(
    ellipse(x, y - 34 * size, 44 * size, 36 * size),
    ellipse(x - 42 * size, y - 20 * size, 32 * size, 24 * size),
    ellipse(x + 42 * size, y - 22 * size, 34 * size, 26 * size),
  )
  on.fill(ellipse(x, y - 2 * size, 82 * size, 10 * size), '#5f9c4a', 0.35)
  on.fill(crown, leaf).fill(subtract(crown, moved(crown, 10 * size, 12 * size)), light)
}

export function fir(on: Layer, x: number, y: number, size: number, { leaf, light, trunk }: TreeColours): void {
  on.fill(rectangle(x - 7 * size, y - 30 * size, 14 * size, 32 * size), trunk)
  for (const [top, half] of [
    [-24, 52],
    [-74, 42],
    [-118, 30],
  ] as const) {
    const tier = curve([
      [x, y + (top - 82) * size, 1],
      [x + half * 0.5 * size, y + (top - 30) * size],
      [x + half * size, y + top * size, 1],
      [x, y + (top + 7) * size],
      [x - half * size, y + top * size, 1],
      [x - half * 0.5 * size, y + (top - 30) * size],
    ])
    on.fill(tier, leaf).fill(subtract(tier, moved(tier, 9 * size, 5 * size)), light)
  }
}

/** Three blades of grass. */
export function tuft(on: Layer, x: number, y: number, size: number, colour: string): void {
  on.fill(
    curve([
      [x - 16 * size, y, 1],
      [x - 13 * size, y - 15 * size, 1],
      [x - 6 * size, y - 6 * size],
      [x, y - 22 * size, 1],
      [x + 6 * size, y - 6 * size],
      [x + 14 * size, y - 14 * size, 1],
      [x + 16 * size, y, 1],
    ]),
    colour,
  )
}

export function pebble(on: Layer, x: number, y: number, size: number, colour: string, light: string): void {
  on.fill(ellipse(x, y, size * 1.5, size), colour).fill(ellipse(x - size * 0.25, y - size * 0.25, size, size * 0.55), light)
}

export function flower(on: Layer, x: number, y: number, size: number, petals: string): void {
  for (let i = 0; i < 5; i++) {
    const angle = (i / 5) * Math.PI * 2
    on.fill(ellipse(x + Math.sin(angle) * size, y - Math.cos(angle) * size * 0.8, size * 0.75), petals)
  }
  on.fill(ellipse(x, y, size * 0.6), '#ffe08a')
}

/** A round-topped opening: windows, doors, arcades. */
export const arch = (x: number, y: number, width: number, height: number) =>
  unite(ellipse(x, y + width / 2, width / 2), rectangle(x - width / 2, y + width / 2, width, height - width / 2))

/** A ray of light that widens to the lower left. */
export const beam = (x: number, width: number, length: number, drift: number) =>
  polygon([x, -20], [x + width, -20], [x + width * 1.5 - drift, length], [x - drift, length])
