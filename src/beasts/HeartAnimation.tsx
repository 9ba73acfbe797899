/*
 * Plays a heart over the middle of its parent and takes it away when the animation ends. A change
 * of the counter starts an effect, which shows the heart and drives one progress value from 0 to
 * 1.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { useLayout } from '../kit'
import { VectorAnimation } from '../kit/VectorAnimation'

/** The heart that follows a feeding: one each time the counter rises. */
export function HeartAnimation({ loyaltyAnimation }: { loyaltyAnimation: number }) {
  const { responsiveHeight, responsiveWidth } = useLayout()
  // Made once and kept, so that renders do not replace the value in mid-animation.
  const [progress] = useState(() => new Animated.Value(0))
  const [shown, setShown] = useState(false)
  useEffect(() => {
    if (loyaltyAnimation <= 0) return
    setShown(true)
    progress.setValue(0)
    const beat = Animated.timing(progress, { toValue: 1, duration: 1900, easing: Easing.linear, useNativeDriver: false })
    // A stopped run reports finished as false, so an interrupted heart cannot hide the one that
    // replaced it.
    beat.start(({ finished }) => finished && setShown(false))
    return () => beat.stop()
  }, [loyaltyAnimation, progress])
  if (!shown) return null
  return (
    <View style={styles.middle}>
      <View style={{ width: responsiveWidth(20), height: responsiveHeight(60), marginBottom: responsiveHeight(20) }}>
        <VectorAnimation name="heart1" progress={progress} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', zIndex: 20, pointerEvents: 'none' },
})
