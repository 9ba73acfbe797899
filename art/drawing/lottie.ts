import type paper from 'paper/dist/paper-core'
import type { Figure, Layer, Paint } from './figure'
import type { Shape } from './shapes'

/** A value at a frame. `jump` keeps it until the next frame of the track; the others say how it gets there. */
export type Key = readonly [frame: number, value: number | readonly number[], pace?: 'soft' | 'even' | 'fast' | 'slow' | 'jump']

/** A lasting value, or one that changes over time. Angles in degrees, scale and opacity in percent. */
export type Track = number | readonly number[] | { steps: readonly Key[] }

export type Motion = { position?: Track; rotation?: Track; scale?: Track; opacity?: Track }

/** An invisible joint that carries layers and other bones. */
export type Bone = Motion & { name: string; parent?: string; pivot: readonly [number, number] }

export type Moving = Motion & {
  layer: Layer
  bone?: string
  /** Its shapes stand in another animation: see `drawnIn`. */
  borrowed?: boolean
}

export type Stage = {
  width: number
  height: number
  frames: number
  bones: readonly Bone[]
  layers: readonly Moving[]
  /** Stretches of frames that the game plays by their name, after the drawing's own motion. */
  acts?: Readonly<Record<string, { start: number; frames: number }>>
  /** The animation that has the shapes of the borrowed layers, so that no drawing comes twice. */
  drawnIn?: string
  /** How far from the middle an opponent stands. Positions may have a third number: how much of a longer way they go, in percent. */
  reach?: number
}

const FRAMES_PER_SECOND = 30

/** How each pace leaves one key and reaches the next, as handles of a timing curve. */
const paces = {
  soft: { leave: [0.45, 0], reach: [0.55, 1] },
  even: { leave: [0.3, 0.3], reach: [0.7, 0.7] },
  fast: { leave: [0.7, 0.1], reach: [0.9, 0.7] },
  slow: { leave: [0.1, 0.5], reach: [0.4, 1] },
} as const

/**
 * A vector animation of a drawn figure. Every layer turns on its own pivot. Only paths, fills, strokes and moving
 * transforms are used, so that every player shows it alike.
 */
export function lottie({ width, height, frames, bones, layers, acts, drawnIn, reach }: Stage): object {
  const index = new Map(bones.map(({ name }, i) => [name, i + 1]))
  const span = { ip: 0, op: frames, st: 0 }
  const parent = (name?: string) => (name ? { parent: index.get(name) } : {})
  // The player wants the nearest layer first.
  const drawn = [...layers].reverse().map(({ layer, bone, borrowed, ...motion }, i) => ({
    ty: 4,
    ind: bones.length + 1 + i,
    nm: layer.name,
    ...parent(bone),
    ks: transform(layer.pivot, motion),
    ...(!borrowed && { shapes: outlined(layer.paints).map(group).reverse() }),
    ...span,
  }))
  const joints = bones.map(({ name, parent: carrier, pivot, ...motion }) => ({
    ty: 3,
    ind: index.get(name),
    nm: name,
    ...parent(carrier),
    ks: transform(pivot, motion),
    ...span,
  }))
  return {
    v: '5.7.0',
    fr: FRAMES_PER_SECOND,
    ip: 0,
    op: frames,
    w: width,
    h: height,
    nm: 'beast',
    ddd: 0,
    assets: [],
    ...(acts && { markers: Object.entries(acts).map(([cm, { start, frames }]) => ({ cm, tm: start, dr: frames })) }),
    ...(drawnIn && { drawnIn }),
    ...(reach && { reach }),
    layers: [...drawn, ...joints],
  }
}

/** All layers of a figure, each with the motion that the function names. */
export const moving = (figure: Figure, motionOf: (layer: Layer) => Omit<Moving, 'layer'>): Moving[] =>
  figure.layers.map(layer => ({ layer, ...motionOf(layer) }))

const round = (value: number) => Math.round(value * 10) / 10
const constant = (value: number | readonly number[]) => ({ a: 0, k: value })

function transform(pivot: readonly [number, number], { position = pivot, rotation = 0, scale = [100, 100], opacity = 100 }: Motion) {
  return { o: track(opacity), r: track(rotation), p: track(position), a: constant(pivot.map(round)), s: track(scale) }
}

function track(value: Track) {
  if (typeof value === 'number') return constant(round(value))
  if (!('steps' in value)) return constant(value.map(round))
  const keys = value.steps.map(([frame, target, pace = 'soft'], i) => {
    const key = { t: frame, s: (typeof target === 'number' ? [target] : target).map(round) }
    if (i === value.steps.length - 1) return key
    if (pace === 'jump') return { ...key, h: 1 }
    const { leave, reach } = paces[pace]
    return { ...key, o: { x: [leave[0]], y: [leave[1]] }, i: { x: [reach[0]], y: [reach[1]] } }
  })
  return { a: 1, k: keys }
}

/** A shape that is first outlined and then filled becomes one, so that its path is written only once. */
function outlined(paints: readonly Paint[]): Paint[] {
  const merged: Paint[] = []
  for (const paint of paints) {
    const below = merged.at(-1)
    const completes = below?.shape === paint.shape && below.stroke && below.fill === below.stroke && !paint.stroke && !paint.opacity
    if (completes) merged[merged.length - 1] = { ...below, fill: paint.fill }
    else merged.push(paint)
  }
  return merged
}

function group({ shape, fill, opacity = 1, stroke, strokeWidth = 0 }: Paint) {
  const items: object[] = paths(shape)
  // The fill comes first because it lies above the line.
  if (fill) items.push({ ty: 'fl', c: constant(channels(fill)), o: constant(Math.round(opacity * 100)), r: 1 })
  if (stroke) items.push({ ty: 'st', c: constant(channels(stroke)), o: constant(100), w: constant(round(strokeWidth)), lc: 2, lj: 2 })
  items.push({ ty: 'tr', o: constant(100), r: constant(0), p: constant([0, 0]), a: constant([0, 0]), s: constant([100, 100]) })
  return { ty: 'gr', it: items }
}

function paths(shape: Shape): object[] {
  const pieces = (shape.children?.length ? shape.children : [shape]) as paper.Path[]
  const point = ({ x, y }: paper.Point) => [round(x), round(y)]
  return pieces
    .filter(({ segments }) => segments.length > 1)
    .map(({ closed, segments }) => ({
      ty: 'sh',
      ks: constant({
        c: closed,
        v: segments.map(segment => point(segment.point)),
        i: segments.map(segment => point(segment.handleIn)),
        o: segments.map(segment => point(segment.handleOut)),
      } as never),
    }))
}

const channels = (colour: string) =>
  [1, 3, 5].map(i => Math.round((Number.parseInt(colour.slice(i, i + 2), 16) / 255) * 1000) / 1000).concat(1)
