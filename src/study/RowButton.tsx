import { memo, type ReactNode, useContext } from 'react'
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { RemoteContext } from '../app/remote'
import { soundPlayer } from '../kit'

type Props = { label: string; onPress: () => void; style?: StyleProp<ViewStyle>; children: ReactNode }

/**
 * A button inside a row of a long list. It shrinks and clicks like every other one, but takes a fraction of their time to
 * draw: while the list is thrown, dozens come into view each second.
 */
export const RowButton = memo(function RowButton({ label, onPress, style, children }: Props) {
  const remote = useContext(RemoteContext)
  const press = () => {
    soundPlayer.playClick(null, remote.value.globalVolume)
    onPress()
  }
  return (
    <Pressable role="button" aria-label={label} onPress={press} style={({ pressed }) => [style, pressed && styles.pressed]}>
      {children}
    </Pressable>
  )
})

const styles = StyleSheet.create({ pressed: { transform: [{ scale: 0.9 }] } })
