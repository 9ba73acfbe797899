/*
 * Describes two charging cattle as plain data: a head plan, a palette and a body made by
 * fourLegged while the module loads. The second beast spreads the first and replaces head, body
 * and palette whole, so just headAt and strike carry over. The bull's head is exported separately
 * because the minotaurs in giants.ts wear it too, and a change to it reaches them as well.
 */
import type { Knot } from '../../drawing'
import { noseRing } from '../faces'
import { fourLegged } from '../fourLegged'
import { curls } from '../hair'
import { bullHorns, longhorns } from '../hornsAndCrowns'
import type { Beast, HeadPlan } from '../kind'

/**
 * The knots run from the crown to the chin with x never below 0, so one half is listed. It starts
 * and ends on the middle line, x = 0.
 */
const skull: Knot[] = [
  [0, -70],
  [44, -64],
  [70, -34],
  [68, 4],
  [54, 36],
  [58, 62],
  [38, 84],
  [0, 88],
]

export const bullHead: HeadPlan = {
  skull,
  lean: 18,
  reach: 20,
  ears: { form: 'hanging', x: 62, y: -26, size: 26, angle: 14 },
  muzzle: { width: 56, height: 32, y: 58, nostrils: 0.46 },
  eyes: { apart: 38, y: -6, size: 17, slant: 0.42 },
  behind: [bullHorns],
  onTop: [curls, noseRing],
}

const bull: Beast = {
  palette: { base: '#a5552f', light: '#c77d4c', eye: '#d88a1c', mane: '#5d2b25', muzzle: '#f2c29b', innerEar: '#e39a7a', hoof: '#4b3340' },
  head: bullHead,
  headAt: [146, 170, 0.98],
  body: fourLegged({ tail: 'tuft', legWidth: 24, chest: 72, rump: 56, shoulders: 1.02, feet: 'hooves' }),
  strike: 'charge',
}

const blackbull: Beast = {
  ...bull,
  head: { ...bullHead, behind: [longhorns], onTop: [curls] },
  body: fourLegged({ tail: 'tuft', legWidth: 26, chest: 78, rump: 56, shoulders: 1.08, feet: 'hooves', bib: true }),
  palette: {
    base: '#46415c',
    light: '#6a6482',
    eye: '#ff5a4d',
    mane: '#8c2f3f',
    chest: '#8c2f3f',
    muzzle: '#a598b5',
    innerEar: '#7d6f94',
    hoof: '#2a2238',
  },
}

export const cattle = { bull, blackbull }
