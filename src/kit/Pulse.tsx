import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { ease, useNativeDriver, useReducedMotion } from './motion'

type Props = {
  children: ReactNode
  active?: boolean
  /** Without it the beating never ends. */
  times?: number
  /** Its largest size. */
  growsTo?: number
  style?: StyleProp<ViewStyle>
}

/** Grows and shrinks, without end around the one thing to press now. */
export function Pulse({ children, active = true, times = -1, growsTo = 1.05, style }: Props) {
  const still = useReducedMotion()
  const [scale] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (!active || still) return
    const to = (toValue: number) => Animated.timing(scale, { toValue, duration: 500, easing: ease, useNativeDriver })
    const beating = Animated.loop(Animated.sequence([to(growsTo), to(1)]), { iterations: times })
    beating.start()
    return () => {
      beating.stop()
      scale.setValue(1)
    }
  }, [active, times, growsTo, still, scale])
  return <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>
}
