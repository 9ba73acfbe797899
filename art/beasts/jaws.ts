import { curve, ellipse, ink, intersect, ivory, type Layer, mix, polygon, stroke } from '../drawing'
import type { HeadArt, HeadPart } from './kind'

type Jaws = {
  length: number
  /** Height of the upper jaw; 1 is a dinosaur's. */
  depth?: number
  /** Width of the jaws seen from the front. */
  breadth?: number
  /** How far the mouth stands open. */
  gape?: number
  /** Teeth of the lower jaw show between the upper ones. */
  lowerTeeth?: boolean
  /** A snake's two long teeth and forked tongue. */
  venomous?: boolean
}

const Y = 26

/** Long jaws: seen from the side when the head is turned, broad from the front. */
export const jaws =
  (look: Jaws): HeadPart =>
  art => {
    if (art.turn > 0.5) fromTheSide(art, look)
    else fromTheFront(art, look)
  }

const colours = ({ palette }: HeadArt) => {
  const upper = palette.muzzle ?? palette.light
  return { upper, lower: mix(upper, '#3b1d6e', 0.22) }
}

function fromTheSide(art: HeadArt, { length, depth = 1, gape = 0, lowerTeeth = false, venomous = false }: Jaws): void {
  const { face, shift } = art
  const { upper, lower } = colours(art)
  const x = -shift * 1.25
  const at = (share: number) => x - length * share
  /** The upper edge of the lower jaw. */
  const floor = (share: number) => Y + 10 + gape * share

  if (gape) {
    const mouth = curve([
      [x + 34, Y + 2],
      [at(0.9), Y + 4],
      [at(0.86), floor(0.9) + 4],
      [at(0.4), floor(0.45) + 8],
      [x + 30, Y + 30],
    ])
    face.inked(mouth, '#7c1f3d', 4.5)
    if (!venomous) face.fill(intersect(ellipse(at(0.34), floor(0.4) + 4, length * 0.4, 13, -gape * 0.32), mouth), '#ff7d8c')
  }
  const lowerJaw = curve([
    [x + 36, Y + 8],
    [x + 32, Y + 34 + gape * 0.2],
    [at(0.4), Y + 36 + gape * 0.6],
    [at(0.88), Y + 30 + gape],
    [at(0.92), floor(0.96)],
    [at(0.84), floor(0.92) + 4],
    [at(0.4), floor(0.45) + 8],
    [x + 12, Y + 14],
  ])
  face.inked(lowerJaw, lower, 4.5)
  if (gape && !venomous) for (const share of [0.8, 0.6, 0.4]) tooth(face, at(share), floor(share) + 8, -1)
  if (venomous) forkedTongue(face, at(0.5), floor(0.5), at(1.35), floor(1) - 8)

  const upperJaw = curve([
    [x + 44, Y - 30],
    [at(0.35), Y - 18 * depth],
    [at(0.78), Y - 28 * depth],
    [x - length - 6, Y - 12 * depth],
    [x - length - 4, Y + 10],
    [at(0.5), Y + 14],
    [x + 10, Y + 16],
    [x + 46, Y + 4],
  ])
  face.part(upperJaw, upper, { shadow: [6, 7], outline: 4.5 })
  if (venomous) for (const share of [0.84, 0.5]) tooth(face, at(share), Y + 11, 1, 27)
  else for (const share of [0.95, 0.74, 0.53, 0.3, 0.06]) tooth(face, at(share), Y + 11, 1)
  if (lowerTeeth) for (const share of [0.84, 0.63, 0.41, 0.18]) tooth(face, at(share), Y + 19, -1)
  face.fill(ellipse(at(0.86), Y - 14 * depth, 6, 5), mix(upper, ink, 0.75))
  if (gape) face.line(stroke([at(0.84), Y - 2], [at(0.5), Y - 3]), 3, mix(upper, ink, 0.3))
}

function fromTheFront(art: HeadArt, { depth = 1, breadth = 50, gape = 0, lowerTeeth = false, venomous = false }: Jaws): void {
  const { face } = art
  const { upper, lower } = colours(art)
  const chin = Y + 36 + gape * 0.7
  const lowerJaw = curve([
    [breadth * 0.7, Y + 4],
    [breadth * 0.66, chin - 6],
    [0, chin],
    [-breadth * 0.66, chin - 6],
    [-breadth * 0.7, Y + 4],
  ])
  face.inked(lowerJaw, lower, 4.5)
  if (gape) {
    const mouth = curve([
      [breadth * 0.6, Y + 4],
      [breadth * 0.5, chin - 15],
      [0, chin - 9],
      [-breadth * 0.5, chin - 15],
      [-breadth * 0.6, Y + 4],
    ])
    face.inked(mouth, '#7c1f3d', 3)
    if (venomous) forkedTongue(face, 0, chin - 20, 0, chin + 16)
    else {
      face.fill(intersect(ellipse(0, chin - 8, breadth * 0.36, 14), mouth), '#ff7d8c')
      for (const x of [-0.34, 0.34]) tooth(face, breadth * x, chin - 10, -1)
    }
  }
  const upperJaw = curve([
    [0, Y - 34 * depth],
    [breadth * 0.68, Y - 26 * depth],
    [breadth, Y + 2],
    [breadth * 0.72, Y + 16],
    [0, Y + 19],
    [-breadth * 0.72, Y + 16],
    [-breadth, Y + 2],
    [-breadth * 0.68, Y - 26 * depth],
  ])
  face.part(upperJaw, upper, { shadow: [6, 7], outline: 4.5 })
  if (venomous) for (const x of [-0.46, 0.46]) tooth(face, breadth * x, Y + 11, 1, 27)
  else for (const x of [-0.68, -0.34, 0, 0.34, 0.68]) tooth(face, breadth * x, Y + 11, 1)
  if (lowerTeeth) for (const x of [-0.51, -0.17, 0.17, 0.51]) tooth(face, breadth * x, Y + 21, -1)
  for (const side of [-1, 1]) face.fill(ellipse(side * breadth * 0.28, Y - 14 * depth, 6, 5), mix(upper, ink, 0.75))
}

/** A tooth that points down (1) or up (-1). */
const tooth = (face: Layer, x: number, y: number, way: 1 | -1, length = 14) =>
  face.inked(polygon([x - 7, y], [x + 7, y], [x, y + length * way]), ivory, 2)

/** A tongue from the throat to its two tips. */
function forkedTongue(face: Layer, fromX: number, fromY: number, toX: number, toY: number): void {
  const fork = [fromX + (toX - fromX) * 0.66, fromY + (toY - fromY) * 0.66] as const
  const spread = toX === fromX ? ([11, 0] as const) : ([0, 10] as const)
  const prongs = [-1, 1].map(side => stroke([fromX, fromY], fork, [toX + side * spread[0], toY + side * spread[1]]))
  for (const prong of prongs) face.line(prong, 9)
  for (const prong of prongs) face.line(prong, 4.5, '#ff5a7a')
}
