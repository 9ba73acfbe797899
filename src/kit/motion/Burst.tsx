import { StyleSheet, View, type ViewStyle } from 'react-native'
import { VectorAnimation } from '../pictures/VectorAnimation'
import { useReducedMotion } from './easing'

/** A burst of paper around the middle of its parent, so many points wide. Whoever wants less motion gets none. */
export function Burst({ size }: { size: number }) {
  const still = useReducedMotion()
  if (still) return null
  const burst: ViewStyle = { position: 'absolute', left: '50%', top: '50%', width: size, height: size, margin: -size / 2 }
  return (
    <View style={[burst, styles.burst]}>
      <VectorAnimation name="level-up-confetti" />
    </View>
  )
}

const styles = StyleSheet.create({ burst: { pointerEvents: 'none' } })
