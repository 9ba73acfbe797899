/*
 * Keeps the graph of animated nodes in memory and works out a value only when somebody asks for
 * it. Starting an animation just notes a run and books its end with the clock, so no picture in
 * between is ever computed. `valueAt` derives the present value from the run's begin and the time
 * now, and follows a derived node back to its sources. `shareOf` takes the way from a view over
 * its props and style nodes to those values. Because the clock leaps, a value has to hold for
 * whatever moment it has reached.
 */
import { later, now } from './clock'
import type { View } from './views'

/** What the toolkit tells of a value, of what is worked out from it, or of the style that follows it. */
type Node = {
  type: string
  value?: number
  inputRange?: number[]
  outputRange?: number[]
  input?: number[]
  props?: { style?: number }
  style?: { opacity?: number; transform?: number }
  transforms?: { property: string; nodeTag?: number; value?: number }[]
}
type Config = { type: string; frames?: number[]; toValue?: number; iterations?: number }
type Run = { tag: number; config: Config; begun: number; from: number; stop: () => void }

const nodes = new Map<number, Node>()
/**
 * From child to parent. A child remembers one parent, the one connected last; a product finds its
 * factors in its own `input` instead.
 */
const sources = new Map<number, number>()
/** The animated props of each view. */
const moved = new Map<number, number>()
const running = new Map<number, Run>()

const FRAME = 1_000 / 60
/**
 * 30 frames last 500 ms. Any other type has no frames to count and is taken to last 500 ms.
 */
const lasting = ({ type, frames = [] }: Config) => (type === 'frames' ? frames.length * FRAME : 500)

/**
 * A tag without a node gives 1, which changes nothing in a product.
 */
function valueAt(tag = 0): number {
  const { type, value = 0, inputRange = [], outputRange = [], input = [] } = nodes.get(tag) ?? { type: 'unknown' }
  if (type === 'value') {
    // Runs are kept by the animation's id, not by node, so they are searched. If two move the same
    // node, the one begun first counts.
    const run = [...running.values()].find(run => run.tag === tag)
    if (!run) return value
    const { config, begun, from } = run
    const { frames = [], toValue = from } = config
    // After 110 ms the place is 6, and with 30 frames it is 6 again after 610 ms, in the second
    // round. Without frames the remainder is NaN, nothing is found there, and the node stands at
    // its goal at once.
    const part = frames[Math.floor((now() - begun) / FRAME) % frames.length] ?? 1
    return from + (toValue - from) * part
  }
  if (type === 'interpolation') {
    const at = valueAt(sources.get(tag))
    const next = Math.max(1, inputRange.findIndex((moment, place) => place > 0 && moment >= at) || inputRange.length - 1)
    const [before = 0, after = 0] = [inputRange[next - 1], inputRange[next]]
    const [from = 0, to = 0] = [outputRange[next - 1], outputRange[next]]
    // With the ranges 0, 0.5, 1 and 0, 10, 30 a value of 0.75 lies in the second stretch: 10 + 20
    // * 0.25 / 0.5 = 20. Two equal moments would divide by zero, so there the later output holds.
    return after === before ? to : from + ((to - from) * (at - before)) / (after - before)
  }
  if (type === 'multiplication') return input.reduce((product, factor) => product * valueAt(factor), 1)
  return 1
}

/** How much of a view is left by its own opacity and size: at 0 nobody sees it. */
export function shareOf({ tag, props }: View): number {
  const style = nodes.get(nodes.get(moved.get(tag) ?? 0)?.props?.style ?? 0)?.style
  // An opacity that the style node follows goes before the plain one; with neither the view is
  // opaque.
  const opacity = style?.opacity === undefined ? (props.opacity ?? 1) : valueAt(style.opacity)
  const steps = Array.isArray(props.transform) ? props.transform.flatMap(step => Object.entries(step as object)) : []
  const animated = nodes.get(style?.transform ?? 0)?.transforms
  // Animated steps replace the plain ones altogether, they aren't added to them. A step without a
  // `nodeTag` carries a fixed value.
  const sizes = animated
    ? animated.map(({ property, nodeTag, value }) => [property, nodeTag ? valueAt(nodeTag) : value] as const)
    : (steps as [string, unknown][])
  // Only sizes matter here, moves and turns hide nothing. A mirrored view has a scale of -1 and is
  // still wholly there, hence the absolute value.
  const shares = sizes.filter(([name]) => name.startsWith('scale')).map(([, size]) => Math.abs(Number(size)))
  // Opacity 0.5 and scale 0.5 leave 0.25.
  return shares.reduce((whole, share) => whole * share, Number(opacity))
}

const nothing = () => {}

/** Animations that the system runs by itself: it only tells when one has ended. */
export const animated = () => ({
  addListener: nothing,
  removeListeners: nothing,
  startOperationBatch: nothing,
  finishOperationBatch: nothing,
  // A copy, because the end of a run and `setAnimatedNodeValue` write into the node that is kept.
  createAnimatedNode: (tag: number, node: Node) => void nodes.set(tag, { ...node }),
  updateAnimatedNodeConfig: (tag: number, node: Node) => void nodes.set(tag, { ...node }),
  // The value is read when the timer runs, not when the question is asked.
  getValue: (tag: number, tell: (value: number) => void) => later(0, () => tell(valueAt(tag))),
  startListeningToAnimatedNodeValue: nothing,
  stopListeningToAnimatedNodeValue: nothing,
  connectAnimatedNodes: (parent: number, child: number) => void sources.set(child, parent),
  disconnectAnimatedNodes: nothing,
  startAnimatingNode(id: number, tag: number, config: Config, ended: (result: object) => void) {
    const end = (finished: boolean) => {
      // This has to come before the run is deleted: afterwards `valueAt` would give the value from
      // before the run, not the one where it was stopped.
      const value = finished ? (config.toValue ?? valueAt(tag)) : valueAt(tag)
      running.delete(id)
      Object.assign(nodes.get(tag) ?? {}, { value })
      ended({ finished, value, offset: 0 })
    }
    const { iterations = 1 } = config
    // Endless runs get no timer and end only through `stop`.
    const forget = iterations === -1 ? nothing : later(iterations * lasting(config), () => end(true))
    const stop = () => {
      // Otherwise the booked end could still come and `ended` would be told again.
      forget()
      later(0, () => end(false))
    }
    // `from` is read before this run is in the map. If another one is moving the node, the new one
    // begins where that one is now.
    running.set(id, { tag, config, begun: now(), from: valueAt(tag), stop })
  },
  stopAnimation: (id: number) => running.get(id)?.stop(),
  setAnimatedNodeValue: (tag: number, value: number) => void Object.assign(nodes.get(tag) ?? {}, { value }),
  setAnimatedNodeOffset: nothing,
  flattenAnimatedNodeOffset: nothing,
  extractAnimatedNodeOffset: nothing,
  connectAnimatedNodeToView: (tag: number, view: number) => void moved.set(view, tag),
  // The view may follow another node by now, and that connection must stay.
  disconnectAnimatedNodeFromView: (tag: number, view: number) => void (moved.get(view) === tag && moved.delete(view)),
  restoreDefaultValues: nothing,
  dropAnimatedNode: (tag: number) => void nodes.delete(tag),
  addAnimatedEventToView: nothing,
  removeAnimatedEventFromView: nothing,
})
