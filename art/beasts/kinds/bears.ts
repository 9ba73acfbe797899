import { curve, ellipse, type Knot, type Mark } from '../../drawing'
import { type FourLegged, fourLegged, type Places } from '../fourLegged'
import type { Beast, HeadPlan } from '../kind'

/** Brows and cheeks in a lighter fur. */
const paleFur: HeadPlan['marks'] = ({ shift, palette }) => [
  [ellipse(-shift * 1.1, 48, 76, 36), palette.light],
  [ellipse(-36 - shift * 0.7, -36, 13, 7, 20), palette.light],
  [ellipse(36 - shift * 0.9, -36, 13, 7, -20), palette.light],
]

const body: FourLegged = { tail: 'stub', legWidth: 30, chest: 70, rump: 64, feet: 'claws', length: 0.96 }

/** The frosted hump over the shoulders. */
const frostedBack = ({ frontX, hindX, y, chest, palette }: Places): Mark[] => {
  const shape = curve([
    [frontX - 60, y - chest * 1.6],
    [frontX - 10, y - chest * 0.4],
    [frontX + 14, y - chest * 0.56, 1],
    [frontX + 34, y - chest * 0.26],
    [frontX + 52, y - chest * 0.5, 1],
    [frontX + 74, y - chest * 0.3],
    [frontX + 88, y - chest * 0.54, 1],
    [hindX, y - chest * 0.5],
    [hindX + 30, y - chest * 1.6],
  ])
  return [[shape, palette.light]]
}

const grizzlybear: Beast = {
  palette: {
    base: '#9c6239',
    light: '#c99563',
    eye: '#6b3a1a',
    innerEar: '#d9a06c',
    muzzle: '#ecc79c',
    chest: '#c99563',
    claws: '#fff0cf',
  },
  head: {
    skull: [
      [0, -79],
      [48, -69],
      [82, -34],
      [88, 6],
      [96, 30, 1],
      [84, 38],
      [84, 56, 1],
      [64, 62],
      [38, 78],
      [0, 82],
    ],
    ears: { form: 'round', x: 62, y: -56, size: 26 },
    muzzle: { width: 46, height: 35, y: 38, nose: 1.2, fangs: 13 },
    eyes: { apart: 38, y: -6, size: 16.5, slant: 0.42 },
    marks: paleFur,
  },
  headAt: [146, 176, 0.98],
  body: fourLegged({ ...body, shoulders: 1.16, bib: true, marks: frostedBack }),
  strike: 'smash',
}

/** A pale collar in the shape of a V. */
const chestMark = ({ frontX: x, y, palette }: Places): Mark[] => {
  const shape = curve([
    [x - 70, y - 26, 1],
    [x - 20, y + 30, 1],
    [x + 34, y - 16, 1],
    [x + 30, y + 8, 1],
    [x - 20, y + 58, 1],
    [x - 70, y + 2, 1],
  ])
  return [[shape, palette.muzzle ?? palette.light]]
}

const roundSkull: Knot[] = [
  [0, -78],
  [46, -68],
  [78, -32],
  [84, 10],
  [72, 48],
  [40, 70],
  [0, 76],
]

const blackbear: Beast = {
  palette: { base: '#4a4560', light: '#6d6786', muzzle: '#d9b48a', innerEar: '#8d84a6', eye: '#c9782a', claws: '#cfc8e0' },
  head: {
    skull: roundSkull,
    ears: { form: 'round', x: 64, y: -62, size: 29 },
    muzzle: { width: 46, height: 35, y: 36, nose: 1.15 },
    eyes: { apart: 37, y: -8, size: 16.5, slant: 0.34 },
    marks: ({ shift, palette }) => [
      [ellipse(-36 - shift * 0.7, -38, 11, 6, 20), palette.muzzle ?? palette.light],
      [ellipse(36 - shift * 0.9, -38, 11, 6, -20), palette.muzzle ?? palette.light],
    ],
  },
  headAt: [146, 168, 0.98],
  body: fourLegged({ ...body, chest: 66, rump: 68, marks: chestMark }),
  strike: 'smash',
}

const bear: Beast = {
  palette: {
    base: '#f2f6ff',
    light: '#dbe6fb',
    eye: '#2d7fd1',
    innerEar: '#a9c0e6',
    muzzle: '#ffffff',
    socks: '#c3d5f2',
    chest: '#ffffff',
    claws: '#5c6b92',
  },
  head: {
    skull: [
      [0, -74],
      [38, -66],
      [64, -38],
      [74, 4],
      [74, 34],
      [62, 64],
      [40, 84],
      [0, 91],
    ],
    lean: 20,
    ears: { form: 'round', x: 54, y: -56, size: 18 },
    muzzle: { width: 46, height: 36, y: 50, nose: 1.3 },
    eyes: { apart: 34, y: -10, size: 16, slant: 0.36 },
  },
  headAt: [140, 160, 0.98],
  body: fourLegged({ ...body, legWidth: 32, chest: 74, bib: true }),
  strike: 'smash',
}

export const bears = { grizzlybear, blackbear, bear }
