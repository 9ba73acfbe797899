import { ellipse, Figure, type Key, type Layer, lottie, type Motion, moving } from '../../drawing'
import { standing } from '../idle'
import type { Palette } from '../kind'
import { moves, type Strike } from './moves'
import { APART, CONTACT, FRAMES, HEIGHT, type Scene, WIDTH } from './scene'

export type { Strike }

const GROUND = [200, 368] as const
/** Where the battle draws the shadow of a waiting beast. */
const SHADOW_Y = 381
/** How long it takes to cross over. */
const DASH = 5

/**
 * The beast stands in the middle, strikes at the left end and comes back. `hit` tells when the blow lands, as a share of
 * the length. The first and the last frame show it standing. The shapes of the beast itself are those of `drawnIn`.
 */
export function strike(figure: Figure, drawnIn: string, kind: Strike, hit: number, palette: Palette): object {
  const pivotOf = (part: string) => figure.layers.find(({ name }) => name === part)?.pivot
  const chin = pivotOf('head') ?? GROUND
  const { scale, position } = standing(figure, (WIDTH - HEIGHT) / 2)
  const [x, y] = position
  const blow = Math.round(FRAMES * hit)
  const leave = blow + Math.max(4, Math.round((FRAMES - blow) * 0.36))
  const front = x + ((figure.bounds().x - GROUND[0]) * scale) / 100
  // No head may rise over the bars of life.
  const room = HEIGHT * 0.95 - (figure.bounds().height * scale) / 100
  const scene: Scene = {
    ready: Math.round(Math.min(6, blow * 0.35)),
    go: blow - DASH,
    blow,
    leave,
    at: (way, up = 0) => [x - (front - CONTACT) * way, y - Math.min(up, room), Math.max(0, way) * 100],
    stretch: (width, height) => [scale * width, scale * height],
    mouth: [x + ((chin[0] - 110 - GROUND[0]) * scale) / 100, y + ((chin[1] - 6 - GROUND[1]) * scale) / 100],
    palette,
  }
  const { way, stretch = scene.stretch(1, 1), lean = 0, hinge = GROUND[0], head = 0, neck = 0, part, effects } = moves[kind](scene)
  const motionOf = ({ name }: Layer): Motion & { bone: string } => {
    if (name === 'head-lids') return { bone: 'head', opacity: 0 }
    if (name === 'neck') return { bone: 'neck' }
    return { bone: name.startsWith('head') ? 'head' : 'body', rotation: part(name) }
  }
  // However high the beast leaps, its shadow stays on the ground.
  const ground = (way as { steps: readonly Key[] }).steps.map(([frame, at, pace]): Key => {
    const [x = 0, , share = 0] = at as readonly number[]
    return [frame, [x, SHADOW_Y, share], pace]
  })
  const shadow = new Figure().layer('shadow', { pivot: [0, 0] }).fill(ellipse(0, 0, 205, 24), '#2f3f4f', 0.25)
  return lottie({
    width: WIDTH,
    height: HEIGHT,
    frames: FRAMES,
    drawnIn,
    reach: APART,
    bones: [
      { name: 'root', pivot: GROUND, position: way, scale: stretch },
      { name: 'body', parent: 'root', pivot: [hinge, GROUND[1]], rotation: lean },
      { name: 'neck', parent: 'body', pivot: pivotOf('neck') ?? chin, rotation: neck },
      { name: 'head', parent: 'neck', pivot: chin, rotation: head },
    ],
    layers: [
      { layer: shadow, position: { steps: ground } },
      ...moving(figure, layer => ({ ...motionOf(layer), borrowed: true })),
      ...effects,
    ],
  })
}
