import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'

/** How much cheaper a deal is, on a red tag that hangs over an edge. */
export function PercentOff({ percent, size = 1, style }: { percent: number; size?: number; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  const tag: ViewStyle = {
    position: 'absolute',
    paddingHorizontal: 2 * size * u,
    paddingVertical: 0.9 * size * u,
    borderRadius: 9 * u,
    borderWidth: 0.5 * size * u,
    borderColor: look.ink,
    backgroundColor: look.red,
    boxShadow: `inset 0 ${0.5 * u}px 0 rgba(255,255,255,.3)`,
  }
  return (
    <View style={[tag, style]}>
      <Label size={4 * size} outline>{`-${percent}%`}</Label>
    </View>
  )
}
