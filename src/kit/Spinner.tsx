import { useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { look } from './colors'
import { useLayout } from './layout'
import { useNativeDriver } from './motion'

/** Something is on its way. `size` in u. */
export function Spinner({ size = 6, color = look.white, style }: { size?: number; color?: string; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const turning = Animated.loop(Animated.timing(turn, { toValue: 1, duration: 900, easing: Easing.linear, useNativeDriver }))
    turning.start()
    return () => turning.stop()
  }, [turn])
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  const ring: ViewStyle = {
    width: size * u,
    height: size * u,
    borderRadius: size * u,
    borderWidth: size * u * 0.17,
    borderColor: color,
    borderTopColor: 'transparent',
  }
  return <Animated.View role="progressbar" aria-label="Loading" style={[ring, style, { transform: [{ rotate }] }]} />
}
