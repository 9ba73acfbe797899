/*
 * Holds the outlines of the hairstyles as functions that build shapes, without colour and without
 * drawing. A style has up to three parts for different depths, and a missing part means that
 * nothing lies there. Helpers cover what styles share: mirroring half an outline, a row of curls
 * along an arc, and a cap whose lower edge is swapped. All of it is measured on the same head
 * around 0, 0, so a style can be chosen freely by its name.
 */
import { curve, ellipse, type Knot, limb, type Shape, unite } from '../drawing'

/** Hair on a head that is about 150 wide and reaches from -80 to 76. */
type Hair = {
  /** Falls behind head and shoulders. */
  behind?: () => Shape
  /** Frames the face. */
  top?: () => Shape
  /** Lies over the shoulders in front. */
  front?: () => Shape[]
}

/**
 * The mirrored half is reversed, so that the outline runs down the right side and back up the
 * left. Points on the middle line are not repeated: 0 -104, 62 -88 and 0 96 gain only -62 -88. A
 * corner stays a corner.
 */
const mirroredKnots = (half: readonly Knot[]): Knot[] => [
  ...half,
  ...half
    .filter(([x]) => x !== 0)
    .reverse()
    .map(([x, y, corner]): Knot => [-x, y, corner]),
]

/** Both halves of an outline whose right half is given from the top down. */
const even = (...half: Knot[]) => curve(mirroredKnots(half))

const curls = (radius: number, size: number, from: number, to: number, step: number): Shape => {
  const rings: Shape[] = []
  // Degrees count from the top of the head, negative to the left: with a radius of 76, 0 gives a
  // curl at 0 -98 and 90 one at 76 -22. From must not exceed to, because reduce fails on an empty
  // list.
  for (let degrees = from; degrees <= to; degrees += step) {
    const angle = (degrees * Math.PI) / 180
    rings.push(ellipse(Math.sin(angle) * radius, -22 - Math.cos(angle) * radius, size))
  }
  return rings.reduce((all, next) => unite(all, next))
}

/** A cap with a hairline; the ends lie before the ears. */
const cap = (hairline: readonly Knot[], height = 112, width = 92) =>
  curve([[-82, 6, 1], [-width, -42], [-62, -94], [0, -height], [62, -94], [width, -42], [82, 6, 1], ...hairline])

/**
 * The cap arrives at the right ear, so a hairline has to run from right to left; given the other
 * way round, the outline would cross itself.
 */
const fringe = () =>
  cap([
    [74, -24],
    [58, -36, 1],
    [20, -32],
    [-20, -32],
    [-58, -36, 1],
    [-74, -24],
  ])
const swept = () =>
  cap([
    [72, -28],
    [52, -50],
    [16, -62],
    [-22, -48],
    [-50, -34],
    [-72, -22],
  ])
/**
 * The corner at 0 -74 is the parting, the highest point of the hairline.
 */
const parted = () =>
  cap([
    [74, -16],
    [56, -40],
    [26, -56],
    [0, -74, 1],
    [-26, -56],
    [-56, -40],
    [-74, -16],
  ])

/**
 * An empty style is valid and gives a bald head. The check with satisfies keeps the exact keys,
 * from which HairStyle is made, so a new entry here can be used by name at once.
 */
