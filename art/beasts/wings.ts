import { curve, ellipse, type Figure, type Knot, limb, mix, moved, type Shape, scaled, shaded, turned } from '../drawing'
import type { BodyPart } from './fourLegged'
import type { Palette } from './kind'

type WingLook = {
  /** Behind the body, in the colours of the shade. */
  far?: boolean
  /** Spread to the left instead of to the right. */
  leftward?: boolean
  size?: number
  /** Lifts the wing by so many degrees. */
  lift?: number
}

type Place = (shape: Shape) => Shape

/** Wings are drawn around the shoulder, spread up and to the right. */
function placing(x: number, y: number, { leftward = false, size = 1, lift = 0 }: WingLook): Place {
  return shape => moved(turned(scaled(shape, leftward ? -size : size, size), leftward ? lift : -lift, 0, 0), x, y)
}

/** Where each long feather grows and where it ends, the foremost first. */
const longFeathers = [
  { from: [32, -76], to: [66, -160] },
  { from: [32, -68], to: [106, -144] },
  { from: [28, -54], to: [138, -114] },
  { from: [22, -38], to: [154, -76] },
  { from: [14, -22], to: [150, -38] },
  { from: [8, -8], to: [128, -6] },
] as const

const shortFeathers = [
  { from: [26, -70], to: [62, -116] },
  { from: [24, -56], to: [92, -94] },
  { from: [18, -40], to: [104, -62] },
  { from: [10, -20], to: [96, -28] },
] as const

type Feather = (typeof longFeathers)[number] | (typeof shortFeathers)[number]

function feather({ from, to }: Feather, width: number): Shape {
  const at = (share: number, half: number) => [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share, half] as const
  return limb(at(0, width * 0.6), at(0.45, width), at(0.8, width * 0.92), at(1, width * 0.3))
}

/** Smooth in front, with the rounded ends of small feathers behind. */
const shoulder: Knot[] = [
  [-16, 16],
  [-16, -26],
  [2, -68],
  [34, -100],
  [52, -92],
  [48, -74, 1],
  [64, -64],
  [50, -50, 1],
  [64, -34],
  [46, -24, 1],
  [52, -4],
  [30, 2, 1],
  [12, 24],
]

/** A wing of two rows of feathers below a smooth shoulder. */
export function drawFeatheredWing(figure: Figure, name: string, x: number, y: number, palette: Palette, look: WingLook = {}): void {
  const colours = palette.feathers ?? { long: palette.light, short: palette.light, shoulder: palette.base }
  const tone = (colour: string) => (look.far ? shaded(colour) : colour)
  const place = placing(x, y, look)
  const layer = figure.layer(name, { pivot: [x, y] })
  for (const each of [...longFeathers].reverse()) {
    const shape = place(feather(each, 17))
    const tip = place(limb([...middle(each, 0.74), 20], [...each.to, 24]))
    layer.part(shape, tone(colours.long), { marks: colours.tips ? [[tip, tone(colours.tips)]] : [], shadow: [5, 6], rim: 2 })
  }
  for (const each of [...shortFeathers].reverse()) layer.part(place(feather(each, 16)), tone(colours.short), { shadow: [5, 6], rim: 2 })
  layer.part(place(curve(shoulder)), tone(colours.shoulder), { shadow: [6, 7], rim: 3 })
}

const middle = ({ from, to }: Feather, share: number) => [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share] as const

const skin: Knot[] = [
  [-2, 12],
  [2, -60],
  [40, -122, 1],
  [100, -116],
  [152, -90, 1],
  [120, -74],
  [124, -34, 1],
  [88, -40],
  [74, 2, 1],
  [44, -14],
  [14, 20],
]

/** A dragon's wing: skin between long fingers, with a claw on the bend. */
export function drawSkinWing(figure: Figure, name: string, x: number, y: number, palette: Palette, look: WingLook = {}): void {
  const tone = (colour: string) => (look.far ? shaded(colour) : colour)
  const place = placing(x, y, look)
  const layer = figure.layer(name, { pivot: [x, y] })
  const colour = palette.fin ?? palette.light
  const fold = curve([
    [36, -112],
    [96, -92],
    [124, -34, 1],
    [80, -52],
    [74, 2, 1],
    [50, -50],
  ])
  layer.part(place(curve(skin)), tone(colour), { marks: [[place(fold), tone(mix(colour, palette.base, 0.28))]], shadow: [9, 10] })
  const bone = tone(palette.base)
  const fingers = [
    limb([40, -116, 6], [84, -84, 4.5], [122, -36, 1]),
    limb([38, -112, 6], [62, -58, 4.5], [74, 0, 1]),
    limb([40, -120, 6], [98, -112, 5], [150, -90, 1]),
  ]
  for (const finger of fingers) layer.part(place(finger), bone, { outline: 4, shadow: null, rim: 0 })
  const arm = limb([6, 10, 13], [-6, -44, 10], [14, -94, 9], [40, -120, 9])
  const claw = limb([36, -120, 7], [34, -140, 5], [46, -158, 0.5])
  layer.part(place(claw), tone(palette.horn ?? '#fff0cf'), { outline: 4, shadow: null, rim: 0 })
  layer.part(place(arm), bone, { shadow: [4, 5] })
  // The arm grows out of the body without a line.
  layer.fill(place(ellipse(6, 16, 15, 14)), bone)
}

type DrawWing = typeof drawFeatheredWing

/** A wing of a four-legged beast, so far beside its front legs and above the middle of its body. */
export const wing =
  (draw: DrawWing, name: 'wing-far' | 'wing-near', right: number, up: number, look: WingLook = {}): BodyPart =>
  (figure, { frontX, y, palette }) =>
    draw(figure, name, frontX + right, y - up, palette, { far: name === 'wing-far', ...look })
