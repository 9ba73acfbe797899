import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { useReducedMotion } from '../../kit'
import { useNativeDriver } from '../../kit/motion/easing'

type Props = {
  children?: ReactNode
  /** Milliseconds until it comes. */
  delay?: number
  style?: StyleProp<ViewStyle>
}

/** Springs from nothing to its full size when it is first shown. */
export function Appear({ children, delay = 0, style }: Props) {
  const still = useReducedMotion()
  const [size] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const coming = still
      ? Animated.timing(size, { toValue: 1, duration: 200, delay, useNativeDriver })
      : Animated.spring(size, { toValue: 1, bounciness: 8, speed: 100, delay, useNativeDriver })
    coming.start()
    return () => coming.stop()
  }, [size, still, delay])
  return <Animated.View style={[style, still ? { opacity: size } : { transform: [{ scale: size }] }]}>{children}</Animated.View>
}
