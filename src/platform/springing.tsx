/*
 * Draws its children at a scale that springs to each new `size`. The scale starts at the first
 * `size`, so nothing moves when it first appears.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { asOne } from './asOne'

export type SpringingProps = {
  /** Springs there whenever it changes; 1 is as drawn. */ size: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export function Springing({ size, style, children }: SpringingProps) {
  const [scale] = useState(() => new Animated.Value(size))
  useEffect(() => {
    const spring = Animated.spring(scale, { toValue: size, friction: 5, tension: 40, useNativeDriver: true })
    spring.start()
    // Stops the old spring before the next one starts on the same value, from wherever that
    // stands.
    return () => spring.stop()
  }, [scale, size])
  return (
    <Animated.View {...asOne} style={[style, { transform: [{ scale }] }]}>
      {children}
    </Animated.View>
  )
}
