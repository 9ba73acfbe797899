import { View } from 'react-native'
import { Finger, useLayout } from '..'

/** The tutorial's hand, reaching from below to the lower right of the button around it, past its text. Lengths in u. */
export function Pointer({ right = -2, bottom = 1.6 }: { right?: number; bottom?: number }) {
  const { u } = useLayout()
  return (
    <View
      style={{ position: 'absolute', right: right * u, bottom: bottom * u, width: 13 * u, height: 0, zIndex: 6, pointerEvents: 'none' }}
    >
      <Finger type="bottomRight" />
    </View>
  )
}

/** The same for a button with no room below: the hand reaches down to its upper left. */
export function PointerFromAbove({ left = -5, top = -11 }: { left?: number; top?: number }) {
  const { u } = useLayout()
  return (
    <View style={{ position: 'absolute', left: left * u, top: top * u, width: 13 * u, height: 0, zIndex: 6, pointerEvents: 'none' }}>
      <Finger type="topLeft" />
    </View>
  )
}
