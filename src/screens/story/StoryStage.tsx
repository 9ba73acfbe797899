import { type ReactNode, useEffect, useState } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { Light, Picture, useReducedMotion } from '../../kit'
import { findKind } from '../../kit/beasts/findKind'
import { OnGround, StandingBeast } from '../../kit/beasts/StandingBeast'
import { useLeaps } from '../../kit/beasts/useLeaps'
import { ease, useNativeDriver } from '../../kit/motion/easing'
import { DrawnPlace, NearClouds } from '../../kit/pictures/DrawnPlace'
import { Moving } from '../../platform/moving'
import { useAtOpening } from '../../platform/opening'
import { endless, type Motion, type Pose, soft } from '../../platform/poses'
import { edge } from '../../platform/safeArea'
import type { Actor, StoryPicture } from './storyPictures'

const TURNS = 500
const COMES_NEARER = 9000
/** Between two who arrive. They don't blink together then. */
const APART = 170
const SWAY = 4000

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
  useAtOpening(() => {
    const fading = Animated.timing(opacity, { toValue: 1, duration: TURNS, easing: ease, useNativeDriver })
    fading.start(({ finished }) => finished && onShown())
    return () => fading.stop()
  })
  return <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>{children}</Animated.View>
}

function Living({ picture: { place, sails, isLit, actors }, own }: Props) {
  const still = useReducedMotion()
  return (
    <View style={[StyleSheet.absoluteFill, styles.cut]}>
      <Moving motion={sails && !still ? nearing : undefined} style={StyleSheet.absoluteFill}>
        <DrawnPlace name={place}>
          {scale => (
            <>
              {isLit && (
                <View style={boxOf(LIGHT, scale)}>
                  <Light size={1.3 * LIGHT.size * scale} opacity={0.24} glow={0} />
                </View>
              )}
              {actors.map((actor, order) => (
                <Standing key={`${actor.beast ?? actor.picture}${actor.x}`} actor={actor} order={order} scale={scale} own={own} />
              ))}
              {sails && (
                <Moving motion={still ? undefined : swimming} style={boxOf(BOAT, scale)}>
                  <Picture name="story/book-boat" style={styles.full} />
                </Moving>
              )}
            </>
          )}
        </DrawnPlace>
      </Moving>
      {sails && <NearClouds />}
    </View>
  )
}

const BOAT = { x: 550, y: 440, size: 500 }
const LIGHT = { x: 844, y: 400, size: 1688 }

const nearing = {
  poses: [
    { at: 0, scaleX: 1, scaleY: 1 },
    { at: 1, scaleX: 1.05, scaleY: 1.05 },
  ],
  duration: COMES_NEARER,
  stays: true,
}

const toAndFro = (one: Omit<Pose, 'at'>, other: Omit<Pose, 'at'>): Motion => ({
  poses: soft([
    { at: 0, ...one },
    { at: 0.5, ...other },
    { at: 1, ...one },
  ]),
  duration: SWAY,
  times: endless,
})
const swimming = toAndFro({ y: -2.6, turn: -0.9 }, { y: 2.6, turn: 0.9 })
const flying = toAndFro({ y: -3, turn: 0.6 }, { y: 3, turn: -0.6 })
/** Neighbours don't breathe in step. */
const breathing = [toAndFro({ scaleY: 1 }, { scaleY: 1.02 }), toAndFro({ scaleY: 1.02 }, { scaleY: 1 })]

/** By its middle, on the grid. */
const boxOf = ({ x, y, size }: typeof BOAT, scale: number): ViewStyle => ({
  position: 'absolute',
  left: (x - size / 2) * scale,
  top: (y - size / 2) * scale,
  width: size * scale,
  height: size * scale,
})

type StandingProps = { actor: Actor; order: number; scale: number; own: string }

/** Springs up from the ground when its turn comes. */
function Standing({ actor, order, scale, own }: StandingProps) {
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
  const motion = still ? undefined : flies ? flying : far ? breathing[order % 2] : undefined
  const opacity = come.interpolate({ inputRange: [0, 0.3, 1], outputRange: [0, 1, 1] })
  return (
    <Animated.View
      style={[boxOf({ x, y: y - size / 2, size }, scale), styles.onFoot, { opacity }, !still && { transform: [{ scale: come }] }]}
    >
      <Moving motion={motion} style={styles.onFoot}>
        <Look actor={actor} size={size * scale} own={own} />
      </Moving>
    </Animated.View>
  )
}

/** When a happy beast leaps, after it has come. */
const LEAPS = [1_100, 2_300]

function Look({ actor: { beast, picture, right, flies, far, leaps }, size, own }: { actor: Actor; size: number; own: string }) {
  const joy = useLeaps(...(leaps ? LEAPS : []))
  const kind = beast === 'own' ? own : beast
  if (kind && !far) return <StandingBeast beast={kind} size={size} reverse={right} act={joy} />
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
  cut: edge,
  full: { width: '100%', height: '100%' },
  onFoot: { transformOrigin: 'bottom' },
})
