import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Scenery, useReducedMotion, VectorAnimation } from '../kit'

/** The forest, with a dark band across its middle for the words. */
export const Splash = ({ children }: { children: ReactNode }) => (
  <View style={styles.screen}>
    <Scenery name="forest" />
    <View style={styles.band} />
    {children}
  </View>
)

/** Cannons of paper, fired once. */
export const Confetti = () =>
  useReducedMotion() ? null : (
    <View style={StyleSheet.absoluteFill}>
      <VectorAnimation name="confetti-cannons" />
    </View>
  )

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000', overflow: 'hidden' },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: '16%',
    height: '68%',
    backgroundColor: 'rgba(20,14,62,.84)',
    borderColor: '#f2b23a',
    borderTopWidth: 3,
    borderBottomWidth: 3,
  },
})
