/*
 * Defines nine horses, winged horses and unicorns on one shared head, neck and body plan. The base
 * beast holds everything but the colours, and each relative adds a palette and swaps marks, manes,
 * horns or wings. The neck is a separate part in the inFront list, so any plan that replaces this
 * list must name it again. Marks are functions that return shapes with colours, whereas body parts
 * draw directly on layers of the figure.
 */
import { curve, ellipse, type Knot, type Mark, polygon, rectangle, star, stroke, turned } from '../../drawing'
import { type BodyPart, type FourLegged, fourLegged, GROUND, type Places } from '../fourLegged'
import { flamingMane, forelock, horseMane } from '../hair'
import { iceHorn, tiara, unicornHorn, wildHorn } from '../hornsAndCrowns'
import type { Beast, HeadPlan } from '../kind'
import { drawFeatheredWing, wing } from '../wings'

const skull: Knot[] = [
  [0, -76],
  [36, -68],
  [60, -38],
  [63, -4],
  [47, 40],
  [46, 74],
  [30, 98],
  [0, 103],
]

const head: HeadPlan = {
  skull,
  lean: 40,
  reach: 20,
  ears: { form: 'pointed', x: 38, y: -68, size: 25, outward: 0.05 },
  muzzle: { width: 42, height: 29, y: 75, smile: true, nostrils: 0.4 },
  eyes: { apart: 38, y: -6, size: 20.5, slant: 0.14, lid: 0.96 },
  behind: [horseMane],
  onTop: [forelock],
}

const neck: BodyPart = (figure, { frontX: x, y, palette }) => {
  const shape = curve([
    [x - 48, y + 10],
    [x - 62, y - 40],
    [x - 40, y - 90],
    [x + 10, y - 90],
    [x + 26, y - 44],
    [x + 52, y - 22],
    [x + 10, y + 20],
  ])
  // This patch is filled in the base colour without an outline, over the line at the foot of the
  // neck, so that neck and chest read as one form. It has to come after the neck shape and use the
  // same colour.
  const seam = curve([
    [x - 42, y + 6],
    [x - 24, y - 24],
    [x + 20, y - 26],
    [x + 60, y - 34],
    [x + 60, y + 20],
    [x + 10, y + 34],
    [x - 30, y + 30],
  ])
  figure
    .layer('neck', { pivot: [x, y] })
    .part(shape, palette.base, { shadow: [10, 8] })
    .fill(seam, palette.base)
}

const body: FourLegged = {
  tail: 'hair',
  legWidth: 18,
  chest: 50,
  rump: 48,
  y: 238,
  legTop: 262,
  feet: 'hooves',
  frontX: 186,
  length: 0.94,
  inFront: [neck],
}

/** A white stripe down the face. */
const blaze: HeadPlan['marks'] = ({ shift }) => {
  // The stripe takes 0.7 of the shift, so it slides with the turn of the face: at a shift of 20
  // its top moves from 0 to -14.
  const x = -shift * 0.7
  const shape = curve([
    [x - 12, -60],
    [x, -80],
    [x + 12, -60],
    [x + 8, 0],
    [x - 10, 46],
    [x - 22, 46],
    [x - 8, 0],
  ])
  return [[shape, '#fff4e4']]
}

/**
 * The body is made once here and shared by the beasts that do not bring their own. The const
 * assertion keeps headAt a tuple and strike a literal, as a Beast needs.
 */
const horse = { head, headAt: [146, 170, 0.98], body: fourLegged(body), strike: 'kick' } as const

const stallion: Beast = {
  ...horse,
  palette: {
    base: '#a8633c',
    light: '#c98a5c',
    eye: '#6b3a1a',
    mane: '#4b2a2e',
    maneLight: '#7a4a3c',
    muzzle: '#d9a882',
    innerEar: '#7a3f2c',
    hoof: '#4b3340',
    socks: '#fff4e4',
  },
  head: { ...head, marks: blaze },
}

