import { memo, type ReactNode, useContext } from 'react'
import { Platform, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { RemoteContext } from '../app/remote'
import { soundPlayer } from '../kit'
import { type SignName, signs } from '../kit/signs'
import { Vector } from '../platform/vector'
import type { RowStyles } from './rowStyles'

type Props = {
  onPress: () => void
  role?: 'button' | 'tab' | 'checkbox'
  label?: string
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
export function RowButton({ onPress, role = 'button', label, selected, checked, style, reach, children }: Props) {
  const remote = useContext(RemoteContext)
  const press = () => {
    soundPlayer.playClick(null, remote.value.globalVolume)
    onPress()
  }
  return (
    <Pressable
      role={role}
      aria-label={label}
      aria-selected={selected}
      aria-checked={checked}
      onPress={press}
      hitSlop={reach}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {reach && Platform.OS === 'web' && <View style={[styles.reach, { top: -reach.top, bottom: -reach.bottom }]} />}
      {children}
    </Pressable>
  )
}

type ToolProps = { label: string; onPress: () => void; styles: RowStyles; text?: string; sign?: SignName; isHidden?: boolean }

/** A tool at the end of a row. It isn't drawn again when the row turns to another item. */
export const RowTool = memo(function RowTool({ label, onPress, styles: { styles, u }, text, sign, isHidden }: ToolProps) {
  return (
    <RowButton label={label} onPress={onPress} style={[text ? styles.tool : styles.speaker, isHidden && styles.hidden]}>
      {!!text && <Text style={styles.toolText}>{text}</Text>}
      {sign && <Vector box={[0, 0, 24, 24]} shapes={[{ d: signs[sign], fill: GREY }]} width={7 * u} height={7 * u} />}
    </RowButton>
  )
})

const GREY = '#5b5f7d'
const styles = StyleSheet.create({ pressed: { transform: [{ scale: 0.9 }] }, reach: { position: 'absolute', left: 0, right: 0 } })
