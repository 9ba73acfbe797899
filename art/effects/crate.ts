import { drawEye, ellipse, Figure, ink, type Key, type Layer, lottie, polygon, rectangle, shaded, stroke, type Track } from '../drawing'

const wood = '#c98a4b'
const beam = '#dba268'
const FRAMES = 60
const LANDS = 6
const EYES = 17
const GROUND = [200, 380] as const

const steps = (...keys: Key[]): Track => ({ steps: keys })

function box(on: Layer): void {
  on.part(rectangle(70, 128, 260, 252, 8), wood, { shadow: [16, 14] })
  for (const y of [212, 264, 318]) on.line(stroke([92, y], [308, y]), 4, shaded(wood, 0.35))
  for (const x of [74, 286]) on.part(rectangle(x, 130, 40, 250, 6), beam, { shadow: [6, 6] })
  on.part(rectangle(52, 96, 296, 46, 12), beam, { shadow: [8, 10] })
  for (const x of [94, 306]) for (const y of [164, 352]) on.fill(ellipse(x, y, 6), ink)
  on.fill(rectangle(124, 166, 152, 74, 26), ink)
}

function eyes(on: Layer): void {
  for (const side of [-1, 1] as const)
    drawEye(on, { x: 200 + side * 32, y: 206, radiusX: 20, radiusY: 22, colour: '#ffb02e', side, slant: 0.3, look: 0 })
}

/** A crate falls on the ground, and whoever is in it makes it rumble. */
export function crate(): object {
  const figure = new Figure()
  const layer = (name: string, draw: (on: Layer) => void, pivot: readonly [number, number] = GROUND) => {
    const made = figure.layer(name, { pivot })
    draw(made)
    return made
  }
  const rumble = Array.from({ length: 12 }, (_, i): Key => [EYES - 3 + i * 2, (i % 2 ? 2.6 : -2.6) * (1 - i / 14), 'even'])
  const dust = [-1, 1].map(side => ({
    layer: layer(
      `dust-${side}`,
      on => on.inked(polygon([-50, 0], [-38, -22], [-10, -34], [22, -30], [44, -14], [50, 0]), '#f4ead2', 5),
      [0, 0],
    ),
    position: steps([0, [200 + side * 100, 384], 'jump'], [LANDS, [200 + side * 100, 384], 'slow'], [LANDS + 10, [200 + side * 190, 384]]),
    scale: steps([0, [20, 20], 'jump'], [LANDS, [20, 20], 'slow'], [LANDS + 5, [100, 100]], [LANDS + 12, [110, 30]]),
    opacity: steps([0, 0, 'jump'], [LANDS, 100, 'jump'], [LANDS + 12, 0, 'jump'], [FRAMES, 0]),
  }))
  return lottie({
    width: 400,
    height: 400,
    frames: FRAMES,
    bones: [
      {
        name: 'crate',
        pivot: GROUND,
        position: steps([0, [200, -60], 'fast'], [LANDS, GROUND]),
        rotation: steps([0, 5], [LANDS, 0], [EYES - 5, 0], ...rumble, [EYES + 22, 0]),
        scale: steps([0, [92, 108]], [LANDS, [96, 104]], [LANDS + 2, [110, 82]], [LANDS + 5, [97, 104]], [LANDS + 8, [100, 100]]),
      },
    ],
    layers: [
      { layer: layer('crate', box), bone: 'crate' },
      {
        layer: layer('eyes', eyes, [200, 206]),
        bone: 'crate',
        scale: steps([EYES, [100, 10]], [EYES + 3, [100, 100]], [44, [100, 100]], [46, [100, 10]], [48, [100, 100]]),
        opacity: steps([0, 0, 'jump'], [EYES, 100, 'jump'], [FRAMES, 100]),
      },
      ...dust,
    ],
  })
}
