import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { look, useLayout } from '..'

/** The box that a choice ticks: its child is the tick. The pressable around it has the role "checkbox". `size` in u. */
export function CheckBox({ checked, size, children }: { checked: boolean; size: number; children: ReactNode }) {
  const { u } = useLayout()
  const box: ViewStyle = {
    width: size * u,
    height: size * u,
    borderRadius: 1.4 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: checked ? '#5fd052' : look.white,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return <View style={box}>{checked && children}</View>
}
