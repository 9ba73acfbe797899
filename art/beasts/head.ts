/*
 * Assembles a head on a figure from a plan: parts behind, ears, the face with its muzzle or mouth,
 * eyes, and finally parts on top. All of it is drawn around the head's own origin, and only at the
 * end are the new layers placed at the given position and scale. One turn value drives the whole
 * view, either directly, through the derived shift, or through the lean of long faces. The parts
 * receive these values in a shared object, which gains the face layer only after the parts behind
 * have run.
 */
import { closedLid, curve, drawEye, ellipse, type Figure, type Knot, type Layer, mix, type Shape, turned, unite } from '../drawing'
import { drawMuzzle, muzzleShape } from './faces'
import type { Ears, HeadArt, HeadBack, HeadPlan, Palette } from './kind'

/** Pivot of the head: where it sits on the neck. */
const NECK = [20, 60] as const

/** Layers of the head are named "head" or "head-…", so that an animation can move them together. */
export function drawHead(
  figure: Figure,
  plan: HeadPlan,
  palette: Palette,
  turn: number,
  [x, y, scale]: readonly [number, number, number],
): void {
  // Marks where the head's layers begin. The final loop places just those added after this point,
  // so the body drawn earlier stays where it is.
  const before = figure.layers.length
  const layer = (name: string) => figure.layer(`head-${name}`, { pivot: NECK })
  // A turn of 1 with the default reach gives a shift of 26. Parts multiply it by their own factor,
  // so features can slide by different amounts.
  const back: HeadBack = { figure, palette, turn, shift: turn * (plan.reach ?? 26), layer }

  for (const part of plan.behind ?? []) part(back)
  if (plan.ears) for (const side of [-1, 1] as const) drawEar(figure, plan.ears, palette, turn, side)

  const face = figure.layer('head', { pivot: NECK })
  const whole: HeadArt = { ...back, face }
  // A leaning face moves its muzzle exactly as far as the skull at that height. Otherwise the
  // muzzle goes 1.25 times the shift, which is -32.5 for a shift of 26.
  const muzzleX = plan.lean ? leaning(plan, turn, 0, plan.muzzle.y) : -whole.shift * 1.25
  // A turned muzzle reaches beyond the skull.
  const outline = plan.mouth ? skull(plan, turn) : unite(skull(plan, turn), muzzleShape(muzzleX, plan.muzzle))
  face.part(outline, palette.base, { marks: plan.marks?.(whole), shadow: [11, 11] })
  if (plan.mouth) plan.mouth(whole)
  else drawMuzzle(whole, plan.muzzle, muzzleX)
  drawEyes(whole, plan)
  for (const part of plan.onTop ?? []) part(whole)

  // Must stay last, since layers added after this loop would keep the head's own coordinates.
  for (const part of figure.layers.slice(before)) part.place(x, y, scale)
}

/** Long faces swing their lower half outward when they turn. */
function leaning({ lean = 0 }: HeadPlan, turn: number, x: number, y: number): number {
  // The factor is clamped: 0 down to y = -30, 1 from y = 80 on, and half at y = 25. With a lean of
  // 40 and a turn of 1, a knot at y = 25 moves 20 to the left.
  return x - turn * lean * Math.max(0, Math.min(1, (y + 30) / 110))
}

function skull(plan: HeadPlan, turn: number): Shape {
  // The plan lists one side, with its first and last knots shared by both halves. These are left
  // out of the mirrored copy, so a, b, c, d becomes a, b, c, d, then c and b mirrored.
  const left = plan.skull
    .slice(1, -1)
    .reverse()
    .map(([x, y, corner]): Knot => [-x, y, corner])
  const turnedKnots = [...plan.skull, ...left].map(
    ([x, y, corner]): Knot => [leaning(plan, turn, x + (x < 0 ? -4 : -2) * turn, y), y, corner],
  )
  return curve(turnedKnots)
}

function drawEyes({ figure, face, palette, turn, shift }: HeadArt, { eyes }: HeadPlan): void {
  const { apart, y, size, tall = 1.16, slant = 0.34, lid } = eyes
  const common = { y, radiusY: size * tall, colour: palette.eye, slant, lid }
  // The left eye narrows to 0.8 of its width at a turn of 1, while its height stays the same. The
  // look values start at 1 and -3 and meet at -5 there.
  const drawn = [
    drawEye(face, { ...common, x: -apart - shift * 0.62, radiusX: size * (1 - 0.2 * turn), side: -1, look: 1 - 6 * turn }),
    drawEye(face, { ...common, x: apart - shift * 0.9, radiusX: size, side: 1, look: -3 - 2 * turn }),
  ]
  // The closed lids wait on a hidden layer of their own. They are built from what drawEye returns,
  // so the eyes have to be drawn first.
  const lids = figure.layer('head-lids', { pivot: NECK, hidden: true })
  for (const eye of drawn) closedLid(lids, eye, eyes.skin ?? palette.base)
}

