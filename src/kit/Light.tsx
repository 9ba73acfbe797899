import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Shape, Vector } from '../platform/vector'
import { useNativeDriver, useReducedMotion } from './motion'
import { Picture } from './Picture'

const ROUND = 60_000
const COUNT = 12

const point = (turn: number) => {
  const angle = (turn * 2 * Math.PI) / COUNT
  return `${(60 * Math.cos(angle)).toFixed(1)} ${(60 * Math.sin(angle)).toFixed(1)}`
}
const path = Array.from({ length: COUNT }, (_, ray) => `M0 0L${point(ray)}L${point(ray + 0.5)}z`).join('')

type Props = {
  /** Of the rays, in points. They reach beyond their parent, so let it cut them off where that matters. */
  size: number
  /** Of the rays. */
  color?: string
  opacity?: number
  /** Of the glow in their middle. */
  glow?: number
  style?: ViewStyle
}

/** Rays that turn slowly around a glow, behind whatever deserves a ceremony. It fills its parent. */
export function Light({ size, color = '#ffe9a0', opacity = 0.2, glow = size * 0.5, style }: Props) {
  const still = useReducedMotion()
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (still) return
    const turning = Animated.loop(Animated.timing(turn, { toValue: 1, duration: ROUND, easing: Easing.linear, useNativeDriver }))
    turning.start()
    return () => turning.stop()
  }, [turn, still])
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  const rays: Shape[] = [{ d: path, fill: color, opacity }]
  return (
    <View style={[StyleSheet.absoluteFill, styles.middle, style]}>
      <Animated.View style={[styles.rays, { transform: [{ rotate }] }]}>
        <Vector box={[-50, -50, 100, 100]} width={size} height={size} shapes={rays} />
      </Animated.View>
      {glow > 0 && <Picture name="ui/light/glow" size={glow} style={styles.glow} />}
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  rays: { position: 'absolute', flexShrink: 0 },
  glow: { flexShrink: 0 },
})
