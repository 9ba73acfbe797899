/*
 * Assembles three hovering fairies from a common head plan, a small drawn face and a hairstyle
 * each. Hair comes as two functions, one listed in behind and one in onTop, which draw on separate
 * layers named hair and fringe so that the head can lie between them. Colours are read from the
 * palette at drawing time, with the skin colour standing in where no hair colour is given. Body,
 * wings, dress and the raised hand are put together by helpers from the fairy module.
 */
import { curve, ellipse, ink, intersect, type Mark, mix, stroke } from '../../drawing'
import { drop, fairy, finWing, fishTail, flame, flames, flameWing, leafWing, legs, petals, raisedHand, shells, twig } from '../fairy'
import type { Beast, HeadBackPart, HeadPart, HeadPlan } from '../kind'

/** Nose, smile, cheeks and brows of a small person. */
const smallFace: HeadPart = ({ face, palette, shift }) => {
  // The features slide by different shares of shift to give the face depth: cheeks 0.8, mouth
  // 1.15, nose 1.3. At a shift of 10 the nose moves 13 to the left and the cheeks 8.
  for (const side of [-1, 1]) face.fill(ellipse(side * 46 - shift * 0.8, 32, 14, 9), '#ff6f7f', 0.32)
  const nose = -shift * 1.3
  face.line(stroke([nose - 4, 25], [nose - 8, 32], [nose + 1, 35]), 4, mix(palette.base, '#7a2f3a', 0.6))
  const x = -shift * 1.15
  const mouth = curve([
    [x - 17, 46],
    [x, 49],
    [x + 17, 45],
    [x + 9, 58],
    [x - 8, 59],
  ])
  face.inked(mouth, '#a8324a', 2.5)
  // The teeth are cut to the mouth's outline, so the white cannot spill over the lips whatever the
  // ellipse's size.
  face.fill(intersect(ellipse(x, 47, 14, 5), mouth), '#fffdf4')
  const hair = palette.hair ?? palette.base
  // The right brow moves further than the left one. At a shift of 20 the centres go from -32 and
  // 32 to -44.4 and 14, which narrows the gap between them from 64 to 58.4.
  for (const [side, near] of [
    [-1, 0.62],
    [1, 0.9],
  ] as const) {
    const browX = side * 32 - shift * near
    // The sign of side mirrors the slope: the inner ends are at y -28 and the outer ends at -22 on
    // both brows.
    face.line(stroke([browX - 16, -25 - side * 3], [browX, -32], [browX + 16, -25 + side * 3]), 6.5, mix(hair, ink, 0.45))
  }
}

const head: HeadPlan = {
  skull: [
    [0, -80],
    [50, -68],
    [75, -26],
    [74, 16],
    [54, 54],
    [20, 74],
    [0, 77],
  ],
  reach: 20,
  lean: 8,
  ears: { form: 'elf', x: 72, y: 4, size: 30 },
  muzzle: { width: 10, height: 10, y: 40 },
  mouth: smallFace,
  eyes: { apart: 32, y: 6, size: 17, tall: 1.28, slant: 0.08, lid: 0.86 },
}

/**
 * Derives the shine from the hair colour, so a palette with another hair colour needs no matching
 * highlight of its own.
 */
const bright = (colour: string) => mix(colour, '#fff0c8', 0.35)

/** Long wavy hair behind the shoulders. */
const wavesBehind: HeadBackPart = ({ layer, palette }) => {
  const hair = palette.hair ?? palette.base
  const shape = curve([
    [0, -104],
    [64, -88],
    [92, -30],
    [88, 30],
    [110, 70],
    [104, 112, 1],
    [76, 100],
    [54, 122, 1],
    [20, 98],
    [-20, 98],
    [-54, 122, 1],
    [-76, 100],
    [-104, 112, 1],
    [-108, 70],
    [-86, 30],
    [-90, -30],
    [-62, -88],
  ])
  layer('hair').part(shape, hair, { shadow: [12, 12] })
}

const waves: HeadPart = ({ layer, palette }) => {
  const hair = palette.hair ?? palette.base
  // The first seven knots follow the outer edge from the left temple over the crown to the right
  // one. The other six come back along the hairline, and raising or lowering those changes how
  // much forehead shows.
  const shape = curve([
    [-86, 10, 1],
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
  ])
  const shine = curve([
    [-60, -78],
    [-20, -98],
    [26, -96],
    [10, -84],
    [-30, -74],
    [-58, -56],
  ])
  layer('fringe').part(shape, hair, { marks: [[shine, bright(hair)]], shadow: [9, 9] })
}

