import { curve, ellipse, type Figure, limb, type Mark } from '../drawing'
import { GROUND } from './fourLegged'
import type { Palette } from './kind'

/** Three stacked coils, a raised neck and the tip of the tail. */
export const snake = (figure: Figure, palette: Palette) => {
  const { base, light, marks: spots = light } = palette
  const coil = (name: string, x: number, y: number, radiusX: number, radiusY: number) => {
    const belly = curve([
      [x - radiusX - 20, y + radiusY * 0.45],
      [x - radiusX * 0.5, y + radiusY * 0.72],
      [x, y + radiusY * 0.8],
      [x + radiusX * 0.5, y + radiusY * 0.72],
      [x + radiusX + 20, y + radiusY * 0.45],
      [x + radiusX, y + radiusY * 2],
      [x - radiusX, y + radiusY * 2],
    ])
    const pattern = [-3, -2, -1, 0, 1, 2, 3].map(
      (i): Mark => [ellipse(x + i * radiusX * 0.29, y - radiusY * 0.12 - Math.abs(i) * 1.5, radiusX * 0.085, radiusY * 0.34), spots],
    )
    figure
      .layer(name, { pivot: [x, GROUND] })
      .part(ellipse(x, y, radiusX, radiusY), base, { marks: [[belly, light], ...pattern], shadow: [10, 9] })
  }

  const tail = limb([270, 346, 22], [334, 344, 16], [358, 310, 10], [346, 278, 6], [352, 262, 0.5])
  const tailRings: Mark[] = [
    [ellipse(356, 312, 18, 6), spots],
    [ellipse(348, 282, 18, 5), spots],
  ]
  figure.layer('tail', { pivot: [300, 340] }).part(tail, base, { marks: tailRings, shadow: [5, 6] })
  coil('coil-lowest', 210, 330, 118, 38)
  coil('coil-middle', 216, 288, 90, 33)

  const neck = limb([236, 280, 34], [252, 236, 32], [232, 186, 28], [190, 150, 26])
  const throat = limb([206, 286, 16], [224, 240, 15], [206, 196, 13], [160, 160, 13])
  const neckMarks: Mark[] = [
    [throat, light],
    [ellipse(270, 240, 16, 9), spots],
    [ellipse(254, 200, 16, 9), spots],
  ]
  figure.layer('neck', { pivot: [220, 290] }).part(neck, base, { marks: neckMarks, shadow: [10, 4] })
  coil('coil-top', 222, 272, 58, 22)
}
