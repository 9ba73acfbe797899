import { StyleSheet, View } from 'react-native'
import { useReducedMotion, VectorAnimation } from '..'

/** Cannons of paper, fired once. */
export const Confetti = () =>
  useReducedMotion() ? null : (
    <View style={{ ...StyleSheet.absoluteFill, pointerEvents: 'none' }}>
      <VectorAnimation name="confetti-cannons" />
    </View>
  )
