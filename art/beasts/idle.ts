import { type Figure, fitting, type Key, type Layer, lottie, type Moving, moving, type Track } from '../drawing'
import { acted, acts, END, lean, lids, limbs, nod, stars, stretchOf, wayOf } from './acts'

const FRAMES = 72
const SIZE = 400
const GROUND = [200, 368] as const

/** Scale and offset that make the animation stand just like the still picture. */
export function standing(figure: Figure, left: number): { scale: number; position: readonly [number, number] } {
  const { scale, x, y } = fitting(figure, SIZE, SIZE, { margin: 0.04 })
  return { scale: scale * 100, position: [left + x + GROUND[0] * scale, y + GROUND[1] * scale] }
}

const track = (...steps: Key[]): Track => ({ steps })

/** The beast breathes, swings tail and wings, flicks its ears and blinks once. Its acts follow. */
export function idle(figure: Figure, hovers = false): object {
  const { scale, position } = standing(figure, 0)
  const neck = (figure.layers.find(({ name }) => name === 'head') as Layer).pivot
  const [neckX, neckY] = neck
  const half = FRAMES / 2
  const [x, y] = position
  const height = (figure.bounds().height * scale) / 100
  const hover: Track = hovers ? track([0, position], [half, [x, y - 9]], [FRAMES, position]) : position
  return lottie({
    width: SIZE,
    height: SIZE,
    frames: END,
    acts,
    bones: [
      {
        name: 'root',
        pivot: GROUND,
        position: acted(hover, position, wayOf(position, height)),
        rotation: acted(0, 0, lean),
        scale: acted(0, [scale, scale], stretchOf(scale)),
      },
      {
        name: 'body',
        parent: 'root',
        pivot: GROUND,
        scale: hovers ? [100, 100] : track([0, [100, 100]], [half, [101.2, 97.2]], [FRAMES, [100, 100]]),
      },
      {
        name: 'head',
        parent: 'root',
        pivot: neck,
        position: hovers ? neck : track([0, neck], [half + 4, [neckX - 1, neckY + 6]], [FRAMES, neck]),
        rotation: acted(track([0, 0], [half, -1.5], [FRAMES, 0]), 0, nod),
      },
    ],
    layers: [...moving(figure, layer => idleMotion(layer, hovers)), ...stars(figure)],
  })
}

function idleMotion({ name }: Layer, hovers: boolean): Omit<Moving, 'layer'> {
  if (name === 'head-lids') return { bone: 'head', opacity: acted(track([0, 0, 'jump'], [50, 100, 'jump'], [54, 0, 'jump']), 0, lids) }
  if (name === 'head-earL') return { bone: 'head', rotation: flick(-9) }
  if (name === 'head-earR') return { bone: 'head', rotation: flick(9) }
  if (name.startsWith('head')) return { bone: 'head' }
  if (name.startsWith('sparkle')) return { bone: 'root', scale: twinkle(Number(name.slice(-1))) }
  const bone = name.startsWith('leg') && !hovers ? 'root' : 'body'
  const swings = hovers ? hoveringSwings : standingSwings
  const own = name in swings ? swing(...(swings[name] as [number, number])) : 0
  return { bone, rotation: /^(leg|arm)/.test(name) ? acted(own, 0, limbs(name)) : own }
}

/** How far a part swings, and how often. */
const standingSwings: Record<string, [degrees: number, times: number]> = {
  tail: [9, 1],
  'wing-far': [5, 1],
  'wing-near': [-7, 1],
  'arm-far': [4, 1],
  'arm-near': [-3, 1],
  arm: [8, 2],
}
const hoveringSwings: typeof standingSwings = {
  'wing-far': [7, 4],
  'wing-near': [-7, 4],
  'arm-far': [5, 1],
  tail: [6, 1],
  'leg-far': [6, 1],
  'leg-near': [-6, 1],
}

function swing(degrees: number, times: number): Track {
  const period = FRAMES / times
  const turns = Array.from({ length: times }, (_, i): Key[] => [
    [i * period, 0],
    [Math.round((i + 0.25) * period), degrees],
    [Math.round((i + 0.75) * period), -degrees * 0.6],
  ])
  return track(...turns.flat(), [FRAMES, 0])
}

const flick = (degrees: number): Track => track([0, 0], [14, 0], [18, degrees], [23, 0], [FRAMES, 0])

/** Stars that glow one after the other. */
function twinkle(turn: number): Track {
  const start = 6 + turn * 18
  return track([0, [70, 70]], [start, [70, 70]], [start + 8, [125, 125]], [start + 18, [70, 70]], [FRAMES, [70, 70]])
}
