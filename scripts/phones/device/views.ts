/*
 * Keeps the tree of views that React's Fabric renderer builds, and answers its questions about
 * them without drawing. The renderer creates and clones nodes, collects them in a child set and
 * hands that to completeRoot, which records the tree in roots and the latest node of a tag in
 * byTag, and finds out which views are new. Those then get the events a phone would send by
 * itself, such as layout and image loading, through dispatch. Events reach React only after
 * registerEventHandler has stored its handler.
 */
import { later } from './clock'
import { fail } from './host'

/** What the renderer has put on the screen. Nothing is drawn, but whoever asks hears where a view lies. */
export type View = {
  tag: number
  name: string
  props: Record<string, unknown>
  /** React's own part of the view. */
  instance: unknown
  children: View[]
}
const roots = new Map<number, View[]>()
const byTag = new Map<number, View>()

/** These views and all that lies in them: what lies on top comes last. */
export const below = (views: View[]): View[] => views.flatMap(view => [view, ...below(view.children)])
export const views = () => below([...roots.values()].flat())
/** The views around a view, and itself. */
export function around(view: View, among = [...roots.values()].flat()): View[] {
  for (const next of among) {
    // Compares tags, not objects, because cloning makes a new object for the same view. The result
    // runs from the outermost view inwards, as in [modal, list, row], and is empty if the view has
    // left the screen.
    if (next.tag === view.tag) return [next]
    const path = around(view, next.children)
    if (path.length) return [next, ...path]
  }
  return []
}
/** A message or a modal, over the screen and what it shows. */
export const isWindow = ({ name }: View) => name.endsWith('ModalHostView')

export const screen = { width: 844, height: 390, scale: 3, fontScale: 1, densityDpi: 480 }

/** Only out of an open window do iPhones open a second one. */
export const system = { shows: 'all windows' as 'all windows' | 'one window' }

let handle = (_instance: unknown, _type: string, _event: object): void => {}

/** Tells React what happens to a view. */
export function dispatch(view: View, type: string, event: object): void {
  try {
    handle(view.instance, type, { target: view.tag, ...event })
  } catch (error) {
    fail(type, error)
  }
}

const numberOr = (value: unknown, otherwise: number) => (typeof value === 'number' ? value : otherwise)
/**
 * A missing or non-numeric prop falls back, so a width of '50%' counts as the full 844. The
 * parent's place isn't added.
 */
const frameOf = ({ props }: View) => ({
  x: numberOr(props.left, 0),
  y: numberOr(props.top, 0),
  width: numberOr(props.width, screen.width),
  height: numberOr(props.height, screen.height),
})

/** What the system tells by itself about a view that has just appeared. */
function appear(view: View): void {
  const { name, props } = view
  if (props.onLayout) dispatch(view, 'topLayout', { layout: frameOf(view) })
  if (name.includes('Image') && props.source) {
    dispatch(view, 'topLoadStart', {})
    dispatch(view, 'topLoad', { cacheType: 'none', source: { url: '', width: 100, height: 100, mediaType: 'image/png' } })
    if (name.startsWith('RCT')) dispatch(view, 'topLoadEnd', {})
  }
  if (isWindow(view)) dispatch(view, 'topShow', {})
  if (name === 'RNCSafeAreaProvider') {
    const insets = { top: 0, bottom: 21, left: 44, right: 44 }
    dispatch(view, 'topInsetsChange', { insets, frame: frameOf(view) })
  }
}

/**
 * A null takes a prop away: {a: 1, b: 2} with {b: null} becomes {a: 1}. Tag and instance carry
 * over, so the clone counts as the same view.
 */
const clone = (view: View, children: View[], props: object = {}): View => {
  const merged: Record<string, unknown> = { ...view.props }
  for (const [name, value] of Object.entries(props)) {
    if (value === null) delete merged[name]
    else merged[name] = value
  }
  return { ...view, props: merged, children }
}

type Box = (x: number, y: number, width: number, height: number, pageX?: number, pageY?: number) => void

export const nativeFabricUIManager = {
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
  unstable_getCurrentEventPriority: () => 32,
  registerEventHandler(handler: typeof handle) {
    handle = handler
  },
  createNode: (tag: number, name: string, _root: number, props: Record<string, unknown>, instance: unknown): View => ({
    tag,
    name,
    props: { ...props },
    instance,
    children: [],
  }),
  cloneNode: (view: View) => clone(view, view.children),
  cloneNodeWithNewChildren: (view: View, children: View[] = []) => clone(view, [...children]),
  cloneNodeWithNewProps: (view: View, props: object) => clone(view, view.children, props),
  // Two arguments are children and props; a single one is props, and the clone then has no
  // children.
  cloneNodeWithNewChildrenAndProps: (view: View, ...rest: [object] | [View[], object]) =>
    rest.length === 2 ? clone(view, [...rest[0]], rest[1]) : clone(view, [], rest[0]),
  appendChild: (view: View, child: View) => void view.children.push(child),
  createChildSet: (): View[] => [],
  appendChildToSet: (set: View[], child: View) => void set.push(child),

  completeRoot(root: number, children: View[]) {
    const gone = new Set(byTag.keys())
    const added: View[] = []
    let windows = 0
    const place = (view: View, isInWindow: boolean) => {
      // delete returns false for a tag that wasn't known before, which marks the view as new.
      // After the walk, gone holds only tags that weren't placed.
      if (!gone.delete(view.tag)) added.push(view)
      byTag.set(view.tag, view)
      // Only outermost windows count: two modals side by side make 2, a modal inside a modal makes
      // 1.
      if (isWindow(view) && !isInWindow) windows++
      for (const child of view.children) place(child, isInWindow || isWindow(view))
    }
    roots.set(root, children)
    for (const child of children) place(child, false)
    for (const tag of gone) byTag.delete(tag)
    if (windows > 1 && system.shows === 'one window') fail('window', new Error('An iPhone shows no window beside another'))
    // The events wait until the renderer's call has returned, and a view removed in the meantime
    // gets none.
    later(0, () => {
      for (const view of added) if (byTag.has(view.tag)) appear(view)
    })
  },

  findShadowNodeByTag_DEPRECATED: (tag: number) => byTag.get(tag),
  setNativeProps() {},
  setIsJSResponder() {},
  dispatchCommand() {},
  sendAccessibilityEvent() {},
  configureNextLayoutAnimation: (_config: object, done: () => void) => void later(0, done),
  // The frame is read at once but handed over through the clock, after the caller has returned.
  // The last two values repeat x and y as the place on the page.
  measure(view: View, done: Box) {
    const { x, y, width, height } = frameOf(view)
    later(0, () => done(x, y, width, height, x, y))
  },
  measureInWindow(view: View, done: Box) {
    const { x, y, width, height } = frameOf(view)
    later(0, () => done(x, y, width, height))
  },
  measureLayout(view: View, _relative: View, _failed: () => void, done: Box) {
    const { x, y, width, height } = frameOf(view)
    later(0, () => done(x, y, width, height))
  },
  getBoundingClientRect(view: View) {
    const { x, y, width, height } = frameOf(view)
    return [x, y, width, height]
  },
}
