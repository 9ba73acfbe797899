import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'

export type WideningProps = {
  /** How much of its place it takes in the end. At first it takes nothing. */
  percent: number
  /** In milliseconds. */
  duration: number
  testID?: string
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

const ease = Easing.inOut(Easing.quad)
const whole = { inputRange: [0, 100], outputRange: ['0%', '100%'] }

/** Becomes as wide as it is told, softly. */
export function Widening({ percent, duration, style, ...view }: WideningProps) {
  const [width] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(width, { toValue: percent, duration, easing: ease, useNativeDriver: false }).start()
  }, [width, percent, duration])
  return <Animated.View {...view} style={[style, { width: width.interpolate(whole) }]} />
}
