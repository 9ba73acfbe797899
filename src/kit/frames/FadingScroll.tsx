import { type ReactNode, useState } from 'react'
import { Platform, ScrollView, type StyleProp, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'

type Props = {
  children: ReactNode
  /** Of what scrolls. */
  contentStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** Of the ground below, into which the list fades. */
  color?: string
  /** So far, in u, the list reaches below its place: to the edge of the frame. */
  below?: number
}

/** A list that runs to the frame and fades out there, as long as there is more. */
export function FadingScroll({ children, contentStyle, style, color = look.frame, below = 1.4 }: Props) {
  const { u } = useLayout()
  const [room, setRoom] = useState(0)
  const [long, setLong] = useState(0)
  const [at, setAt] = useState(0)
  const fade = (edge: 'top' | 'bottom'): ViewStyle => {
    const [from, to] = edge === 'top' ? [color, `${color}00`] : [`${color}00`, color]
    const image = `linear-gradient(${from} 0%, ${to} ${edge === 'top' ? 100 : 88}%)`
    return {
      position: 'absolute',
      left: 0,
      right: 0,
      [edge]: 0,
      height: (edge === 'top' ? 3 : 5) * u,
      pointerEvents: 'none',
      ...((Platform.OS === 'web' ? { backgroundImage: image } : { experimental_backgroundImage: image }) as ViewStyle),
    }
  }
  return (
    <View style={[{ flexShrink: 1, minHeight: 0, marginBottom: -below * u }, style]}>
      <ScrollView
        onLayout={event => setRoom(event.nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setLong(height)}
        onScroll={event => setAt(event.nativeEvent.contentOffset.y)}
        scrollEventThrottle={50}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[{ paddingBottom: (below + 0.6) * u }, contentStyle]}
      >
        {children}
      </ScrollView>
      {at > u && <View style={fade('top')} />}
      {at + room < long - u && <View style={fade('bottom')} />}
    </View>
  )
}
