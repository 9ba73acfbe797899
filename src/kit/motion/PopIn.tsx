import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { useReducedMotion } from '..'
import { springBack, useNativeDriver } from './easing'

type Props = {
  children: ReactNode
  style?: StyleProp<ViewStyle>
  /** Out of which point. What is said comes from its left, where the speaker stands. */
  origin?: 'left center' | 'center'
}

export function PopIn({ children, style, origin = 'left center' }: Props) {
  const still = useReducedMotion()
  const [open] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const coming = still
      ? Animated.timing(open, { toValue: 1, duration: 250, useNativeDriver })
      : Animated.spring(open, { toValue: 1, ...springBack, friction: 7 })
    coming.start()
    return () => coming.stop()
  }, [open, still])
  const grows = { transformOrigin: origin, transform: [{ scale: open.interpolate({ inputRange: [0, 1], outputRange: [0.7, 1] }) }] }
  const opacity = open.interpolate({ inputRange: [0, 0.4, 1], outputRange: [0, 1, 1] })
  return <Animated.View style={[style, { opacity }, !still && grows]}>{children}</Animated.View>
}
