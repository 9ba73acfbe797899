import { type Figure, fitting, type Layer, lottie, type Moving, moving, type Track } from '../drawing'

const FRAMES = 72
const SIZE = 400
const GROUND = [200, 368] as const

/** Scale and offset that make the animation stand just like the still picture. */
export function standing(figure: Figure, left: number): { scale: number; position: readonly [number, number] } {
  const { scale, x, y } = fitting(figure, SIZE, SIZE, { margin: 0.04 })
  return { scale: scale * 100, position: [left + x + GROUND[0] * scale, y + GROUND[1] * scale] }
}

export const headPivot = (figure: Figure) => (figure.layers.find(({ name }) => name === 'head') as Layer).pivot

/** The beast breathes, swings tail and wings, flicks its ears and blinks once. */
export function idle(figure: Figure): object {
  const { scale, position } = standing(figure, 0)
  const neck = headPivot(figure)
  const [neckX, neckY] = neck
  const half = FRAMES / 2
  const breath: Track = {
    steps: [
      [0, [100, 100]],
      [half, [101.2, 97.2]],
      [FRAMES, [100, 100]],
    ],
  }
  const nod: Track = {
    steps: [
      [0, neck],
      [half + 4, [neckX - 1, neckY + 6]],
      [FRAMES, neck],
    ],
  }
  const tilt: Track = {
    steps: [
      [0, 0],
      [half, -1.5],
      [FRAMES, 0],
    ],
  }
  return lottie({
    width: SIZE,
    height: SIZE,
    frames: FRAMES,
    bones: [
      { name: 'root', pivot: GROUND, position, scale: [scale, scale] },
      { name: 'body', parent: 'root', pivot: GROUND, scale: breath },
      { name: 'head', parent: 'root', pivot: neck, position: nod, rotation: tilt },
    ],
    layers: moving(figure, idleMotion),
  })
}

function idleMotion({ name }: Layer): Omit<Moving, 'layer'> {
  if (name === 'head-lids')
    return {
      bone: 'head',
      opacity: {
        steps: [
          [0, 0, 'jump'],
          [50, 100, 'jump'],
          [54, 0, 'jump'],
          [FRAMES, 0],
        ],
      },
    }
  if (name === 'head-earL') return { bone: 'head', rotation: flick(-9) }
  if (name === 'head-earR') return { bone: 'head', rotation: flick(9) }
  if (name.startsWith('head')) return { bone: 'head' }
  if (name === 'tail') return { bone: 'body', rotation: swing(9) }
  if (name === 'wing-far') return { bone: 'body', rotation: swing(5) }
  if (name === 'wing-near') return { bone: 'body', rotation: swing(-7) }
  return { bone: name.startsWith('leg') ? 'root' : 'body' }
}

const swing = (degrees: number): Track => ({
  steps: [
    [0, 0],
    [FRAMES / 4, degrees],
    [FRAMES / 2, 0],
    [(FRAMES * 3) / 4, -degrees * 0.6],
    [FRAMES, 0],
  ],
})

const flick = (degrees: number): Track => ({
  steps: [
    [0, 0],
    [14, 0],
    [18, degrees],
    [23, 0],
    [FRAMES, 0],
  ],
})
