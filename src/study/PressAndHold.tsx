/*
 * Loops a drawing of a finger and a ring, both driven by one animated value, down. At 1 the ring
 * is full and the finger in place; at 0 the ring has shrunk away and the finger sits 3 u lower.
 */
import { useEffect, useState } from 'react'
import { Animated, View, type ViewStyle } from 'react-native'
import { colors, Picture, useLayout, useReducedMotion } from '../kit'
import { ease, useNativeDriver } from '../kit/motion'

/**
 * In milliseconds. One round takes 400 + 1100 + 400 + 700 = 2600.
 */
const PRESSES = 400
const HOLDS = 1_100
const PAUSES = 700

/** Shows a newcomer that a row is to be held: a hand comes down, stays and lifts again. It takes no touches. */
export function PressAndHold() {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const still = useReducedMotion()
  // Starts at 1, so with reduced motion, where no loop is started, the finger and the full ring
  // stand still.
  const [down] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (still) return
    const to = (toValue: number) => Animated.timing(down, { toValue, duration: PRESSES, easing: ease, useNativeDriver })
    const holding = Animated.loop(Animated.sequence([to(1), Animated.delay(HOLDS), to(0), Animated.delay(PAUSES)]))
    holding.start()
    return () => holding.stop()
  }, [down, still])
  const size = 12 * u
  const place: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(46),
    bottom: responsiveHeight(4),
    width: size,
    height: size,
    alignItems: 'center',
    pointerEvents: 'none',
  }
  // With size at 12 u the ring is 9.6 u wide and starts 4.2 u above the picture, which puts its
  // centre 0.6 u below the picture's top edge.
  const ring: ViewStyle = {
    position: 'absolute',
    top: -0.35 * size,
    width: 0.8 * size,
    height: 0.8 * size,
    borderRadius: size,
    borderWidth: 0.9 * u,
    borderColor: colors.buttonColor,
    backgroundColor: 'rgba(0, 148, 255, .18)',
  }
  return (
    <View style={place}>
      <Animated.View style={[ring, { opacity: down, transform: [{ scale: down }] }]} />
      <Animated.View style={{ transform: [{ translateY: down.interpolate({ inputRange: [0, 1], outputRange: [3 * u, 0] }) }] }}>
        <Picture name="ui/finger" size={size} />
      </Animated.View>
    </View>
  )
}
