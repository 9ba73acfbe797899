import { type StyleProp, View, type ViewStyle } from 'react-native'
import { getBeastInfo, getRarityObject } from '../../rules/beasts/beastInfo'
import { Label, look, useLayout } from '..'

/** How rare a kind of beast is, on its colour. */
export function BeastRarityLabel({ img, style }: { img: string; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  const { title, color } = getRarityObject(getBeastInfo('advantage', img))
  const label: ViewStyle = {
    backgroundColor: color,
    borderColor: look.ink,
    borderWidth: 0.4 * u,
    borderRadius: 4 * u,
    paddingHorizontal: 3 * u,
    paddingVertical: 0.8 * u,
  }
  return (
    <View style={[label, style]}>
      <Label size={3.6} weight={900} outline>
        {title}
      </Label>
    </View>
  )
}
