/*
 * Draws a coiled snake into a figure. Calling snake only fixes the pattern and the girth; the
 * function it returns does the drawing once it gets a figure and a palette. The neck is added
 * between the middle and the top coil, so that order must stay for its foot to sit among them.
 * Girth thickens coils and neck, but the tail and the neck's course don't change.
 */
import { curve, ellipse, type Figure, limb, type Mark, polygon, type Shape } from '../drawing'
import { GROUND } from './fourLegged'
import type { Palette } from './kind'

type Pattern = 'saddles' | 'spots' | 'bands'

/** Three stacked coils, a raised neck and the tip of the tail. `girth` 1 is a boa's. */
export const snake =
  (pattern: Pattern, girth = 1) =>
  (figure: Figure, palette: Palette) => {
    const { base, light, marks: dark = light } = palette
    const coil = (name: string, x: number, y: number, radiusX: number, radiusY: number) => {
      // The patch runs 20 past the coil on both sides and well below it, so its upper edge alone
      // decides where the light belly begins.
      const belly = curve([
        [x - radiusX - 20, y + radiusY * 0.45],
        [x - radiusX * 0.5, y + radiusY * 0.72],
        [x, y + radiusY * 0.8],
        [x + radiusX * 0.5, y + radiusY * 0.72],
        [x + radiusX + 20, y + radiusY * 0.45],
        [x + radiusX, y + radiusY * 2],
        [x - radiusX, y + radiusY * 2],
      ])
      // Seven marks spread from -0.87 to 0.87 of the radius: with radiusX 114 they are about 33
      // apart and reach 11.4 to either side.
      const marks = [-3, -2, -1, 0, 1, 2, 3].map(
        (i): Mark => [patterns[pattern](x + i * radiusX * 0.29, y - radiusY * 0.14, radiusX * 0.1, radiusY), dark],
      )
      const shape = ellipse(x, y, radiusX, radiusY)
      figure.layer(name, { pivot: [x, GROUND] }).part(shape, base, { marks: [[belly, light], ...marks], shadow: [10, 9] })
    }

    const tail = limb([270, 346, 22], [334, 344, 16], [358, 310, 10], [346, 278, 6], [352, 262, 0.5])
    const tailRings: Mark[] = [
      [ellipse(356, 312, 18, 6), dark],
      [ellipse(348, 282, 18, 5), dark],
    ]
    figure.layer('tail', { pivot: [300, 340] }).part(tail, base, { marks: tailRings, shadow: [5, 6] })
    // The centre rises as girth grows, so the underside hardly moves: girth 1 gives 330 + 38 =
    // 368, and 1.14 gives about 325 + 43.3 = 368.3.
    coil('coil-lowest', 210, 366 - 36 * girth, 114 * girth, 38 * girth)
    coil('coil-middle', 216, 320 - 32 * girth, 88 * girth, 33 * girth)

    const neck = limb([236, 280, 34 * girth], [252, 236, 32 * girth], [232, 186, 28 * girth], [190, 150, 26 * girth])
    const throat = limb([206, 286, 16], [224, 240, 15], [206, 196, 13], [160, 160, 13])
    const neckMarks: Mark[] = [
      [throat, light],
      [ellipse(272, 240, 18 * girth, 10), dark],
      [ellipse(256, 200, 18 * girth, 10), dark],
    ]
    figure.layer('neck', { pivot: [220, 290] }).part(neck, base, { marks: neckMarks, shadow: [10, 4] })
    coil('coil-top', 222, 294 - 22 * girth, 58 * girth, 22 * girth)
  }

/** One mark on the upper side of a coil that is `height` high. */
const patterns: Record<Pattern, (x: number, y: number, half: number, height: number) => Shape> = {
  saddles: (x, y, half, height) =>
    polygon([x - half, y - height], [x + half, y - height], [x + half * 0.5, y + height * 0.26], [x - half * 0.5, y + height * 0.26]),
  spots: (x, y, half, height) => ellipse(x, y, half * 1.05, height * 0.3),
  // The middle knots lie further right than both ends, which bends the band.
  bands: (x, y, half, height) =>
    polygon(
      [x - half * 0.4, y - height],
      [x + half * 0.4, y - height],
      [x + half * 0.9, y],
      [x + half * 0.3, y + height],
      [x - half * 0.3, y + height],
      [x + half * 0.3, y],
    ),
}
