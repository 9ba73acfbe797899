import { curve, Figure, type Layer, lottie, type Moving, moving, type Track } from '../drawing'
import { headPivot, standing } from './idle'

const FRAMES = 60
const WIDTH = 1360
const HEIGHT = 400
const GROUND = [200, 368] as const
/** How far it is from where the beast stands to where it hits. */
const REACH = 900

/** The beast stands at the right end, leaps to the left one, hits and hops back. `hit` is the moment as a share of the length. */
export function strike(figure: Figure, hit: number): object {
  const { scale: size, position } = standing(figure, WIDTH - HEIGHT)
  const [x, y] = position
  const neck = headPivot(figure)
  const blow = Math.round(FRAMES * hit)
  const crouch = Math.round(blow * 0.45)
  const there = x - REACH
  const back = blow + 7
  const scale = (wide: number, high: number) => [size * wide, size * high]
  const root = {
    position: {
      steps: [
        [0, position],
        [crouch, [x + 14, y]],
        [Math.round((crouch + blow) / 2), [(x + there) / 2, y - 70]],
        [blow, [there, y]],
        [back, [there + 20, y]],
        [Math.round((back + FRAMES) / 2), [(x + there) / 2, y - 50]],
        [FRAMES, position],
      ],
    },
    scale: {
      steps: [
        [0, scale(1, 1)],
        [crouch, scale(1.07, 0.9)],
        [blow - 2, scale(1.08, 0.95)],
        [blow + 3, scale(0.93, 1.05)],
        [Math.min(blow + 12, FRAMES - 1), scale(1, 1)],
        [FRAMES, scale(1, 1)],
      ],
    },
    rotation: turn([0, 0], [crouch, 4], [blow, -9], [back, 0], [FRAMES, 0]),
  } as const
  const flight = Math.round((crouch + blow) / 2)
  const motions: Record<string, Track> = {
    tail: turn([0, 0], [crouch, 14], [blow, -12], [FRAMES, 0]),
    wing: turn([0, 0], [crouch, -16], [blow, 22], [FRAMES, 0]),
    far: turn([0, 0], [crouch, 0], [flight, 24], [blow, 0], [FRAMES, 0]),
    near: turn([0, 0], [crouch, 0], [flight, -22], [blow, 0], [FRAMES, 0]),
  }
  const motionOf = ({ name }: Layer): Omit<Moving, 'layer'> => {
    if (name === 'head-lids') return { bone: 'head', opacity: 0 }
    if (name.startsWith('head')) return { bone: 'head' }
    if (name === 'tail') return { bone: 'body', rotation: motions.tail }
    if (name.startsWith('wing')) return { bone: 'body', rotation: motions.wing }
    if (name.startsWith('leg')) return { bone: 'body', rotation: /far$/i.test(name) ? motions.far : motions.near }
    return { bone: 'body' }
  }
  return lottie({
    width: WIDTH,
    height: HEIGHT,
    frames: FRAMES,
    bones: [
      { name: 'root', pivot: GROUND, ...root },
      { name: 'body', parent: 'root', pivot: GROUND },
      { name: 'head', parent: 'root', pivot: neck, rotation: turn([0, 0], [crouch, 12], [blow, -14], [blow + 8, 0], [FRAMES, 0]) },
    ],
    layers: [...moving(figure, motionOf), ...burst(there - 190, 190, blow)],
  })
}

const turn = (...steps: [frame: number, degrees: number][]): Track => ({ steps })

function burst(x: number, y: number, blow: number): Moving[] {
  const star = (long: number, short: number) =>
    curve(
      Array.from({ length: 16 }, (_, i) => {
        const angle = (i / 16) * Math.PI * 2
        const reach = i % 2 ? short : long
        return [Math.cos(angle) * reach, Math.sin(angle) * reach, 1] as const
      }),
    )
  const layer = new Figure().layer('burst', { pivot: [0, 0] })
  layer.inked(star(86, 38), '#ffcf3f').fill(star(48, 22), '#fffdf4')
  const scale: Track = {
    steps: [
      [0, [0, 0]],
      [blow - 1, [20, 20]],
      [blow + 3, [115, 115]],
      [blow + 8, [130, 130]],
      [FRAMES, [130, 130]],
    ],
  }
  return [
    {
      layer,
      position: [x, y],
      scale,
      opacity: {
        steps: [
          [0, 0, 'jump'],
          [blow - 1, 100, 'jump'],
          [blow + 7, 0, 'jump'],
          [FRAMES, 0],
        ],
      },
    },
  ]
}
