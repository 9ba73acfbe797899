import type { Knot } from '../../drawing'
import { fourLegged } from '../fourLegged'
import type { Beast } from '../kind'

const skull: Knot[] = [
  [0, -79],
  [48, -68],
  [82, -32],
  [90, 8],
  [78, 48],
  [42, 72],
  [0, 78],
]

const grizzlybear: Beast = {
  palette: { base: '#9c6239', light: '#c99563', eye: '#6b3a1a', innerEar: '#d9a06c', muzzle: '#e0b384' },
  head: {
    skull,
    ears: { form: 'round', x: 62, y: -54, size: 26 },
    muzzle: { width: 44, height: 34, y: 36, nose: 1.15 },
    eyes: { apart: 38, y: -6, size: 16 },
  },
  headAt: [146, 170, 0.98],
  body: fourLegged({ tail: 'stub', legWidth: 31, chest: 72, rump: 68, shoulders: 0.95 }),
  strike: 'fist',
}

const blackbear: Beast = {
  ...grizzlybear,
  palette: { base: '#4a4560', light: '#6d6786', muzzle: '#c9a27c', innerEar: '#7d7694', eye: '#c9782a' },
}

const bear: Beast = {
  ...grizzlybear,
  palette: { base: '#f2f6ff', light: '#ffffff', eye: '#2d7fd1', innerEar: '#a9c0e6', muzzle: '#ffffff' },
}

export const bears = { grizzlybear, blackbear, bear }
