import {
  curve,
  ellipse,
  Figure,
  ink,
  type Layer,
  lottie,
  type Moving,
  mix,
  polygon,
  rectangle,
  type Shape,
  stroke,
  type Track,
  unite,
} from '../drawing'
import { star } from '../ui/tools'

const violet = '#7b4fe0'
const metal = '#ffcf5a'

const heartShape = (x: number, y: number, size: number): Shape =>
  curve(
    (
      [
        [0, -30, 1],
        [16, -50],
        [40, -50],
        [56, -28],
        [50, 0],
        [28, 28],
        [0, 52, 1],
        [-28, 28],
        [-50, 0],
        [-56, -28],
        [-40, -50],
        [-16, -50],
      ] as const
    ).map(([dx, dy, corner]) => [x + dx * size, y + dy * size, corner] as const),
  )

/** A large heart rises and fades; two small ones follow. */
export function heart(): object {
  const figure = new Figure()
  const rising = (name: string, x: number, size: number, start: number, sway: number): Moving => {
    const layer = figure.layer(name, { pivot: [x, 400] })
    layer
      .part(heartShape(x, 400, size), '#ee4b5a', { shadow: [9 * size, 9 * size] })
      .fill(ellipse(x - 30 * size, 400 - 30 * size, 10 * size, 6 * size, -40), '#ffffff', 0.85)
    return {
      layer,
      position: {
        steps: [
          [start, [x, 400], 'slow'],
          [start + 18, [x + sway, 300], 'even'],
          [start + 34, [x - sway, 190], 'even'],
          [start + 45, [x, 120]],
        ],
      },
      scale: {
        steps: [
          [0, [0, 0], 'jump'],
          [start, [0, 0], 'fast'],
          [start + 8, [118, 118]],
          [start + 13, [96, 96]],
          [start + 18, [100, 100]],
        ],
      },
      opacity: {
        steps: [
          [0, 100],
          [start + 32, 100, 'even'],
          [start + 45, 0],
        ],
      },
    }
  }
  const layers = [rising('heart-left', 70, 0.5, 8, 12), rising('heart-right', 232, 0.42, 12, -12), rising('heart', 150, 1.25, 1, 9)]
  return lottie({ width: 300, height: 500, frames: 57, bones: [], layers })
}

const OPENS = 27

function chestBody(layer: Layer, violet: string): void {
  const bands = [92, 268].map(x => [rectangle(x, 200, 40, 200), metal] as const)
  layer.part(rectangle(50, 214, 300, 150, 22), violet, { marks: bands, shadow: [20, 18] })
  layer.line(stroke([146, 300], [254, 300]), 7, mix(violet, ink, 0.3))
}

function closedLid(layer: Layer, violet: string): void {
  const bands = [92, 268].map(x => [rectangle(x, 60, 40, 170), metal] as const)
  layer.part(
    curve([
      [44, 220, 1],
      [46, 146],
      [100, 100],
      [200, 90],
      [300, 100],
      [354, 146],
      [356, 220, 1],
    ]),
    mix(violet, '#ffffff', 0.14),
    { marks: bands, shadow: [16, 12] },
  )
  layer.part(rectangle(34, 204, 332, 34, 12), metal, { shadow: [0, 12] })
}

function lock(layer: Layer): void {
  layer.part(rectangle(160, 186, 80, 86, 22), metal, { shadow: [10, 12] })
  layer.fill(unite(ellipse(200, 222, 13), polygon([193, 222], [207, 222], [214, 252], [186, 252])), ink)
}

function openLid(layer: Layer, violet: string): void {
  layer.part(
    curve([
      [50, 216, 1],
      [56, 110],
      [110, 70],
      [200, 62],
      [290, 70],
      [344, 110],
      [350, 216, 1],
    ]),
    mix(violet, ink, 0.4),
    { shadow: null },
  )
  layer.part(
    curve([
      [76, 216, 1],
      [82, 126],
      [124, 96],
      [200, 90],
      [276, 96],
      [318, 126],
      [324, 216, 1],
    ]),
    mix(violet, ink, 0.62),
    { outline: 3, shadow: null, rim: 0 },
  )
  layer.fill(ellipse(200, 212, 122, 30), '#fff3a8').fill(ellipse(200, 214, 84, 20), '#ffffff')
}

const appears = (frame: number): Track => ({
  steps: [
    [0, 0, 'jump'],
    [frame, 100, 'jump'],
    [frame + 1, 100],
  ],
})
const disappears = (frame: number): Track => ({
  steps: [
    [0, 100, 'jump'],
    [frame, 0, 'jump'],
    [frame + 1, 0],
  ],
})

export const superChest = (): object => chest(violet)
/** The common one, of wood. */
export const treasureChest = (): object => chest('#b06a34')

/** It trembles, springs open and shines. What was in it is shown by the game. */
function chest(color: string): object {
  const figure = new Figure()
  const layer = (name: string, draw: (layer: Layer) => void, pivot: readonly [number, number] = [200, 364]) => {
    const made = figure.layer(name, { pivot })
    draw(made)
    return made
  }
  const pop: Track = {
    steps: [
      [0, [76, 76]],
      [OPENS - 4, [80.6, 68.4], 'fast'],
      [OPENS + 2, [71.4, 85.1], 'slow'],
      [OPENS + 8, [77.5, 73.7]],
      [OPENS + 13, [76, 76]],
    ],
  }
  const tremble: Track = {
    steps: [
      [0, 0],
      [5, -3],
      [9, 3],
      [13, -4],
      [17, 4],
      [20, -5],
      [23, 5],
      [OPENS, 0],
    ],
  }
  const light = layer('light', on => on.fill(star(200, 205, 196, { points: 14, inner: 0.62, tips: 'sharp' }), '#fff0a0'), [200, 205])
  const layers: Moving[] = [
    {
      layer: light,
      scale: {
        steps: [
          [OPENS, [0, 0], 'slow'],
          [OPENS + 12, [100, 100], 'even'],
          [60, [104, 104]],
        ],
      },
      rotation: {
        steps: [
          [OPENS, 0, 'even'],
          [60, 25],
        ],
      },
      opacity: appears(OPENS),
    },
    { layer: layer('lid-open', on => openLid(on, color)), bone: 'chest', opacity: appears(OPENS) },
    { layer: layer('body', on => chestBody(on, color)), bone: 'chest' },
    { layer: layer('lid', on => closedLid(on, color)), bone: 'chest', opacity: disappears(OPENS) },
    { layer: layer('lock', lock), bone: 'chest', opacity: disappears(OPENS) },
    {
      layer: layer('rim', on => on.part(rectangle(34, 204, 332, 34, 12), metal, { shadow: [0, 12] })),
      bone: 'chest',
      opacity: appears(OPENS),
    },
  ]
  return lottie({
    width: 400,
    height: 400,
    frames: 60,
    bones: [{ name: 'chest', pivot: [200, 364], scale: pop, rotation: tremble }],
    layers,
  })
}
