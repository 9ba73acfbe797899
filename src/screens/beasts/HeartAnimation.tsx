import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLayout } from '../../kit'
import { VectorAnimation } from '../../kit/pictures/VectorAnimation'

const LENGTH = 1900

/** The heart that follows a feeding: one each time the counter rises. */
export function HeartAnimation({ loyaltyAnimation }: { loyaltyAnimation: number }) {
  const { responsiveHeight, responsiveWidth } = useLayout()
  const [shown, setShown] = useState(false)
  useEffect(() => {
    if (loyaltyAnimation <= 0) return
    setShown(true)
    const timer = setTimeout(() => setShown(false), LENGTH)
    return () => clearTimeout(timer)
  }, [loyaltyAnimation])
  if (!shown) return null
  return (
    <View style={styles.middle}>
      <View style={{ width: responsiveWidth(20), height: responsiveHeight(60), marginBottom: responsiveHeight(20) }}>
        <VectorAnimation key={loyaltyAnimation} name="heart1" />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', zIndex: 20, pointerEvents: 'none' },
})
