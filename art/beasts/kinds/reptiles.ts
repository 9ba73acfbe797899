/*
 * Describes reptiles as data: a palette, a head plan, a place for the head, a body and a strike.
 * The crocodile, the trex and the boa are written out, and the others spread one of them and
 * replace what differs. Spreading is shallow, so a new palette replaces the old one whole. Mark
 * functions get the palette as an argument, so a variant that keeps them is still painted in its
 * own colours.
 */
import { curve, ellipse, type Knot } from '../../drawing'
import { tongue } from '../faces'
import { type BodyPart, type FourLegged, fourLegged } from '../fourLegged'
import { browHorns, crown } from '../hornsAndCrowns'
import { jaws } from '../jaws'
import type { Beast, HeadBackPart, HeadPlan, Palette } from '../kind'
import { snake } from '../snake'
import { tRex } from '../tRex'

const spots = (palette: Palette) => palette.marks ?? palette.base

const backPlates: BodyPart = (figure, { frontX, hindX, y, palette }) => {
  const layer = figure.layer('plates', { pivot: [hindX, 368] })
  for (let i = 0; i < 6; i++) {
    const x = frontX + 34 + i * 22
    // Y grows downwards, so the outer plates sit 3 higher than the middle two: with y 282 the
    // first gets 282 - 30 - 3.75 = 248.25 and the third 251.25.
    const top = y - 30 - Math.abs(i - 2.5) * 1.5
    const plate = curve([
      [x - 13, top + 10],
      [x + 3, top - 18, 1],
      [x + 14, top + 10],
    ])
    layer.part(plate, palette.fin ?? palette.base, { shadow: [4, 3] })
  }
}

/**
 * Kept as bare options instead of a finished body, so that the alligator can change some of them
 * before fourLegged is called.
 */
const crocodileBody: FourLegged = {
  tail: 'crocodile',
  legWidth: 26,
  chest: 52,
  rump: 50,
  y: 282,
  legTop: 302,
  frontX: 184,
  length: 0.86,
  feet: 'claws',
  behind: [backPlates],
}

const crocodile: Beast = {
  palette: { base: '#6fae3f', light: '#f7eaa8', eye: '#ffc21f', muzzle: '#8cc751', fin: '#3f7a35', marks: '#3f7a35' },
  head: {
    skull: [
      [0, -46],
      [26, -52],
      [46, -66],
      [68, -56],
      [74, -24],
      [78, 16],
      [62, 46],
      [34, 60],
      [0, 64],
    ],
    reach: 22,
    muzzle: { width: 56, height: 28, y: 26 },
    mouth: jaws({ length: 112, depth: 0.8, breadth: 56, lowerTeeth: true }),
    eyes: { apart: 42, y: -26, size: 18, slant: 0.4 },
    // The first two spots slide against shift by half its amount, so a shift of 10 puts them at x
    // -5 and 15, while the third stays at 56.
    marks: ({ shift, palette }) => [
      [ellipse(-shift * 0.5, -40, 8, 7), spots(palette)],
      [ellipse(-shift * 0.5 + 20, -26, 6, 5), spots(palette)],
      [ellipse(56, 14, 7, 6), spots(palette)],
    ],
  },
  headAt: [146, 190, 1.02],
  body: fourLegged({
    ...crocodileBody,
    marks: ({ frontX, y, palette }) =>
      [0, 1, 2, 3].map(i => {
        // With frontX 184 the four wedges stand at 228, 256, 284 and 312. Each is 16 wide at the
        // top and narrows to a point 4 above y.
        const x = frontX + 44 + i * 28
        const band = curve([
          [x - 7, y - 60],
          [x + 9, y - 60],
          [x + 4, y - 4, 1],
        ])
        return [band, spots(palette)]
      }),
  }),
  strike: 'bite',
}

/**
 * The head must set marks to undefined, or the spread would bring in the crocodile's spots. The
 * body starts from crocodileBody, which has no bands, while eyes, muzzle and strike carry over.
 */
const alligator: Beast = {
  ...crocodile,
  palette: { base: '#3f7f7a', light: '#cfe8c9', muzzle: '#579a90', fin: '#27565e', eye: '#ffe14d', marks: '#27565e' },
  head: {
    ...crocodile.head,
    skull: [
      [0, -44],
      [30, -50],
      [50, -62],
      [74, -50],
      [82, -18],
      [88, 20],
      [72, 52],
      [40, 66],
      [0, 70],
    ],
    mouth: jaws({ length: 96, depth: 1.25, breadth: 62, gape: 42 }),
    marks: undefined,
  },
  headAt: [146, 182, 1.02],
  body: fourLegged({ ...crocodileBody, legWidth: 29, chest: 58, rump: 54, y: 280 }),
}

