import { type Figure, type Key, type Layer, lottie, type Motion, type Moving, moving, type Track } from '../drawing'
import { standing } from './idle'
import type { Palette } from './kind'
import { bite, breath, burst, claws, magic } from './strikeEffects'

export type Strike = 'pounce' | 'bite' | 'charge' | 'smash' | 'punch' | 'kick' | 'dive' | 'breath' | 'spell'

const FRAMES = 60
const WIDTH = 1360
const HEIGHT = 400
const GROUND = [200, 368] as const
/** How far it goes to hit. The opponent stands beyond the left end of the stage on wide screens, a little within on others. */
const REACH = 370
/** Where the blow is seen to land. */
const TARGET_X = 118

/** The frames on which a strike turns, and where things are on its stage. */
type Scene = {
  /** Ready to go, the blow, on the way back. */
  ready: number
  blow: number
  leave: number
  /** The feet after so much of the way, so high above the ground. */
  at: (way: number, up?: number) => readonly [number, number]
  /** The beast's size, stretched in width and height. */
  stretch: (width: number, height: number) => readonly [number, number]
  mouth: readonly [number, number]
  palette: Palette
}

/** How the whole beast, its head and its limbs move, and what flies and bursts. */
type Choreography = {
  way: Track
  stretch?: Track
  lean?: Track
  /** Where it touches the ground when it leans; the middle of the body unless stated. */
  hinge?: number
  head?: Track
  part: (name: string) => Track | undefined
  effects: Moving[]
}

/**
 * The beast stands in the middle, strikes at the left end and comes back. `hit` tells when the blow lands, as a share of
 * the length. The first and the last frame show it standing.
 */
export function strike(figure: Figure, kind: Strike, hit: number, palette: Palette): object {
  const neck = (figure.layers.find(({ name }) => name === 'head') as Layer).pivot
  const { scale, position } = standing(figure, (WIDTH - HEIGHT) / 2)
  const [x, y] = position
  const blow = Math.round(FRAMES * hit)
  const leave = blow + Math.max(4, Math.round((FRAMES - blow) * 0.22))
  // Nothing may rise above the stage, where a phone would cut it off.
  const room = HEIGHT * 0.95 - (figure.bounds().height * scale) / 100
  const scene: Scene = {
    ready: Math.round(blow * 0.45),
    blow,
    leave,
    at: (way, up = 0) => [x - REACH * way, y - Math.min(up, room)],
    stretch: (width, height) => [scale * width, scale * height],
    mouth: [x + ((neck[0] - 110 - GROUND[0]) * scale) / 100, y + ((neck[1] - 6 - GROUND[1]) * scale) / 100],
    palette,
  }
  const { way, stretch = scene.stretch(1, 1), lean = 0, hinge = GROUND[0], head = 0, part, effects } = strikes[kind](scene)
  const motionOf = ({ name }: Layer): Motion & { bone: string } => {
    if (name === 'head-lids') return { bone: 'head', opacity: 0 }
    return { bone: name.startsWith('head') ? 'head' : 'body', rotation: part(name) }
  }
  return lottie({
    width: WIDTH,
    height: HEIGHT,
    frames: FRAMES,
    bones: [
      { name: 'root', pivot: GROUND, position: way, scale: stretch },
      { name: 'body', parent: 'root', pivot: [hinge, GROUND[1]], rotation: lean },
      { name: 'head', parent: 'body', pivot: neck, rotation: head },
    ],
    layers: [...moving(figure, motionOf), ...effects],
  })
}

const track = (...steps: Key[]): Track => ({ steps })

/** Turns, counted clockwise: a raised head or a lifted front leg is above 0. Starts and ends at rest. */
const turns = (...steps: Key[]): Track => track([0, 0], ...steps, [FRAMES, 0])

/** Legs that swing to and fro while the beast runs. */
function strides(from: number, to: number, count: number, degrees: number): Key[] {
  const steps = Array.from(
    { length: count },
    (_, i): Key => [Math.round(from + ((i + 0.5) / count) * (to - from)), i % 2 ? -degrees : degrees],
  )
  return [[from, 0], ...steps, [to, 0]]
}

