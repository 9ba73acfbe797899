import type { Ref } from 'react'
import { FlatList, type FlatListProps, View } from 'react-native'
import { useFoot } from './useFoot'

type Props<Row> = FlatListProps<Row> & {
  ref?: Ref<FlatList<Row>>
  /** Runs down to the gold of its frame. Otherwise it lies on the ground of a table. */
  atFoot?: boolean
}

/** The toolkit's list, which fades out at its edges as long as there is more. It fills its place. */
export function FadingList<Row>({ atFoot = false, ...list }: Props<Row>) {
  const { follow, style, contentStyle, behind, over } = useFoot(atFoot)
  return (
    // Not `flex: 1`: in a frame as high as its list that would be no height at all on phones.
    <View style={[{ flexGrow: 1, flexShrink: 1, minHeight: 0 }, style]}>
      {behind}
      <FlatList contentContainerStyle={contentStyle} {...list} {...follow} />
      {over}
    </View>
  )
}
