import type { Pose } from './poses'
import type { Shape, VectorProps } from './vector'

/*
 * The game's own vector animations, as `art/drawing/lottie.ts` writes them: paths that never change, on layers and joints
 * that move. Layers that always move together become one part, which is drawn once and then only moved.
 */

type Key = { t: number; s: readonly number[]; h?: 1; o?: Handle; i?: Handle }
type Handle = { x: readonly number[]; y: readonly number[] }
type Track = { a: number; k: number | readonly number[] | readonly Key[] }
type Path = { c: boolean; v: Point[]; i: Point[]; o: Point[] }
type Point = readonly [x: number, y: number]
type Item = { ty: string; ks?: { k: Path }; c?: { k: number[] }; o?: { k: number }; w?: { k: number }; it?: Item[] }
type Layer = { ty: number; ind: number; parent?: number; ks: Record<'o' | 'r' | 'p' | 'a' | 's', Track>; shapes?: Item[] }

export type Source = {
  w: number
  h: number
  /** Frames per second, and how many there are. */
  fr: number
  op: number
  layers: Layer[]
  /** Named stretches. What comes before the first is the drawing's own motion. */
  markers?: { cm: string; tm: number; dr: number }[]
  /** How far from the middle the opponent stands whom a strike hits. */
  reach?: number
}

/** Left, top, right and bottom. */
type Bounds = readonly [number, number, number, number]
/** `full` is the size at which the part is drawn: the largest it has when it is first seen. */
type Part = { shapes: Shape[]; bounds: Bounds; mover?: Layer; opacity: Track; box?: VectorProps['box']; full?: number }
/** How a drawing's units become points: the third number of a position tells how much of `extra` it is moved. */
type Stage = { scale: number; extra: number }
export type PosedPart = Pick<VectorProps, 'shapes' | 'box' | 'width' | 'height'> & { poses: Pose[] }

export class Drawing {
  private readonly joints: Map<number, Layer>
  private readonly parts: Part[] = []
  private readonly posed = new Map<string, (PosedPart | undefined)[]>()
  /** Where each layer is at each frame of a stretch: the same at every size. */
  private readonly ways = new Map<string, Map<Layer | undefined, Matrix[]>>()

  constructor(readonly source: Source) {
    this.joints = new Map(source.layers.map(layer => [layer.ind, layer]))
    // The nearest layer comes first in the data, and last on the screen.
    for (const layer of [...source.layers].reverse()) {
      if (layer.ty !== 4 || !layer.shapes?.length) continue
      const shapes = [...layer.shapes].reverse().flatMap(shapesOf)
      const bounds = boundsOf(layer.shapes)
      const part = { shapes, bounds, mover: this.moverOf(layer), opacity: layer.ks.o }
      const below = this.parts.at(-1)
      if (below && below.mover === part.mover && isSolid(below) && isSolid(part)) {
        below.shapes.push(...shapes)
        below.bounds = united(below.bounds, bounds)
      } else this.parts.push(part)
    }
  }

  /** A layer that stays where its joint carries it moves with the joint. */
  private moverOf(layer: Layer): Layer | undefined {
    const { p, r, s, a } = layer.ks
    const isStill = !p.a && !r.a && !s.a && r.k === 0 && String(s.k) === '100,100' && String(p.k) === String(a.k)
    return isStill ? this.joints.get(layer.parent ?? 0) : layer
  }

  /** First frame, last frame and milliseconds of a stretch. */
  stretch(name?: string): { from: number; to: number; duration: number } {
    const { markers = [], op, fr } = this.source
    const marker = markers.find(({ cm }) => cm === name)
    const from = marker?.tm ?? 0
    const to = marker ? marker.tm + marker.dr : (markers[0]?.tm ?? op)
    return { from, to, duration: ((to - from) / fr) * 1000 }
  }

  /** Every part that is to be seen between two frames, and its way in points. Asked again, it gives the same parts. */
  pose(from: number, to: number, stage: Stage): readonly (PosedPart | undefined)[] {
    const name = [from, to, stage.scale, stage.extra].join()
    const posed = this.posed.get(name) ?? this.work(from, to, stage)
    this.posed.set(name, posed)
    return posed
  }

  private work(from: number, to: number, { scale, extra }: Stage): (PosedPart | undefined)[] {
    const name = [from, to, extra].join()
    const ways = this.ways.get(name) ?? new Map<Layer | undefined, Matrix[]>()
    this.ways.set(name, ways)
    const wayOf = (mover?: Layer): Matrix[] => {
      const known = ways.get(mover)
      if (known) return known
      const carrier = mover?.parent ? wayOf(this.joints.get(mover.parent)) : undefined
      const way = frames(from, to).map((frame, i): Matrix => {
        const own = mover ? matrixAt(mover, frame, extra) : unmoved
        return carrier ? times(carrier[i]!, own) : own
      })
      ways.set(mover, way)
      return way
    }
    return this.parts.map(part => {
      const { shapes, bounds, mover, opacity } = part
      const fades = fading(opacity, from, to)
      if (fades.length && fades.every(({ opacity }) => opacity === 0)) return undefined
      const way = whileSeen(wayOf(mover), opacity, from)
      part.full ??= Math.max(...way.map(([a, b, c, d]) => Math.max(Math.hypot(a, b), Math.hypot(c, d)))) || 1
      part.box ??= [bounds[0], bounds[1], bounds[2] - bounds[0], bounds[3] - bounds[1]]
      const { full, box } = part
      const poses = [...moves(way, box, full, scale), ...fades]
      return { shapes, box, width: box[2] * full * scale, height: box[3] * full * scale, poses }
    })
  }
}

