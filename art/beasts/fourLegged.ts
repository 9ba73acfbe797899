/*
 * Builds the bodies of four-legged beasts from a plan of measurements and optional extras. The
 * function fourLegged fills in the defaults, works out the places of chest and rump, and draws
 * from back to front: tail, far legs, extras behind, torso, near legs, bib, extras in front. The
 * places are handed on to extras and marks, so these fit any build. Near legs need a second step
 * after the torso, which hides the line between leg and body. The ground line defined here is
 * shared with other bodies.
 */
import { curve, type Figure, intersect, type Layer, type Mark, polygon, type Shape, shaded, stroke } from '../drawing'
import type { Palette } from './kind'
import { drawTail, type Tail } from './tails'

/** The line on which all beasts stand. */
export const GROUND = 368

/** Where the parts of a body lie, for what is drawn on or beside it. */
export type Places = { frontX: number; hindX: number; y: number; chest: number; palette: Palette }

/**
 * Extras are called after the far legs or after the bib, depending on the list they stand in, and
 * in the order of that list.
 */
export type BodyPart = (figure: Figure, places: Places) => void

export type FourLegged = {
  /**
   * About half the thickness of a leg: 20 gives a near front leg of width 20.8, roughly 42 across
   * at the top.
   */
  legWidth: number
  /** Half the height of the body at the chest and at the rump. */
  chest: number
  rump: number
  /**
   * Left out, it has the same effect as paws: two short toe lines.
   */
  feet?: 'paws' | 'claws' | 'hooves'
  tail: Tail
  /** Height of the shoulders as a share of `chest`. */
  shoulders?: number
  /** Distance of front and hind legs; 1 is a wolf's. */
  length?: number
  frontX?: number
  /** Middle of the body and top of the legs. */
  y?: number
  legTop?: number
  /** A shaggy bib below the head. */
  bib?: boolean
  /**
   * Called once for the torso and again for each near leg, so it must give the same marks for the
   * same places.
   */
  marks?: (places: Places) => Mark[]
  tailMarks?: (x: number, y: number) => Mark[]
  legMarks?: (leg: { x: number; top: number; width: number }) => Mark[]
  behind?: BodyPart[]
  inFront?: BodyPart[]
}

export const fourLegged = (plan: FourLegged) => (figure: Figure, palette: Palette) => {
  // With the defaults the hind legs stand around 178 + 128 = 306, and the legs begin at 262 + 24 =
  // 286.
  const { legWidth, chest, length = 1, frontX = 178, y = 262, legTop = y + 24 } = plan
  const places: Places = { frontX, hindX: frontX + 128 * length, y, chest, palette }
  const { hindX } = places
  // The far legs always get a sock colour. Without socks in the palette it equals their leg colour
  // and does not show, while the near legs then get no sock at all.
  const far = { colour: shaded(palette.base), socks: shaded(palette.socks ?? palette.base) }
  const near = { colour: palette.base, socks: palette.socks }
  // The thicker the leg, the further left its middle, so its back edge stays by the rump. With
  // hindX 306, widths of 20 and 30 give an x of 320 and 305.5, and back edges near 345 and 342.
  const nearHind = { x: hindX + 43 - legWidth * 1.45, width: legWidth * 1.08, hind: true }
  const nearFront = { x: frontX + 4, width: legWidth * 1.04, hind: false }

  drawTail(figure, plan.tail, palette, hindX + 30, y, plan.tailMarks)
  // The far legs stand 36 left of the reference points and are a little thinner, so they peep out
  // in front of the near ones.
  drawLeg(figure, 'leg-frontFar', plan, palette, { x: frontX - 36, width: legWidth * 0.94, hind: false, top: legTop, ...far })
  drawLeg(figure, 'leg-hindFar', plan, palette, { x: hindX - 36, width: legWidth * 0.94, hind: true, top: legTop, ...far })
  for (const part of plan.behind ?? []) part(figure, places)
  drawTorso(figure, plan, places)
  for (const leg of [nearHind, nearFront]) {
    const layer = drawLeg(figure, leg.hind ? 'leg-hindNear' : 'leg-frontNear', plan, palette, { ...leg, top: legTop, ...near })
    // Must follow drawLeg, since the patch has to cover the outline of the leg in its own layer.
    hideSeam(layer, plan, places, leg, legTop)
  }
  if (plan.bib) drawBib(figure, places)
  for (const part of plan.inFront ?? []) part(figure, places)
}

type Leg = { x: number; width: number; hind: boolean; top: number; colour: string; socks?: string }

function drawLeg(figure: Figure, name: string, plan: FourLegged, palette: Palette, { x, width: w, hind, top, colour, socks }: Leg): Layer {
  const layer = figure.layer(name, { pivot: [x, top] })
  // The lower corners for socks and hooves, right one first, to close a polygon begun at the upper
  // left. They lie beyond the leg and below the ground, so only the upper edge is seen.
  const wide = [
    [x + 90, GROUND + 20],
    [x - 90, GROUND + 20],
  ] as const
  const marks: Mark[] = []
  if (socks) {
    marks.push([
      polygon([x - 90, GROUND - 34], [x - w * 0.3, GROUND - 42], [x + w * 0.2, GROUND - 32], [x + 90, GROUND - 40], ...wide),
      socks,
    ])
  }
  // Comes after the sock, which reaches down to the ground as well and would cover the hoof.
  if (plan.feet === 'hooves') marks.push([polygon([x - 90, GROUND - 17], [x + 90, GROUND - 17], ...wide), palette.hoof ?? '#4b3a4d'])
  if (plan.legMarks) marks.push(...plan.legMarks({ x, top, width: w }))
  layer.part(hind ? hindLeg(x, top, w) : frontLeg(x, top, w), colour, { marks, shadow: [7, 3] })
  // For a width of 20 the claws start 19.6 left of the middle and follow at steps of 8.8, so they
  // sit on the front half of the foot.
  if (plan.feet === 'claws') drawClaws(layer, x - w * 0.98, w * 0.44, palette.claws ?? '#fff4d6')
  else if (plan.feet !== 'hooves') {
    for (const toe of [-0.62, -0.12]) layer.line(stroke([x + w * toe, GROUND - 1], [x + w * toe - 1, GROUND - 9]), 3.5)
  }
  return layer
}

