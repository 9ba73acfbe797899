import { curve, type Knot, type Mark } from '../../drawing'
import { type BodyPart, type FourLegged, fourLegged } from '../fourLegged'
import { forelock, horseMane } from '../hair'
import { unicornHorn } from '../horns'
import type { Beast, HeadPlan } from '../kind'
import { drawFeatheredWing } from '../wings'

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
  eyes: { apart: 38, y: -6, size: 20, slant: 0.1, lid: 0.78 },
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
  },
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
    marks: ({ frontX, hindX, y, palette }) =>
      [
        [frontX + 70, y - 26, 24, 18],
        [hindX + 20, y - 8, 26, 24],
        [frontX + 40, y + 22, 16, 11],
        [hindX - 20, y - 44, 14, 10],
      ].map(([x = 0, middleY = 0, w = 0, h = 0]): Mark => {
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

const blackstallion: Beast = {
  ...horse,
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

const winged = fourLegged({
  ...body,
  behind: [
    (figure, { frontX, y, palette }) =>
      drawFeatheredWing(figure, 'wing-far', frontX + 50, y - 16, palette, { far: true, from: 84, to: 20, length: 140 }),
  ],
  inFront: [
    neck,
    (figure, { frontX, y, palette }) => drawFeatheredWing(figure, 'wing-near', frontX + 62, y - 4, palette, { from: 64, to: -4 }),
  ],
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
  body: winged,
}

const blackpegasus: Beast = {
  ...horse,
  palette: {
    base: '#453f63',
    light: '#5a5280',
    eye: '#46d3ff',
    mane: '#20b4c9',
    maneLight: '#8ff0e6',
    hoof: '#b9c6dd',
    muzzle: '#6a6296',
    innerEar: '#2a2444',
    feathers: { long: '#7d74b8', short: '#5a5290', shoulder: '#7d74b8' },
  },
  body: winged,
}

const goldenpegasus: Beast = {
  ...horse,
  palette: {
    base: '#ffc83d',
    light: '#ffe59a',
    eye: '#2f9be8',
    mane: '#fff3d0',
    maneLight: '#ffffff',
    hoof: '#b5602a',
    muzzle: '#ffe08a',
    innerEar: '#f09a3a',
    feathers: { long: '#fff3d0', short: '#ffe08a', shoulder: '#ffffff' },
  },
  body: winged,
}

const horned: Omit<Beast, 'palette'> = { ...horse, head: { ...head, onTop: [forelock, unicornHorn] }, strike: 'horns' }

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
    horn: '#bff0ff',
    hoof: '#7fb8e0',
  },
}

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
    hoof: '#d93a6a',
  },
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