const drawings = new WeakMap<object, Drawing>()

export function readDrawing(source: object): Drawing {
  const known = drawings.get(source) ?? new Drawing(source as Source)
  drawings.set(source, known)
  return known
}

const isSolid = ({ opacity }: Part) => !opacity.a && opacity.k === 100
const frames = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i)

// ---------------------------------------------------------------- shapes

function shapesOf({ it = [] }: Item): Shape[] {
  const d = it.filter(({ ty }) => ty === 'sh').map(({ ks }) => pathData(ks!.k))
  const fill = it.find(({ ty }) => ty === 'fl')
  const line = it.find(({ ty }) => ty === 'st')
  const path = { d: d.join('') }
  const shapes: Shape[] = []
  if (line) shapes.push({ ...path, stroke: colour(line), strokeWidth: line.w?.k })
  if (fill) shapes.push({ ...path, fill: colour(fill), ...((fill.o?.k ?? 100) < 100 && { opacity: fill.o!.k / 100 }) })
  return shapes
}

function pathData({ c, v, i, o }: Path): string {
  const curveTo = (from: number, to: number) => {
    const [a, b, end] = [added(v[from]!, o[from]!), added(v[to]!, i[to]!), v[to]!]
    return `C${a} ${b} ${end}`
  }
  const curves = v.slice(1).map((_, at) => curveTo(at, at + 1))
  return `M${v[0]}${curves.join('')}${c ? `${curveTo(v.length - 1, 0)}Z` : ''}`
}

const added = ([x, y]: Point, [dx, dy]: Point): Point => [Math.round((x + dx) * 10) / 10, Math.round((y + dy) * 10) / 10]

const colour = ({ c }: Item) =>
  `#${c!.k
    .slice(0, 3)
    .map(part =>
      Math.round(part * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`

function boundsOf(groups: Item[]): Bounds {
  const corners = groups.flatMap(({ it = [] }) => {
    const half = (it.find(({ ty }) => ty === 'st')?.w?.k ?? 0) / 2
    return it.flatMap(({ ks }) => {
      if (!ks) return []
      const { v, i, o } = ks.k
      const points = v.flatMap((point, at) => [point, added(point, i[at]!), added(point, o[at]!)])
      return points.map(([x, y]): Bounds => [x - half, y - half, x + half, y + half])
    })
  })
  return corners.reduce(united, [Infinity, Infinity, -Infinity, -Infinity])
}

const united = (a: Bounds, b: Bounds): Bounds => [Math.min(a[0], b[0]), Math.min(a[1], b[1]), Math.max(a[2], b[2]), Math.max(a[3], b[3])]

// ---------------------------------------------------------------- motion

type Matrix = [a: number, b: number, c: number, d: number, x: number, y: number]

const times = ([a, b, c, d, x, y]: Matrix, [e, f, g, h, u, v]: Matrix): Matrix => [
  a * e + c * f,
  b * e + d * f,
  a * g + c * h,
  b * g + d * h,
  a * u + c * v + x,
  b * u + d * v + y,
]

const unmoved: Matrix = [1, 0, 0, 1, 0, 0]

/** Where a layer is on its joint. */
function matrixAt({ ks: { p, a, r, s } }: Layer, frame: number, extra: number): Matrix {
  const [x = 0, y = 0, share = 0] = valueAt(p, frame)
  const [pivotX = 0, pivotY = 0] = valueAt(a, frame)
  const [scaleX = 100, scaleY = 100] = valueAt(s, frame)
  const angle = ((valueAt(r, frame)[0] ?? 0) * Math.PI) / 180
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)]
  const [toX, toY] = [(cos * scaleX) / 100, (sin * scaleX) / 100]
  const [upX, upY] = [(-sin * scaleY) / 100, (cos * scaleY) / 100]
  return [toX, toY, upX, upY, x - (share / 100) * extra - toX * pivotX - upX * pivotY, y - toY * pivotX - upY * pivotY]
}

const isKeys = (k: Track['k']): k is readonly Key[] => Array.isArray(k) && typeof k[0] === 'object'

function valueAt({ k }: Track, frame: number): readonly number[] {
  if (typeof k === 'number') return [k]
  if (!isKeys(k)) return k as readonly number[]
  const next = k.findIndex(({ t }) => t > frame)
  if (next === 0) return k[0]!.s
  const from = k.at(next < 0 ? -1 : next - 1)!
  const to = k[next]
  if (!to || from.h) return from.s
  const part = paced((frame - from.t) / (to.t - from.t), from)
  return from.s.map((value, at) => value + ((to.s[at] ?? 0) - value) * part)
}

