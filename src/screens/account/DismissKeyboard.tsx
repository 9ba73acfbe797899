import type { ReactNode } from 'react'
import { Keyboard, type StyleProp, View, type ViewStyle } from 'react-native'

/** A tap beside the fields puts the keyboard away. */
export function DismissKeyboard({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <View
      style={style}
      onStartShouldSetResponder={() => {
        Keyboard.dismiss()
        return false
      }}
    >
      {children}
    </View>
  )
}
