import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { useLayout, useReducedMotion } from '..'
import { useNativeDriver } from './easing'

const FALL = 700

/** Lets what stands in it fall from above and bounce once or twice. */
export function DropIn({ children, delay = 0, style }: { children: ReactNode; delay?: number; style?: StyleProp<ViewStyle> }) {
  const { height } = useLayout()
  const still = useReducedMotion()
  const [place] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const easing = still ? Easing.linear : Easing.bounce
    const falling = Animated.timing(place, { toValue: 1, duration: still ? 250 : FALL, delay, easing, useNativeDriver })
    falling.start()
    return () => falling.stop()
  }, [place, delay, still])
  const opacity = still ? place : place.interpolate({ inputRange: [0, 0.05, 1], outputRange: [0, 1, 1] })
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : -height, 0] })
  return <Animated.View style={[style, { opacity, transform: [{ translateY }] }]}>{children}</Animated.View>
}