/** Where a timing curve stands at a moment from 0 to 1. */
function paced(time: number, { o, i }: Key): number {
  if (!o || !i) return time
  const bezier = (a: number, b: number, at: number) => 3 * (1 - at) ** 2 * at * a + 3 * (1 - at) * at ** 2 * b + at ** 3
  let [low, high] = [0, 1]
  for (let step = 0; step < 12; step++) {
    const middle = (low + high) / 2
    if (bezier(o.x[0]!, i.x[0]!, middle) < time) low = middle
    else high = middle
  }
  return bezier(o.y[0]!, i.y[0]!, (low + high) / 2)
}

/** Nobody sees where an effect is before it appears and after it has gone. */
function whileSeen(way: Matrix[], opacity: Track, from: number): Matrix[] {
  if (!opacity.a) return way
  const isSeen = (_: Matrix, at: number) => (valueAt(opacity, from + at)[0] ?? 0) > 0
  const first = way.findIndex(isSeen)
  const last = Math.min(way.findLastIndex(isSeen) + 1, way.length - 1)
  return way.map((_, at) => way[Math.min(Math.max(at, first), last)]!)
}

/** A part may be this many points beside its exact way. */
const MISSES = 0.25

/** The way of a part as turns, sizes and places of its middle. Of all frames those are kept that the others don't foretell. */
function moves(way: Matrix[], [left, top, wide, high]: VectorProps['box'], full: number, scale: number): Pose[] {
  const middle = [left + wide / 2, top + high / 2] as const
  const [width, height] = [wide * full * scale, high * full * scale]
  let before = 0
  const all = way.map(([a, b, c, d, x, y], frame): Required<Omit<Pose, 'opacity'>> => {
    const wide = Math.hypot(a, b)
    const exact = wide ? (Math.atan2(b, a) * 180) / Math.PI : before
    // What turns its other side to us hasn't turned upside down: the nearest of all ways to say the same.
    const halves = Math.round((before - exact) / 180)
    const side = halves % 2 ? -1 : 1
    const turn = exact + 180 * halves
    before = turn
    const scaleX = wide * side
    const scaleY = wide ? (a * d - b * c) / scaleX : Math.hypot(c, d)
    const skew = wide && scaleY ? (Math.atan((a * c + b * d) / scaleX / scaleY) * 180) / Math.PI : 0
    return {
      at: way.length > 1 ? frame / (way.length - 1) : 0,
      x: (a * middle[0] + c * middle[1] + x) * scale - width / 2,
      y: (b * middle[0] + d * middle[1] + y) * scale - height / 2,
      turn,
      skew,
      scaleX: scaleX / full,
      scaleY: scaleY / full,
    }
  })
  const reach = Math.hypot(width, height) / 2
  type Full = (typeof all)[number]
  const miss = (pose: Full, from: Full, to: Full) => {
    const part = (pose.at - from.at) / (to.at - from.at)
    const off = (key: Exclude<keyof Full, 'at'>) => Math.abs(pose[key] - from[key] - (to[key] - from[key]) * part)
    const bent = ((off('turn') + off('skew')) * Math.PI) / 180 + Math.max(off('scaleX'), off('scaleY'))
    return Math.hypot(off('x'), off('y')) + bent * reach
  }
  const kept = new Set([0, all.length - 1])
  const split = (from: number, to: number) => {
    let [worst, at] = [MISSES, 0]
    for (let frame = from + 1; frame < to; frame++) {
      const missed = miss(all[frame]!, all[from]!, all[to]!)
      if (missed > worst) [worst, at] = [missed, frame]
    }
    if (!at) return
    kept.add(at)
    split(from, at)
    split(at, to)
  }
  split(0, all.length - 1)
  const poses = all.filter((_, frame) => kept.has(frame))
  const [first, last] = [poses[0]!, poses.at(-1)!]
  return poses.length === 2 && miss(last, first, { ...first, at: 2 }) < 0.01 ? [first] : poses
}

/** The opacity between two frames. Where it jumps, two poses lie close together. */
function fading(track: Track, from: number, to: number): Pose[] {
  const at = (frame: number) => (frame - from) / (to - from)
  const seen = frames(from, to).map(frame => ({ at: at(frame), opacity: (valueAt(track, frame)[0] ?? 100) / 100 }))
  const first = seen[0]!
  if (seen.every(({ opacity }) => opacity === first.opacity)) return first.opacity === 1 ? [] : [first]
  const jumps = (frame: number) => isKeys(track.k) && track.k.findLast(({ t }) => t <= frame)?.h === 1
  return seen.flatMap((pose, i) => {
    const [before, next] = [seen[i - 1], seen[i + 1]]
    if (next && next.opacity !== pose.opacity && jumps(from + i)) return [pose, { ...pose, at: next.at - 0.0001 }]
    return before && next && before.opacity === pose.opacity && next.opacity === pose.opacity ? [] : [pose]
  })
}
