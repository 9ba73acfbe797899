import { type ReactNode, useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { ease, useNativeDriver } from '../kit/motion/easing'

/** Lets its content appear once, when it is first drawn. */
export function FadeIn({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const coming = Animated.timing(opacity, { toValue: 1, duration: 300, easing: ease, useNativeDriver })
    coming.start()
    return () => coming.stop()
  }, [opacity])
  return <Animated.View style={[styles.fill, { opacity }]}>{children}</Animated.View>
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
