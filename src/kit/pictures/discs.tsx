import { type StyleProp, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Label } from '../texts/Label'
import { Picture } from './Picture'

type DiscProps = { height: number; text: string; color: string; style?: StyleProp<ViewStyle> }

/** A coloured disc with a short text. `height` in points. */
export function CustomCircle({ height, text, color, style }: DiscProps) {
  const { u } = useLayout()
  const disc: ViewStyle = {
    width: height,
    height,
    borderRadius: height,
    borderWidth: Math.max(1, 0.4 * u),
    borderColor: look.ink,
    backgroundColor: color,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={[disc, style]}>
      <Label weight={900} align="center" style={{ fontSize: height * (text.length > 1 ? 0.42 : 0.5) }}>
        {text}
      </Label>
    </View>
  )
}

export const Xp = ({ height }: { height: number }) => <CustomCircle height={height} text="XP" color={look.red} />

export const Coin = ({ height, style }: { height: number; style?: StyleProp<ViewStyle> }) => (
  <Picture name="icons/coins" style={[{ width: height, height }, style]} />
)
