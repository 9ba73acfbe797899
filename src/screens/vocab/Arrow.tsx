import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { Picture } from '../../kit'
import { useNativeDriver } from '../../kit/motion/easing'
import { useOwner } from '../../platform/owner'

/** Fills its parent and blinks. */
export function Arrow() {
  const owner = useOwner()
  const [opacity] = useState(() => new Animated.Value(0.9))
  useEffect(() => {
    let shown = true
    return owner.every(600, () => {
      shown = !shown
      Animated.timing(opacity, { toValue: shown ? 0.9 : 0, duration: 0, useNativeDriver }).start()
    })
  }, [owner, opacity])
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity, pointerEvents: 'none' }]}>
      <Picture name="arrow" style={StyleSheet.absoluteFill} />
    </Animated.View>
  )
}