/** Three claws, the first at `x`, with so much room between them. */
export function drawClaws(layer: Layer, x: number, distance: number, colour: string): void {
  for (const claw of [0, 1, 2]) {
    const left = x + claw * distance
    layer.inked(polygon([left - 5, GROUND], [left - 2, GROUND - 11], [left + 7, GROUND]), colour, 3)
  }
}

/**
 * The foot reaches 1.25 widths to the left but only about 0.9 to the right, so the toes point
 * where the beast looks.
 */
const frontLeg = (x: number, top: number, w: number): Shape =>
  curve([
    [x - w * 0.95, top - 6],
    [x - w * 0.86, GROUND - 50],
    [x - w * 1.02, GROUND - 22],
    [x - w * 1.25, GROUND - 6],
    [x - w * 0.85, GROUND],
    [x + w * 0.72, GROUND],
    [x + w * 0.94, GROUND - 10],
    [x + w * 0.84, GROUND - 48],
    [x + w * 1.05, top - 6],
  ])

/**
 * Wider at the thigh than the front leg. The knots at top + 30 and GROUND - 44 must keep their
 * order, so top has to stay under 294; the default of 286 leaves 8 to spare.
 */
const hindLeg = (x: number, top: number, w: number): Shape =>
  curve([
    [x - w, top],
    [x - w * 1.05, top + 30],
    [x - w * 0.72, GROUND - 44],
    [x - w, GROUND - 20],
    [x - w * 1.22, GROUND - 6],
    [x - w * 0.8, GROUND],
    [x + w * 0.7, GROUND],
    [x + w * 0.94, GROUND - 12],
    [x + w * 0.92, GROUND - 44],
    [x + w * 1.14, top + 30],
    [x + w * 1.04, top - 14],
  ])

function drawTorso(figure: Figure, { rump, shoulders = 0.86, marks }: FourLegged, places: Places): void {
  const { frontX, hindX, y, chest, palette } = places
  const middle = (frontX + hindX) / 2
  // Chest shapes the front knots and rump the hind ones, while the middle of the back and belly
  // dips between them. That allows a heavy chest on slim hips, or the reverse.
  const torso = curve([
    [frontX - 52, y - 4],
    [frontX - 30, y - chest * 0.86],
    [frontX + 30, y - chest * shoulders],
    [middle + 10, y - chest * 0.68],
    [hindX + 8, y - rump * 0.92],
    [hindX + 44, y - rump * 0.35],
    [hindX + 42, y + rump * 0.4],
    [hindX - 6, y + rump * 0.72],
    [middle, y + rump * 0.7],
    [frontX, y + chest * 0.92],
    [frontX - 42, y + chest * 0.56],
  ])
  const belly = curve([
    [frontX - 90, y + chest * 0.1],
    [frontX - 20, y + chest * 0.42],
    [middle, y + rump * 0.44],
    [hindX + 10, y + rump * 0.52],
    [hindX + 40, y + rump * 1.2],
    [frontX - 60, y + chest * 1.4],
  ])
  const layer = figure.layer('body', { pivot: [hindX, GROUND] })
  // The plan's marks follow the belly and so lie over it.
  layer.part(torso, palette.base, { marks: [[belly, palette.light], ...(marks?.(places) ?? [])], shadow: [10, 13] })
}

/** A patch of body colour over the upper end of a near leg, so that leg and body meet without a line. */
function hideSeam(
  layer: Layer,
  { legWidth: w, marks }: FourLegged,
  places: Places,
  { x, hind }: { x: number; hind: boolean },
  top: number,
): void {
  const patch = curve([
    [x - w * (hind ? 1 : 0.95), top + 6],
    [x - w, top - 18],
    [x, top - 34],
    [x + w * (hind ? 1.18 : 1), top - 24],
    [x + w * (hind ? 1.12 : 1), top + 4],
    [x, top + 16],
  ])
  // A fill has no outline, so it wipes out the leg's upper line. With the top at 286 the patch
  // runs from about 252 to 302.
  layer.fill(patch, places.palette.base)
  // The patch also covers the torso's marks, such as stripes. They are painted again, cut to the
  // patch, and so run on from body to leg without a gap.
  for (const [mark, colour] of marks?.(places) ?? []) layer.fill(intersect(mark, patch), colour)
}

function drawBib(figure: Figure, { frontX: x, y, palette }: Places): void {
  // Hangs from frontX and y alone, so its size stays the same however deep the chest is. The
  // pointed knots form the tufts of the lower edge.
  const bib = curve([
    [x - 50, y - 54],
    [x + 28, y - 56],
    [x + 42, y - 10],
    [x + 26, y + 22, 1],
    [x + 10, y + 14],
    [x - 2, y + 46, 1],
    [x - 18, y + 26],
    [x - 34, y + 44, 1],
    [x - 44, y + 20],
    [x - 60, y + 24, 1],
    [x - 62, y - 16],
  ])
  figure.layer('bib', { pivot: [x, y] }).part(bib, palette.chest ?? palette.light, { shadow: [8, 9] })
}
