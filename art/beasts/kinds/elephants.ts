import { curve, type Knot } from '../../drawing'
import { type BodyPart, type FourLegged, fourLegged } from '../fourLegged'
import type { Beast } from '../kind'
import { elephantEars, trunk, woolCap } from '../trunk'

const skull: Knot[] = [
  [0, -76],
  [42, -66],
  [68, -34],
  [70, 6],
  [54, 40],
  [30, 56],
  [0, 60],
]

const body: FourLegged = { tail: 'tuft', legWidth: 33, chest: 74, rump: 70, shoulders: 1, feet: 'hooves' }

const elephant: Beast = {
  palette: { base: '#8fa3c9', light: '#b4c3de', eye: '#5a4bd6', innerEar: '#e6a9bd', mane: '#5c6b92', muzzle: '#8fa3c9', hoof: '#e9eefb' },
  head: {
    skull,
    reach: 22,
    muzzle: { width: 10, height: 8, y: 20, smile: true },
    eyes: { apart: 38, y: -8, size: 17, slant: 0.16, lid: 0.75 },
    behind: [elephantEars],
    onTop: [trunk],
  },
  headAt: [146, 170, 0.98],
  body: fourLegged(body),
  strike: 'horns',
}

/** Long hair that hangs from the flanks. */
const coat: BodyPart = (figure, { frontX, hindX, y, palette }) => {
  const fringe: Knot[] = []
  for (let i = 8; i >= 0; i--) {
    if (frontX - 24 + i * 24 < hindX + 40) fringe.push([frontX - 24 + i * 24, y + 88, 1])
    if (frontX - 36 + i * 24 < hindX + 40) fringe.push([frontX - 36 + i * 24, y + 56])
  }
  const shape = curve([[frontX - 44, y + 10], [hindX + 40, y + 10], ...fringe])
  figure.layer('coat', { pivot: [hindX, 368] }).part(shape, palette.mane ?? palette.base, { shadow: [7, 8] })
}

const woollymamoth: Beast = {
  ...elephant,
  palette: { base: '#9a5f3d', light: '#c08a5c', innerEar: '#7a4530', mane: '#6d3c2a', muzzle: '#9a5f3d', eye: '#d98a1c', hoof: '#e7c79a' },
  head: { ...elephant.head, onTop: [trunk, woolCap] },
  body: fourLegged({ ...body, behind: [coat] }),
}

export const elephants = { elephant, woollymamoth }
