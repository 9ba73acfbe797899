import paper from 'paper/dist/paper-core'

paper.setup(new paper.Size(400, 400))

/** A closed or open outline; may consist of several pieces. */
export type Shape = paper.PathItem

/** A point of an outline. A third item of 1 makes it a corner; the curve runs smoothly through all others. */
export type Knot = readonly [x: number, y: number, corner?: 0 | 1]

/** A point of a centre line, and half the width of the limb there. */
export type Joint = readonly [x: number, y: number, halfWidth: number]

const HANDLE = 0.36

/** A smooth curve through the knots. The ends of an open one are left without handles. */
export function curve(knots: readonly Knot[], closed = true): Shape {
  const path = new paper.Path({ insert: false })
  knots.forEach(([x, y, corner], i) => {
    const before = knots[(i - 1 + knots.length) % knots.length] as Knot
    const after = knots[(i + 1) % knots.length] as Knot
    const isEnd = !closed && (i === 0 || i === knots.length - 1)
    if (corner || isEnd) {
      path.add(new paper.Segment(new paper.Point(x, y)))
      return
    }
    const along = new paper.Point(after[0] - before[0], after[1] - before[1]).normalize()
    const lengthIn = Math.hypot(x - before[0], y - before[1]) * HANDLE
    const lengthOut = Math.hypot(x - after[0], y - after[1]) * HANDLE
    path.add(new paper.Segment(new paper.Point(x, y), along.multiply(-lengthIn), along.multiply(lengthOut)))
  })
  path.closed = closed
  return path
}

/** An open curve, to be drawn as a line. */
export const stroke = (...knots: Knot[]): Shape => curve(knots, false)

export function ellipse(x: number, y: number, radiusX: number, radiusY = radiusX, degrees = 0): Shape {
  const centre = new paper.Point(x, y)
  const path = new paper.Path.Ellipse({ center: centre, radius: [radiusX, radiusY], insert: false })
  if (degrees) path.rotate(degrees, centre)
  return path
}

export function rectangle(x: number, y: number, width: number, height: number, cornerRadius = 0): Shape {
  return new paper.Path.Rectangle({ rectangle: new paper.Rectangle(x, y, width, height), radius: cornerRadius, insert: false })
}

export function polygon(...points: (readonly [x: number, y: number])[]): Shape {
  const path = new paper.Path({ segments: points.map(([x, y]) => new paper.Point(x, y)), insert: false })
  path.closed = true
  return path
}

/** The point at a distance and an angle from another; 0 degrees points up, 90 to the right. */
export function around(x: number, y: number, radius: number, degrees: number): [x: number, y: number] {
  const angle = ((degrees - 90) * Math.PI) / 180
  return [x + Math.cos(angle) * radius, y + Math.sin(angle) * radius]
}

export type StarLook = { points?: number; inner?: number; tips?: 'round' | 'sharp' | 'curved'; turn?: number }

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

/** A tail, arm, neck, trunk or feather along its centre line. An end of half-width below 1 is pointed. */
export function limb(...joints: Joint[]): Shape {
  const left: Knot[] = []
  const right: Knot[] = []
  joints.forEach(([x, y, halfWidth], i) => {
    const before = joints[Math.max(0, i - 1)] as Joint
    const after = joints[Math.min(joints.length - 1, i + 1)] as Joint
    const dx = after[0] - before[0]
    const dy = after[1] - before[1]
    const length = Math.hypot(dx, dy) || 1
    left.push([x - (dy / length) * halfWidth, y + (dx / length) * halfWidth])
    right.push([x + (dy / length) * halfWidth, y - (dx / length) * halfWidth])
  })
  const [x, y, halfWidth] = joints[joints.length - 1] as Joint
  const [beforeX, beforeY] = joints[joints.length - 2] as Joint
  const pointed = halfWidth < 1
  if (pointed) {
    left.pop()
    right.pop()
  }
  const length = Math.hypot(x - beforeX, y - beforeY) || 1
  const reach = pointed ? 0 : halfWidth * 0.8
  const tip: Knot = [x + ((x - beforeX) / length) * reach, y + ((y - beforeY) / length) * reach, pointed ? 1 : 0]
  return curve([...left, tip, ...right.reverse()])
}

export const unite = (first: Shape, ...others: Shape[]): Shape => others.reduce((all, next) => all.unite(next, { insert: false }), first)
export const intersect = (a: Shape, b: Shape): Shape => a.intersect(b, { insert: false })
export const subtract = (from: Shape, what: Shape): Shape => from.subtract(what, { insert: false })

export const copy = (shape: Shape): Shape => shape.clone({ insert: false })

export function moved(shape: Shape, x: number, y: number): Shape {
  const result = copy(shape)
  result.translate(new paper.Point(x, y))
  return result
}

export function turned(shape: Shape, degrees: number, x: number, y: number): Shape {
  const result = copy(shape)
  result.rotate(degrees, new paper.Point(x, y))
  return result
}

export function scaled(shape: Shape, factorX: number, factorY: number, x = 0, y = 0): Shape {
  const result = copy(shape)
  result.scale(factorX, factorY, new paper.Point(x, y))
  return result
}

export const mirrored = (shape: Shape, aroundX = 0): Shape => scaled(shape, -1, 1, aroundX)

/** The shape without crossings of its own and with one direction; without this, shadows would fall outside. */
export function cleaned(shape: Shape): Shape {
  const united = shape.unite(undefined as unknown as Shape, { insert: false })
  const clean = united.isEmpty() ? copy(shape) : united
  clean.reorient(true, true)
  return clean
}

/** The shape that SVG path data describes. */
export const shapeOf = (path: string): Shape => new paper.CompoundPath({ pathData: path, insert: false })

/** The outline as SVG path data, to one decimal. */
export const pathData = (shape: Shape): string => shape.pathData.replace(/(\.\d)\d+/g, '$1')