type Travel = { height?: number; hops?: number; pace?: 'even' | 'faster' | 'slower' }

/** The way from one place to another in one or several bows, as many small steps. The key before it must be "even". */
function travel(
  { at }: Scene,
  from: number,
  to: number,
  start: number,
  end: number,
  { height = 0, hops = 1, pace = 'even' }: Travel = {},
): Key[] {
  const power = { even: 1, faster: 1.7, slower: 0.6 }[pace]
  const steps = Math.max(1, Math.round((to - from) / 2))
  return Array.from({ length: steps }, (_, i): Key => {
    const time = (i + 1) / steps
    const up = height * Math.abs(Math.sin(Math.PI * hops * time))
    const last = i === steps - 1
    return [Math.round(from + (to - from) * time), at(start + (end - start) * time ** power, last ? 0 : up), last ? 'soft' : 'even']
  })
}

const isFar = (name: string) => /far$/i.test(name)

/** Running legs, and a tail and wings that follow. */
const running =
  ({ ready, blow, leave }: Scene, special: (name: string) => Track | undefined = () => undefined) =>
  (name: string): Track | undefined => {
    const own = special(name)
    if (own) return own
    if (name.startsWith('leg')) {
      const swing = name.includes('hind') === isFar(name) ? 24 : -24
      return turns(...strides(ready, blow, 4, swing), ...strides(leave, FRAMES - 1, 3, -swing))
    }
    if (name === 'tail') return turns([ready, 12], [blow, -12], [leave, 6])
    if (name.startsWith('wing')) return turns([ready, -14], [blow, 18], [leave, -6])
    return undefined
  }

