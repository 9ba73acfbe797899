/*
 * Describes three wolves that share one skull, one head plan and one set of body options. The wolf
 * uses them as they are, the blackwolf adds a scar and new colours, and the direwolf builds its
 * own body and markings on the same base. Head marks are functions that return pairs of shape and
 * colour, moved sideways by the shift they are given.
 */
import { curve, ellipse, type Knot } from '../../drawing'
import { type BodyPart, type FourLegged, fourLegged, GROUND } from '../fourLegged'
import type { Beast, HeadPlan } from '../kind'

const skull: Knot[] = [
  [0, -74],
  [40, -64],
  [68, -32],
  [78, 0],
  [98, 26, 1],
  [80, 34],
  [82, 52, 1],
  [56, 56],
  [30, 74],
  [0, 80],
]

const body: FourLegged = { tail: 'bushy', bib: true, legWidth: 23, chest: 60, rump: 52 }

const head: HeadPlan = {
  skull,
  ears: { form: 'pointed', x: 52, y: -56, size: 36 },
  muzzle: { width: 42, height: 32, y: 42, nose: 1 },
  eyes: { apart: 36, y: 0, size: 19 },
  marks: ({ shift, palette }) => {
    // Knots near the middle follow shift fully, those around 60 by 0.6 and the outer ones not at
    // all: a shift of 10 turns x 0, 60 and 110 into -10, 54 and 110. The outer knots lie beyond
    // the skull's widest point, 98, so the patch reaches its edge.
    const cheeks = curve([
      [-shift, 10],
      [26 - shift, 26],
      [60 - shift * 0.6, 10],
      [110, 20],
      [110, 100],
      [-110, 100],
      [-110, 20],
      [-62 - shift * 0.6, 10],
      [-26 - shift, 26],
    ])
    const forehead = curve([
      [-shift * 0.6, -80],
      [10 - shift * 0.6, -60],
      [4 - shift * 0.8, -16, 1],
      [-4 - shift * 0.8, -16, 1],
      [-10 - shift * 0.6, -60],
    ])
    const brow = palette.muzzle ?? palette.light
    return [
      [cheeks, palette.light],
      [ellipse(-34 - shift * 0.7, -30, 12, 7, 20), brow],
      [ellipse(34 - shift * 0.9, -30, 12, 7, -20), brow],
      [forehead, palette.marks ?? palette.base],
    ]
  },
}

const wolf: Beast = {
  palette: {
    base: '#8a93ad',
    light: '#eef0f5',
    eye: '#ffc531',
    innerEar: '#5b5578',
    tailTip: '#eef0f5',
    socks: '#eef0f5',
    muzzle: '#f7f7f7',
    marks: '#646c8a',
  },
  head,
  headAt: [146, 170, 0.98],
  body: fourLegged(body),
  strike: 'bite',
}

/** An old scar across the eye. */
const scarred: HeadPlan = {
  ...head,
  marks: art => {
    // Shares the factor 0.9 with the brow on this side, so the scar stays 2 beside the brow's
    // centre at any shift: with 10 they are at 27 and 25.
    const x = 36 - art.shift * 0.9
    const scar = curve([
      [x - 16, -46, 1],
      [x + 2, -14],
      [x + 12, 40, 1],
      [x - 6, -8],
    ])
    return [...(head.marks?.(art) ?? []), [scar, '#e9ecfa']]
  },
}

const blackwolf: Beast = {
  ...wolf,
  head: scarred,
  palette: {
    base: '#43465f',
    light: '#8f95b5',
    eye: '#6fd3ff',
    innerEar: '#2a2444',
    tailTip: '#8f95b5',
    socks: '#2f3148',
    muzzle: '#a9aec9',
    marks: '#2f3148',
  },
}

/** Fur that stands up along the back. */
const hackles: BodyPart = (figure, { frontX, hindX, y, chest, palette }) => {
  // Each pair goes from a low knot to a tip 24 further back, where the next pair starts at the
  // same x, which gives a saw edge with upright backs. With chest 68 the first tip stands 74.8
  // above y and the last 54.8, since each is 5 lower than the one before.
  const tips = [0, 1, 2, 3, 4].flatMap((i): Knot[] => {
    const x = frontX + 44 + i * 24
    return [
      [x, y - chest * 0.56, 1],
      [x + 24, y - chest * 1.1 + i * 5, 1],
    ]
  })
  const ridge = curve([[frontX + 20, y - 20], ...tips, [hindX + 30, y - chest * 0.4], [hindX, y]])
  figure.layer('hackles', { pivot: [hindX, GROUND] }).part(ridge, palette.tailTip ?? palette.base, { shadow: [5, 6] })
}

const direwolf: Beast = {
  ...wolf,
  palette: {
    base: '#4c4770',
    light: '#8d86b5',
    eye: '#ff5a4d',
    innerEar: '#2d2546',
    tailTip: '#e8455a',
    socks: '#2f2a4a',
    muzzle: '#a39cc8',
    chest: '#6c659a',
    marks: '#e8455a',
  },
  head: {
    ...head,
    muzzle: { ...head.muzzle, fangs: 20 },
    // Replaces the shared marks instead of adding to them, so the brows are gone. The streak is
    // wider than the wolf's forehead mark and reaches down to -8 instead of -16.
    marks: ({ shift, palette }) => {
      const cheeks = curve([
        [-shift, 18],
        [26 - shift, 32],
        [64 - shift * 0.6, 18],
        [110, 26],
        [110, 100],
        [-110, 100],
        [-110, 26],
        [-66 - shift * 0.6, 18],
        [-26 - shift, 32],
      ])
      const streak = curve([
        [-shift * 0.6, -80],
        [16 - shift * 0.6, -60],
        [5 - shift * 0.8, -8, 1],
        [-5 - shift * 0.8, -8, 1],
        [-16 - shift * 0.6, -60],
      ])
      return [
        [cheeks, palette.light],
        [streak, palette.marks ?? palette.light],
      ]
    },
  },
  body: fourLegged({ ...body, legWidth: 26, chest: 68, feet: 'claws', behind: [hackles] }),
}

export const wolves = { wolf, blackwolf, direwolf }
