import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Label, look } from '../../kit'

type Props = { initial: string; color?: string; size: number; textSize?: number; style?: StyleProp<ViewStyle> }

/** The round badge of a class. `size` in points. */
export function ClassBadge({ initial, color, size, textSize = size * 0.5, style }: Props) {
  const disc: ViewStyle = {
    width: size,
    height: size,
    borderRadius: size,
    borderWidth: Math.max(1, size * 0.06),
    borderColor: look.ink,
    backgroundColor: color,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={[disc, style]}>
      <Label outline style={{ fontSize: textSize }}>
        {initial}
      </Label>
    </View>
  )
}
