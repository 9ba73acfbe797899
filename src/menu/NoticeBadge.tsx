import { type ComponentProps, useEffect, useState } from 'react'
import { Animated, StyleSheet, type ViewStyle } from 'react-native'
import { Badge, useReducedMotion } from '../kit'
import { ease, useNativeDriver } from '../kit/motion'

const REST = 2_200

/** A badge at the corner of a button. It beats now and then: often enough to be noticed, seldom enough not to nag. */
export function NoticeBadge({ style, ...badge }: ComponentProps<typeof Badge> & { style?: ViewStyle }) {
  const still = useReducedMotion()
  const [scale] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (still) return
    const to = (toValue: number, duration: number) => Animated.timing(scale, { toValue, duration, easing: ease, useNativeDriver })
    const beating = Animated.loop(Animated.sequence([to(1.2, 160), to(1, 160), to(1.12, 120), to(1, 200), Animated.delay(REST)]))
    beating.start()
    return () => beating.stop()
  }, [scale, still])
  return (
    <Animated.View style={[styles.corner, style, { transform: [{ scale }] }]}>
      <Badge {...badge} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({ corner: { position: 'absolute', right: 0, top: 0, zIndex: 5, pointerEvents: 'none' } })
