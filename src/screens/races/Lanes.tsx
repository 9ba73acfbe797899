import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Picture, useLayout } from '../../kit'

type Props = { children?: ReactNode; count?: number; style?: ViewStyle }

/** The race track seen from the side: the crowd above, and below it the lanes, on which whoever races stands. */
export function Lanes({ children, count = 3, style }: Props) {
  const { u } = useLayout()
  return (
    <View style={[styles.track, style]}>
      <Picture name="arena-race" fit="fill" style={styles.seats} />
      <View style={styles.lanes}>
        {Array.from({ length: count }, (_, lane) => (
          <View key={String(lane)} style={[styles.lane, { backgroundColor: lane % 2 ? '#f6daa2' : '#efcb8b', borderTopWidth: 0.5 * u }]} />
        ))}
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  track: { flex: 1, minHeight: 0, overflow: 'hidden', backgroundColor: '#efcb8b' },
  seats: { position: 'absolute', left: 0, top: 0, width: '100%', aspectRatio: 2 },
  // The rail below the crowd stands in the picture at this share of its width.
  lanes: { ...StyleSheet.absoluteFill, paddingTop: '11.1%' },
  lane: { flex: 1, borderColor: '#fff3d6' },
})
