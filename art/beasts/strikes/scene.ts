import type { Key, Moving, Track } from '../../drawing'
import type { Palette } from '../kind'

export const FRAMES = 60
export const WIDTH = 1360
export const HEIGHT = 400

/** Where a blow is seen to land, so high above the ground. */
export const target = (up: number) => [118, 388 - up] as const

/** The frames on which a strike turns, and where things are on its stage. */
export type Scene = {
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
export function travel(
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

export const isFar = (name: string) => /far$/i.test(name)

/** Running legs, and a tail and wings that follow. */
export const running =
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
