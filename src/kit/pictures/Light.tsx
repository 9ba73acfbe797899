import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Picture } from './Picture'
import { Rays } from './Rays'

type Props = {
  /** Of the rays, in points. They reach beyond their parent, so let it cut them off where that matters. */
  size: number
  /** Of the rays. */
  color?: string
  opacity?: number
  /** Size of the glow in their middle. */
  glow: number
  /** Of a sun behind the hills: its rays stand still, and only above it. */
  rising?: boolean
  style?: ViewStyle
}

/** Turning rays around a glow, for a ceremony. It fills its parent. */
export const Light = ({ size, color, opacity = 0.2, glow, rising, style }: Props) => (
  <View style={[StyleSheet.absoluteFill, styles.middle, style]}>
    <Rays size={size} color={color} opacity={opacity} turning={!rising} rising={rising} style={{ position: 'absolute' }} />
    <Picture name="ui/light/glow" size={glow} style={{ flexShrink: 0 }} />
  </View>
)

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' } })
