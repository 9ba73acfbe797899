import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'

type Props = {
  children: ReactNode
  /** Goes on to the lower edge of the screen. */
  isOpen?: boolean
  style?: StyleProp<ViewStyle>
}

/** What tabs stand on: as wide as they are, with their outline, in the colour on which the cards of a list lie. */
export function TabPage({ children, isOpen, style }: Props) {
  const { u } = useLayout()
  const corner = isOpen ? 0 : 2.6 * u
  const page: ViewStyle = {
    flex: 1,
    minHeight: 0,
    borderWidth: 0.55 * u,
    borderBottomWidth: isOpen ? 0 : 0.55 * u,
    borderColor: look.ink,
    borderBottomLeftRadius: corner,
    borderBottomRightRadius: corner,
    backgroundColor: look.ground,
    overflow: 'hidden',
  }
  return <View style={[page, style]}>{children}</View>
}
