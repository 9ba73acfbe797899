import { curve, ellipse, Figure, fitted, type Knot, type Layer, type Picture, type Shape, type ShapeLook, svg } from '../drawing'

/** Draws one small object on a grid of 128 units. */
export type Drawing = (on: Layer) => void

/** Small objects by the names of their pictures. */
export type Drawings = Readonly<Record<string, Drawing>>

/** A large piece of a small object. */
export const body = (on: Layer, shape: Shape, colour: string, look: ShapeLook = {}): Layer =>
  on.part(shape, colour, { outline: 4.5, shadow: [7, 7], rim: 2.4, ...look })

/** A piece that lies on a larger one: thinner outline, less shadow. */
export const bit = (on: Layer, shape: Shape, colour: string, look: ShapeLook = {}): Layer =>
  on.part(shape, colour, { outline: 3.2, shadow: [3.5, 4], rim: 1.6, ...look })

/** The small white light on round and polished things. */
export const shine = (on: Layer, x: number, y: number, radiusX: number, radiusY = radiusX, degrees = 0): Layer =>
  on.fill(ellipse(x, y, radiusX, radiusY, degrees), '#ffffff', 0.85)

/** The point at a distance and an angle from another; 0 degrees points up, 90 to the right. */
export function around(x: number, y: number, radius: number, degrees: number): [x: number, y: number] {
  const angle = ((degrees - 90) * Math.PI) / 180
  return [x + Math.cos(angle) * radius, y + Math.sin(angle) * radius]
}

type StarLook = { points?: number; inner?: number; tips?: 'round' | 'sharp' | 'curved'; turn?: number }

/** A star. "round" tips are soft, "curved" ones long and thin like a spark. */
export function star(x: number, y: number, radius: number, { points = 5, inner = 0.52, tips = 'round', turn = 0 }: StarLook = {}): Shape {
  const knots = Array.from({ length: points * 2 }, (_, i): Knot => {
    const isTip = i % 2 === 0
    const corner = tips === 'sharp' || (tips === 'round' ? !isTip : isTip)
    return [...around(x, y, isTip ? radius : radius * inner, turn + (i * 180) / points), corner ? 1 : 0]
  })
  return curve(knots)
}

/** A regular polygon standing on a side or on a tip. */
export function ngon(x: number, y: number, radius: number, sides: number, turn = 0): Shape {
  return curve(Array.from({ length: sides }, (_, i): Knot => [...around(x, y, radius, turn + (i * 360) / sides), 1]))
}

export function drawn(drawing: Drawing): Figure {
  const figure = new Figure()
  drawing(figure.layer('object'))
  return figure
}

/** The small objects as square pictures that they fill. */
export const iconPictures = (drawings: Drawings, size = 128): Picture[] =>
  Object.entries(drawings).map(([name, drawing]) => ({
    name,
    width: size,
    height: size,
    colours: 256,
    draw: () => fitted(drawn(drawing), size, size, { margin: 0.015, stand: 'middle' }),
  }))

/** A picture of a size of its own, drawn in its own pixels: plates, frames, bars. */
export const sizedPicture = (name: string, width: number, height: number, drawing: Drawing): Picture => ({
  name,
  width,
  height,
  draw: () => svg(width, height, drawn(drawing).elements()),
})
