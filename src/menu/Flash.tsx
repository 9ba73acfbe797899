import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { useReducedMotion } from '../kit'
import { ease, useNativeDriver } from '../kit/motion'

type Props = { children: ReactNode; endless?: boolean; style?: StyleProp<ViewStyle> }

/** Lets its content flash: once, or without end. */
export function Flash({ children, endless = false, style }: Props) {
  const still = useReducedMotion()
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (still) return
    const to = (toValue: number) => Animated.timing(opacity, { toValue, duration: 350, easing: ease, useNativeDriver })
    const flashing = Animated.loop(Animated.sequence([Animated.delay(500), to(0.15), to(1)]), { iterations: endless ? -1 : 1 })
    flashing.start()
    return () => {
      flashing.stop()
      opacity.setValue(1)
    }
  }, [opacity, endless, still])
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>
}
