import { curve, ellipse, type Knot, type Mark, type Shape, turned } from '../../drawing'
import { type FourLegged, fourLegged, type Places } from '../fourLegged'
import { wreath } from '../hair'
import type { Beast, HeadPlan, Palette } from '../kind'

const skull: Knot[] = [
  [0, -77],
  [44, -67],
  [75, -34],
  [84, 2],
  [96, 28, 1],
  [82, 38],
  [78, 56, 1],
  [52, 66],
  [24, 74],
  [0, 76],
]

const body: FourLegged = { tail: 'cat', legWidth: 25, chest: 60, rump: 54 }

const head: HeadPlan = {
  skull,
  ears: { form: 'round', x: 58, y: -54, size: 25 },
  muzzle: { width: 44, height: 30, y: 42, nose: 1 },
  eyes: { apart: 37, y: 2, size: 19 },
}

const cat = { head, headAt: [146, 170, 0.98], body: fourLegged(body), strike: 'pounce' } as const

const ink = (palette: Palette) => palette.marks ?? palette.base

/** A stripe that starts broad at `x`, `y` and runs to a point. */
function stripe(x: number, y: number, length: number, halfWidth: number, degrees: number): Shape {
  const flat = curve([
    [x, y - halfWidth],
    [x + length * 0.55, y - halfWidth * 0.6],
    [x + length, y, 1],
    [x + length * 0.55, y + halfWidth * 0.6],
    [x, y + halfWidth],
  ])
  return turned(flat, degrees, x, y)
}

const paleFace = (shift: number, { light }: Palette): Mark[] => [
  [ellipse(-44 - shift * 0.6, 40, 44, 30), light],
  [ellipse(44 - shift * 0.6, 40, 44, 30), light],
  [ellipse(-36 - shift * 0.7, -24, 15, 9, 15), light],
  [ellipse(36 - shift * 0.9, -24, 15, 9, -15), light],
]

const tigerHead: HeadPlan = {
  ...head,
  marks: ({ shift, palette }) => {
    const stripes = [
      stripe(-shift * 0.6, -74, 38, 9, 90),
      stripe(-26 - shift * 0.6, -72, 26, 7, 70),
      stripe(26 - shift * 0.6, -72, 26, 7, 110),
      stripe(98, -6, 34, 8, 186),
      stripe(100, 22, 30, 8, 184),
      stripe(-100, -6, 26, 8, -6),
      stripe(-102, 22, 24, 8, -4),
    ]
    return [...paleFace(shift, palette), ...stripes.map((shape): Mark => [shape, ink(palette)])]
  },
}

const tigerPalette: Palette = {
  base: '#ff9a2e',
  light: '#fff3dc',
  eye: '#59c93a',
  innerEar: '#fff3dc',
  socks: '#fff3dc',
  nose: '#e8607a',
  marks: '#3a2238',
}

const tigerBody = (palette: Palette, change: Partial<FourLegged> = {}): Beast['body'] =>
  fourLegged({
    ...body,
    marks: ({ frontX, y }) =>
      [0, 1, 2, 3, 4].map(i => [stripe(frontX + 30 + i * 30, y - 70, 52 - Math.abs(i - 2) * 5, 9, 84 + i * 3), ink(palette)]),
    tailMarks: (x, y) => [
      [ellipse(x + 20, y + 6, 6, 22, 10), ink(palette)],
      [ellipse(x + 52, y - 24, 22, 6, -14), ink(palette)],
      [ellipse(x + 50, y - 52, 22, 6), ink(palette)],
      [ellipse(x + 34, y - 88, 22, 13, 30), ink(palette)],
    ],
    legMarks: ({ x, top, width: w }) => [
      [stripe(x + w * 1.5, top + 26, w * 1.5, 6, 180), ink(palette)],
      [stripe(x + w * 1.4, top + 46, w * 1.3, 5, 184), ink(palette)],
    ],
    ...change,
  })

const tiger: Beast = { ...cat, palette: tigerPalette, head: tigerHead, body: tigerBody(tigerPalette) }

const whitePalette: Palette = {
  ...tigerPalette,
  base: '#f0f4ff',
  light: '#ffffff',
  eye: '#3fa0ea',
  innerEar: '#f2b8c9',
  socks: '#ffffff',
  marks: '#4a4f78',
}
const whitetiger: Beast = { ...tiger, palette: whitePalette, body: tigerBody(whitePalette, { bib: true }) }

