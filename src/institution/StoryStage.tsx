import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { OnGround, StandingBeast } from '../beasts/StandingBeast'
import { Picture, useReducedMotion } from '../kit'
import { findKind } from '../kit/findKind'
import { ease, useNativeDriver } from '../kit/motion'
import { DrawnPlace, NearClouds } from './DrawnPlace'
import type { Actor, StoryPicture } from './storyPictures'

const TURNS = 500
const COMES_NEARER = 9000
/** Between two who arrive. They don't blink together then. */
const APART = 170
const SWAY = 2000

type Props = {
  picture: StoryPicture
  /** The kind of the player's beast. */
  own: string
}

/** A living picture of the story. The next one fades in over it. */
export function StoryStage({ picture, own }: Props) {
  const [shown, setShown] = useState([{ id: 0, picture }])
  const last = shown[shown.length - 1]!
  if (last.picture !== picture) setShown([last, { id: last.id + 1, picture }])
  const leave = (id: number) => setShown(shown => (shown.length > 1 && shown[1]!.id === id ? shown.slice(1) : shown))
  return (
    <View style={StyleSheet.absoluteFill}>
      {shown.map(({ id, picture }) => (
        <FadeIn key={id} onShown={() => leave(id)}>
          <Living picture={picture} own={own} />
        </FadeIn>
      ))}
    </View>
  )
}

function FadeIn({ children, onShown }: { children: ReactNode; onShown: () => void }) {
  const [opacity] = useState(() => new Animated.Value(0))
  // biome-ignore lint/correctness/useExhaustiveDependencies: it fades in once.
  useEffect(() => {
    const fading = Animated.timing(opacity, { toValue: 1, duration: TURNS, easing: ease, useNativeDriver })
    fading.start(({ finished }) => finished && onShown())
    return () => fading.stop()
  }, [])
  return <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>{children}</Animated.View>
}

function Living({ picture: { place, sails, actors }, own }: Props) {
  const sway = useSway()
  const near = useNearing(!!sails)
  return (
    <View style={[StyleSheet.absoluteFill, styles.cut]}>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ scale: near }] }]}>
        <DrawnPlace name={place}>
          {scale => (
            <>
              {actors.map((actor, order) => (
                <Standing
                  key={`${actor.beast ?? actor.picture}${actor.x}`}
                  actor={actor}
                  order={order}
                  scale={scale}
                  sway={sway}
                  own={own}
                />
              ))}
              {sails && <Boat scale={scale} sway={sway} />}
            </>
          )}
        </DrawnPlace>
      </Animated.View>
      {sails && <NearClouds />}
    </View>
  )
}

/** Goes to 1 and back for ever: whatever breathes, flies or swims follows it. */
function useSway(): Animated.Value {
  const still = useReducedMotion()
  const [sway] = useState(() => new Animated.Value(0.5))
  useEffect(() => {
    if (still) return
    const to = (toValue: number) => Animated.timing(sway, { toValue, duration: SWAY, easing: Easing.inOut(Easing.sin), useNativeDriver })
    const swaying = Animated.loop(Animated.sequence([to(1), to(0)]))
    swaying.start()
    return () => swaying.stop()
  }, [sway, still])
  return sway
}

function useNearing(nears: boolean): Animated.Value {
  const still = useReducedMotion()
  const [scale] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (!nears || still) return
    const nearing = Animated.timing(scale, { toValue: 1.05, duration: COMES_NEARER, easing: Easing.linear, useNativeDriver })
    nearing.start()
    return () => nearing.stop()
  }, [scale, nears, still])
  return scale
}

const BOAT = { x: 550, y: 440, size: 500 }

function Boat({ scale, sway }: { scale: number; sway: Animated.Value }) {
  const box = boxOf(BOAT, scale)
  return (
    <Animated.View style={[box, { transform: rocking(sway, scale * 5, 1) }]}>
      <Picture name="story/book-boat" style={styles.full} />
    </Animated.View>
  )
}

const rocking = (sway: Animated.Value, height: number, degrees: number) => [
  { translateY: sway.interpolate({ inputRange: [0, 1], outputRange: [-height, height] }) },
  { rotate: sway.interpolate({ inputRange: [0, 1], outputRange: [`${-degrees}deg`, `${degrees}deg`] }) },
]

/** By its middle, on the grid. */
const boxOf = ({ x, y, size }: typeof BOAT, scale: number): ViewStyle => ({
  position: 'absolute',
  left: (x - size / 2) * scale,
  top: (y - size / 2) * scale,
  width: size * scale,
  height: size * scale,
})

type StandingProps = { actor: Actor; order: number; scale: number; sway: Animated.Value; own: string }

/** Springs up from the ground when its turn comes. */
function Standing({ actor, order, scale, sway, own }: StandingProps) {
  const { x, y, size, flies, far } = actor
  const still = useReducedMotion()
  const [come] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const moving = still
      ? Animated.timing(come, { toValue: 1, duration: TURNS, useNativeDriver })
      : Animated.sequence([
          Animated.delay(TURNS / 3 + order * APART),
          Animated.spring(come, { toValue: 1, friction: 6, tension: 60, useNativeDriver }),
        ])
    moving.start()
    return () => moving.stop()
  }, [come, order, still])
  const breath = sway.interpolate({ inputRange: [0, 1], outputRange: order % 2 ? [1, 1.02] : [1.02, 1] })
  const transform = [...(still ? [] : [{ scale: come }]), ...(flies ? rocking(sway, scale * 6, 0.6) : far ? [{ scaleY: breath }] : [])]
  const opacity = come.interpolate({ inputRange: [0, 0.3, 1], outputRange: [0, 1, 1] })
  return (
    <Animated.View style={[boxOf({ x, y: y - size / 2, size }, scale), styles.onFoot, { opacity, transform }]}>
      <Look actor={actor} size={size * scale} own={own} />
    </Animated.View>
  )
}

function Look({ actor: { beast, picture, right, flies, far }, size, own }: { actor: Actor; size: number; own: string }) {
  const kind = beast === 'own' ? own : beast
  if (kind && !far) return <StandingBeast beast={kind} size={size} reverse={right} />
  const still = <Picture name={picture ?? findKind(kind).fullImage} size={size} flip={right} />
  return flies ? (
    still
  ) : (
    <OnGround size={size} wide={picture ? 0.44 : undefined}>
      {still}
    </OnGround>
  )
}

const styles = StyleSheet.create({
  cut: { overflow: 'hidden' },
  full: { width: '100%', height: '100%' },
  onFoot: { transformOrigin: 'bottom' },
})
