/*
 * Gathers the beasts that stand upright and hit with their arms: apes, shaggy giants, trolls and
 * minotaurs. Each family has one head plan and one base beast, and the relatives spread these and
 * override palette, head details or build. Spreads are shallow, so a nested plan such as eyes or
 * muzzle must be spread again to keep its other values. Face patches, noses and hair ornaments are
 * functions that receive the turn of the head and shift their shapes by it.
 */
import { curve, ellipse, limb, type Mark, mix, turned, unite } from '../../drawing'
import { ape } from '../ape'
import { giant } from '../giant'
import { fringe, longHair, spikyHair } from '../hair'
import { backHorns, smallHorns } from '../hornsAndCrowns'
import type { Beast, HeadPart, HeadPlan } from '../kind'
import { axe, club, mace } from '../weapons'
import { bullHead } from './cattle'

const headAt = [178, 134, 0.98] as const

/**
 * Palettes without a skin colour fall back to the light one, so a face patch gets a colour either
 * way.
 */
const skin = (palette: Beast['palette']) => palette.skin ?? palette.light

const gorillaHead: HeadPlan = {
  skull: [
    [0, -92],
    [38, -78],
    [70, -40],
    [80, 4],
    [74, 46],
    [44, 74],
    [0, 80],
  ],
  reach: 22,
  ears: { form: 'round', x: 76, y: -2, size: 17 },
  muzzle: { width: 56, height: 34, y: 42, nostrils: 0.2 },
  eyes: { apart: 32, y: -10, size: 15, slant: 0.44, skin: '#8e889c' },
  marks: ({ shift, turn, palette }): Mark[] => {
    // The left edge takes an extra pull from turn, strongest at cheek height. With shift 20 and
    // turn 1 the patch there runs from -96 to 46, so it wraps further round on the side the face
    // moves towards.
    const face = curve([
      [-shift, -26],
      [26 - shift, -40],
      [58 - shift, -26],
      [58 - shift, 6],
      [66 - shift, 40],
      [50 - shift, 84],
      [-50 - shift, 84],
      [-66 - shift - 10 * turn, 40],
      [-58 - shift - 6 * turn, 6],
      [-56 - shift - 4 * turn, -26],
      [-26 - shift, -40],
    ])
    return [[face, skin(palette)]]
  },
}

const gorilla: Beast = {
  palette: { base: '#4a4a63', light: '#7d7b95', skin: '#8e889c', eye: '#c9782a', muzzle: '#a29cae', innerEar: '#8e889c' },
  head: gorillaHead,
  headAt: [150, 140, 0.98],
  body: ape,
  strike: 'smash',
}

/** Silver temples. */
const greying: HeadPlan['marks'] = art => {
  const temples = [-1, 1].map((side): Mark => {
    // The outer knots at 96 and 100 stay fixed beyond the skull's widest point, 80, while the
    // inner ones follow 0.3 of the shift. The multiplication by side mirrors one set of numbers
    // for both temples.
    const shape = curve([
      [side * 96, -40],
      [side * 58 - art.shift * 0.3, -10, 1],
      [side * 70 - art.shift * 0.3, 8],
      [side * 56 - art.shift * 0.3, 26, 1],
      [side * 66 - art.shift * 0.3, 44],
      [side * 48 - art.shift * 0.3, 62, 1],
      [side * 100, 90],
    ])
    return [shape, art.palette.marks ?? art.palette.light]
  })
  // This function replaces the gorilla's marks on the silverback's head, so it has to call them
  // itself or the face patch would be lost. The patch comes after the temples in the list.
  return [...temples, ...(gorillaHead.marks?.(art) ?? [])]
}

/**
 * The eyes' skin repeats the palette's skin by hand, as it does for the gorilla. Change both
 * together, or the area around the eyes will differ from the face patch.
 */
const silverback: Beast = {
  ...gorilla,
  palette: { base: '#5d637c', light: '#7a8098', skin: '#3f4259', eye: '#c9782a', muzzle: '#565a73', innerEar: '#3f4259', marks: '#dfe5f2' },
  head: { ...gorillaHead, marks: greying, eyes: { ...gorillaHead.eyes, skin: '#3f4259' } },
}

