import { curve } from '../../drawing'
import { type BodyPart, fourLegged } from '../fourLegged'
import { dragonHorns, foreheadSpikes } from '../horns'
import type { Beast } from '../kind'
import { drawSkinWing, wing } from '../wings'

const backSpikes: BodyPart = (figure, { frontX, hindX, y, palette }) => {
  const layer = figure.layer('spikes', { pivot: [hindX, 368] })
  for (let i = 0; i < 4; i++) {
    const x = frontX + 40 + i * 26
    const top = y - 40 - Math.abs(i - 1.5) * 3
    const spike = curve([
      [x - 13, top + 10],
      [x + 5, top - 24, 1],
      [x + 14, top + 10],
    ])
    layer.part(spike, palette.fin ?? palette.light, { shadow: [4, 3] })
  }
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
  body: fourLegged({
    tail: 'dragon',
    legWidth: 25,
    chest: 62,
    rump: 56,
    length: 0.86,
    frontX: 172,
    behind: [wing(drawSkinWing, 'wing-far', 34, 36, { lift: 20, size: 1.1 }), backSpikes],
    inFront: [wing(drawSkinWing, 'wing-near', 62, 26, { size: 1.12 })],
  }),
  strike: 'fire',
}

const nightdragon: Beast = {
  ...dragon,
  palette: {
    base: '#4d4494',
    light: '#b5a6f0',
    eye: '#ffe14d',
    horn: '#d9d2ff',
    fin: '#8a5cf0',
    muzzle: '#6a5fb8',
    innerEar: '#8a5cf0',
  },
}

const icedragon: Beast = {
  ...dragon,
  palette: {
    base: '#5fb8f2',
    light: '#e9fbff',
    eye: '#7b4df0',
    horn: '#f4fbff',
    fin: '#b7f0ff',
    muzzle: '#86cdf8',
    innerEar: '#b7f0ff',
  },
}

export const dragons = { dragon, nightdragon, icedragon }
