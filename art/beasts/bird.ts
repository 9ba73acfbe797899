import { curve, ellipse, type Figure, intersect, limb, mix, shaded, stroke, unite } from '../drawing'
import { GROUND } from './fourLegged'
import type { Palette } from './kind'
import { drawFeatheredWing } from './wings'

const MIDDLE = 200

/** Upright, with feather fans and a flaming tail. */
export const bird = (figure: Figure, palette: Palette) => {
  drawTail(figure, palette)
  drawFeatheredWing(figure, 'wing-far', MIDDLE - 22, 238, palette, { far: true, leftward: true, size: 0.8 })
  const legs = palette.beak ?? '#ffb52e'
  drawLeg(figure, 'leg-far', MIDDLE - 22, shaded(legs))
  drawLeg(figure, 'leg-near', MIDDLE + 22, legs)
  drawTrunk(figure, palette)
  drawFeatheredWing(figure, 'wing-near', MIDDLE + 36, 238, palette)
}

function drawTail(figure: Figure, palette: Palette): void {
  const { long, short } = palette.feathers ?? { long: palette.base, short: palette.light }
  const layer = figure.layer('tail', { pivot: [MIDDLE + 40, 290] })
  const x = MIDDLE + 20
  const feathers = [
    { degrees: 28, length: 150, colour: long },
    { degrees: -24, length: 140, colour: long },
    { degrees: 2, length: 172, colour: palette.marks ?? short },
  ]
  for (const { degrees, length, colour } of feathers) {
    const across = Math.cos((degrees * Math.PI) / 180) * length
    const up = -Math.sin((degrees * Math.PI) / 180) * length
    const shape = limb(
      [x, 286, 16],
      [x + across * 0.4, 292 + up * 0.4, 22],
      [x + across * 0.75, 284 + up * 0.8, 16],
      [x + across, 270 + up, 0.5],
    )
    layer.part(shape, colour, { shadow: [6, 8] })
    layer.fill(intersect(ellipse(x + across * 0.66, 288 + up * 0.7, 17, 9, -degrees), shape), palette.tailTip ?? palette.light)
  }
}

function drawLeg(figure: Figure, name: string, x: number, colour: string): void {
  const foot = curve([
    [x - 24, GROUND],
    [x - 12, GROUND - 14],
    [x, GROUND - 20],
    [x + 12, GROUND - 14],
    [x + 18, GROUND],
  ])
  const layer = figure.layer(name, { pivot: [x, 330] })
  layer.part(unite(limb([x, 326, 8], [x, 358, 7]), foot), colour, { shadow: [4, 3] })
  for (const toe of [-9, 2]) layer.line(stroke([x + toe, GROUND], [x + toe + 1, GROUND - 9]), 3)
}

function drawTrunk(figure: Figure, palette: Palette): void {
  const x = MIDDLE
  const trunk = curve([
    [x - 50, 190],
    [x, 176],
    [x + 46, 206],
    [x + 66, 262],
    [x + 48, 318],
    [x, 344],
    [x - 44, 326],
    [x - 66, 276],
    [x - 64, 226],
  ])
  const belly = curve([
    [x - 90, 230],
    [x - 40, 226],
    [x - 8, 252],
    [x - 4, 296],
    [x - 24, 340],
    [x - 90, 340],
  ])
  const layer = figure.layer('body', { pivot: [x, GROUND] })
  layer.part(trunk, palette.base, { marks: [[belly, palette.light]], shadow: [12, 12] })
  const down = mix(palette.light, '#a04a2a', 0.6)
  for (const [dx, y] of [
    [-38, 262],
    [-18, 282],
    [-40, 300],
  ] as const) {
    layer.line(stroke([x + dx - 9, y], [x + dx, y + 8], [x + dx + 9, y]), 3.5, down)
  }
}
