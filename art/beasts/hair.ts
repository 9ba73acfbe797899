/*
 * Supplies manes, hair and crests as functions that drawHead can call with a layer factory, the
 * palette and the turn of the head. Each builds closed outlines in the head's own coordinates,
 * with x = 0 as the middle and negative y above, and leaves the final position and scale to
 * drawHead. Some slide sideways with turn or shift, some switch to a separate outline once turn
 * passes 0.5, and others ignore the turn. The manes share one rule for their colours, while hair
 * and feathers have their own fallbacks.
 */
import { curve, ellipse, type Knot, limb, type Mark, mix, moved } from '../drawing'
import type { HeadBackPart, HeadPart } from './kind'

/**
 * Without a mane colour the base colour serves, and without a light one the highlight is derived
 * from whichever main colour was chosen, so the two stay related.
 */
const maneColours = ({ mane, maneLight, base }: { mane?: string; maneLight?: string; base: string }) => {
  const main = mane ?? base
  return { main, bright: maneLight ?? mix(main, '#ffffff', 0.3) }
}

/** A lion's mane: a wreath of `locks` locks around the head. */
export const wreath =
  (radius: number, locks: number): HeadBackPart =>
  ({ layer, palette, turn }) => {
    const { main } = maneColours(palette)
    // Two knots per lock: even ones are the smooth outer tips at full radius, odd ones the sharp
    // notches at 0.86 of it. Twelve locks give 24 knots, 15 degrees apart, starting at the top.
    // Below the middle the reach grows by 1.1, so with a radius of 100 the top knot is at y = -92
    // and the bottom one at y = 118.
    const knots = Array.from({ length: locks * 2 }, (_, i): Knot => {
      const angle = -Math.PI / 2 + (i / (locks * 2)) * Math.PI * 2
      const reach = (i % 2 ? radius * 0.86 : radius) * (Math.sin(angle) > 0 ? 1.1 : 1)
      return [Math.cos(angle) * reach + 10 * turn, Math.sin(angle) * reach + 8, i % 2 ? 1 : 0]
    })
    const inner: Mark = [ellipse(6 * turn, 6, radius * 0.8), mix(main, '#2a1030', 0.25)]
    layer('mane').part(curve(knots), main, { marks: [inner], shadow: [12, 14] })
  }

/** A horse's mane, falling down the neck. */
export const horseMane: HeadBackPart = ({ layer, palette, turn }) => {
  const { main, bright } = maneColours(palette)
  // Past this threshold the mane hangs on one side only. Up to it the symmetric front view is
  // used, which does not move with turn, so the change between the two is a jump.
  if (turn > 0.5) {
    const mane = curve([
      [-20, -86],
      [30, -92],
      [78, -58],
      [96, -4],
      [92, 50],
      [108, 96, 1],
      [78, 86],
      [72, 122, 1],
      [44, 92],
      [20, 40],
    ])
    const strand = curve([
      [40, -84],
      [82, -30],
      [80, 40],
      [92, 88, 1],
      [62, 40],
      [56, -30],
    ])
    layer('mane').part(mane, main, { marks: [[strand, bright]], shadow: [10, 10] })
    return
  }
  const right: Knot[] = [
    [46, -84],
    [80, -44],
    [82, 10],
    [92, 56, 1],
    [66, 48],
    [50, 80, 1],
  ]
  // Mirroring alone would run the left side from top to bottom again. Reversing it lets the
  // outline go down the right, through [0, 40] and back up the left, ending at [-46, -84] beside
  // the starting knot.
  const left = right.map(([x, y, corner]): Knot => [-x, y, corner]).reverse()
  const strands = [1, -1].map((side): Mark => {
    const strand = curve([
      [side * 60, -70],
      [side * 84, -10],
      [side * 84, 50, 1],
      [side * 66, 20],
    ])
    return [strand, bright]
  })
  layer('mane').part(curve([[0, -94], ...right, [0, 40], ...left]), main, { marks: strands, shadow: [10, 10] })
}

