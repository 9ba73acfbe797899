/*
 * Supplies the parts that turn a head into an elephant's or a mammoth's: tusks with a trunk, ears,
 * and a cap of wool. Each part draws layers from the palette and from two numbers, turn, which
 * blends the front view at 0 into the side view at 1, and shift, which slides features sideways.
 * What lies nearer to the viewer slides further: the wool by 0.4 of the shift, the trunk by all of
 * it, the tusks by 1.1 and more.
 */
import { curve, ink, limb, mix, type Shape, scaled, stroke } from '../drawing'
import type { HeadArt, HeadBackPart, HeadPart } from './kind'

type Tusk = (side: 1 | -1, shift: number, turn: number) => Shape

/**
 * The factor on shift grows from 1.1 at the root to 1.3 at the tip, and turn pulls the tip another
 * 20 to the left, so both tusks point forwards in the side view.
 */
const shortTusk: Tusk = (side, shift, turn) =>
  limb([side * 30 - shift * 1.1, 34, 10], [side * 38 - shift * 1.2 - 6 * turn, 62, 9], [side * 34 - shift * 1.3 - 20 * turn, 82, 0.5])

/** Sweeps down and curls up again in front. */
const greatTusk: Tusk = (side, shift, turn) => {
  const x = side * 34 - shift * 1.1
  /** Outwards from the front, ahead from the side. */
  const away = (outwards: number, ahead: number) => x + side * outwards * (1 - turn) - ahead * turn
  return limb([x, 30, 13], [away(8, 8), 74, 13], [away(26, 24), 108, 11], [away(54, 54), 108, 8], [away(66, 70), 80, 0.5])
}

/** A trunk between two tusks. */
const trunkWith =
  (tusk: Tusk): HeadPart =>
  art => {
    // The tusks come before the trunk, which then covers the inner side of their roots.
    for (const side of [-1, 1] as const) {
      const shape = tusk(side, art.shift, art.turn)
      art.layer(side < 0 ? 'tuskL' : 'tuskR').part(shape, '#fff6dc', { shadow: [4, 4], outline: 4.5 })
    }
    drawTrunk(art)
  }

export const elephantTrunk = trunkWith(shortTusk)
export const mammothTrunk = trunkWith(greatTusk)

function drawTrunk({ layer, palette, shift, turn }: HeadArt): void {
  const x = -shift
  // There are two fixed poses and no blend: above 0.5 the tip curls up in front, otherwise the
  // trunk hangs down.
  const shape =
    turn > 0.5
      ? limb([x + 2, -4, 19], [x - 8, 34, 22], [x - 16, 76, 18], [x - 34, 106, 14], [x - 60, 102, 12], [x - 68, 84, 10])
      : limb([x, -4, 19], [x, 34, 22], [x, 76, 18], [x + 4, 106, 14], [x + 20, 118, 11])
  const nose = layer('trunk').part(shape, palette.base, { shadow: [8, 5] })
  for (const i of [0, 1, 2, 3]) {
    // Follows the bend of the trunk. From the side the last wrinkle lies at x - 17, close to the
    // trunk's middle of x - 16 at that height; from the front all stay at x - 2.
    const middle = x - 2 - i * 5 * turn
    const wrinkle = stroke([middle - 10, 26 + i * 18], [middle, 30 + i * 18], [middle + 10, 26 + i * 18])
    nose.line(wrinkle, 3.5, mix(palette.base, ink, 0.5))
  }
}

export const elephantEars: HeadBackPart = ({ layer, palette, turn }) => {
  for (const side of [-1, 1]) {
    const outer = curve([
      [side * 40, -48],
      [side * 80, -76],
      [side * 122, -56],
      [side * 130, -4],
      [side * 108, 46],
      [side * 80, 52],
      [side * 50, 20],
    ])
    const inner = curve([
      [side * 60, -40],
      [side * 86, -58],
      [side * 110, -42],
      [side * 114, -4],
      [side * 98, 28],
      [side * 80, 32],
      [side * 60, 8],
    ])
    // The far ear looks narrower from the side.
    const squeeze = side < 0 ? 1 - 0.3 * turn : 1
    // The factor falls to 0.7 at turn 1, and -40 is the x at which the left ear meets the head.
    // Ear and inside need the same scaling to stay nested.
    const [ear, inside] = [outer, inner].map(shape => scaled(shape, squeeze, 1, -40)) as [typeof outer, typeof inner]
    layer(side < 0 ? 'earL' : 'earR').part(ear, palette.base, { marks: [[inside, palette.innerEar ?? palette.light]], shadow: [8, 9] })
  }
}

/** The woolly top of a mammoth's head. */
export const woolCap: HeadPart = ({ layer, palette, shift }) => {
  const x = -shift * 0.4
  const shape = curve([
    [x - 54, -48],
    [x - 44, -82],
    [x - 20, -100],
    [x + 2, -124, 1],
    [x + 14, -104],
    [x + 38, -92],
    [x + 54, -66],
    [x + 60, -36, 1],
    [x + 38, -50],
    [x + 26, -26, 1],
    [x + 8, -48],
    [x - 12, -24, 1],
    [x - 26, -48],
    [x - 44, -30, 1],
  ])
  layer('hair').part(shape, palette.mane ?? palette.base, { shadow: [7, 8] })
}
