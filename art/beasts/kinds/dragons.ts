/*
 * Builds three dragons from one shared head, one body plan and the same breath attack. Spikes, ice
 * and stars are functions handed over in the behind and inFront lists, and they draw once they are
 * called with a figure and its places. The variants spread the base dragon and replace whole
 * lists, so whatever a new list leaves out is gone. Order within a list matters too, since the
 * stars paint on a wing layer that has to exist already.
 */
import { curve, ellipse, polygon, star, subtract } from '../../drawing'
import { type BodyPart, type FourLegged, fourLegged, GROUND } from '../fourLegged'
import { dragonHorns, foreheadSpikes, iceCrown } from '../hornsAndCrowns'
import type { Beast } from '../kind'
import { drawSkinWing, wing } from '../wings'

const backSpikes: BodyPart = (figure, { frontX, hindX, y, palette }) => {
  const layer = figure.layer('spikes', { pivot: [hindX, 368] })
  for (let i = 0; i < 4; i++) {
    const x = frontX + 40 + i * 26
    // The offset is 4.5, 1.5, 1.5, 4.5 for the four spikes, so the outer two sit 3 units higher
    // than the middle two, y growing downwards.
    const top = y - 40 - Math.abs(i - 1.5) * 3
    const spike = curve([
      [x - 13, top + 10],
      [x + 5, top - 24, 1],
      [x + 14, top + 10],
    ])
    layer.part(spike, palette.fin ?? palette.light, { shadow: [4, 3] })
  }
}

const body: FourLegged = {
  tail: 'dragon',
  legWidth: 25,
  chest: 62,
  rump: 56,
  length: 0.86,
  frontX: 172,
  feet: 'claws',
  behind: [wing(drawSkinWing, 'wing-far', 34, 36, { lift: 20, size: 1.1 }), backSpikes],
  inFront: [wing(drawSkinWing, 'wing-near', 62, 26, { size: 1.12 })],
}

const dragon: Beast = {
  palette: {
    base: '#e5483f',
    light: '#ffd27a',
    eye: '#ffc21f',
    horn: '#ffe9bd',
    fin: '#ff9a3d',
    muzzle: '#f2695a',
    innerEar: '#ff9a3d',
  },
  head: {
    skull: [
      [0, -72],
      [44, -64],
      [74, -34],
      [80, 0],
      [66, 32],
      [62, 60],
      [38, 80],
      [0, 84],
    ],
    lean: 22,
    reach: 22,
    ears: { form: 'hanging', x: 64, y: -24, size: 28, angle: -22 },
    muzzle: { width: 56, height: 34, y: 50, nostrils: 0.42, fangs: 16 },
    eyes: { apart: 38, y: -10, size: 19, slant: 0.42 },
    behind: [dragonHorns],
    onTop: [foreheadSpikes],
  },
  headAt: [146, 170, 0.98],
  body: fourLegged(body),
  strike: 'breath',
}

/** Stars on the wings and a moon on the forehead. */
const stars: BodyPart = (figure, { frontX, y }) => {
  // The layer is found by its name, so the near wing must come earlier in inFront. Without a layer
  // of that name the stars are skipped silently.
  const wing = figure.layers.find(({ name }) => name === 'wing-near')
  for (const [x, up, size] of [
    [120, 92, 11],
    [148, 118, 8],
    [160, 76, 7],
    [138, 56, 6],
  ] as const) {
    wing?.fill(star(frontX + x, y - up, size, { inner: 0.45, tips: 'sharp' }), '#ffe9a8')
  }
}

const nightdragon: Beast = {
  ...dragon,
  head: {
    ...dragon.head,
    ears: { form: 'fin', x: 72, y: -16, size: 42 },
    onTop: [],
    // A circle of radius 13, moved 8 right and 5 up, is cut from one of radius 15, which leaves a
    // crescent thickest at the lower left. Both centres use the same share of shift, so the
    // crescent keeps its form when the head turns.
    marks: ({ shift }) => [[subtract(ellipse(-shift * 0.7, -46, 15), ellipse(-shift * 0.7 + 8, -51, 13)), '#ffe9a8']],
  },
  body: fourLegged({ ...body, inFront: [...(body.inFront ?? []), stars] }),
  palette: {
    base: '#4d4494',
    light: '#b5a6f0',
    eye: '#ffe14d',
    horn: '#d9d2ff',
    fin: '#8a5cf0',
    muzzle: '#6a5fb8',
    innerEar: '#8a5cf0',
    magic: '#9a6cf5',
  },
}

/** Shards of ice along the back. */
const iceRidge: BodyPart = (figure, { frontX, hindX, y, palette }) => {
  const layer = figure.layer('spikes', { pivot: [hindX, GROUND] })
  for (const [dx, height, lean] of [
    [44, 40, 4],
    [70, 52, 10],
    [98, 44, 14],
    [122, 30, 16],
  ] as const) {
    // The first row, 44, 40, 4, puts the tip at frontX + 48 and y - 76. A larger lean moves the
    // tip further back while the base stays under x.
    const x = frontX + dx
    const shard = polygon([x - 14, y - 30], [x - 8 + lean, y - 34 - height * 0.7], [x + lean, y - 36 - height], [x + 15, y - 30])
    const facet = polygon([x + 2, y - 20], [x + lean, y - 36 - height], [x + 30, y - 20])
    layer.part(shard, palette.horn ?? palette.light, { marks: [[facet, '#9fd0f7']], shadow: null })
  }
}

/**
 * Its behind list replaces the shared one, so the far wing has to be repeated here with the same
 * numbers. The ridge takes the place of the back spikes, and the near wing still comes from the
 * body's inFront.
 */
const icedragon: Beast = {
  ...dragon,
  head: { ...dragon.head, behind: [iceCrown], onTop: [] },
  body: fourLegged({ ...body, behind: [wing(drawSkinWing, 'wing-far', 34, 36, { lift: 20, size: 1.1 }), iceRidge] }),
  palette: {
    base: '#5fb8f2',
    light: '#e9fbff',
    eye: '#7b4df0',
    horn: '#f4fbff',
    fin: '#b7f0ff',
    muzzle: '#86cdf8',
    innerEar: '#b7f0ff',
    magic: '#7fd4fa',
  },
}

export const dragons = { dragon, nightdragon, icedragon }
