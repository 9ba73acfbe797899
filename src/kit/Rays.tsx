import { useEffect, useState } from 'react'
import { Animated, Easing, type ViewStyle } from 'react-native'
import { Vector } from '../platform/vector'
import { useNativeDriver, useReducedMotion } from './motion'

const TURN = 60_000

type Props = {
  /** Width and height in points. */
  size: number
  color?: string
  opacity?: number
  /** They turn slowly. */
  turning?: boolean
  style?: ViewStyle
}

const shapesOf = (fill: string, opacity: number) =>
  Array.from({ length: 12 }, (_, place) => {
    const at = (turn: number) => {
      const angle = ((place + turn) * Math.PI) / 6
      return `${(50 + 60 * Math.cos(angle)).toFixed(1)} ${(50 + 60 * Math.sin(angle)).toFixed(1)}`
    }
    return { d: `M50 50L${at(0)}L${at(0.5)}z`, fill, opacity }
  })

/** Light behind whatever deserves it. */
export function Rays({ size, color = '#ffe9a0', opacity = 0.16, turning, style }: Props) {
  const still = useReducedMotion()
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!turning || still) return
    const loop = Animated.loop(Animated.timing(turn, { toValue: 1, duration: TURN, easing: Easing.linear, useNativeDriver }))
    loop.start()
    return () => loop.stop()
  }, [turning, still, turn])
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return (
    <Animated.View style={[{ width: size, height: size, flexShrink: 0, pointerEvents: 'none' }, style, { transform: [{ rotate }] }]}>
      <Vector box={[0, 0, 100, 100]} width={size} height={size} shapes={shapesOf(color, opacity)} />
    </Animated.View>
  )
}