const styles = {
  bald: {},
  buzz: {
    top: () =>
      curve([
        [-79, -6, 1],
        [-82, -46],
        [-54, -84],
        [0, -92],
        [54, -84],
        [82, -46],
        [79, -6, 1],
        [70, -36],
        [44, -56],
        [0, -62],
        [-44, -56],
        [-70, -36],
      ]),
  },
  spiky: {
    top: () =>
      curve([
        [-82, 4, 1],
        [-94, -40],
        [-78, -72],
        [-84, -96, 1],
        [-50, -96],
        [-34, -122, 1],
        [-6, -106],
        [30, -120, 1],
        [44, -96],
        [78, -92, 1],
        [80, -60],
        [94, -34],
        [82, 6, 1],
        [70, -26],
        [52, -46],
        [38, -30, 1],
        [20, -50],
        [0, -26, 1],
        [-18, -48],
        [-44, -22, 1],
        [-56, -40],
        [-70, -22],
      ]),
  },
  neat: { top: swept },
  tousled: {
    top: () =>
      curve([
        [-82, 4, 1],
        [-96, -34],
        [-88, -78],
        [-50, -104],
        [-10, -118],
        [22, -106],
        [56, -112, 1],
        [60, -92],
        [92, -76, 1],
        [86, -52],
        [92, -28],
        [82, 6, 1],
        [68, -30],
        [40, -28, 1],
        [30, -44],
        [-4, -22, 1],
        [-14, -42],
        [-50, -20, 1],
        [-58, -36],
        [-72, -20],
      ]),
  },
  curly: {
    // The curls run from -80 to 80 in steps of 20, which makes nine. The curve at the end fills
    // the hair between and below them down to the forehead.
    top: () =>
      unite(
        curls(76, 24, -80, 80, 20),
        ellipse(-84, -14, 16),
        ellipse(84, -14, 16),
        curve([
          [-80, -30],
          [-56, -88],
          [0, -104],
          [56, -88],
          [80, -30],
          [46, -46],
          [0, -54],
          [-46, -46],
        ]),
      ),
  },
  mane: {
    behind: () => even([0, -104], [62, -88], [92, -32], [98, 30], [106, 78, 1], [78, 84], [72, 108, 1], [36, 92], [0, 96]),
    top: swept,
  },
  topknot: { behind: () => ellipse(0, -116, 30, 27), top: parted },
  long: {
    behind: () => even([0, -104], [64, -88], [92, -30], [94, 40], [104, 102], [70, 114, 1], [40, 98], [0, 102]),
    top: () =>
      curve([
        [-86, 14, 1],
        [-92, -44],
        [-58, -96],
        [8, -108],
        [66, -90],
        [92, -40],
        [86, 14, 1],
        [68, -30],
        [36, -50],
        [10, -60],
        [-14, -36],
        [-44, -24],
        [-70, -26],
      ]),
  },
  wavy: {
    behind: () =>
      even([0, -108], [66, -92], [98, -40], [92, 0], [110, 34], [100, 64], [118, 96], [96, 124], [70, 112], [40, 120], [0, 110]),
    top: () =>
      cap(
        [
          [76, -10],
          [70, -40],
          [30, -62],
          [-16, -58],
          [-52, -34],
          [-76, -6],
        ],
        114,
        96,
      ),
  },
  bob: { behind: () => even([0, -104], [64, -90], [96, -34], [102, 26], [92, 66, 1], [50, 74], [0, 70]), top: fringe },
  ponytail: { behind: () => limb([34, -88, 18], [92, -84, 25], [124, -20, 25], [118, 56, 16], [96, 92, 0.5]), top: swept },
  bun: { behind: () => unite(ellipse(0, -110, 38, 32), even([0, -96], [60, -84], [86, -30], [80, 20], [0, 30])), top: parted },
  braids: {
    // This part ends at 40 in the middle, because the braids themselves hang in front.
    behind: () => even([0, -104], [62, -88], [92, -34], [86, 30], [0, 40]),
    top: parted,
    front: () =>
      [-1, 1].map(side => {
        // The four knots lie at 40, 67, 94 and 121 and alternate between 86 and 91 from the
        // middle. They are 36 high but only 27 apart, so they overlap into one braid.
        const knots = [0, 1, 2, 3].map(i => ellipse(side * (86 + (i % 2) * 5), 40 + i * 27, 17, 18))
        // The first knot is passed separately because unite takes a first shape and then the rest;
        // there are always four, so it exists. The tail starts at 128, inside the last knot.
        return unite(knots[0] as Shape, ...knots.slice(1), limb([side * 86, 128, 7], [side * 88, 150, 0.5]))
      }),
  },
  afro: {
    // The large ellipse closes the middle, which the ring of curls alone would leave open.
    behind: () => unite(curls(84, 36, -128, 128, 24), ellipse(0, -30, 92, 84)),
    top: () =>
      unite(
        curls(74, 22, -78, 78, 19.5),
        ellipse(-84, -16, 15),
        ellipse(84, -16, 15),
        curve([
          [-78, -34],
          [-56, -90],
          [0, -104],
          [56, -90],
          [78, -34],
          [46, -50],
          [0, -58],
          [-46, -50],
        ]),
      ),
  },
  pixie: {
    top: () =>
      curve([
        [-84, 22, 1],
        [-96, -30],
        [-72, -88],
        [-6, -114],
        [60, -98],
        [96, -40],
        [86, 24, 1],
        [72, -10, 1],
        [66, -40],
        [30, -64],
        [-10, -34],
        [-46, -18],
        [-66, -20, 1],
        [-72, 0],
      ]),
  },
  pigtails: {
    // Both tails start at 66 above the middle and inside the outline of the fringe, so their roots
    // are hidden once the top lies over them.
    behind: () =>
      unite(
        limb([-70, -66, 14], [-112, -60, 22], [-126, -10, 20], [-116, 34, 0.5]),
        limb([70, -66, 14], [112, -60, 22], [126, -10, 20], [116, 34, 0.5]),
      ),
    top: fringe,
  },
} satisfies Record<string, Hair>

export type HairStyle = keyof typeof styles

/**
 * The return type widens each style to Hair, so callers can ask for any of the three parts, even
 * where a style lacks it.
 */
export const hairOf = (style: HairStyle): Hair => styles[style]