const spottedstallion: Beast = {
  ...horse,
  palette: {
    base: '#f7ecdf',
    light: '#ffffff',
    eye: '#4f7fb5',
    mane: '#7a4530',
    maneLight: '#a8633c',
    muzzle: '#f2c9b0',
    innerEar: '#d99a7a',
    hoof: '#6d4430',
    marks: '#a8633c',
  },
  body: fourLegged({
    ...body,
    // Each row holds middle x, middle y, half width and half height. All four numbers are present
    // in every row, so the defaults of 0 only satisfy the type checker, which sees plain number
    // arrays.
    marks: ({ frontX, hindX, y, palette }) =>
      [
        [frontX + 70, y - 26, 24, 18],
        [hindX + 20, y - 8, 26, 24],
        [frontX + 40, y + 22, 16, 11],
        [hindX - 20, y - 44, 14, 10],
      ].map(([x = 0, middleY = 0, w = 0, h = 0]): Mark => {
        // Uneven factors make the patch lopsided instead of a neat diamond. With frontX 186 and y
        // 238, the first row is centred at (256, 212) and its knots run from x 232 to 280.
        const patch = curve([
          [x - w, middleY],
          [x - w * 0.3, middleY - h],
          [x + w * 0.7, middleY - h * 0.7],
          [x + w, middleY + h * 0.4],
          [x + w * 0.1, middleY + h],
          [x - w * 0.8, middleY + h * 0.7],
        ])
        return [patch, palette.marks ?? palette.light]
      }),
  }),
}

/**
 * Head and eyes are both spread, so only slant and lid change; spacing, height and size stay those
 * of the friendly face.
 */
const fierce: HeadPlan = { ...head, eyes: { ...head.eyes, slant: 0.36, lid: 0.66 } }

const blackstallion: Beast = {
  ...horse,
  head: fierce,
  palette: {
    base: '#403c58',
    light: '#5d5878',
    eye: '#d9a441',
    mane: '#8b86a8',
    maneLight: '#b9b4d1',
    muzzle: '#6a6486',
    innerEar: '#2a2444',
    hoof: '#8b86a8',
  },
}

/**
 * The result is spread after the body plan and replaces its inFront, which is why the neck is
 * listed again. The near wing follows the neck in that list, and the far wing goes behind the
 * body.
 */
const wings = (size = 1): Pick<FourLegged, 'behind' | 'inFront'> => ({
  behind: [wing(drawFeatheredWing, 'wing-far', 50, 16, { lift: 14, size })],
  inFront: [neck, wing(drawFeatheredWing, 'wing-near', 66, 2, { size })],
})

const pegasus: Beast = {
  ...horse,
  palette: {
    base: '#ffffff',
    light: '#ffffff',
    eye: '#3f8fe8',
    mane: '#ffc96a',
    maneLight: '#ffe6b0',
    muzzle: '#ffe3ea',
    innerEar: '#ffc4d4',
    hoof: '#d9a441',
    feathers: { long: '#e4efff', short: '#b9d6ff', shoulder: '#ffffff' },
  },
  body: fourLegged({ ...body, ...wings() }),
}

const blackpegasus: Beast = {
  ...horse,
  palette: {
    base: '#453f63',
    light: '#5a5280',
    eye: '#46d3ff',
    mane: '#20b4c9',
    maneLight: '#8ff0e6',
    hoof: '#8ff0e6',
    muzzle: '#6a6296',
    innerEar: '#2a2444',
    feathers: { long: '#4f4880', short: '#6d64a3', shoulder: '#3a3557', tips: '#46d3e0' },
  },
  head: {
    ...fierce,
    marks: ({ shift }) => {
      // A diamond 18 wide and 48 high on the forehead, carried along by 0.8 of the shift.
      const x = -shift * 0.8
      return [[polygon([x, -52], [x + 9, -30], [x, -4], [x - 9, -30]), '#8ff0e6']]
    },
  },
  body: fourLegged({ ...body, ...wings(1.08) }),
}

/** Stars of light around a beast that is worth the hunt. */
const sparkles: BodyPart = (figure, { hindX, y }) => {
  // The first two stars are placed from the hind legs, while the third has a fixed x of 102 and
  // does not follow a change in body length. The index gives each star a layer name and pivot of
  // its own.
  for (const [i, [x, top, size]] of [
    [hindX + 58, y - 158, 25],
    [hindX + 78, y + 92, 21],
    [102, y + 88, 24],
  ].entries()) {
    // The rows are typed as number arrays, so this check narrows the values for the calls below.
    // No row listed here is skipped by it.
    if (x === undefined || top === undefined || size === undefined) continue
    figure
      .layer(`sparkle-${i}`, { pivot: [x, top] })
      .part(star(x, top, size, { points: 4, inner: 0.34, tips: 'sharp' }), '#fff6b8', { outline: 4, shadow: null, rim: 0 })
  }
}

/** The gleam of polished gold. */
const gleam = ({ frontX, hindX, y, palette }: Places): Mark[] =>
  [
    [frontX + 40, 15],
    [frontX + 66, 6],
    [hindX + 16, 12],
  ].map(([x = 0, width = 0]) => [polygon([x, y - 90], [x + width, y - 90], [x + width - 34, y + 90], [x - 34, y + 90]), palette.light])

