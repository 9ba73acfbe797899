import { curve, Figure, intersect, type Knot, type Layer, moved, polygon, type Shape, type ShapeLook, subtract } from '../drawing'

/** One cell of a map in the units of the drawings. Larger things are drawn whole and cut into cells afterwards. */
export const CELL = 64

// ---- figures and points as text, so that a shape stays on its line

/** A list of figures, as many as its text has. */
export type Numbers = readonly [number, number, number, number, number, number]

/** `numbers('2 5, 8 9')`: a list for each comma. */
export const numbers = (text: string): Numbers[] => text.split(', ').map(row => row.split(' ').map(Number) as unknown as Numbers)

/** The same with a word before the figures, a colour or the name of a thing: `tinted('#e5483f 26 98, #ffb84d 70 98')`. */
export const tinted = (text: string): (readonly [colour: string, ...Numbers])[] =>
  text.split(', ').map(row => {
    const [colour = '', ...figures] = row.split(' ')
    return [colour, ...(figures.map(Number) as unknown as Numbers)]
  })

function knots(text: string, x: number, y: number, scaleX: number, scaleY: number): Knot[] {
  return text.split(', ').map(point => {
    const [across = 0, down = 0] = point.split(' ').map(Number.parseFloat)
    return [x + across * scaleX, y + down * scaleY, point.endsWith('!') ? 1 : 0]
  })
}

/** A closed curve through points: `outline('54 130!, 76 130!, 90 224')`. An exclamation mark makes a corner. */
export const outline = (text: string, x = 0, y = 0, scaleX = 1, scaleY = scaleX): Shape => curve(knots(text, x, y, scaleX, scaleY))

/** An open one. */
export const trace = (text: string, x = 0, y = 0, scaleX = 1, scaleY = scaleX): Shape => curve(knots(text, x, y, scaleX, scaleY), false)

/** A closed one with straight sides. */
export const corners = (text: string, x = 0, y = 0, scaleX = 1, scaleY = scaleX): Shape =>
  polygon(...knots(text, x, y, scaleX, scaleY).map(([across, down]) => [across, down] as const))

// ---- pictures of several cells

export const picture = (draw: (on: Layer) => void): string => {
  const figure = new Figure()
  draw(figure.layer('thing'))
  return figure.elements()
}

type Look = ShapeLook & {
  /** A shadow of its own colour, where the usual one would look dirty: snow. */
  shade?: string
}

/** Flat colour with shadow and light edge: what belongs to the landscape. */
export function soft(on: Layer, shape: Shape, colour: string, { shade, ...look }: Look = {}): void {
  const { shadow = [5, 6] as const, rim = 2.5 } = look
  on.part(shape, colour, { outline: 0, rim, shadow: shade ? null : shadow })
  if (shade && shadow) on.fill(intersect(subtract(shape, moved(shape, -shadow[0], -shadow[1])), shape), shade)
}

/** The same with a thin outline: what one can use, pick up or talk to. */
export const inked = (on: Layer, shape: Shape, colour: string, look: ShapeLook = {}): void =>
  void on.part(shape, colour, { outline: 2.6, shadow: [3, 4], rim: 2, ...look })

export const plain = { shadow: null }

// ---- plain pieces as SVG elements: ground, walls, whatever has no curves to join or cut

export const bar = (x: number, y: number, width: number, height: number, fill: string, corner = 0, more = ''): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}" ${more}/>`
export const oval = (x: number, y: number, radiusX: number, radiusY: number, fill: string, more = ''): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${radiusX}" ry="${radiusY}" fill="${fill}" ${more}/>`
export const area = (path: string, fill: string, more = ''): string => `<path d="${path}" fill="${fill}" ${more}/>`
export const streak = (path: string, colour: string, width = 3): string =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/** A whole cell, and a little more, so that no seam shows. */
export const cover = (fill: string): string => bar(-1, -1, CELL + 2, CELL + 2, fill)
export const dot = (x: number, y: number, radiusX: number, radiusY: number, fill: string, opacity = 1): string =>
  oval(x, y, radiusX, radiusY, fill, opacity < 1 ? `fill-opacity="${opacity}"` : '')
export const dash = (x: number, y: number, width: number, fill: string, height = 3): string => bar(x, y, width, height, fill, height / 2)
/** Light with four rays. */
export const sparkle = (x: number, y: number, size: number): string =>
  placed(area('M0 -9L3 -3L9 0L3 3L0 9L-3 3L-9 0L-3 -3Z', '#ffffff'), x, y, size / 9)
export const placed = (elements: string, x: number, y: number, size = 1): string =>
  `<g transform="translate(${x} ${y}) scale(${size})">${elements}</g>`
export const flipped = (elements: string, width = CELL): string => `<g transform="translate(${width} 0) scale(-1 1)">${elements}</g>`
/** A part of a picture, at the place where it lies. */
export const part = (elements: string, x: number, y: number, width: number, height: number): string =>
  `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${x} ${y} ${width} ${height}">${elements}</svg>`

/** Luck that is the same each time: a cell keeps its tuft of grass. From 0 to 1. */
export function chance(x: number, y: number, salt = 0): number {
  let hash = (x * 374761393 + y * 668265263 + salt * 2147483647) | 0
  hash = Math.imul(hash ^ (hash >>> 13), 1274126177)
  return ((hash ^ (hash >>> 16)) >>> 0) / 4294967296
}