/** A mane that burns instead of falling. */
export const flamingMane: HeadBackPart = ({ layer, palette, turn }) => {
  const { main, bright } = maneColours(palette)
  // Flame tips, marked with a 1, alternate with smooth valleys. The list runs from the crown
  // downwards, and both views below rely on that order.
  const right: Knot[] = [
    [26, -98],
    [48, -142, 1],
    [64, -104],
    [96, -130, 1],
    [92, -78],
    [124, -92, 1],
    [110, -34],
    [138, -36, 1],
    [112, 14],
    [134, 24, 1],
    [100, 60],
    [110, 86, 1],
    [66, 84],
  ]
  // Inner, brighter flame that follows the outer one at a smaller size. Its tips must stay within
  // the outer flame when either list is edited.
  const heart: Knot[] = [
    [40, -82],
    [60, -106, 1],
    [68, -74],
    [96, -88, 1],
    [86, -38],
    [108, -44, 1],
    [92, 6],
    [106, 14, 1],
    [80, 46],
    [50, 50],
  ]
  if (turn > 0.5) {
    // In the turned view each list gets two extra knots that close it across the head, in place of
    // a mirrored half.
    const flame = curve([[-16, -84], ...right, [20, 40]])
    layer('mane').part(flame, main, { marks: [[curve([[0, -60], ...heart, [20, 20]]), bright]], shadow: [10, 10] })
    return
  }
  // The reverse works on the new array made by map, so the original lists keep their order and can
  // be used again for the right half.
  const mirror = (knots: Knot[]) => knots.map(([x, y, corner]): Knot => [-x, y, corner]).reverse()
  const marks = [heart, mirror(heart)].map((knots): Mark => [curve(knots), bright])
  layer('mane').part(curve([[0, -96], ...right, [0, 60], ...mirror(right)]), main, { marks, shadow: [10, 10] })
}

/**
 * Slides against the shift by 0.6 of it: a shift of 26 puts the middle of the lock at x = -15.6.
 * Every knot is relative to x, so lock and strand move as one.
 */
export const forelock: HeadPart = ({ layer, palette, shift }) => {
  const { main, bright } = maneColours(palette)
  const x = -shift * 0.6
  const lock = curve([
    [x + 34, -78],
    [x + 2, -88],
    [x - 28, -66],
    [x - 34, -28, 1],
    [x - 14, -44],
    [x - 4, -22, 1],
    [x + 10, -46],
    [x + 30, -40, 1],
    [x + 40, -62],
  ])
  const strand = curve([
    [x + 20, -80],
    [x - 12, -66],
    [x - 18, -36, 1],
    [x + 2, -58],
  ])
  layer('forelock').part(lock, main, { marks: [[strand, bright]], shadow: [6, 6] })
}

/** The curls between a bull's horns. */
export const curls: HeadPart = ({ layer, palette, shift }) => {
  const x = -shift * 0.5
  const shape = curve([
    [x - 34, -66],
    [x - 18, -88],
    [x, -80],
    [x + 18, -90],
    [x + 34, -66],
    [x + 26, -42, 1],
    [x + 12, -52],
    [x, -32, 1],
    [x - 12, -52],
    [x - 26, -42, 1],
  ])
  layer('curls').part(shape, maneColours(palette).main, { shadow: [5, 6] })
}

/** Hair that stands up in spikes. */
export const spikyHair: HeadPart = ({ layer, palette }) => {
  const shape = curve([
    [-52, -50],
    [-46, -84, 1],
    [-26, -76],
    [-16, -112, 1],
    [0, -84],
    [22, -116, 1],
    [30, -80],
    [58, -90, 1],
    [58, -48],
    [30, -56],
    [14, -44, 1],
    [0, -56],
    [-20, -44, 1],
    [-30, -56],
  ])
  layer('hair').part(shape, palette.hair ?? palette.base, { shadow: [7, 8] })
}

