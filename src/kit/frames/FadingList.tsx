import type { Ref } from 'react'
import { FlatList, type FlatListProps, View } from 'react-native'
import { look } from '../colors'
import { useReach } from './Frame'
import { useFades } from './useFades'

type Props<Row> = FlatListProps<Row> & {
  ref?: Ref<FlatList<Row>>
  /** Runs down to the gold of its frame, which cuts it where the frame stands in a place. Otherwise it lies on the ground of a table. */
  atFoot?: boolean
}

/** The toolkit's list, which fades out at its edges as long as there is more. It fills its place. */
export function FadingList<Row>({ atFoot, ...list }: Props<Row>) {
  const { down, isPlain } = useReach()
  const { follow, fades } = useFades(atFoot ? look.frame : look.ground)
  return (
    <View style={[{ flex: 1, minHeight: 0 }, atFoot && down.style]}>
      <FlatList contentContainerStyle={atFoot && down.contentStyle} {...list} {...follow} />
      {(!atFoot || isPlain) && fades}
    </View>
  )
}
