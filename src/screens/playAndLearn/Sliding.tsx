import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { useLayout, useReducedMotion } from '../../kit'
import { useNativeDriver } from '../../kit/motion/easing'

/** Where it starts and ends, in screen heights below its place. */
const ways = {
  slideInUp: [1, 0],
  slideInDown: [-1, 0],
  slideOutUp: [0, -1],
  slideOutDown: [0, 1],
} as const
export type SlideName = keyof typeof ways

const DURATION = 500

type Props = { animation: SlideName; children: ReactNode; style?: StyleProp<ViewStyle> }

/** Comes into its place, or leaves it, as `animation` says. */
export function Sliding({ animation, children, style }: Props) {
  const { height } = useLayout()
  const still = useReducedMotion()
  const [from, to] = ways[animation]
  const [place] = useState(() => new Animated.Value(from))
  useEffect(() => {
    place.setValue(from)
    const easing = to === 0 ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic)
    const sliding = Animated.timing(place, { toValue: to, duration: DURATION, easing, useNativeDriver })
    sliding.start()
    return () => sliding.stop()
  }, [place, from, to])
  const fade = { opacity: place.interpolate({ inputRange: [-1, 0, 1], outputRange: [0, 1, 0] }) }
  return (
    <Animated.View style={[style, still ? fade : { transform: [{ translateY: Animated.multiply(place, height) }] }]}>
      {children}
    </Animated.View>
  )
}
