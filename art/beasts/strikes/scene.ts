import type { Key, Moving, Track } from '../../drawing'
import type { Palette } from '../kind'

export const FRAMES = 60
export const WIDTH = 1360
export const HEIGHT = 400
/** From the middle of the beast to that of its opponent. Where that one stands farther away, the way grows. */
export const APART = 580
/** The opponent's middle, and the edge that it turns to the beast. */
const OPPONENT = WIDTH / 2 - APART
export const CONTACT = OPPONENT + 65

/** Where a blow is seen to land, so high above the ground. */
export const target = (up: number) => [OPPONENT + 34, 388 - up, 100] as const

/** The frames on which a strike turns, and where things are on its stage. */
export type Scene = {
  /** Crouches with held breath, crosses over in a flash, hits, hops home. */
  ready: number
  go: number
  blow: number
  leave: number
  /** The feet after so much of the way, so high above the ground. */
  at: (way: number, up?: number) => readonly [number, number, number]
  /** The beast's size, stretched in width and height. */
  stretch: (width: number, height: number) => readonly [number, number]
  mouth: readonly [number, number]
  palette: Palette
}

/** How the whole beast, its head and its limbs move, and what flies and bursts. */
export type Choreography = {
  way: Track
  stretch?: Track
  lean?: Track
  /** A snake's neck bends apart from its coils. */
  neck?: Track
  /** Where it touches the ground when it leans; the middle of the body unless stated. */
  hinge?: number
  head?: Track
  part: (name: string) => Track | undefined
  effects: Moving[]
}

export const track = (...steps: Key[]): Track => ({ steps })

/** Turns, counted clockwise: a raised head or a lifted front leg is above 0. Starts and ends at rest. */
export const turns = (...steps: Key[]): Track => track([0, 0], ...steps, [FRAMES, 0])

/** Legs that swing to and fro while the beast runs. */
export function strides(from: number, to: number, count: number, degrees: number): Key[] {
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

/** It trembles with held breath until just before its blow. */
function tremble({ at, ready, go }: Scene, back: number): Key[] {
  const count = Math.max(0, Math.floor((go - ready - 1) / 3))
  return Array.from({ length: count }, (_, i): Key => [ready + 3 * (i + 1), at(back + (i % 2 ? 0.012 : -0.012)), 'even'])
}

type Rush = {
  /** How high it flies on the way there, and how high it hops on the way home. */
  leap?: number
  hop?: number
  /** How low it crouches. */
  crouch?: number
  /** How far it draws back before it goes. */
  back?: number
  /** Which way it looks when it arrives: -1 has turned round. */
  turn?: 1 | -1
}

/** The way of every beast that hits with its own body: crouch, dash, crash and home. */
export function rush(scene: Scene, { leap = 0, hop = 40, crouch = 0.84, back = 0.07, turn = 1 }: Rush = {}) {
  const { ready, go, blow, leave, at, stretch } = scene
  const home = Math.round((leave + FRAMES) / 2)
  return {
    way: track(
      [0, at(0)],
      [ready, at(-back), 'even'],
      ...tremble(scene, -back),
      [go, at(-back), 'even'],
      ...travel(scene, go, blow, -back, 1, { height: leap }),
      [blow + 2, at(0.93)],
      [leave, at(0.96), 'even'],
      ...travel(scene, leave, FRAMES, 0.96, 0, { height: hop, hops: 2 }),
    ),
    stretch: track(
      [0, stretch(1, 1)],
      [ready, stretch(2 - crouch - 0.06, crouch)],
      [go, stretch(2 - crouch - 0.06, crouch), 'even'],
      [go + 2, stretch(1.16 * turn, 0.9)],
      [blow, stretch(0.88 * turn, 1.07)],
      [blow + 3, stretch(turn, 1)],
      ...(turn < 0 ? [[leave, stretch(-1, 1)] as Key, [leave + 3, stretch(1, 1)] as Key] : []),
      [home, stretch(1.04, 0.95)],
      [FRAMES, stretch(1, 1)],
    ),
  }
}

export const isFar = (name: string) => /far$/i.test(name)

/** Running legs, and a tail and wings that follow. */
export const running =
  ({ ready, go, blow, leave }: Scene, special: (name: string) => Track | undefined = () => undefined) =>
  (name: string): Track | undefined => {
    const own = special(name)
    if (own) return own
    if (name.startsWith('leg')) {
      const swing = name.includes('hind') === isFar(name) ? 34 : -34
      return turns([go, 0], [go + 2, swing], [blow, -swing * 0.5], [blow + 3, 0], ...strides(leave, FRAMES - 1, 3, -swing * 0.7))
    }
    if (name === 'tail') return turns([ready, 14], [go, 10], [blow, -18], [leave, 6])
    if (name.startsWith('wing')) return turns([ready, -14], [go, -10], [blow, 20], [leave, -6])
    return undefined
  }
