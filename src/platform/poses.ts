import type { ViewStyle } from 'react-native'

/** How something stands at a moment from 0 to 1 of its motion. What a pose leaves out is as usual. */
export type Pose = {
  at: number
  /** In points and degrees. */
  x?: number
  y?: number
  turn?: number
  skew?: number
  scaleX?: number
  scaleY?: number
  /** A pose with an opacity alone doesn't move anything. */
  opacity?: number
}

export type Motion = {
  poses: readonly Pose[]
  /** In milliseconds. */
  duration: number
  delay?: number
  /** Once unless stated; `endless` for ever. */
  times?: number
  /** An endless one goes on while nobody is there: it tells that something is under way. */
  isTireless?: boolean
  /** Stays as the last pose shows it. Otherwise it stands as before. */
  stays?: boolean
}

export const endless = Number.POSITIVE_INFINITY

const moved = ['x', 'y', 'turn', 'skew', 'scaleX', 'scaleY'] as const

export const isMove = (pose: Pose): boolean => moved.some(key => pose[key] !== undefined)
export const isFade = (pose: Pose): boolean => pose.opacity !== undefined

const DEGREES = 180 / Math.PI
type Arrow = readonly [x: number, y: number]

/** Its angle and length. Turned by half a circle and drawn backwards it is the same: the angle that is nearest to the last one counts. */
function read([x, y]: Arrow, last: number): Arrow {
  const length = Math.hypot(x, y)
  if (length < 1e-6) return [last, 0]
  const angle = Math.atan2(y, x)
  const halves = Math.round((last - angle) / Math.PI)
  return [angle + halves * Math.PI, halves % 2 ? -length : length]
}

/** The same poses without skew, which Android leaves out: turned by `before`, then scaled, then turned by `turn`. */
export function unskewed(poses: readonly Pose[]): (Pose & { before: number })[] {
  const parts = poses.map(({ skew = 0, scaleX = 1, scaleY = 1 }) => {
    const aside = (Math.tan(skew / DEGREES) * scaleY) / 2
    return { even: [(scaleX + scaleY) / 2, -aside] as Arrow, uneven: [(scaleX - scaleY) / 2, aside] as Arrow }
  })
  let sum = 0
  // What isn't skewed yet is turned already as it will be.
  let [difference] = read(parts.find(({ uneven }) => Math.hypot(...uneven) > 1e-6)?.uneven ?? [1, 0], 0)
  return poses.map((pose, place) => {
    const { even, uneven } = parts[place]!
    const [whole, size] = read(even, sum)
    const [part, more] = read(uneven, difference)
    sum = whole
    difference = part
    return {
      ...pose,
      skew: 0,
      before: ((whole - part) / 2) * DEGREES,
      scaleX: size + more,
      scaleY: size - more,
      turn: (pose.turn ?? 0) + ((whole + part) / 2) * DEGREES,
    }
  })
}

/** How the first pose stands, for a view that doesn't move. */
export function standing(poses: readonly Pose[]): ViewStyle {
  const first = poses.find(isMove)
  const { x = 0, y = 0, turn = 0, scaleX = 1, scaleY = 1, before = 0 } = first?.skew ? unskewed([first])[0]! : { ...first, before: 0 }
  const transform = [
    { translateX: x },
    { translateY: y },
    { rotate: `${turn}deg` },
    { scaleX },
    { scaleY },
    ...(before ? [{ rotate: `${before}deg` }] : []),
  ]
  return { transform, opacity: poses.find(isFade)?.opacity }
}

/** Grows to its full size as a spring does: beyond it, and back. The larger `decay`, the sooner it stands. */
export function springing(from: number, decay = 8, swing = 13): Pick<Motion, 'poses' | 'duration'> {
  const seconds = 5 / decay
  const steps = Math.ceil(seconds * 30)
  const poses = Array.from({ length: steps + 1 }, (_, step): Pose => {
    const time = (seconds * step) / steps
    const left = step < steps ? Math.exp(-decay * time) * (Math.cos(swing * time) + (decay / swing) * Math.sin(swing * time)) : 0
    const size = 1 - (1 - from) * left
    return { at: step / steps, scaleX: size, scaleY: size }
  })
  return { poses, duration: 1000 * seconds }
}

const STEPS = 6

/** Leaves and reaches each pose softly. */
export function soft(poses: readonly Pose[]): Pose[] {
  return poses.flatMap((pose, i) => {
    const next = poses[i + 1]
    if (!next) return [pose]
    return Array.from({ length: STEPS }, (_, step): Pose => {
      const time = step / STEPS
      const part = (1 - Math.cos(Math.PI * time)) / 2
      const keys = Object.keys(pose) as (keyof Pose)[]
      const between = keys.map(key => [key, pose[key]! + ((next[key] ?? pose[key]!) - pose[key]!) * (key === 'at' ? time : part)])
      return Object.fromEntries(between) as Pose
    })
  })
}
