import { type ReactNode, useRef, useState } from 'react'
import { type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { gradient } from '../tones'

function Fade({ edge, color, inset }: { edge: 'top' | 'bottom'; color: string; inset: number }) {
  const { u } = useLayout()
  const fade: ViewStyle = {
    position: 'absolute',
    left: 0,
    right: 0,
    [edge]: inset,
    height: (edge === 'top' ? 3 : 4) * u,
    pointerEvents: 'none',
    ...gradient(`linear-gradient(to ${edge}, ${color}00, ${color} 88%)`),
  }
  return <View testID={`more at the ${edge}`} style={fade} />
}

type Seen = {
  room: number
  length: number
  empty: number
  offset: number /** How much has disappeared at the top, if that isn't the offset. */
  hidden?: number
}

/** In points. */
type Insets = {
  /** So far from the top the rows disappear … */
  under?: number
  /** … and so far from the foot. */
  over?: number
  /** At the end of the list: nothing stands there. */
  empty?: number
}

/**
 * What scrolls isn't cut at its edges but fades into the ground, as long as there is more. `follow` goes to the list, `fades` over it.
 * A list that knows its heights tells them by `measure` instead.
 */
export function useFades(color: string = look.ground, { under = 0, over = 0, empty = 0 }: Insets = {}) {
  const seen = useRef<Seen>({ room: 0, length: 0, offset: 0, empty: 0 }).current
  seen.empty = empty
  const [more, setMore] = useState({ above: false, below: false, isLong: false })
  const [measure] = useState(() => (change: Partial<typeof seen>) => {
    Object.assign(seen, change)
    const above = (seen.hidden ?? seen.offset) > 1
    const end = seen.length - seen.empty - 1
    const below = seen.room > 0 && seen.offset + seen.room < end
    const isLong = seen.room > 0 && seen.room < end
    setMore(last => (last.above === above && last.below === below && last.isLong === isLong ? last : { above, below, isLong }))
  })
  const follow = {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ room: nativeEvent.layout.height }),
    onContentSizeChange: (_width: number, length: number) => measure({ length }),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => measure({ offset: nativeEvent.contentOffset.y }),
    scrollEventThrottle: 16,
  }
  const fades: ReactNode = (
    <>
      {more.above && <Fade edge="top" color={color} inset={under} />}
      {more.below && <Fade edge="bottom" color={color} inset={over} />}
    </>
  )
  return { follow, fades, measure, isLong: more.isLong, hasMore: more.below }
}
