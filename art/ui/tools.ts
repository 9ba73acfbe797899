import { ellipse, Figure, fitted, type Layer, type Picture, type Shape, type ShapeLook, svg } from '../drawing'

export { around, ngon, star } from '../drawing'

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

export function drawn(drawing: Drawing): Figure {
  const figure = new Figure()
  drawing(figure.layer('object'))
  return figure
}

/** What some screen also shows as large as a beast. */
const large = new Set([
  'icons/book',
  'icons/books',
  'icons/bw-point',
  'icons/crown',
  'icons/open-book',
  'icons/trap',
  'icons/trophy',
  'icons/trophy-bronze',
  'icons/trophy-silver',
  'mood/crystalBall',
  'ui/home_page/exam',
])

/** The small objects as square pictures that they fill. */
export const iconPictures = (drawings: Drawings, usual = 128): Picture[] =>
  Object.entries(drawings).map(([name, drawing]) => {
    const size = large.has(name) ? 256 : usual
    return {
      name,
      width: size,
      height: size,
      colours: 256,
      draw: () => fitted(drawn(drawing), size, size, { margin: 0.015, stand: 'middle' }),
    }
  })

/** A picture of a size of its own, drawn in its own pixels: plates, frames, bars. */
export const sizedPicture = (name: string, width: number, height: number, drawing: Drawing): Picture => ({
  name,
  width,
  height,
  colours: 256,
  draw: () => svg(width, height, drawn(drawing).elements()),
})