const trex: Beast = {
  palette: { base: '#58b368', light: '#f1eeb0', eye: '#ffb01f', muzzle: '#72c77c', marks: '#2f7d5c' },
  head: {
    skull: [
      [0, -66],
      [34, -68],
      [62, -52],
      [76, -16],
      [76, 22],
      [58, 52],
      [34, 64],
      [0, 68],
    ],
    reach: 22,
    muzzle: { width: 60, height: 34, y: 26 },
    mouth: jaws({ length: 84 }),
    eyes: { apart: 38, y: -22, size: 18, slant: 0.45 },
    marks: ({ palette }) => {
      const stripes: Knot[][] = [
        [
          [20, -80],
          [30, -60],
          [26, -42, 1],
          [8, -62],
        ],
        [
          [60, -60],
          [56, -40],
          [44, -30, 1],
          [44, -56],
        ],
        [
          [90, -24],
          [66, -12],
          [54, -6, 1],
          [70, -2],
          [90, 0],
        ],
      ]
      return stripes.map(stripe => [curve(stripe), spots(palette)])
    },
  },
  headAt: [166, 140, 0.96],
  body: tRex(false),
  strike: 'bite',
}

/**
 * The mouth is built anew because jaws takes its options in one call: length 84 is repeated from
 * the trex and gape is added. Skull, stripes and strike carry over.
 */
const redtrex: Beast = {
  ...trex,
  palette: { base: '#dd5242', light: '#ffe0a8', muzzle: '#ea7460', eye: '#ffb01f', marks: '#8c2440', fin: '#ffc04a', horn: '#ffe0a8' },
  head: { ...trex.head, behind: [browHorns], mouth: jaws({ length: 84, gape: 36 }) },
  body: tRex(true),
}

/** Skin that spreads beside the neck. */
const hood: HeadBackPart = ({ layer, palette, turn }) => {
  const right: Knot[] = [
    [52, -56],
    [104, -44, 1],
    [106, -6],
    [128, 24, 1],
    [108, 52],
    [112, 90, 1],
    [70, 96],
    [30, 118],
  ]
  // Mirrors the right edge and reverses it, so that the outline goes down one side and back up the
  // other without crossing itself. A turn of 1 narrows this side by 15 percent: x 128 becomes
  // -108.8. Reverse works on the new array from map, so right keeps its order.
  const left = right.map(([x, y, corner]): Knot => [-x * (1 - 0.15 * turn), y, corner]).reverse()
  const shape = curve([[0, -50], ...right, ...left])
  const inner = curve([
    [0, -40],
    [84, -20],
    [88, 40],
    [40, 92],
    [-40, 92],
    [-80, 40],
    [-76, -20],
  ])
  // Without a fin colour the hood turns light as well, and the inner patch no longer stands out
  // from it.
  layer('hood').part(shape, palette.fin ?? palette.light, { marks: [[inner, palette.light]], shadow: [9, 10] })
}

/**
 * Shared by the three snakes. A variant that sets onTop replaces the whole list, so it must name
 * the tongue again to keep it.
 */
const snakeHead: HeadPlan = {
  skull: [
    [0, -62],
    [40, -56],
    [70, -30],
    [84, 6],
    [70, 40],
    [40, 60],
    [0, 66],
  ],
  reach: 24,
  lean: 14,
  muzzle: { width: 56, height: 28, y: 34, nostrils: 0.3, fangs: 17 },
  eyes: { apart: 42, y: -12, size: 18, slant: 0.42 },
  marks: ({ shift, palette }) => [
    [ellipse(-shift * 0.6, -52, 15, 13), spots(palette)],
    [ellipse(-shift * 0.6, -20, 9, 12), spots(palette)],
  ],
  onTop: [tongue],
}

const boa: Beast = {
  palette: { base: '#d39a55', light: '#f9e8c6', marks: '#7a4530', muzzle: '#e3b070', eye: '#59c93a' },
  head: snakeHead,
  headAt: [160, 142, 0.9],
  body: snake('saddles'),
  strike: 'lunge',
}

const anaconda: Beast = {
  ...boa,
  palette: { base: '#7f9a35', light: '#f3e7a4', marks: '#38481c', muzzle: '#a3b94a', eye: '#ffb01f' },
  head: { ...snakeHead, mouth: jaws({ length: 62, depth: 0.9, breadth: 60, gape: 52, venomous: true }), onTop: [] },
  headAt: [170, 134, 0.94],
  body: snake('spots', 1.14),
}

const basilisk: Beast = {
  ...boa,
  palette: { base: '#7a55c7', light: '#d6f08a', marks: '#4a2f8f', muzzle: '#946fdb', eye: '#b8f03d', fin: '#5b3ba8' },
  head: { ...snakeHead, marks: undefined, behind: [hood], onTop: [tongue, crown] },
  body: snake('bands'),
}

export const reptiles = { crocodile, alligator, trex, redtrex, boa, anaconda, basilisk }