/**
 * Tufts with a third number, 1, stick out between lower knots, so the fur's ragged edge is part of
 * the skull outline itself.
 */
const shaggyHead: HeadPlan = {
  skull: [
    [0, -84],
    [20, -92, 1],
    [30, -76],
    [54, -78, 1],
    [62, -48],
    [86, -36, 1],
    [82, -4],
    [98, 14, 1],
    [82, 28],
    [86, 54, 1],
    [60, 58],
    [44, 84, 1],
    [22, 74],
    [0, 92, 1],
  ],
  reach: 22,
  muzzle: { width: 48, height: 30, y: 42, nose: 1, fangs: -22 },
  eyes: { apart: 34, y: -6, size: 16, slant: 0.38, skin: '#8fb8e6' },
  marks: ({ shift, palette }): Mark[] => {
    // The patch is filled with the muzzle colour and not with skin. For both beasts that use this
    // head, the eyes' skin therefore equals palette.muzzle.
    const face = curve([
      [-shift, -16],
      [26 - shift, -34],
      [60 - shift, -22],
      [66 - shift, 14],
      [58 - shift, 54],
      [-shift, 76],
      [-58 - shift, 54],
      [-66 - shift, 14],
      [-60 - shift, -22],
      [-26 - shift, -34],
    ])
    return [[face, palette.muzzle ?? palette.light]]
  },
}

const yeti: Beast = {
  palette: { base: '#e9f3ff', light: '#ffffff', skin: '#7fa9dc', eye: '#2f9be8', muzzle: '#8fb8e6', nose: '#3d5c8f', horn: '#b9d3f2' },
  head: { ...shaggyHead, onTop: [smallHorns] },
  headAt,
  body: giant({ width: 80, armWidth: 30 }),
  strike: 'punch',
}

/**
 * The head starts from the shaggy plan and not from the yeti's own head, which leaves the small
 * horns off. Fangs are set to undefined on purpose: simply omitting the key would let the spread
 * bring back -22.
 */
const bigfoot: Beast = {
  ...yeti,
  palette: { base: '#96603a', light: '#c08a5c', skin: '#e0b088', muzzle: '#eec5a0', eye: '#59a33a', nose: '#5d2b25' },
  head: { ...shaggyHead, muzzle: { ...shaggyHead.muzzle, fangs: undefined }, eyes: { ...shaggyHead.eyes, skin: '#eec5a0', slant: 0.24 } },
  body: giant({ width: 76, armWidth: 29, legWidth: 39 }),
}

/**
 * Returns a head part for a given size, so that one outline serves different faces. All measures
 * scale from (x, 0): size 1 is 48 wide and ends at y 40, size 0.8 is 38.4 wide and ends at 32.
 */
const bigNose =
  (size: number): HeadPart =>
  ({ face, palette, shift }) => {
    const x = -shift * 1.1
    const nose = curve([
      [x - 8 * size, -8 * size],
      [x + 8 * size, -8 * size],
      [x + 24 * size, 18 * size],
      [x + 20 * size, 36 * size],
      [x, 40 * size],
      [x - 20 * size, 36 * size],
      [x - 24 * size, 18 * size],
    ])
    face.part(nose, mix(palette.base, palette.light, 0.45), { outline: 4, shadow: [7, 7] })
  }

/** A bone that holds the hair together. */
const hairBone: HeadPart = ({ layer, shift }) => {
  const x = 30 - shift * 0.4
  // Two knobs at each end, one above the other, give four ellipses in one flat list, ready to be
  // united with the shaft.
  const ends = [-26, 26].flatMap(dx => [ellipse(x + dx, -94 - 5, 8), ellipse(x + dx, -94 + 6, 8)])
  // Uniting the pieces first gives a single outline, with no lines where knobs and shaft meet. The
  // tilt of 16 degrees comes last and turns the whole bone about its own middle.
  const bone = unite(limb([x - 24, -94, 6], [x + 24, -94, 6]), ...ends)
  layer('bone').part(turned(bone, 16, x, -94), '#fff6dc', { shadow: [3, 4] })
}

