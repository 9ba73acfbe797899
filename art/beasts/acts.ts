import { type Figure, type Key, type Layer, type Moving, star, type Track } from '../drawing'

/**
 * What interrupts a beast's breathing: it is hit, it stumbles over its own feet, it leaps for joy, it is beaten. The acts
 * follow the breathing in the same animation, each on frames of its own.
 */
export const acts = {
  hurt: { start: 74, frames: 17 },
  daze: { start: 93, frames: 40 },
  cheer: { start: 135, frames: 30 },
  fall: { start: 167, frames: 17 },
} as const

type Name = keyof typeof acts
/** Keys counted from the act's start. Where an act has none, the part rests. */
type Acted = Partial<Record<Name, readonly Key[]>>

export const END = acts.fall.start + acts.fall.frames

/** A track of the breathing, followed by the acts. */
export function acted(own: Track, rest: Key[1], parts: Acted): Track {
  const breathing: readonly Key[] = typeof own === 'object' && 'steps' in own ? own.steps : [[0, rest]]
  const steps = (Object.keys(acts) as Name[]).flatMap((name): Key[] => {
    const { start, frames } = acts[name]
    const keys = parts[name]
    if (!keys) return []
    const moved = keys.map(([frame, value, pace]): Key => (pace ? [start + frame, value, pace] : [start + frame, value]))
    const last = keys.at(-1) as Key
    return [[start, rest], ...moved, ...(last[0] < frames && name !== 'fall' ? [[start + frames, rest] as Key] : [])]
  })
  return { steps: [...breathing, ...steps] }
}

/** The beast looks to the left: whatever hits it throws it to the right. */
export function wayOf([x, y]: readonly number[], height: number): Acted {
  const at = (right: number, up: number) => [(x as number) + right, (y as number) - up]
  return {
    hurt: [
      [2, at(34, 26), 'slow'],
      [6, at(50, 0)],
      [9, at(44, 0)],
    ],
    daze: [
      [3, at(-20, 14)],
      [6, at(-34, 0)],
      [10, at(-26, 0)],
      [16, at(0, 0)],
    ],
    cheer: [
      [3, at(0, 0), 'slow'],
      [8, at(0, 46), 'fast'],
      [13, at(0, 0)],
      [16, at(0, 0), 'slow'],
      [20, at(0, 30), 'fast'],
      [25, at(0, 0)],
    ],
    fall: [
      [5, at(46, 0.42 * height + 60), 'fast'],
      [11, at(64, 0.93 * height)],
      [14, at(66, 0.97 * height)],
      [17, at(66, 0.93 * height)],
    ],
  }
}

/** Clockwise: above 0 it is thrown back. */
export const lean: Acted = {
  hurt: [
    [2, 15, 'slow'],
    [6, 4],
    [10, -5],
  ],
  daze: [
    [3, 4, 'fast'],
    [6, -15],
    [9, -13],
    [15, 0],
  ],
  cheer: [
    [3, -3],
    [8, 7],
    [13, 0],
    [16, 0],
    [20, -6],
  ],
  fall: [
    [5, 84, 'even'],
    [11, 168, 'slow'],
    [14, 174],
    [17, 171],
  ],
}

export function stretchOf(scale: number): Acted {
  const by = (width: number, height: number) => [scale * width, scale * height]
  return {
    hurt: [
      [2, by(0.94, 1.05)],
      [6, by(1.08, 0.9)],
    ],
    daze: [
      [6, by(1.07, 0.92)],
      [12, by(1, 1)],
    ],
    cheer: [
      [3, by(1.08, 0.86)],
      [6, by(0.95, 1.08)],
      [13, by(1.07, 0.9)],
      [18, by(0.97, 1.05)],
      [25, by(1.05, 0.93)],
    ],
    fall: [
      [5, by(1, 1)],
      [11, by(1.04, 0.92)],
      [17, by(1, 1)],
    ],
  }
}

export const nod: Acted = {
  hurt: [
    [2, 16],
    [7, -14],
    [12, -8],
  ],
  daze: [
    [6, -18],
    [12, -12],
    [18, 7],
    [26, -7],
    [33, 5],
  ],
  cheer: [
    [8, 12],
    [14, 0],
    [20, 10],
  ],
}

/** Eyes shut. */
const shut = (from: number, to: number): Key[] => [
  [from, 100, 'jump'],
  [to, 0, 'jump'],
]
export const lids: Acted = {
  hurt: shut(1, 14),
  daze: [...shut(2, 15), ...shut(20, 28)],
  cheer: shut(6, 24),
  fall: [
    [2, 100, 'jump'],
    [17, 100],
  ],
}

/** Legs give way and wave in the air. */
export function limbs(name: string): Acted {
  const turn = name.includes('hind') === /far$/i.test(name) ? 1 : -1
  return {
    hurt: [
      [2, name.includes('front') || name.startsWith('arm') ? 34 : -12],
      [7, 0],
    ],
    cheer: [
      [8, 16 * turn],
      [13, 0],
      [20, -12 * turn],
    ],
    fall: [
      [6, 26 * turn],
      [12, -14 * turn],
      [17, 12 * turn],
    ],
  }
}

/** Stars that circle round a dazed head. */
export function stars(figure: Figure): Moving[] {
  const head = figure.layers.find(({ name }) => name === 'head') as Layer
  const bounds = head.paints.map(({ shape }) => shape.bounds)
  const left = Math.min(...bounds.map(({ left }) => left))
  const right = Math.max(...bounds.map(({ right }) => right))
  const top = Math.min(...bounds.map(({ top }) => top))
  const middle = (left + right) / 2
  const wide = (right - left) * 0.42
  return [0, 1, 2].map((place): Moving => {
    const layer = new (figure.constructor as typeof Figure)().layer('star', { pivot: [0, 0] })
    layer.inked(star(0, 0, 22, { tips: 'sharp' }), '#ffcf3f', 4.5)
    const round = Array.from({ length: 10 }, (_, step): Key => {
      const angle = ((place / 3 + step / 6) * 2 + 0.5) * Math.PI
      return [5 + step * 3.5, [middle + Math.cos(angle) * wide, top + 10 + Math.sin(angle) * 15], 'even']
    })
    const start = round[0]?.[1] as number[]
    return {
      layer,
      bone: 'head',
      position: acted(0, start, { daze: round }),
      opacity: acted(0, 0, {
        daze: [
          [5, 100, 'jump'],
          [37, 0, 'jump'],
        ],
      }),
    }
  })
}
