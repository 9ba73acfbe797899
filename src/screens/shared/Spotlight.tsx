import { type ReactNode, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Finger, useLayout, useReducedMotion } from '../../kit'
import { IsPointedAt } from '../../kit/buttons/Finger'
import { Moving } from '../../platform/moving'
import { useOwner } from '../../platform/owner'
import { endless, soft } from '../../platform/poses'

/** What a tip can point out. */
export type LitName = 'playAndLearn' | 'ready' | 'addPoint' | 'feed' | 'shelf' | 'defend' | 'attack'

const places = new Map<LitName, View>()
/** Who wants to know that a lit control is touched. */
const watchers = new Map<LitName, () => void>()

/** What is lit right now. */
let lit: LitName | undefined
const lookers = new Set<() => void>()
function light(name: LitName | undefined): void {
  lit = name
  for (const look of lookers) look()
}
function watch(look: () => void): () => void {
  lookers.add(look)
  return () => void lookers.delete(look)
}

/** Gives a control a name, by which the light of a tip finds it wherever it stands. */
export function LitPlace({ name, children, style }: { name: LitName; children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const place = useRef<View>(null)
  const isLit = useSyncExternalStore(watch, () => lit === name)
  useEffect(() => {
    const view = place.current
    if (!view) return
    places.set(name, view)
    return () => {
      if (places.get(name) === view) places.delete(name)
    }
  }, [name])
  return (
    <View ref={place} collapsable={false} style={style} onStartShouldSetResponderCapture={() => tellWatcher(name)}>
      <IsPointedAt value={isLit}>{children}</IsPointedAt>
    </View>
  )
}

/** The touch itself stays with the control. */
function tellWatcher(name: LitName): false {
  watchers.get(name)?.()
  return false
}

/** How far the light reaches beyond its place, in u: as far as a badge does, and nowhere into a neighbour's letters. */
type Reach = {
  left: number
  right: number
  above: number
  below: number
  corner: number
  /** How high the part is that belongs to the control, but isn't pressed. */
  foot?: number
  /** There are several things to press: no hand points at one of them. */
  isShelf?: true
}
const wide: Reach = { left: 2.4, right: 2.4, above: 2.4, below: 2.4, corner: 6 }
const close: Reach = { left: 1.8, right: 1.8, above: 1.1, below: 1.1, corner: 3 }
const reaches: Partial<Record<LitName, Reach>> = {
  playAndLearn: { ...wide, left: 3.2, right: 3.2, above: 1.9, below: 1, corner: 3.4, foot: 7 },
  ready: { ...close, above: 0.9, below: 0.9, corner: 3.4 },
  addPoint: { ...close, above: 1.4 },
  feed: { ...close, below: 1.4 },
  attack: { ...close, left: 0.9, right: 2.4, above: 2, corner: 3.4 },
  defend: { ...close, below: 1.6, corner: 3.6 },
  shelf: { ...close, isShelf: true },
}

type Box = { x: number; y: number; width: number; height: number }

/** Screens move while they open, and buttons with them. */
const LOOKS_AGAIN = 200
/** Further than any screen reaches. */
const ALL = 3000

type Light = {
  on: LitName
  opacity: number
  otherwise?: ReactNode
  /** With it the darkness takes every touch, and calls it. The lit control works, and calls it as well. */
  onPress?: () => void
}

/** Everything is dark but that one control, and a hand points at it. Until it is found, and where it is missing, `otherwise` shows. */
export function Spotlight({ on, opacity, otherwise, onPress }: Light) {
  const { u } = useLayout()
  const owner = useOwner()
  const still = useReducedMotion()
  const layer = useRef<View>(null)
  const [box, setBox] = useState<Box>()
  useEffect(() => {
    const look = () =>
      layer.current?.measureInWindow((left, top) => {
        const place = places.get(on)
        if (!place) return setBox(undefined)
        place.measureInWindow((x, y, width, height) => {
          const found = { x: Math.round(x - left), y: Math.round(y - top), width: Math.round(width), height: Math.round(height) }
          setBox(last => (last && isSame(last, found) ? last : found))
        })
      })
    look()
    return owner.every(LOOKS_AGAIN, look)
  }, [on, owner])
  useEffect(() => {
    light(on)
    return () => light(undefined)
  }, [on])
  useEffect(() => {
    if (!onPress) return
    watchers.set(on, onPress)
    return () => void watchers.delete(on)
  }, [on, onPress])
  const reach = reaches[on] ?? wide
  const ring: ViewStyle | undefined = box && {
    position: 'absolute',
    left: box.x - reach.left * u,
    top: box.y - reach.above * u,
    width: box.width + (reach.left + reach.right) * u,
    height: box.height + (reach.above + reach.below) * u,
    borderRadius: reach.corner * u,
  }
  const hand: ViewStyle | undefined = box && {
    position: 'absolute',
    left: box.x + box.width - 7 * u,
    top: box.y + box.height + (0.4 - (reach.foot ?? 0)) * u,
    width: 13 * u,
  }
  return (
    <>
      {onPress &&
        around(box).map(side => (
          <View
            key={Object.keys(side).join()}
            onStartShouldSetResponder={() => true}
            onResponderRelease={onPress}
            style={[styles.side, side]}
          />
        ))}
      <View ref={layer} collapsable={false} style={styles.layer}>
        {ring ? (
          <>
            <View style={[ring, { boxShadow: `0 0 0 ${ALL}px rgba(32,22,88,${opacity})` }]} />
            <Moving
              motion={still ? undefined : beating}
              style={[ring, { borderWidth: 0.8 * u }, styles.ring, { boxShadow: `0 0 ${3 * u}px ${0.6 * u}px rgba(255,226,122,.75)` }]}
            />
            {!reach.isShelf && (
              <View style={hand}>
                <Finger type="bottomRight" />
              </View>
            )}
          </>
        ) : (
          otherwise
        )}
      </View>
    </>
  )
}

/** The four sides of a box, or the whole screen without one. */
const around = (box?: Box): ViewStyle[] =>
  box
    ? [
        { top: 0, left: 0, right: 0, height: box.y },
        { top: box.y + box.height, left: 0, right: 0, bottom: 0 },
        { top: box.y, height: box.height, left: 0, width: box.x },
        { top: box.y, height: box.height, left: box.x + box.width, right: 0 },
      ]
    : [{ inset: 0 }]

const isSame = (one: Box, other: Box) => one.x === other.x && one.y === other.y && one.width === other.width && one.height === other.height

const beating = {
  poses: soft([
    { at: 0, scaleX: 1, scaleY: 1 },
    { at: 0.5, scaleX: 1.02, scaleY: 1.05 },
    { at: 1, scaleX: 1, scaleY: 1 },
  ]),
  duration: 1000,
  times: endless,
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  side: { position: 'absolute' },
  ring: { borderColor: '#ffe27a' },
})