function drawEar(figure: Figure, ears: Ears, palette: Palette, turn: number, side: -1 | 1): void {
  // Each ear has a pivot at its own root instead of the neck. The pivot ignores the turn, though
  // the shape slides by 10 or -2 times it.
  const layer: Layer = figure.layer(side < 0 ? 'head-earL' : 'head-earR', { pivot: [side * ears.x, ears.y] })
  const x = side * ears.x + (side < 0 ? 10 : -2) * turn
  const [outer, inner] = earShapes(ears, x, ears.y, side)
  layer.part(outer, palette.ear ?? palette.base, { shadow: [5, 4] })
  layer.fill(inner, palette.innerEar ?? mix(palette.base, '#7a2f55', 0.55))
}

function earShapes(ears: Ears, x: number, y: number, side: -1 | 1): [Shape, Shape] {
  const s = ears.size
  // There is no default, so a new form needs its own case: drawEar unpacks the result at once and
  // would throw on undefined.
  switch (ears.form) {
    case 'round':
      return [ellipse(x, y, s), ellipse(x - side * 2, y + 4, s * 0.58)]
    case 'elf': {
      const outer = curve([
        [x - side * s * 0.25, y - s * 0.35],
        [x + side * s * 0.5, y - s * 0.75],
        [x + side * s * 1.65, y - s * 1.25, 1],
        [x + side * s, y + s * 0.2],
        [x - side * s * 0.1, y + s * 0.8],
      ])
      const inner = curve([
        [x + side * s * 0.15, y - s * 0.2],
        [x + side * s * 0.6, y - s * 0.5],
        [x + side * s * 1.25, y - s * 0.9, 1],
        [x + side * s * 0.8, y],
        [x + side * s * 0.2, y + s * 0.4],
      ])
      return [outer, inner]
    }
    case 'fin': {
      const outer = curve([
        [x - side * s * 0.3, y - s * 0.5],
        [x + side * s * 1.3, y - s * 1.2, 1],
        [x + side * s, y - s * 0.45],
        [x + side * s * 1.5, y - s * 0.1, 1],
        [x + side * s, y + s * 0.25],
        [x + side * s * 1.1, y + s * 0.85, 1],
        [x - side * s * 0.1, y + s * 0.6],
      ])
      const inner = curve([
        [x + side * s * 0.1, y - s * 0.3],
        [x + side * s * 0.95, y - s * 0.85, 1],
        [x + side * s * 0.6, y],
        [x + side * s * 0.75, y + s * 0.55, 1],
        [x + side * s * 0.1, y + s * 0.35],
      ])
      return [outer, inner]
    }
    case 'hanging': {
      const outer = curve([
        [x - side * 10, y - 10],
        [x + side * s * 0.8, y - 14],
        [x + side * s * 1.75, y + 4, 1],
        [x + side * s * 0.95, y + 16],
        [x - side * 6, y + 14],
      ])
      const inner = curve([
        [x + side * 6, y - 3],
        [x + side * s * 0.8, y - 5],
        [x + side * s * 1.35, y + 4, 1],
        [x + side * s * 0.85, y + 9],
        [x + side * 8, y + 8],
      ])
      // The angle changes sign with the side, which keeps the two ears mirrored, and both shapes
      // turn around the same root.
      return [turned(outer, side * ears.angle, x, y), turned(inner, side * ears.angle, x, y)]
    }
    case 'pointed': {
      // With a size of 40 and no outward value, the tip lies 10 outward and 54 above the root.
      const tipX = x + side * s * (ears.outward ?? 0.25)
      const tipY = y - s * 1.35
      const outer = curve([
        [x - side * s * 0.72, y + s * 0.35],
        [x - side * s * 0.42, y - s * 0.55],
        [tipX, tipY, 1],
        [x + side * s * 0.72, y - s * 0.35],
        [x + side * s * 0.62, y + s * 0.55],
      ])
      const inner = curve([
        [x - side * s * 0.32, y + s * 0.25],
        [x - side * s * 0.14, y - s * 0.45],
        [tipX - side, tipY + s * 0.42, 1],
        [x + side * s * 0.4, y - s * 0.25],
        [x + side * s * 0.3, y + s * 0.4],
      ])
      return [outer, inner]
    }
  }
}