const strikes: Record<Strike, (scene: Scene) => Choreography> = {
  /** A crouch, one great leap, three claws. */
  pounce: scene => {
    const { ready, blow, leave, at, stretch } = scene
    const flight = Math.round((ready + blow) / 2)
    return {
      way: track(
        [0, at(0)],
        [ready, at(-0.06), 'even'],
        ...travel(scene, ready, blow, -0.06, 1, { height: 130 }),
        [leave, at(0.98), 'even'],
        ...travel(scene, leave, FRAMES, 0.98, 0, { height: 44, hops: 2 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(1.1, 0.82)],
        [flight, stretch(1.12, 0.96)],
        [blow, stretch(0.92, 1.05)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, -3], [flight, 14], [blow, -10], [leave, 0]),
      head: turns([ready, 10], [blow, -12], [leave, 0]),
      part: running(scene, name => {
        if (name.startsWith('leg-front')) return turns([ready, 0], [flight, 62], [blow, -14], [leave, 0])
        if (name.startsWith('leg-hind')) return turns([ready, 0], [flight, -40], [blow, 10], [leave, 0])
        return undefined
      }),
      effects: claws([TARGET_X, HEIGHT - 190 - 12], blow, FRAMES),
    }
  },

  /** A low run, then the jaws snap. */
  bite: scene => {
    const { ready, blow, leave, at, stretch } = scene
    return {
      way: track(
        [0, at(0)],
        [ready, at(-0.08), 'even'],
        ...travel(scene, ready, blow, -0.08, 1, { height: 22, hops: 2, pace: 'faster' }),
        [leave, at(0.95), 'even'],
        ...travel(scene, leave, FRAMES, 0.95, 0, { height: 30, hops: 3 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(0.95, 0.97)],
        [blow - 2, stretch(1.14, 0.94)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      head: turns([ready, 14], [blow - 3, 20], [blow, -16], [leave, 4]),
      part: running(scene),
      effects: bite([TARGET_X, HEIGHT - 170 - 12], blow, FRAMES),
    }
  },

  /** Scrapes the ground, runs with lowered head and tosses it up. */
  charge: scene => {
    const { ready, blow, leave, at, stretch } = scene
    const scrape = Math.round(ready / 2)
    return {
      way: track(
        [0, at(0)],
        [scrape, at(-0.06)],
        [ready, at(-0.12), 'even'],
        ...travel(scene, ready, blow, -0.12, 1, { height: 9, hops: 4, pace: 'faster' }),
        [leave, at(0.94), 'even'],
        ...travel(scene, leave, FRAMES, 0.94, 0, { height: 16, hops: 3 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(1.04, 0.95)],
        [blow, stretch(0.94, 1.05)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, -5], [blow - 2, -8], [blow + 2, 10], [leave + 2, 0]),
      head: turns([ready, -16], [blow - 2, -20], [blow + 2, 24], [leave + 2, 0]),
      part: running(scene, name =>
        name === 'leg-frontNear'
          ? turns([scrape, 30], [scrape + 2, -14], ...strides(ready, blow, 4, 24), ...strides(leave, FRAMES - 1, 3, 24))
          : undefined,
      ),
      effects: burst([TARGET_X, HEIGHT - 200 - 12], blow, FRAMES),
    }
  },

  /** Rises and drops its whole weight on two paws. */
  smash: scene => {
    const { ready, blow, leave, at, stretch } = scene
    const up = blow - 4
    return {
      way: track(
        [0, at(0), 'even'],
        ...travel(scene, 0, up, 0, 0.92, { height: 26, hops: 2 }),
        [blow, at(0.98)],
        [leave, at(0.96), 'even'],
        ...travel(scene, leave, FRAMES, 0.96, 0, { height: 24, hops: 3 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [up, stretch(1, 1)],
        [blow, stretch(1.08, 0.9)],
        [leave + 1, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, 4], [up, 8, 'fast'], [blow, 0]),
      hinge: 310,
      head: turns([up, 10], [blow, -12], [leave, 0]),
      part: running(scene, name =>
        name.startsWith('leg-front') ? turns([ready, 10], [up, isFar(name) ? 86 : 70, 'fast'], [blow, 12], [leave, 0]) : undefined,
      ),
      effects: burst([TARGET_X, HEIGHT - 110 - 12], blow, FRAMES),
    }
  },

  /** Two heavy steps and a swing of the raised fist. */
  punch: scene => {
    const { ready, blow, leave, at, stretch } = scene
    const step = Math.round((ready + blow) / 2)
    return {
      way: track(
        [0, at(0), 'even'],
        ...travel(scene, 0, blow, 0, 0.98, { height: 44, hops: 3 }),
        [leave, at(0.96), 'even'],
        ...travel(scene, leave, FRAMES, 0.96, 0, { height: 36, hops: 3 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(1.05, 0.94)],
        [step, stretch(0.97, 1.05)],
        [blow, stretch(1.06, 0.94)],
        [leave + 1, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, 6], [step, 12, 'fast'], [blow, -14], [leave, 0]),
      part: running(scene, name => {
        if (name === 'arm-far') return turns([ready, 20], [step + 1, 48, 'fast'], [blow, -62], [leave, -40])
        if (name === 'arm-near') return turns([ready, -10], [step, 16], [blow, -26], [leave, 0])
        return undefined
      }),
      effects: burst([TARGET_X, HEIGHT - 170 - 12], blow, FRAMES),
    }
  },

  /** Gallops, rears and comes down with the front hooves. */
  kick: scene => {
    const { ready, blow, leave, at, stretch } = scene
    const up = blow - 5
    return {
      way: track(
        [0, at(0), 'even'],
        ...travel(scene, 0, up, 0, 0.86, { height: 22, hops: 2, pace: 'faster' }),
        [blow, at(0.96)],
        [leave, at(0.94), 'even'],
        ...travel(scene, leave, FRAMES, 0.94, 0, { height: 26, hops: 3 }),
      ),
      stretch: track([0, stretch(1, 1)], [up, stretch(1, 1)], [blow, stretch(1.05, 0.95)], [leave, stretch(1, 1)], [FRAMES, stretch(1, 1)]),
      lean: turns([ready, 0], [up, 24, 'fast'], [blow, 0]),
      hinge: 310,
      head: turns([ready, -8], [up, -12], [blow, 8], [leave, 0]),
      part: running(scene, name =>
        name.startsWith('leg-front')
          ? turns(...strides(Math.round(ready / 2), ready + 1, 2, 24), [up, isFar(name) ? 74 : 46, 'fast'], [blow, 8], [leave, 0])
          : undefined,
      ),
      effects: burst([TARGET_X, HEIGHT - 130 - 12], blow, FRAMES),
    }
  },

  /** Rises on beating wings and shoots down. */
  dive: scene => {
    const { ready, blow, leave, at, stretch } = scene
    const high = Math.round(ready + (blow - ready) * 0.45)
    const beat = (degrees: number) =>
      turns(
        ...strides(0, high, 4, degrees).slice(1, -1),
        [high, degrees],
        [blow, -degrees * 0.7],
        ...strides(leave, FRAMES - 1, 3, degrees),
      )
    return {
      way: track(
        [0, at(0)],
        [ready, at(0.06, 40)],
        [high, at(0.4, 80), 'fast'],
        [blow, at(1, 6), 'slow'],
        [leave, at(0.96, 16), 'even'],
        ...travel(scene, leave, FRAMES, 0.96, 0, { height: 70 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [high, stretch(0.97, 1.04)],
        [blow - 1, stretch(1.08, 0.94)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, 6], [high, 12], [blow - 1, -22], [leave, 4]),
      head: turns([high, 10], [blow, -16], [leave, 0]),
      part: name => {
        if (name === 'wing-near') return beat(24)
        if (name === 'wing-far') return beat(-20)
        if (name === 'tail') return turns([high, 14], [blow, -14], [leave, 8])
        if (name.startsWith('leg')) return turns([high, -24], [blow, 22], [leave, -10])
        return undefined
      },
      effects: burst([TARGET_X, HEIGHT - 190 - 12], blow, FRAMES),
    }
  },

  /** Takes breath and spits a ball that flies to the other end. */
  breath: scene => {
    const { ready, blow, leave, at, stretch, mouth, palette } = scene
    const spit = Math.max(ready + 2, blow - 9)
    return {
      way: track([0, at(0)], [ready, at(-0.08)], [spit, at(0.14)], [leave, at(0.1)], [FRAMES, at(0)]),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(0.95, 1.07)],
        [spit, stretch(1.08, 0.94)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, 8], [spit, -7], [leave, 0]),
      head: turns([ready, 18], [spit, -12], [leave, 0]),
      part: name => {
        if (name === 'wing-near') return turns([ready, -16], [spit, 16], [leave, 0])
        if (name === 'wing-far') return turns([ready, 12], [spit, -8], [leave, 0])
        if (name === 'tail') return turns([ready, -10], [spit, 14], [leave, 0])
        if (name === 'leg-frontNear') return turns([ready, 16], [spit, 0])
        return undefined
      },
      effects: breath([mouth[0] - REACH * 0.14, mouth[1]], [TARGET_X, 200], spit, blow, FRAMES, palette.magic ?? '#ff7a2e'),
    }
  },

  /** Rises, swings its charm and sends a spark in a high curve. */
  spell: scene => {
    const { ready, blow, leave, at, stretch, palette } = scene
    const cast = Math.max(ready + 2, blow - 10)
    const flutter = (degrees: number) => turns(...strides(0, FRAMES - 1, 12, degrees).slice(1, -1))
    const [handX, handY] = at(0.34, 190)
    return {
      way: track([0, at(0)], [ready, at(-0.06, 22)], [cast, at(0.1, 14)], [leave, at(0.08, 8)], [FRAMES, at(0)]),
      stretch: stretch(1, 1),
      lean: turns([ready, 10], [cast, -10], [leave, 0]),
      head: turns([ready, 6], [cast, -6], [leave, 0]),
      part: name => {
        if (name === 'wing-near') return flutter(12)
        if (name === 'wing-far') return flutter(-12)
        if (name === 'arm-far') return turns([ready, 26], [cast, -24], [leave, 0])
        if (name === 'tail') return turns([ready, -12], [cast, 12], [leave, 0])
        return undefined
      },
      effects: magic([handX, handY], [TARGET_X, 200], cast, blow, FRAMES, palette.magic ?? palette.light),
    }
  },
}
