import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Moving } from '../../platform/moving'
import { endless } from '../../platform/poses'
import { look } from '../colors'
import { useLayout } from '../layout'
import { useTexts } from '../texts/useTexts'

/** Something is on its way. `size` in u. */
export function Spinner({ size = 6, color = look.white, style }: { size?: number; color?: string; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  const texts = useTexts()
  const ring: ViewStyle = {
    width: size * u,
    height: size * u,
    borderRadius: size * u,
    borderWidth: size * u * 0.17,
    borderColor: color,
    borderTopColor: 'transparent',
  }
  return (
    <View accessible role="progressbar" aria-label={texts('Loading')} style={style}>
      <Moving motion={turning} style={ring} />
    </View>
  )
}

const turning = {
  poses: [
    { at: 0, turn: 0 },
    { at: 1, turn: 360 },
  ],
  duration: 900,
  times: endless,
  isTireless: true,
}
