import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { asOne } from '../../platform/asOne'
import { ease, useNativeDriver } from './easing'

type Props = {
  visible?: boolean
  duration?: number
  children: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Fades in and out. It keeps its place, and what is pressable in it stays so. */
export function Fade({ visible = true, duration = 500, children, style }: Props) {
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const fading = Animated.timing(opacity, { toValue: visible ? 1 : 0, duration, easing: ease, useNativeDriver })
    fading.start()
    return () => fading.stop()
  }, [opacity, visible, duration])
  return (
    <Animated.View {...asOne} style={[style, { opacity }]}>
      {children}
    </Animated.View>
  )
}
