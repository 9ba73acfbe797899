import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { useLayout, useReducedMotion } from '../../kit'
import { ease, useNativeDriver } from '../../kit/motion/easing'

/** Appears once and comes up a little. */
export function FadeUp({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  const still = useReducedMotion()
  const [shown] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const coming = Animated.timing(shown, { toValue: 1, duration: 500, easing: ease, useNativeDriver })
    coming.start()
    return () => coming.stop()
  }, [shown])
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : 6 * u, 0] })
  return <Animated.View style={[style, { opacity: shown, transform: [{ translateY }] }]}>{children}</Animated.View>
}