/** Long hair behind the head, down to the shoulders. */
export const longHair: HeadBackPart = ({ layer, palette }) => {
  // Takes the hair colour before the base colour, but the strand below still prefers
  // palette.maneLight over a tint of this colour.
  const colour = palette.hair ?? palette.base
  const hair = curve([
    [0, -98],
    [60, -84],
    [96, -30],
    [98, 40],
    [112, 92, 1],
    [76, 84],
    [58, 112, 1],
    [30, 80],
    [-30, 80],
    [-58, 112, 1],
    [-76, 84],
    [-108, 92, 1],
    [-96, 40],
    [-92, -30],
    [-58, -84],
  ])
  const strand = curve([
    [60, -80],
    [92, -20],
    [90, 50],
    [98, 84, 1],
    [74, 30],
  ])
  layer('hair').part(hair, colour, { shadow: [11, 11], marks: [[strand, palette.maneLight ?? mix(colour, '#ffffff', 0.3)]] })
}

/**
 * Sits on the forehead and follows half the shift, with the same hair colour fallback as the spiky
 * and long hair, so it matches them on one head.
 */
export const fringe: HeadPart = ({ layer, palette, shift }) => {
  const x = -shift * 0.5
  const shape = curve([
    [x - 64, -34, 1],
    [x - 50, -76],
    [x, -94],
    [x + 54, -78],
    [x + 70, -30, 1],
    [x + 40, -52],
    [x + 16, -60],
    [x - 6, -44, 1],
    [x - 30, -52],
  ])
  layer('fringe').part(shape, palette.hair ?? palette.base, { shadow: [6, 7] })
}

/** Plumes on the crown, with or without an eye at the end. */
export const plumes =
  (eyes: boolean): HeadBackPart =>
  ({ layer, palette, turn }) => {
    const { long, short } = palette.feathers ?? { long: palette.base, short: palette.light }
    const crest = layer('crest')
    // The tallest plume comes last, so it is added after the two beside it.
    for (const [x, y, size] of [
      [-46, -108, 17],
      [66, -104, 17],
      [12, -134, 21],
    ] as const) {
      const tipX = x + 12 * turn
      // Roots are drawn in to a quarter of the tip's x, which makes the plumes fan out. Without a
      // turn, tips at -46 and 66 grow from roots at -7.5 and 20.5.
      const root = [tipX * 0.25 + 4, -52, 7] as const
      const eye = [tipX * 0.92, y + size * 0.5] as const
      crest.part(limb(root, [tipX * 0.55, -78, 9], [...eye, size], [tipX * 1.08, y - size * 1.1, 0.5]), eyes ? long : short, {
        shadow: [5, 6],
      })
      if (eyes) crest.fill(ellipse(...eye, size * 0.62), palette.tailTip ?? palette.light).fill(ellipse(...eye, size * 0.32), palette.base)
    }
  }

/** The burning crest of a phoenix. */
export const flameCrest: HeadBackPart = ({ layer, palette, turn }) => {
  const flame = curve([
    [-24, -54],
    [-34, -96],
    [-18, -130, 1],
    [-6, -104],
    [10, -158, 1],
    [26, -108],
    [48, -138, 1],
    [50, -98],
    [84, -104, 1],
    [66, -62],
    [90, -46, 1],
    [56, -20],
    [0, -30],
  ])
  const heart = curve([
    [-10, -50],
    [-14, -90, 1],
    [2, -80],
    [14, -122, 1],
    [26, -84],
    [46, -100, 1],
    [42, -60],
    [30, -30],
  ])
  const colour = palette.feathers?.long ?? palette.base
  // Both shapes move by the same 6 * turn, so the bright heart keeps its place in the flame. The
  // heart alone is also lowered by 6.
  layer('crest').part(moved(flame, 6 * turn, 0), colour, { marks: [[moved(heart, 6 * turn, 6), palette.light]], shadow: [8, 8] })
}
