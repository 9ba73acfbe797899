import { curve, ellipse, Figure, type Layer, lottie, type Moving, mix, turned } from '../drawing'
import { star } from '../ui/tools'

const FRAMES = 90
const middle = [100, 100] as const

type Aura = { glow: string; wisp: string; spark: string; tongues: number }

/** Common, rare and legendary spirits: the rarer, the more flames. */
export const auras: readonly Aura[] = [
  { glow: '#3fa7f5', wisp: '#8fe0ff', spark: '#ffffff', tongues: 7 },
  { glow: '#7b55ee', wisp: '#c9a6ff', spark: '#ffe9ff', tongues: 9 },
  { glow: '#e5483f', wisp: '#ffc83d', spark: '#fff6c8', tongues: 11 },
]

const tongue = () =>
  curve([
    [80, 40],
    [88, 20],
    [84, 6, 1],
    [104, 16],
    [118, 34],
    [120, 46],
    [100, 52],
  ])
const disc = () => ellipse(100, 100, 68)
const ray = () => star(100, 100, 62, { points: 10, inner: 0.72, tips: 'sharp' })

/** The wreath as it stands still, around the middle of a picture. */
export function wreath(on: Layer, { glow, wisp, tongues }: Aura): void {
  for (let i = 0; i < tongues; i++) on.fill(turned(tongue(), (i * 360) / tongues, ...middle), i % 2 ? wisp : mix(wisp, glow, 0.35))
  on.fill(disc(), glow).fill(ray(), mix(glow, '#ffffff', 0.22))
}

/** A wreath of flames that flickers without end behind a beast's face. */
function spirit({ glow, wisp, spark, tongues }: Aura): object {
  const figure = new Figure()
  const flames = Array.from({ length: tongues }, (_, i): Moving => {
    const layer = figure.layer(`flame-${i}`, { pivot: middle })
    layer.fill(turned(tongue(), (i * 360) / tongues, ...middle), i % 2 ? wisp : mix(wisp, glow, 0.35))
    const beat = (i * 23) % 30
    return {
      layer,
      scale: {
        steps: [
          [0, [94, 94]],
          [15 + beat, [108, 108]],
          [45 + Math.round(beat / 2), [92, 92]],
          [76, [104, 104]],
          [FRAMES, [94, 94]],
        ],
      },
      rotation: {
        steps: [
          [0, 0, 'even'],
          [FRAMES, (360 / tongues) * 2],
        ],
      },
    }
  })
  const back = figure.layer('disc', { pivot: middle })
  back.part(disc(), glow, { outline: 0, shadow: [8, 9] })
  const rays = figure.layer('rays', { pivot: middle })
  rays.fill(ray(), mix(glow, '#ffffff', 0.22))
  const sparks = Array.from({ length: 5 }, (_, i): Moving => {
    const layer = figure.layer(`spark-${i}`, { pivot: middle })
    const angle = i * 72
    layer.fill(turned(star(100, 16, 7, { points: 4, inner: 0.35, tips: 'curved' }), angle, ...middle), spark)
    const start = i * 14
    return {
      layer,
      rotation: {
        steps: [
          [0, 0, 'even'],
          [FRAMES, -72],
        ],
      },
      opacity: {
        steps: [
          [0, 0],
          [start + 8, 100],
          [start + 26, 0],
          [FRAMES, 0],
        ],
      },
    }
  })
  const layers: Moving[] = [
    ...flames,
    { layer: back },
    {
      layer: rays,
      rotation: {
        steps: [
          [0, 0, 'even'],
          [FRAMES, 36],
        ],
      },
    },
    ...sparks,
  ]
  return lottie({ width: 200, height: 200, frames: FRAMES, bones: [], layers })
}

export const spirits = auras.map(aura => () => spirit(aura))
