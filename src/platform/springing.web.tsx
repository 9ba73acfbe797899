import { View, type ViewStyle } from 'react-native'
import type { SpringingProps } from './springing'

/** The browser springs by itself, without a script that runs at every frame. */
export const Springing = ({ size, style, children }: SpringingProps) => (
  <View style={[style, springs, { transform: [{ scale: size }] }]}>{children}</View>
)

const springs = {
  transitionProperty: 'transform',
  transitionDuration: '300ms',
  transitionTimingFunction: 'cubic-bezier(.3,1.9,.5,1)',
} as ViewStyle
