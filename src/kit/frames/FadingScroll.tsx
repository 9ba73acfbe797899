import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { useReach } from './Frame'
import { MoreBelow } from './MoreBelow'
import { ROOM_ABOVE, Shelf } from './Shelf'
import { useFades } from './useFades'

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

/** A list at the foot of a frame: it runs down to the gold and fades out there as long as there is more. In a place it then has a shelf of its own. */
export function FadingScroll({ children, isText, isForm, contentStyle, style }: Props) {
  const { u } = useLayout()
  const { down, isPlain, beside, below } = useReach()
  const { follow, fades, isLong, hasMore } = useFades(isPlain ? look.frame : look.ground, 0, 0, below)
  const hasShelf = !isPlain && isLong
  return (
    <View style={[{ flexShrink: 1, minHeight: 0 }, down.style, hasShelf && { marginTop: ROOM_ABOVE * u }, style]}>
      {hasShelf && <Shelf />}
      <ScrollView
        {...follow}
        {...(isText && { tabIndex: 0 })}
        {...(isForm && { bounces: false, keyboardShouldPersistTaps: 'handled' })}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[contentStyle, down.contentStyle]}
      >
        {children}
      </ScrollView>
      {fades}
      {beside > 0 && hasMore && <MoreBelow />}
    </View>
  )
}
