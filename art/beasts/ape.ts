/*
 * Draws an ape's body as layers of one figure, in the order far leg, far arm, trunk, near leg,
 * near arm, so that the near limbs come after the trunk they cross. Far and near limbs share the
 * same two drawing functions; the far ones stand further left and get their colours through
 * shaded. Palette colours that a beast may lack fall back to the base colour or leave the mark
 * out.
 */
import { curve, ellipse, type Figure, limb, type Mark, polygon, shaded, stroke, unite } from '../drawing'
import { GROUND } from './fourLegged'
import type { Palette } from './kind'

/** On the knuckles of two mighty arms, with a sloping back and short hind legs. */
export const ape = (figure: Figure, palette: Palette) => {
  // Without a skin colour, hands and feet take the fur colour and only their outlines set them
  // apart.
  const skin = palette.skin ?? palette.base
  drawLeg(figure, 'leg-hindFar', 262, shaded(palette.base), shaded(skin))
  drawArm(figure, 'leg-frontFar', 112, 214, shaded(palette.base), shaded(skin))
  drawTrunk(figure, palette)
  drawLeg(figure, 'leg-hindNear', 316, palette.base, skin)
  drawArm(figure, 'leg-frontNear', 226, 216, palette.base, skin)
}

function drawTrunk(figure: Figure, palette: Palette): void {
  const trunk = curve([
    [104, 200],
    [160, 158],
    [232, 160],
    [296, 200],
    [342, 258],
    [350, 308],
    [306, 330],
    [222, 306],
    [150, 296],
    [106, 254],
  ])
  // Reaches left of and below the trunk, so only its upper right edge shows as a border on the
  // fur.
  const belly = curve([
    [60, 230],
    [130, 236],
    [180, 290],
    [260, 312],
    [300, 360],
    [60, 360],
  ])
  const marks: Mark[] = [[belly, palette.light]]
  if (palette.marks) {
    const saddle = curve([
      [250, 150],
      [262, 206],
      [248, 232, 1],
      [276, 236],
      [270, 262, 1],
      [298, 262],
      [300, 286, 1],
      [330, 278],
      [380, 300],
      [370, 150],
    ])
    marks.push([saddle, palette.marks])
  }
  figure.layer('body', { pivot: [290, GROUND] }).part(trunk, palette.base, { marks, shadow: [11, 13] })
}

function drawArm(figure: Figure, name: string, x: number, y: number, colour: string, hand: string): void {
  const layer = figure.layer(name, { pivot: [x, y] })
  // The wrist is fixed at 338 while the other points hang from the shoulder. With y at 214 the
  // third point lies at 312; a shoulder lower than 240 would push it past the wrist.
  const arm = limb([x, y, 42], [x + 8, y + 52, 36], [x + 2, y + 98, 31], [x - 8, 338, 29])
  const fist = curve([
    [x - 42, 342],
    [x - 30, 322],
    [x + 12, 320],
    [x + 26, 340],
    [x + 20, 364],
    [x - 4, GROUND],
    [x - 34, GROUND - 1],
  ])
  layer.part(unite(arm, ellipse(x + 2, y, 46, 44)), colour, { shadow: [10, 8] })
  layer.part(fist, hand, { shadow: [6, 6] })
  // Drawn after the fist, in the same layer, so that the gaps between the fingers stay visible.
  for (const finger of [-26, -11, 4]) layer.line(stroke([x + finger, GROUND - 3], [x + finger + 1, GROUND - 18]), 3.5)
}

function drawLeg(figure: Figure, name: string, x: number, colour: string, foot: string): void {
  const leg = curve([
    [x - 32, 300],
    [x - 4, 268],
    [x + 34, 288],
    [x + 36, 326],
    [x + 26, 352],
    [x + 22, GROUND],
    [x - 40, GROUND],
    [x - 46, GROUND - 12],
    [x - 26, GROUND - 24],
  ])
  // Far wider than the leg, so that only the slanting upper edge counts: it runs from 344 on the
  // left to 348 on the right.
  const sole: Mark = [polygon([x - 90, GROUND - 24], [x + 90, GROUND - 20], [x + 90, GROUND + 10], [x - 90, GROUND + 10]), foot]
  const layer = figure.layer(name, { pivot: [x, 296] })
  layer.part(leg, colour, { marks: [sole], shadow: [8, 6] })
  for (const toe of [-30, -16]) layer.line(stroke([x + toe, GROUND - 1], [x + toe, GROUND - 10]), 3.5)
}
