/*
 * Draws a microphone on a round disc and lets only the picture fade in and out, while the disc
 * stays solid. The parent decides when it flashes, and reduced motion keeps it steady.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, View, type ViewStyle } from 'react-native'
import { look, Picture, useLayout, useReducedMotion } from '../kit'
import { useNativeDriver } from '../kit/motion'

const FLASH = 1200

/** Flashes while it listens. */
export function Microphone({ flashes }: { flashes: boolean }) {
  const { u } = useLayout()
  const still = useReducedMotion()
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    // The cleanup has stopped the loop before this runs, so the picture returns to full strength
    // wherever the flash was.
    if (!flashes || still) return opacity.setValue(1)
    const half = { duration: FLASH / 2, easing: Easing.inOut(Easing.quad), useNativeDriver }
    // A round goes down to 0.3 in 600 ms and back in another 600.
    const flash = Animated.loop(
      Animated.sequence([Animated.timing(opacity, { toValue: 0.3, ...half }), Animated.timing(opacity, { toValue: 1, ...half })]),
    )
    flash.start()
    return () => flash.stop()
  }, [flashes, still, opacity])
  const disc: ViewStyle = {
    width: 13 * u,
    height: 13 * u,
    borderRadius: 13 * u,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: look.white,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    marginVertical: 0.8 * u,
  }
  return (
    <View style={disc}>
      <Animated.View style={{ opacity }}>
        <Picture name="icons/microphone" size={9.1 * u} />
      </Animated.View>
    </View>
  )
}
