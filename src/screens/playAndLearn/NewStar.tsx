import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { Star, useReducedMotion } from '../../kit'
import { ease, useNativeDriver } from '../../kit/motion/easing'

const BETWEEN = 200
const UNTIL_TADA = 2000
/** The section itself slides in meanwhile. */
const SLIDE = 1000
const TADA = 1000

/** How a star shrinks, wobbles and returns, over the second that this takes. */
const wobble = {
  inputRange: [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1],
  scale: [1, 0.8, 0.8, 1.9, 1.9, 1.9, 1.9, 1.9, 1.9, 1.9, 1],
  rotate: ['0deg', '-6deg', '-6deg', '10deg', '-10deg', '10deg', '-10deg', '10deg', '-10deg', '10deg', '0deg'],
}

/** A star that has just been won: the first comes at once, each further one a little later. */
export function NewStar({ height, place }: { height: number; place: number }) {
  const still = useReducedMotion()
  const [{ come, tada }] = useState(() => ({ come: new Animated.Value(0), tada: new Animated.Value(0) }))
  useEffect(() => {
    const to = (value: Animated.Value, duration: number, delay: number, easing: (value: number) => number) =>
      Animated.timing(value, { toValue: 1, duration, delay: delay + place * BETWEEN, easing, useNativeDriver })
    const coming = to(come, SLIDE, 0, still ? ease : Easing.linear)
    const steps = Animated.parallel(still ? [coming] : [coming, to(tada, TADA, UNTIL_TADA, ease)])
    steps.start()
    return () => steps.stop()
  }, [come, tada, place, still])

  const transform = [
    { translateY: come.interpolate({ inputRange: [0, 0.5, 1], outputRange: [height * 2, height * 2, 0] }) },
    { scale: come.interpolate({ inputRange: [0, 0.5, 0.62, 0.74, 1], outputRange: [0.5, 0.5, 4.6, 4.2, 1] }) },
    { scale: tada.interpolate({ inputRange: wobble.inputRange, outputRange: wobble.scale }) },
    { rotate: tada.interpolate({ inputRange: wobble.inputRange, outputRange: wobble.rotate }) },
  ]
  const opacity = come.interpolate({ inputRange: [0, 0.5, 0.54, 1], outputRange: [0, 0, 1, 1] })
  return (
    <Animated.View style={[{ opacity, zIndex: 1 }, !still && { transform }]}>
      <Star height={height} />
    </Animated.View>
  )
}
