import { ink, ivory, mix } from './colours'
import type { Layer } from './figure'
import { copy, ellipse, intersect, polygon, type Shape, stroke } from './shapes'

export type EyeLook = {
  x: number
  y: number
  radiusX: number
  radiusY: number
  colour: string
  /** Which way the brow falls: -1 for the eye on the left of the picture, 1 for the one on the right. */
  side: -1 | 1
  /** 0.34 to 0.45 looks fierce, 0.1 to 0.2 gentle. */
  slant?: number
  /** How far the pupil stands beside the middle. */
  look?: number
  /** Height of the upper lid as a share of `radiusY`. */
  lid?: number
}

/** What `closedLid` needs to shut an eye. */
export type Eye = EyeLook & { white: Shape; brow: Shape }

/** A lively eye under a slanted brow: two-coloured iris, large pupil, two lights. */
export function drawEye(layer: Layer, eye: EyeLook): Eye {
  const { x, y, radiusX, radiusY, colour, side, slant = 0.35, look = -3, lid = 0.62 } = eye
  const top = y - radiusY * lid
  const fall = side * slant * radiusX * 1.6
  const below = polygon(
    [x - radiusX * 2, top + fall],
    [x + radiusX * 2, top - fall],
    [x + radiusX * 2, y + radiusY * 2],
    [x - radiusX * 2, y + radiusY * 2],
  )
  const white = intersect(ellipse(x, y, radiusX, radiusY), below)
  layer.inked(white, ivory, 3.5)

  const iris = Math.min(radiusX * 0.86, radiusY * 0.78)
  const irisX = x + look
  const irisY = y + 2
  const inside = (shape: Shape, tone: string) => layer.fill(intersect(shape, white), tone)
  inside(ellipse(irisX, irisY, iris * 0.92, iris * 1.08), colour)
  inside(ellipse(irisX, irisY + iris * 0.55, iris * 0.75, iris * 0.55), mix(colour, '#ffffff', 0.45))
  inside(ellipse(irisX, irisY, iris * 0.52, iris * 0.7), ink)
  inside(ellipse(irisX - iris * 0.38, irisY - iris * 0.42, iris * 0.32, iris * 0.36), '#ffffff')
  inside(ellipse(irisX + iris * 0.35, irisY + iris * 0.5, iris * 0.16), '#ffffff')

  const brow = stroke([x - radiusX * 1.02, top + fall * 0.52], [x + radiusX * 1.02, top - fall * 0.52])
  layer.line(brow, 8)
  return { ...eye, white, brow }
}

/** The shut eye, for a blink. The brow stays where it is. */
export function closedLid(layer: Layer, { white, brow, x, y, radiusX, radiusY }: Eye, skin: string): void {
  const lid = copy(white)
  layer.line(lid, 8, skin).fill(lid, skin)
  layer.line(stroke([x - radiusX, y + radiusY * 0.15], [x, y + radiusY * 0.55], [x + radiusX, y + radiusY * 0.15]), 7)
  layer.line(copy(brow), 8)
}