const sabertoothPalette: Palette = {
  ...tigerPalette,
  base: '#c98a4b',
  light: '#f6e3c4',
  eye: '#ffc21f',
  socks: '#f6e3c4',
  marks: '#7a4a2e',
}
const sabertoothtiger: Beast = {
  ...cat,
  palette: sabertoothPalette,
  head: {
    ...head,
    muzzle: { ...head.muzzle, fangs: 54 },
    marks: ({ shift, palette }) => [
      ...paleFace(shift, palette),
      [stripe(-shift * 0.6, -76, 34, 8, 90), ink(palette)],
      [stripe(98, -2, 30, 8, 186), ink(palette)],
      [stripe(-100, -2, 22, 8, -6), ink(palette)],
    ],
  },
  body: tigerBody(sabertoothPalette, {
    tail: 'stub',
    bib: true,
    chest: 68,
    legWidth: 28,
    feet: 'claws',
    marks: ({ frontX, y }: Places) =>
      [0, 1, 2, 3].map(i => [stripe(frontX + 40 + i * 32, y - 70, 36, 9, 86 + i * 3), ink(sabertoothPalette)]),
    legMarks: undefined,
  }),
}

const cheetahPalette: Palette = {
  base: '#f6c04f',
  light: '#fff3dc',
  eye: '#d98a1c',
  innerEar: '#fff3dc',
  nose: '#3a2238',
  marks: '#3a2238',
}
const cheetah: Beast = {
  ...cat,
  palette: cheetahPalette,
  head: {
    ...head,
    marks: ({ shift, palette }) => {
      const spots = [
        [-40, -50],
        [40, -52],
        [0, -58],
        [-20, -42],
        [22, -40],
        [74, -8],
        [-78, -8],
        [70, 16],
        [-74, 16],
      ] as const
      const tear = (side: -1 | 1) => {
        const near = side > 0 ? 0.9 : 0.7
        return curve([
          [side * 20 - shift * near, 20],
          [side * 28 - shift * near, 22],
          [side * 34 - shift * 0.6, 58],
          [side * 26 - shift * 0.6, 56],
        ])
      }
      return [
        ...paleFace(shift, palette),
        ...spots.map(([x, y]): Mark => [ellipse(x - shift * 0.5, y, 6, 5), ink(palette)]),
        [tear(1), ink(palette)],
        [tear(-1), ink(palette)],
      ]
    },
  },
  headAt: [146, 158, 0.88],
  body: tigerBody(cheetahPalette, {
    legWidth: 19,
    chest: 50,
    rump: 44,
    y: 244,
    marks: ({ frontX, y }) =>
      Array.from({ length: 32 }, (_, i): Mark => {
        const row = Math.floor(i / 8)
        return [ellipse(frontX + 2 + (i % 8) * 22 + (row % 2) * 11, y - 44 + row * 18 + (i % 3) * 3, 5.6 + (i % 2), 5), ink(cheetahPalette)]
      }),
    legMarks: ({ x, top }) => [
      [ellipse(x + 2, top + 34, 5.5, 5), ink(cheetahPalette)],
      [ellipse(x + 10, top + 56, 5.5, 5), ink(cheetahPalette)],
      [ellipse(x - 9, top + 52, 5.5, 5), ink(cheetahPalette)],
    ],
  }),
}

const cougarPalette: Palette = {
  base: '#c58d5e',
  light: '#fbe9cf',
  eye: '#4fb0d9',
  nose: '#d9718a',
  innerEar: '#6d4430',
  ear: '#6d4430',
  marks: '#6d4430',
}
const cougar: Beast = {
  ...cat,
  palette: cougarPalette,
  head: {
    ...head,
    marks: ({ shift, palette }) => [
      ...paleFace(shift, palette),
      [ellipse(-44 - shift, 30, 15, 21, 24), ink(palette)],
      [ellipse(42 - shift * 1.2, 30, 15, 21, -24), ink(palette)],
    ],
  },
  body: fourLegged({ ...body, tailMarks: (x, y) => [[ellipse(x + 34, y - 88, 22, 17, 30), ink(cougarPalette)]] }),
}

const lion: Beast = {
  ...cat,
  palette: { base: '#f7b950', light: '#fff0cc', eye: '#a85a1c', mane: '#b5532a', innerEar: '#d98a4a', nose: '#7a3340' },
  head: {
    ...head,
    behind: [wreath(112, 13)],
    ears: { form: 'round', x: 62, y: -58, size: 22 },
    eyes: { apart: 36, y: 2, size: 18.5 },
    marks: ({ shift, palette }) => [[ellipse(-shift, 84, 50, 34), palette.light]],
  },
  body: fourLegged({ ...body, tail: 'tuft', chest: 62 }),
}

const lioness: Beast = {
  ...lion,
  palette: { ...lion.palette, base: '#f2c063', eye: '#59a33a', mane: '#8a4a2c', innerEar: '#8a4a2c' },
  head: {
    ...lion.head,
    behind: [],
    ears: { form: 'round', x: 62, y: -58, size: 27 },
    marks: ({ shift, palette }) => [...paleFace(shift, palette), [ellipse(-shift, 84, 60, 34), palette.light]],
  },
}

const whitelion: Beast = {
  ...lion,
  palette: { base: '#fdf6ea', light: '#ffffff', eye: '#3fa0ea', mane: '#c3cbe6', innerEar: '#f2b8c9', nose: '#d9718a' },
}

export const cats = { tiger, whitetiger, sabertoothtiger, cheetah, cougar, lion, lioness, whitelion }
