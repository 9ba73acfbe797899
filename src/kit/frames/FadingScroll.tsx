import { type ReactNode, useState } from 'react'
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { gradient } from '../tones'
import { useReach } from './Frame'

type Props = {
  children: ReactNode
  /** Of what scrolls. */
  contentStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/** A list at the foot of a frame: it runs down to the gold, and on a plain ground it fades out there as long as there is more. */
export function FadingScroll({ children, contentStyle, style }: Props) {
  const { u } = useLayout()
  const { down, isPlain } = useReach()
  const [room, setRoom] = useState(0)
  const [long, setLong] = useState(0)
  const [isBegun, setBegun] = useState(false)
  const [isEnd, setEnd] = useState(false)
  return (
    <View style={[{ flexShrink: 1, minHeight: 0 }, down.style, style]}>
      <ScrollView
        onLayout={event => setRoom(event.nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setLong(height)}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          setBegun(contentOffset.y > u)
          setEnd(contentOffset.y + room >= long - u)
        }}
        scrollEventThrottle={50}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[contentStyle, down.contentStyle]}
      >
        {children}
      </ScrollView>
      {isPlain && isBegun && <Fade edge="top" />}
      {isPlain && !isEnd && room < long - u && <Fade edge="bottom" />}
    </View>
  )
}

function Fade({ edge }: { edge: 'top' | 'bottom' }) {
  const { u } = useLayout()
  const fade: ViewStyle = {
    position: 'absolute',
    left: 0,
    right: 0,
    [edge]: 0,
    height: (edge === 'top' ? 3 : 6) * u,
    pointerEvents: 'none',
    ...gradient(`linear-gradient(to ${edge}, ${look.frame}00, ${look.frame})`),
  }
  return <View style={fade} />
}
