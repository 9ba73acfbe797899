import type { Ref } from 'react'
import { FlatList, type FlatListProps, View } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { useReach } from './Frame'
import { MoreBelow } from './MoreBelow'
import { ROOM_ABOVE, Shelf } from './Shelf'
import { useFades } from './useFades'

type Props<Row> = FlatListProps<Row> & {
  ref?: Ref<FlatList<Row>>
  /** Runs down to the gold of its frame. Otherwise it lies on the ground of a table. */
  atFoot?: boolean
}

/** The toolkit's list, which fades out at its edges as long as there is more. It fills its place. */
export function FadingList<Row>({ atFoot, ...list }: Props<Row>) {
  const { u } = useLayout()
  const { down, isPlain, beside, below } = useReach()
  const { follow, fades, isLong, hasMore } = useFades(atFoot && isPlain ? look.frame : look.ground, 0, 0, atFoot ? below : 0)
  const hasShelf = atFoot && !isPlain && isLong
  return (
    <View style={[{ flex: 1, minHeight: 0 }, atFoot && down.style, hasShelf && { marginTop: ROOM_ABOVE * u }]}>
      {hasShelf && <Shelf />}
      <FlatList contentContainerStyle={atFoot && down.contentStyle} {...list} {...follow} />
      {fades}
      {atFoot && beside > 0 && hasMore && <MoreBelow />}
    </View>
  )
}