const flower: HeadPart = ({ layer }) => {
  const petalsOf = layer('flower')
  const around = [0, 1, 2, 3, 4].map(i => {
    const angle = (i / 5) * Math.PI * 2
    // The petal centres lie on a circle of radius 16 around (54, -86), the first at (70, -86).
    // Neighbours are about 19 apart with a radius of 12, so they overlap and leave no gap.
    return ellipse(54 + Math.cos(angle) * 16, -86 + Math.sin(angle) * 16, 12)
  })
  // The leaves go first so that the petals cover their inner ends.
  for (const leaf of [-34, 40])
    petalsOf.part(ellipse(54 + leaf, -80 - leaf * 0.2, 20, 9, leaf > 0 ? 30 : -20), '#8fd962', { outline: 4, shadow: [3, 3] })
  for (const petal of around) petalsOf.inked(petal, '#ff9cc0')
  // This second pass paints the petals again without a line, over the lines that cross inside the
  // flower. Merging it into the loop above would leave each later petal's line lying across its
  // neighbour.
  for (const petal of around) petalsOf.fill(petal, '#ff9cc0')
  petalsOf.part(ellipse(54, -86, 9), '#ffd84a', { outline: 3, shadow: [2, 3] })
}

/** Hair that burns upwards. */
const blazeBehind: HeadBackPart = ({ layer, palette }) => {
  const hair = palette.hair ?? palette.base
  // Flame tips carry a third number, 1, and the valleys between them leave it out. Keep the two
  // alternating when moving or adding a tongue.
  const shape = curve([
    [-80, 40, 1],
    [-98, -10],
    [-112, -54, 1],
    [-84, -58],
    [-92, -110, 1],
    [-56, -98],
    [-40, -152, 1],
    [-12, -116],
    [16, -176, 1],
    [38, -116],
    [74, -146, 1],
    [74, -88],
    [112, -92, 1],
    [92, -44],
    [108, -6, 1],
    [86, 8],
    [80, 44, 1],
    [0, 20],
  ])
  // A smaller flame inside the first: its highest tip is at -138 against -176, so a rim of the
  // plain hair colour stays visible around it.
  const heart = curve([
    [-70, 0],
    [-76, -60],
    [-58, -78, 1],
    [-44, -70],
    [-26, -122, 1],
    [-4, -90],
    [20, -138, 1],
    [34, -86],
    [60, -108, 1],
    [64, -66],
    [80, -50, 1],
    [74, 0],
  ])
  layer('hair').part(shape, hair, { marks: [[heart, palette.maneLight ?? bright(hair)]], shadow: [10, 10] })
}

const blaze: HeadPart = ({ layer, palette, shift }) => {
  const hair = palette.hair ?? palette.base
  // Just the locks over the forehead use x and slide with half the shift. The knots at the temples
  // are fixed, so the fringe stays attached to the sides of the head.
  const x = -shift * 0.5
  const shape = curve([
    [-80, 6, 1],
    [-86, -40],
    [-56, -84],
    [4, -94],
    [62, -82],
    [88, -38],
    [82, 10, 1],
    [66, -26],
    [x + 44, -42],
    [x + 30, -22, 1],
    [x + 14, -50],
    [x - 6, -18, 1],
    [x - 22, -50],
    [x - 40, -24, 1],
    [-62, -38],
  ])
  layer('fringe').part(shape, hair, { shadow: [8, 8] })
}

/** Smooth hair that ends in two curled waves. */
const surfBehind: HeadBackPart = ({ layer, palette }) => {
  const hair = palette.hair ?? palette.base
  // The curls are not mirror images: the right one reaches x 160 and the left one stops at -128.
  const shape = curve([
    [0, -106],
    [66, -90],
    [94, -30],
    [92, 40],
    [112, 84],
    [142, 84],
    [146, 62, 1],
    [160, 92],
    [134, 122],
    [88, 118],
    [50, 84],
    [-50, 84],
    [-80, 112],
    [-112, 112],
    [-128, 86, 1],
    [-108, 88],
    [-92, 40],
    [-92, -30],
    [-64, -90],
  ])
  layer('hair').part(shape, hair, { shadow: [12, 12] })
}

