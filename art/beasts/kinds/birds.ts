import { curve, ellipse, type Knot, type Mark, subtract } from '../../drawing'
import { bird } from '../bird'
import { beak } from '../faces'
import { type FourLegged, fourLegged } from '../fourLegged'
import { flameCrest, plumes } from '../hair'
import type { Beast, HeadPlan } from '../kind'
import { drawFeatheredWing, wing } from '../wings'

const skull: Knot[] = [
  [0, -72],
  [40, -64],
  [68, -32],
  [74, 4],
  [62, 40],
  [38, 64],
  [0, 72],
]

const beaked: HeadPlan = {
  skull,
  reach: 20,
  muzzle: { width: 30, height: 20, y: 24 },
  mouth: beak,
  eyes: { apart: 38, y: -6, size: 20, slant: 0.36 },
}

const phoenix = {
  head: {
    ...beaked,
    behind: [flameCrest],
    marks: ({ shift, palette }) => [[ellipse(-shift, 70, 50, 34), palette.light]],
  } satisfies HeadPlan,
  headAt: [176, 158, 0.9],
  body: bird('flames'),
  strike: 'dive',
} as const

const firephoenix: Beast = {
  ...phoenix,
  palette: {
    base: '#f2542d',
    light: '#ffd35c',
    eye: '#2fb7d9',
    beak: '#ffb52e',
    tailTip: '#ffe17a',
    marks: '#f2542d',
    feathers: { long: '#ff8a2b', short: '#ffbf3d', shoulder: '#f2542d' },
  },
}

const skyphoenix: Beast = {
  ...phoenix,
  head: { ...phoenix.head, behind: [plumes(false)] },
  body: bird('streamers'),
  palette: {
    base: '#f4f9ff',
    light: '#ffe9a8',
    eye: '#2f9be8',
    beak: '#ffb52e',
    tailTip: '#fff3c4',
    marks: '#b9e0ff',
    feathers: { long: '#8fcbf7', short: '#d5edff', shoulder: '#f4f9ff' },
  },
}

const dreamphoenix: Beast = {
  ...phoenix,
  head: { ...phoenix.head, behind: [plumes(true)] },
  body: bird('eyes'),
  palette: {
    base: '#4d6be8',
    light: '#c9b6ff',
    eye: '#ff7fc4',
    beak: '#ffb52e',
    tailTip: '#ffd1f0',
    marks: '#4d6be8',
    feathers: { long: '#8a5cf0', short: '#5fc8f2', shoulder: '#4d6be8' },
  },
}

const lionBody: FourLegged = {
  tail: 'tuft',
  legWidth: 25,
  chest: 62,
  rump: 54,
  bib: true,
  behind: [wing(drawFeatheredWing, 'wing-far', 44, 34, { lift: 14 })],
  inFront: [wing(drawFeatheredWing, 'wing-near', 66, 12)],
}

/** A pale head with a darker cap. */
const cap = (shift: number, pale: string, dark: string): Mark[] => {
  const shape = curve([
    [-shift * 0.6 - 8, -80],
    [-shift - 60, -50],
    [-shift - 56, -20],
    [-shift * 0.8, -30],
    [56 - shift * 0.9, -20],
    [70, -56],
    [20, -90],
  ])
  return [
    [ellipse(0, 0, 200, 200), pale],
    [shape, dark],
  ]
}

const griffin: Beast = {
  palette: {
    base: '#d9974a',
    light: '#f4d49a',
    eye: '#f08a1c',
    beak: '#ffb52e',
    mane: '#7a4a2e',
    innerEar: '#fff4dd',
    ear: '#fff4dd',
    chest: '#fff4dd',
    marks: '#d8b98a',
    socks: '#ffc34d',
    feathers: { long: '#a9683a', short: '#d9a05c', shoulder: '#c98748' },
  },
  head: {
    ...beaked,
    ears: { form: 'pointed', x: 44, y: -56, size: 24, outward: 0.35 },
    marks: ({ shift, palette }) => cap(shift, palette.chest ?? palette.light, palette.marks ?? palette.base),
  },
  headAt: [146, 170, 0.98],
  body: fourLegged(lionBody),
  strike: 'dive',
}

const moongriffin: Beast = {
  ...griffin,
  palette: {
    base: '#a9b3dc',
    light: '#e4e9fb',
    eye: '#7b4df0',
    beak: '#f7d46a',
    mane: '#5a5f96',
    innerEar: '#fff4dd',
    ear: '#7d87c4',
    chest: '#f4f6ff',
    marks: '#7d87c4',
    socks: '#e4e9fb',
    feathers: { long: '#6d78b5', short: '#a9b3dc', shoulder: '#8d98cf' },
  },
  head: {
    ...griffin.head,
    ears: { form: 'pointed', x: 56, y: -46, size: 34, outward: 0.7 },
    marks: ({ shift, palette }) => {
      const moon = subtract(ellipse(-shift * 0.7, -48, 14), ellipse(-shift * 0.7 + 8, -52, 12))
      return [...cap(shift, palette.chest ?? palette.light, palette.marks ?? palette.base), [moon, '#ffe9a8']]
    },
  },
}

export const birds = { firephoenix, skyphoenix, dreamphoenix, griffin, moongriffin }
