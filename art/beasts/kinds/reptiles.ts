import { curve, ellipse, type Knot } from '../../drawing'
import { snout } from '../faces'
import { type BodyPart, fourLegged } from '../fourLegged'
import { crown, tongue } from '../horns'
import type { Beast, HeadPlan, Palette } from '../kind'
import { snake } from '../snake'
import { tRex } from '../tRex'

const spots = (palette: Palette) => palette.marks ?? palette.base

const backPlates: BodyPart = (figure, { frontX, hindX, y, palette }) => {
  const layer = figure.layer('plates', { pivot: [hindX, 368] })
  for (let i = 0; i < 6; i++) {
    const x = frontX + 34 + i * 22
    const top = y - 30 - Math.abs(i - 2.5) * 1.5
    const plate = curve([
      [x - 13, top + 10],
      [x + 3, top - 18, 1],
      [x + 14, top + 10],
    ])
    layer.part(plate, palette.fin ?? palette.base, { shadow: [4, 3] })
  }
}

const crocodile: Beast = {
  palette: { base: '#5f9e3f', light: '#f3e7a4', eye: '#ffc21f', muzzle: '#79b84f', fin: '#3f7a35', marks: '#3f7a35' },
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
    mouth: snout(104),
    eyes: { apart: 42, y: -26, size: 18, slant: 0.4 },
    marks: ({ shift, palette }) => [
      [ellipse(-shift * 0.5, -40, 8, 7), spots(palette)],
      [ellipse(-shift * 0.5 + 20, -26, 6, 5), spots(palette)],
      [ellipse(56, 14, 7, 6), spots(palette)],
    ],
  },
  headAt: [140, 206, 0.9],
  body: fourLegged({
    tail: 'crocodile',
    legWidth: 25,
    chest: 46,
    rump: 46,
    y: 290,
    legTop: 308,
    frontX: 180,
    length: 0.92,
    behind: [backPlates],
  }),
  strike: 'bite',
}

const alligator: Beast = {
  ...crocodile,
  palette: { base: '#4c8f78', light: '#dff0c4', muzzle: '#68ab90', fin: '#2f6a5a', eye: '#ffe14d', marks: '#2f6a5a' },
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
    mouth: snout(84),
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
  body: tRex,
  strike: 'bite',
}

const redtrex: Beast = {
  ...trex,
  palette: { base: '#dd5242', light: '#ffe0a8', muzzle: '#ea7460', eye: '#ffb01f', marks: '#8c2440' },
}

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
  palette: { base: '#c98a4b', light: '#f6e3c4', marks: '#7a4530', muzzle: '#dba366', eye: '#59c93a' },
  head: snakeHead,
  headAt: [160, 142, 0.9],
  body: snake,
  strike: 'bite',
}

const anaconda: Beast = { ...boa, palette: { base: '#8a9a3a', light: '#f3e7a4', marks: '#4a5a24', muzzle: '#a3b34f', eye: '#ffb01f' } }

const basilisk: Beast = {
  ...boa,
  palette: { base: '#7a55c7', light: '#d6f08a', marks: '#4a2f8f', muzzle: '#946fdb', eye: '#b8f03d' },
  head: { ...snakeHead, marks: undefined, onTop: [tongue, crown] },
}

export const reptiles = { crocodile, alligator, trex, redtrex, boa, anaconda, basilisk }
