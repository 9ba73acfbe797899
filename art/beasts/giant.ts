/*
 * Builds an upright, two-legged figure as named layers, through a function that first takes the
 * proportions and then a figure and its palette. The far arm and leg are added first in shaded
 * colours, followed by the near leg, the trunk, an optional cloth and the near arm. The helpers
 * share no state beyond the figure they add to. They agree on positions through MIDDLE, SHOULDERS
 * and the imported GROUND, so moving one of these shifts several parts together.
 */
import { curve, ellipse, type Figure, limb, type Mark, mix, polygon, shaded, stroke, unite } from '../drawing'
import { GROUND } from './fourLegged'
import type { Palette } from './kind'
import type { Weapon } from './weapons'

type Giant = {
  /** Half the width of the trunk. */
  width?: number
  armWidth?: number
  legWidth?: number
  /**
   * Lowers the top edge of the foot colour and leaves out the toe lines. The colour itself comes
   * from palette.hoof whether or not this is set.
   */
  hooves?: boolean
  /** What the raised fist holds. */
  weapon?: Weapon
}

/**
 * Horizontal centre from which the limbs are offset. With the default width of 74 the far shoulder
 * lands at 206 - 74 + 6 = 138 and the near one at 206 + 74 - 2 = 278.
 */
const MIDDLE = 206
const SHOULDERS = 176

/** Upright, with a barrel body, short legs, heavy arms and the far fist raised. */
export const giant =
  ({ width = 74, armWidth = 27, legWidth = 30, hooves = false, weapon }: Giant = {}) =>
  (figure: Figure, palette: Palette) => {
    const skin = palette.skin ?? palette.base
    // Falls back from hoof to skin, and through skin to the base colour.
    const feet = palette.hoof ?? skin
    drawArm(figure, 'arm-far', MIDDLE - width + 6, armWidth, true, shaded(palette.base), shaded(skin), weapon)
    drawLeg(figure, 'leg-far', MIDDLE - 36, legWidth, hooves, shaded(palette.base), shaded(feet))
    drawLeg(figure, 'leg-near', MIDDLE + 40, legWidth, hooves, palette.base, feet)
    drawTrunk(figure, width, palette)
    if (palette.cloth) drawLoincloth(figure, width, palette.cloth)
    drawArm(figure, 'arm-near', MIDDLE + width - 2, armWidth, false, palette.base, skin)
  }

function drawArm(
  figure: Figure,
  name: string,
  x: number,
  width: number,
  raised: boolean,
  colour: string,
  hand: string,
  weapon?: Weapon,
): void {
  const y = SHOULDERS + 30
  const layer = figure.layer(name, { pivot: [x, y] })
  // The elbow depends on raised alone, while the fist looks at weapon first. An armed arm
  // therefore reaches out even when raised is false.
  const [elbowX, elbowY] = raised ? [x - 30, y + 66] : [x + 25, y + 58]
  // An armed fist reaches out, so that the weapon stands clear of the head.
  const [fistX, fistY] = weapon ? [x - 50, y + 20] : raised ? [x - 34, y + 14] : [x + 2, y + 112]
  // The in-between points sit halfway between the joints, the upper one nudged 4 to the right. The
  // third values go from 0.95 of the arm width at the shoulder to 0.8 at the fist, with a slight
  // swell in the forearm.
  const arm = limb(
    [x, y, width * 0.95],
    [(x + elbowX) / 2 + 4, (y + elbowY) / 2, width * 0.92],
    [elbowX, elbowY, width * 0.82],
    [(fistX + elbowX) / 2, (fistY + elbowY) / 2, width * 0.84],
    [fistX, fistY, width * 0.8],
  )
  layer.part(unite(arm, ellipse(x + 1, y - 1, width * 1.02)), colour, { shadow: [8, 7] })

  // The weapon gets the layer before the fist is added, so the fist comes after the grip.
  weapon?.(layer, fistX, fistY)
  const h = width * 1.02
  const fist = curve([
    [fistX - h, fistY - h * 0.2],
    [fistX - h * 0.6, fistY - h * 0.85],
    [fistX + h * 0.5, fistY - h * 0.85],
    [fistX + h, fistY - h * 0.1],
    [fistX + h * 0.75, fistY + h * 0.8],
    [fistX - h * 0.5, fistY + h * 0.88],
  ])
  layer.part(fist, hand, { shadow: [6, 6] })
  for (const finger of [-0.35, 0.05, 0.45]) {
    const start = fistX - h * 0.86 + (finger > 0.2 ? 4 : 0)
    layer.line(stroke([start, fistY + h * finger], [fistX - h * 0.3, fistY + h * finger]), 3.5)
  }
}