const trollHead: HeadPlan = {
  skull: [
    [0, -70],
    [44, -64],
    [74, -32],
    [78, 6],
    [74, 44],
    [48, 72],
    [0, 80],
  ],
  reach: 22,
  ears: { form: 'hanging', x: 70, y: -8, size: 40, angle: -16 },
  muzzle: { width: 52, height: 28, y: 46, fangs: -26 },
  eyes: { apart: 36, y: -8, size: 16, slant: 0.42 },
  onTop: [bigNose(1), spikyHair],
}

/**
 * Skull, reach and ears stay those of the other trolls. The eyes are written out in full instead
 * of spread, so later changes to the first troll's eyes do not reach this head.
 */
const trollWomanHead: HeadPlan = {
  ...trollHead,
  muzzle: { ...trollHead.muzzle, fangs: -18 },
  eyes: { apart: 36, y: -8, size: 18, slant: 0.26, lid: 0.7 },
  behind: [longHair],
  onTop: [bigNose(0.8), fringe, hairBone],
}

const troll: Beast = {
  palette: { base: '#6fb04e', light: '#a5d46f', eye: '#ffb01f', innerEar: '#e58a6a', muzzle: '#8cc75f', cloth: '#9a5b34', hair: '#4b2c5e' },
  head: trollHead,
  headAt,
  body: giant({ weapon: club }),
  strike: 'punch',
}

const eviltroll: Beast = {
  ...troll,
  palette: {
    base: '#8a63b8',
    light: '#b996dc',
    eye: '#ff4d4d',
    muzzle: '#a57fd0',
    innerEar: '#e58ab0',
    hair: '#e5483f',
    cloth: '#3b3357',
    horn: '#f4e3ff',
  },
  head: { ...trollHead, behind: [backHorns] },
  body: giant({ weapon: mace }),
}

/**
 * One slimmer build shared by the female trolls and the female minotaur. Changing it alters all
 * three.
 */
const slight = { width: 64, armWidth: 23, legWidth: 27 }

const femaletroll: Beast = {
  ...troll,
  palette: {
    base: '#8cc75f',
    light: '#c4e68f',
    eye: '#ffb01f',
    innerEar: '#e58a6a',
    muzzle: '#a5d46f',
    cloth: '#b5603a',
    hair: '#e0609a',
    maneLight: '#ff9cc4',
  },
  head: trollWomanHead,
  body: giant(slight),
}

/**
 * The body is inherited along with headAt and strike. Only the palette differs, and horns replace
 * the bone on top of the head.
 */
const evilfemaletroll: Beast = {
  ...femaletroll,
  palette: {
    base: '#6f7fb8',
    light: '#a3b1e0',
    eye: '#ff4d4d',
    muzzle: '#8a99d0',
    innerEar: '#e58ab0',
    cloth: '#3b3357',
    hair: '#3b2a52',
    maneLight: '#6b4a8f',
    horn: '#ff8a9a',
  },
  head: { ...trollWomanHead, onTop: [bigNose(0.8), fringe, smallHorns] },
}

const minotaur: Beast = {
  palette: {
    base: '#8a4a3a',
    light: '#b8735a',
    eye: '#ff5340',
    mane: '#3a2230',
    muzzle: '#e8b08e',
    innerEar: '#d98a72',
    hoof: '#3a2b3a',
    cloth: '#3d6bb3',
  },
  head: bullHead,
  headAt,
  body: giant({ hooves: true, weapon: axe }),
  strike: 'punch',
}

/**
 * The long hair is put in front of the bull head's own behind list. Without spreading that list,
 * the horns would disappear.
 */
const femaleminotaur: Beast = {
  ...minotaur,
  palette: {
    base: '#c78a63',
    light: '#e6b48f',
    eye: '#4fb0d9',
    mane: '#e0a03a',
    hair: '#e0a03a',
    maneLight: '#f7c96a',
    muzzle: '#f7d3b5',
    innerEar: '#d98a72',
    cloth: '#b53f7f',
    hoof: '#6d4430',
  },
  head: { ...bullHead, behind: [longHair, ...(bullHead.behind ?? [])], eyes: { ...bullHead.eyes, size: 19, slant: 0.24, lid: 0.72 } },
  body: giant({ ...slight, hooves: true }),
}

export const giants = {
  gorilla,
  silverback,
  yeti,
  bigfoot,
  troll,
  eviltroll,
  femaletroll,
  evilfemaletroll,
  minotaur,
  femaleminotaur,
}
