/*
 * Draws what sits in the middle of a face: a muzzle with mouth, teeth and nose, a beak, a nose
 * ring or a tongue. Nearly everything is painted into the single face layer, so the order of calls
 * decides what covers what. The values turn and shift move the features to the left for the side
 * view, and the further a feature juts out, the more it moves. Optional colours and features fall
 * back or are left out.
 */
import { curve, ellipse, ink, ivory, type Layer, mix, moved, type Shape, stroke, subtract } from '../drawing'
import type { HeadArt, HeadPart, Muzzle } from './kind'

/** Muzzle, mouth, nose and teeth of most beasts, around the middle of the muzzle at `x`. */
export function drawMuzzle({ face, palette, turn, shift }: HeadArt, muzzle: Muzzle, x: number): void {
  const { width, height, y, nose, nostrils, smile, fangs } = muzzle
  const colour = palette.muzzle ?? palette.light
  face.part(muzzleShape(x, muzzle), colour, { outline: 0, shadow: [6, 7], rim: 0 })

  // Mouth line, fangs and the groove below the nose all hang from this height, so they move
  // together when the muzzle changes.
  const lip = y + height * 0.28
  face.line(smile ? smileLine(x, lip, width) : pressedLips(x, lip, width), 5)
  // The number is the length of the fangs; 0 draws none, just like a missing value.
  if (fangs) for (const side of [-1, 1]) face.inked(fang(x, lip, width, side, fangs), ivory, 2.5)
  if (nostrils) {
    for (const side of [-1, 1]) {
      // Nostrils are placed by a share of the width: 0.4 on a muzzle of width 50 puts them 20 to
      // either side.
      face.fill(ellipse(x - turn * 6 + side * width * nostrils, y - height * 0.28, 6, 8, side * 24), mix(colour, ink, 0.75))
    }
  }
  if (nose) {
    const noseX = x - shift * 0.18
    const noseY = y - height * 0.55
    // The groove starts a little below the middle of the nose and is drawn first, so that the nose
    // covers its upper end.
    face.line(stroke([noseX, noseY + 4], [x, lip]), 4)
    drawNose(face, noseX, noseY, nose, palette.nose ?? '#3a2440')
  }
}

/**
 * Width and height are half measures: with y 20 and height 30 the muzzle runs from -10 to 50.
 */
export const muzzleShape = (x: number, { y, width, height }: Muzzle): Shape =>
  curve([
    [x, y - height],
    [x + width * 0.75, y - height * 0.55],
    [x + width, y + height * 0.25],
    [x + width * 0.55, y + height * 0.95],
    [x, y + height],
    [x - width * 0.55, y + height * 0.95],
    [x - width, y + height * 0.25],
    [x - width * 0.75, y - height * 0.55],
  ])

/**
 * The right end lies 3 higher than the left, which makes the smile a little lopsided.
 */
const smileLine = (x: number, y: number, width: number): Shape =>
  stroke([x - width * 0.5, y - 1], [x - width * 0.1, y + 8], [x + width * 0.5, y - 4])

const pressedLips = (x: number, y: number, width: number): Shape =>
  stroke([x - width * 0.55, y - 2], [x - width * 0.28, y + 6], [x, y - 1, 1], [x + width * 0.28, y + 6], [x + width * 0.55, y - 2])

/**
 * The root spans 0.3 to 0.56 of the width; side mirrors it, and the point hangs down by length.
 */
const fang = (x: number, y: number, width: number, side: number, length: number): Shape =>
  curve([
    [x + side * width * 0.56, y - 2, 1],
    [x + side * width * 0.3, y + 3, 1],
    [x + side * width * 0.4, y + length * 0.6],
    [x + side * width * 0.5, y + length, 1],
    [x + side * width * 0.6, y + length * 0.5],
  ])

function drawNose(face: Layer, x: number, y: number, size: number, colour: string): void {
  const shape = curve([
    [x - 17 * size, y - 7 * size],
    [x, y - 11 * size],
    [x + 17 * size, y - 7 * size],
    [x + 9 * size, y + 6 * size],
    [x, y + 10 * size],
    [x - 9 * size, y + 6 * size],
  ])
  face.inked(shape, colour, 2)
  face.fill(ellipse(x - 4 * size, y - 5 * size, 7 * size, 2.6 * size), '#ffffff', 0.6)
}

/** The hooked beak of griffins and phoenixes. */
export const beak: HeadPart = ({ face, palette, turn, shift }) => {
  const colour = palette.beak ?? '#ffb52e'
  const x = -shift * 0.9
  const y = 8
  const lower = curve([
    [x - 16 - 6 * turn, y + 24],
    [x + 18, y + 20],
    [x + 4 - 8 * turn, y + 44],
    [x - 8 - 10 * turn, y + 44],
  ])
  face.inked(lower, mix(colour, '#8a3b12', 0.4))
  // Drawn after the lower half, so that it overlaps it. The hook's tip moves from (x - 2, 62) in
  // the front view to (x - 28, 54) in the side view.
  const upper = curve([
    [x - 2, y - 16],
    [x + 28, y + 2],
    [x + 30, y + 20],
    [x + 8, y + 26],
    [x - 2 - 26 * turn, y + 46 + 8 * (1 - turn), 1],
    [x - 16 - 18 * turn, y + 24],
    [x - 30 - 4 * turn, y + 14],
    [x - 26 - 2 * turn, y],
  ])
  face.inked(upper, colour)
  // Taking away a copy moved up and to the left leaves a strip along the right and lower edges,
  // which serves as shade.
  face.fill(subtract(upper, moved(upper, -7, -6)), mix(colour, '#8a3b12', 0.35))
  face.fill(ellipse(x - 8, y - 1, 13, 5, -12), '#ffffff', 0.5)
  face.fill(ellipse(x - 16 - 4 * turn, y + 8, 3.5, 3), ink)
}

/** A ring through the nose. */
export const noseRing: HeadPart = ({ face, turn }) => {
  const x = -14.4 * turn
  const ring = stroke([x - 15, 70], [x - 16, 88], [x, 97], [x + 16, 88], [x + 15, 70])
  // The narrow line on the wide one leaves 3 on either side as an outline.
  face.line(ring, 12).line(ring, 6, '#ffc83d')
}

/** A forked tongue. */
export const tongue: HeadPart = ({ face, shift, turn }) => {
  const x = -shift - 10 * turn
  const prongs = [stroke([x, 60], [x - 2, 80], [x - 12, 92]), stroke([x - 2, 78], [x + 10, 92])]
  // Both dark lines come before both coloured ones. Finishing one prong at a time would draw the
  // second one's outline across the first at the fork.
  for (const prong of prongs) face.line(prong, 9, ink)
  for (const prong of prongs) face.line(prong, 4.5, '#ff5a7a')
}
