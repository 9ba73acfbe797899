/*
 * Builds the body function of an upright bird, with the form of the tail feathers chosen
 * beforehand. The function draws the tail, far wing, legs, trunk and near wing in that order, so
 * that the trunk covers the roots of what was drawn before it and the near wing lies on top.
 * Everything is placed from one vertical middle line, and the feet stand on the ground line shared
 * with the four-legged beasts. Missing palette colours fall back to others or to a fixed orange
 * for the legs.
 */
import { curve, ellipse, type Figure, limb, mix, type Shape, shaded, stroke, turned, unite } from '../drawing'
import { GROUND } from './fourLegged'
import type { Palette } from './kind'
import { drawFeatheredWing } from './wings'

/**
 * The x of the body's axis. Tail, wings, legs and trunk are all offset from it, so changing it
 * moves the whole body but not the head.
 */
const MIDDLE = 200

type TailForm = 'flames' | 'streamers' | 'eyes'

/** Upright, with feather fans and a long tail. */
export const bird = (tail: TailForm) => (figure: Figure, palette: Palette) => {
  drawTail(figure, palette, tail)
  drawFeatheredWing(figure, 'wing-far', MIDDLE - 22, 238, palette, { far: true, leftward: true, size: 0.8 })
  const legs = palette.beak ?? '#ffb52e'
  drawLeg(figure, 'leg-far', MIDDLE - 22, shaded(legs))
  drawLeg(figure, 'leg-near', MIDDLE + 22, legs)
  drawTrunk(figure, palette)
  drawFeatheredWing(figure, 'wing-near', MIDDLE + 36, 238, palette)
}

/**
 * The longest feather stands last because drawTail paints in this order: it lies over the other
 * two, and its index 2 picks the accent colour.
 */
const tailFeathers = [
  { degrees: 30, length: 150 },
  { degrees: -26, length: 136 },
  { degrees: 2, length: 174 },
] as const

function drawTail(figure: Figure, palette: Palette, form: TailForm): void {
  const { long, short } = palette.feathers ?? { long: palette.base, short: palette.light }
  const layer = figure.layer('tail', { pivot: [MIDDLE + 40, 290] })
  const [x, y] = [MIDDLE + 20, 288]
  tailFeathers.forEach(({ degrees, length }, i) => {
    // The short colour is used for the middle feather alone, and only when the palette has no
    // marks.
    const colour = i === 2 ? (palette.marks ?? short) : long
    // Drawn to the right, then turned.
    const place = (shape: Shape) => turned(shape, -degrees, x, y)
    const tip = palette.tailTip ?? palette.light
    // Every form is laid out along y from the root at x, in shares of the length, so one drawing
    // serves all three feathers. Shape and tip must both go through place, or the tip would stay
    // behind when the feather turns.
    if (form === 'flames') {
      const flame = curve([
        [x, y - 14],
        [x + length * 0.46, y - 26],
        [x + length * 0.6, y - 44, 1],
        [x + length * 0.72, y - 20],
        [x + length, y - 12, 1],
        [x + length * 0.8, y + 8],
        [x + length * 0.84, y + 32, 1],
        [x + length * 0.5, y + 24],
        [x, y + 14],
      ])
      const heart = limb([x + 30, y, 6], [x + length * 0.56, y, 12], [x + length * 0.86, y - 6, 0.5])
      layer.part(place(flame), colour, { marks: [[place(heart), tip]], shadow: [6, 8] })
    } else if (form === 'streamers') {
      const feather = limb(
        [x, y, 13],
        [x + length * 0.4, y + 4, 17],
        [x + length * 0.75, y - 6, 15],
        [x + length * 0.98, y - 26, 11],
        [x + length, y - 50, 3],
      )
      layer.part(place(feather), colour, { marks: [[place(ellipse(x + length, y - 40, 30, 26)), tip]], shadow: [6, 8] })
    } else {
      // The eye sits where the feather is widest, at 0.74 of its length: for 150 that is 220 + 111
      // = 331.
      const eye = x + length * 0.74
      layer.part(place(limb([x, y, 11], [x + length * 0.4, y, 15], [eye, y, 25], [x + length, y, 0.5])), colour, { shadow: [6, 8] })
      layer.fill(place(ellipse(eye, y, 19, 15)), tip).fill(place(ellipse(eye + 2, y, 10, 8)), palette.eye)
    }
  })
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
  // The shin ends at 358, below the top of the foot at 348, so the two overlap and unite into one
  // outline. Its upper end at 326 lies inside the trunk.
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
  // The left side lies outside the trunk; only the right edge, near x - 4, is seen as a border.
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
  // Small arcs for down, each 18 wide and 8 deep. They stay left of the belly's right edge, so
  // none runs into the base colour.
  for (const [dx, y] of [
    [-38, 262],
    [-18, 282],
    [-40, 300],
  ] as const) {
    layer.line(stroke([x + dx - 9, y], [x + dx, y + 8], [x + dx + 9, y]), 3.5, down)
  }
}