/** White bands with a jewel above the hooves. */
const anklets: FourLegged['legMarks'] = ({ x, width }) => [
  [rectangle(x - 60, GROUND - 48, 120, 18), '#fffdf4'],
  [ellipse(x - width * 0.1, GROUND - 39, 7, 8), '#3f8fe8'],
]

/**
 * Kept in a constant because the beast below needs it twice: once spread for the far wing, and
 * once to extend its inFront with the sparkles. Keys written later win, so the extended list must
 * come after the spread.
 */
const golden = wings(1.08)
const goldenpegasus: Beast = {
  ...horse,
  palette: {
    base: '#ffc83d',
    light: '#ffe59a',
    eye: '#2f9be8',
    mane: '#fff3d0',
    maneLight: '#ffffff',
    hoof: '#fffdf4',
    muzzle: '#ffe08a',
    innerEar: '#f09a3a',
    feathers: { long: '#fffdf4', short: '#ffe08a', shoulder: '#fffdf4', tips: '#ffb52e' },
  },
  head: { ...head, onTop: [forelock, tiara] },
  body: fourLegged({ ...body, ...golden, marks: gleam, legMarks: anklets, inFront: [...(golden.inFront ?? []), sparkles] }),
}

/**
 * Leaving the palette out of the type makes the compiler demand one from each unicorn. The onTop
 * list names the forelock again because it replaces the one in the head plan.
 */
const horned: Omit<Beast, 'palette'> = { ...horse, head: { ...head, onTop: [forelock, unicornHorn] }, strike: 'charge' }

const unicorn: Beast = {
  ...horned,
  palette: {
    base: '#fdf6ff',
    light: '#ffffff',
    eye: '#8a5cf0',
    mane: '#ff7fc4',
    maneLight: '#8fd8ff',
    hoof: '#d9a441',
    muzzle: '#ffdfee',
    innerEar: '#ffb8da',
    horn: '#ffd45e',
  },
}

/** The sign on a snow unicorn's flank. */
const snowflake: BodyPart = (figure, { hindX: x, y, palette }) => {
  const layer = figure.layer('snowflake', { pivot: [x, y] })
  const [middleX, middleY] = [x + 2, y - 8]
  // Three spokes through the middle, 60 degrees apart, give six arms.
  for (const degrees of [0, 60, 120]) {
    const spoke = stroke([middleX - 25, middleY], [middleX + 25, middleY])
    // Each twig is a small V whose point lies 13 from the middle and whose ends lie 22 out, so it
    // opens outwards. Spoke and twigs are laid out flat first and then turned together about the
    // same middle.
    const twigs = [-1, 1].map(side =>
      stroke([middleX + side * 22, middleY - 8], [middleX + side * 13, middleY, 1], [middleX + side * 22, middleY + 8]),
    )
    for (const line of [spoke, ...twigs]) layer.line(turned(line, degrees, middleX, middleY), 4.5, palette.marks ?? palette.base)
  }
}

/**
 * Neck and snowflake are listed together, since this inFront replaces the one in the body plan.
 * The flake uses marks and would fall back to the base colour, on which it could not be seen.
 */
const snowunicorn: Beast = {
  ...horned,
  palette: {
    base: '#e6f5ff',
    light: '#ffffff',
    eye: '#2f9be8',
    mane: '#6fc0f2',
    maneLight: '#d5f3ff',
    muzzle: '#cfe8fb',
    innerEar: '#a9d4f5',
    horn: '#d8f7ff',
    hoof: '#7fb8e0',
    socks: '#ffffff',
    marks: '#4a9fe0',
  },
  head: { ...head, onTop: [forelock, iceHorn] },
  body: fourLegged({ ...body, inFront: [neck, snowflake] }),
}

/**
 * Just the tail changes in the body plan, so the neck still comes from the shared inFront list. In
 * the head, the flaming mane takes the place of the ordinary one instead of joining it.
 */
const blackunicorn: Beast = {
  ...horned,
  palette: {
    base: '#40385c',
    light: '#5a5080',
    eye: '#ff5a8a',
    mane: '#d93a6a',
    maneLight: '#ff8a5c',
    muzzle: '#665a8a',
    innerEar: '#2a2444',
    horn: '#ff9a3d',
    hoof: '#ff8a5c',
    socks: '#8c2a5a',
  },
  head: { ...fierce, behind: [flamingMane], onTop: [forelock, wildHorn] },
  body: fourLegged({ ...body, tail: 'flame' }),
}

export const horses = {
  stallion,
  spottedstallion,
  blackstallion,
  pegasus,
  blackpegasus,
  goldenpegasus,
  unicorn,
  snowunicorn,
  blackunicorn,
}
