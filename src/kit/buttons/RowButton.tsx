import { type ReactNode, useContext } from 'react'
import { Platform, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { asOne } from '../../platform/asOne'
import { usePressDelay } from '../../platform/pressDelay'
import { RemoteContext } from '../../platform/remote'
import { soundPlayer } from '..'
import { useNames } from '../texts/useTexts'
import { Inside } from './inside'

type Props = {
  onPress: () => void
  /** A group holds others that can be pressed. */
  role?: 'button' | 'tab' | 'checkbox' | 'group'
  label?: string
  /** The label is the name of a player: it isn't looked up. */
  verbatim?: boolean
  selected?: boolean
  checked?: boolean
  style?: StyleProp<ViewStyle>
  /** How far above and below itself it can be pressed. */
  reach?: { top: number; bottom: number }
  children?: ReactNode
}

/**
 * A button of which a list holds dozens. It shrinks and clicks like every other one, but is drawn in a fraction of their
 * time: while the list is thrown, many come into view each second.
 */
export function RowButton({ onPress, role = 'button', label, verbatim, selected, checked, style, reach, children }: Props) {
  const remote = useContext(RemoteContext)
  const names = useNames()
  const press = () => {
    soundPlayer.playClick(null, remote.value.globalVolume)
    onPress()
  }
  return (
    <Pressable
      {...asOne}
      role={role}
      aria-label={label && !verbatim ? names(label) : label}
      accessible={role !== 'group'}
      {...(Platform.OS === 'web' && role === 'button' ? { 'aria-pressed': selected } : { 'aria-selected': selected })}
      aria-checked={checked}
      unstable_pressDelay={usePressDelay()}
      onPress={press}
      hitSlop={reach}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {reach && Platform.OS === 'web' && <View style={[styles.reach, { top: -reach.top, bottom: -reach.bottom }]} />}
      <Inside value={role !== 'group'}>{children}</Inside>
    </Pressable>
  )
}

const styles = StyleSheet.create({ pressed: { transform: [{ scale: 0.9 }] }, reach: { position: 'absolute', left: 0, right: 0 } })