function drawLeg(figure: Figure, name: string, x: number, w: number, hooves: boolean, colour: string, foot: string): void {
  const layer = figure.layer(name, { pivot: [x, 300] })
  const leg = curve([
    [x - w * 0.9, 290],
    [x - w * 0.9, GROUND - 30],
    [x - w * 1.3, GROUND - 10],
    [x - w * 1.1, GROUND],
    [x + w * 0.8, GROUND],
    [x + w, GROUND - 14],
    [x + w * 0.95, 290],
  ])
  const ankle = GROUND - (hooves ? 20 : 26)
  // The band reaches 90 to each side, while the sole's knots reach only 1.3 * 30 = 39 at the
  // default width. A legWidth above about 69 would outgrow it.
  const footMark: Mark = [polygon([x - 90, ankle], [x + 90, ankle], [x + 90, GROUND + 10], [x - 90, GROUND + 10]), foot]
  layer.part(leg, colour, { marks: [footMark], shadow: [7, 4] })
  if (!hooves) for (const toe of [-0.8, -0.3]) layer.line(stroke([x + w * toe, GROUND - 1], [x + w * toe, GROUND - 10]), 3.5)
}

function drawTrunk(figure: Figure, width: number, palette: Palette): void {
  const x = MIDDLE
  const y = SHOULDERS
  const trunk = curve([
    [x - width * 0.7, y + 4],
    [x, y - 16],
    [x + width * 0.95, y + 6],
    [x + width * 1.12, y + 60],
    [x + width * 0.92, y + 128],
    [x + width * 0.5, y + 156],
    [x - width * 0.5, y + 156],
    [x - width * 0.95, y + 124],
    [x - width * 1.02, y + 56],
  ])
  // These offsets are fixed and do not follow width, unlike the trunk's, so a much narrower trunk
  // needs a smaller patch.
  const belly = curve([
    [x - 60, y + 30],
    [x - 12, y + 22],
    [x + 26, y + 54],
    [x + 22, y + 112],
    [x - 20, y + 138],
    [x - 66, y + 110],
    [x - 78, y + 64],
  ])
  figure.layer('body', { pivot: [x, GROUND] }).part(trunk, palette.base, { marks: [[belly, palette.light]], shadow: [13, 11] })
}

function drawLoincloth(figure: Figure, w: number, cloth: string): void {
  const x = MIDDLE
  const y = SHOULDERS
  const layer = figure.layer('cloth', { pivot: [x, 300] })
  const skirt = curve([
    [x - w * 0.98, y + 108, 1],
    [x, y + 120],
    [x + w * 1.02, y + 104, 1],
    [x + w * 1.04, y + 126],
    [x + w * 0.9, y + 168, 1],
    [x + w * 0.55, y + 152],
    [x + w * 0.25, y + 176, 1],
    [x - w * 0.1, y + 156],
    [x - w * 0.42, y + 178, 1],
    [x - w * 0.7, y + 152],
    [x - w * 0.96, y + 164, 1],
  ])
  layer.part(skirt, cloth, { shadow: [9, 9] })
  // The belt's upper edge runs 2 above the skirt's, for example y + 118 against y + 120 in the
  // middle, which hides the seam.
  const belt = curve([
    [x - w, y + 106],
    [x, y + 118],
    [x + w * 1.04, y + 102],
    [x + w * 1.04, y + 120],
    [x, y + 136],
    [x - w, y + 122],
  ])
  layer.part(belt, mix(cloth, '#2a1030', 0.4), { shadow: [3, 4], rim: 2 })
  layer.part(ellipse(x - 18, y + 127, 12, 11), '#ffc83d', { shadow: [4, 4], outline: 4 })
}
