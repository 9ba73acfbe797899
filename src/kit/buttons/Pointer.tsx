import { View } from 'react-native'
import { Finger, useLayout } from '..'

/** The tutorial's hand, reaching from below to the lower right of the button around it. `bottom` in u. */
export function Pointer({ bottom = 4.4 }: { bottom?: number }) {
  const { u } = useLayout()
  return (
    <View style={{ position: 'absolute', right: 1.6 * u, bottom: bottom * u, width: 13 * u, height: 0, zIndex: 6, pointerEvents: 'none' }}>
      <Finger type="bottomRight" />
    </View>
  )
}

/** The same for a button at the screen's lower edge, with no room below: the hand reaches down to it. */
export function PointerFromAbove() {
  const { u } = useLayout()
  return (
    <View style={{ position: 'absolute', left: -5 * u, top: -11 * u, width: 13 * u, height: 0, zIndex: 6, pointerEvents: 'none' }}>
      <Finger type="topLeft" />
    </View>
  )
}
