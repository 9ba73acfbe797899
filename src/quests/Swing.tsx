/*
 * Wraps its children in a view that rocks in a loop until it unmounts, or holds still when reduced
 * motion is asked for.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { useReducedMotion } from '../kit'
import { ease, useNativeDriver } from '../kit/motion'

const REST = 500

/** Lets a badge swing like a bell, without end. */
export function Swing({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const still = useReducedMotion()
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (still) return
    const to = (toValue: number, duration: number) => Animated.timing(turn, { toValue, duration, easing: ease, useNativeDriver })
    // Each swing is smaller than the last: 14, -11.2 and 7 degrees, then upright. That takes 540
    // ms, and with the rest a round lasts 1040 ms.
    const swinging = Animated.loop(Animated.sequence([to(1, 110), to(-0.8, 170), to(0.5, 150), to(0, 110), Animated.delay(REST)]))
    swinging.start()
    return () => swinging.stop()
  }, [turn, still])
  const rotate = turn.interpolate({ inputRange: [-1, 1], outputRange: ['-14deg', '14deg'] })
  return <Animated.View style={[style, { transform: [{ rotate }] }]}>{children}</Animated.View>
}
