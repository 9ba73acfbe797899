import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useReach } from './Frame'
import { useFades } from './useFades'

type Props = {
  children: ReactNode
  /** Nothing in it can be pressed: keys scroll it when it has the focus itself. */
  isText?: boolean
  /** Of what scrolls. */
  contentStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/** A list at the foot of a frame: it runs down to the gold, and on a plain ground it fades out there as long as there is more. */
export function FadingScroll({ children, isText, contentStyle, style }: Props) {
  const { down, isPlain } = useReach()
  const { follow, fades } = useFades(look.frame)
  return (
    <View style={[{ flexShrink: 1, minHeight: 0 }, down.style, style]}>
      <ScrollView
        {...follow}
        {...(isText && { tabIndex: 0 })}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[contentStyle, down.contentStyle]}
      >
        {children}
      </ScrollView>
      {isPlain && fades}
    </View>
  )
}
