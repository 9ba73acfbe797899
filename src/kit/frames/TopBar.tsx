import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useSafeArea } from '../../platform/safeArea'
import { look } from '../colors'
import { useLayout } from '../layout'

/** In u. */
export const TOP_BAR = 13

/** A navy bar over a map that scrolls below it, also where no control may stand. */
export function TopBar({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  const { left, right, top } = useSafeArea()
  const strip: ViewStyle = {
    position: 'absolute',
    left: -left,
    right: -right,
    top: -top,
    bottom: 0,
    backgroundColor: look.navy,
    borderBottomWidth: 0.6 * u,
    borderBottomColor: look.ink,
  }
  return (
    <View style={{ height: TOP_BAR * u, justifyContent: 'center', zIndex: 2 }}>
      <View style={strip} />
      {children}
    </View>
  )
}
