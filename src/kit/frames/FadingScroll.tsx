import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native'
import { useFoot } from './useFoot'

type Props = {
  children: ReactNode
  /** Nothing in it can be pressed: keys scroll it when it has the focus itself. */
  isText?: boolean
  /** Fields stand in it: a button works at once, also while one writes. */
  isForm?: boolean
  /** Of what scrolls. */
  contentStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/** Whatever scrolls at the foot of a frame. */
export function FadingScroll({ children, isText, isForm, ...styles }: Props) {
  const { follow, style, contentStyle, behind, over } = useFoot()
  return (
    <View style={[{ flexShrink: 1, minHeight: 0 }, style, styles.style]}>
      {behind}
      <ScrollView
        {...follow}
        {...(isText && { tabIndex: 0 })}
        {...(isForm && { bounces: false, keyboardShouldPersistTaps: 'handled' })}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.contentStyle, contentStyle]}
      >
        {children}
      </ScrollView>
      {over}
    </View>
  )
}