const surf: HeadPart = ({ layer, palette }) => {
  const hair = palette.hair ?? palette.base
  const shape = curve([
    [-84, 24, 1],
    [-96, -36],
    [-62, -94],
    [6, -108],
    [68, -90],
    [94, -38],
    [86, 20, 1],
    [74, -20],
    [46, -56],
    [20, -34],
    [-24, -22],
    [-62, -30],
  ])
  const shine = curve([
    [-62, -76],
    [-20, -98],
    [30, -96],
    [12, -84],
    [-30, -74],
    [-60, -54],
  ])
  layer('fringe').part(shape, hair, { marks: [[shine, bright(hair)]], shadow: [9, 9] })
}

const pearls: HeadPart = ({ layer, shift }) => {
  const crown = layer('crown')
  // Pearls and star share this offset, so the whole crown slides as one piece.
  const x = -shift * 0.4
  for (const [dx, y, size] of [
    [-50, -74, 8],
    [-28, -88, 9.5],
    [28, -90, 9.5],
    [52, -76, 8],
  ] as const) {
    crown.part(ellipse(x + dx, y, size), '#ffffff', { outline: 4, shadow: [3, 3] })
  }
  const star = curve(
    Array.from({ length: 10 }, (_, i) => {
      // Ten knots, 36 degrees apart, start straight up because of the quarter turn taken off. Even
      // ones reach 25 and odd ones 11, which gives five points: the first knot is at (x, -119),
      // the second near (x + 6.5, -103).
      const angle = (i / 10) * Math.PI * 2 - Math.PI / 2
      const reach = i % 2 ? 11 : 25
      return [x + Math.cos(angle) * reach, -94 + Math.sin(angle) * reach] as const
    }),
  )
  const dots: Mark[] = [[ellipse(x, -94, 4), '#ff8a5c']]
  crown.part(star, '#ffb37a', { marks: dots, shadow: [4, 4] })
}

/**
 * The const assertion keeps headAt a tuple and strike a literal. Widened to number[] and string
 * they would no longer fit a Beast when spread.
 */
const common = { headAt: [204, 134, 0.86], strike: 'spell', hovers: true } as const

/**
 * The raised hand gets its skin colour as an argument and not from the palette, so it has to be
 * changed together with base. The other two fairies follow the same rule.
 */
const forestfairy: Beast = {
  ...common,
  palette: {
    base: '#ffd9b0',
    light: '#fff0d8',
    eye: '#2f9d5a',
    innerEar: '#e8a48e',
    hair: '#4fb548',
    cloth: '#ff8ab5',
    marks: '#7ccb52',
    fin: '#a9e07a',
    magic: '#7ccb52',
    hoof: '#7a4a2e',
  },
  head: { ...head, behind: [wavesBehind], onTop: [waves, flower] },
  body: fairy({ wing: leafWing, dress: petals, lower: legs }),
  overHead: raisedHand(twig, '#ffd9b0'),
}

/**
 * The eyes are spread before slant and lid are changed, which keeps the shared spacing, height and
 * size.
 */
const firefairy: Beast = {
  ...common,
  palette: {
    base: '#ffd9b0',
    light: '#fff0d8',
    eye: '#d9482b',
    innerEar: '#e8a48e',
    hair: '#f2602b',
    maneLight: '#ffc83d',
    cloth: '#d9372b',
    marks: '#ffb52e',
    fin: '#ffb52e',
    magic: '#ff7a2e',
    hoof: '#8c2440',
  },
  head: { ...head, behind: [blazeBehind], onTop: [blaze], eyes: { ...head.eyes, slant: 0.24, lid: 0.78 } },
  body: fairy({ wing: flameWing, dress: flames, lower: legs }),
  overHead: raisedHand(flame, '#ffd9b0'),
}

const aquafairy: Beast = {
  ...common,
  palette: {
    base: '#f7d0b5',
    light: '#fff0d8',
    eye: '#2f6fd1',
    innerEar: '#8fe0ea',
    ear: '#5fc8d9',
    hair: '#2f8fe0',
    cloth: '#3fc9b8',
    marks: '#ff9cc0',
    fin: '#a9ecf2',
    magic: '#4fb4f5',
  },
  head: { ...head, behind: [surfBehind], ears: { form: 'fin', x: 76, y: 4, size: 34 }, onTop: [surf, pearls] },
  body: fairy({ wing: finWing, dress: shells, lower: fishTail }),
  overHead: raisedHand(drop, '#f7d0b5'),
}

export const fairies = { forestfairy, firefairy, aquafairy }
