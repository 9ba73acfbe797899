/*
 * Makes an elephant and a shaggy relative that share skull, leg measures, head position and
 * attack. The second one swaps the trunk, adds a wool cap and hangs a coat over the flanks as an
 * extra part in front of the body. The coat's ragged hem comes from a helper that returns knots
 * ready to be spread into a larger outline.
 */
import { curve, type Knot } from '../../drawing'
import { elephantEars, elephantTrunk, mammothTrunk, woolCap } from '../elephantHead'
import { type BodyPart, type FourLegged, fourLegged, GROUND } from '../fourLegged'
import type { Beast } from '../kind'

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
    onTop: [elephantTrunk],
  },
  headAt: [146, 170, 0.98],
  body: fourLegged(body),
  strike: 'charge',
}

/** Locks from right to left along a line, so many units long. */
const locks = (from: number, to: number, y: number, length: number): Knot[] => {
  const knots: Knot[] = []
  // Each step adds a root and a tip half a step further left. From 100 to 40 the roots are at 100,
  // 74 and 48, and the last tip is at 35, so a tip can pass the end by up to 13. If from is not
  // greater than to, the list is empty.
  for (let x = from; x > to; x -= 26) knots.push([x, y], [x - 13, y + length, 1])
  return knots
}

/** Long hair that hangs from the flanks. */
const coat: BodyPart = (figure, { frontX, hindX, y, palette }) => {
  const hair = palette.mane ?? palette.base
  const [left, right] = [frontX - 44, hindX + 44]
  const layer = figure.layer('coat', { pivot: [hindX, GROUND] })
  // The top edge goes left to right and the locks come back right to left, which makes one closed
  // loop. Locks in the other order would make the outline cross itself.
  layer.part(curve([[left, y], [right - 6, y], ...locks(right, left + 10, y + 44, 26)]), hair, { shadow: [7, 8] })
  // The wool above runs into it without a line.
  layer.fill(curve([[left + 6, y - 22], [right - 12, y - 22], ...locks(right - 6, left + 14, y + 6, 16)]), palette.base)
}

const woollymamoth: Beast = {
  ...elephant,
  palette: {
    base: '#9a5f3d',
    light: '#c08a5c',
    innerEar: '#7a4530',
    mane: '#6d3c2a',
    chest: '#6d3c2a',
    muzzle: '#9a5f3d',
    eye: '#d98a1c',
    hoof: '#e7c79a',
  },
  head: { ...elephant.head, onTop: [mammothTrunk, woolCap] },
  body: fourLegged({ ...body, bib: true, inFront: [coat] }),
}

export const elephants = { elephant, woollymamoth }
