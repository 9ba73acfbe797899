import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { look } from '../colors'
import { useLayout } from '../layout'
import { darker, lighter } from '../tones'
import { Picture } from './Picture'

/** Neighbours take one after the other, so that the eye finds its row again. */
export const tileColors = ['#ffd27a', '#a9e08f', '#c9b6ff', '#ffb3a6', '#9fdcff', '#ffc0e0']

type Props = {
  name: PictureName
  /** Of `tileColors`, or one of its own. */
  color?: string | number
  /** In u. */
  size?: number
  /** Quieter: nothing was won here. */
  pale?: boolean
  style?: ViewStyle
}

/** The picture that a row or card begins with, on its colour. */
export function PictureTile({ name, color = 0, size = 10, pale, style }: Props) {
  const { u } = useLayout()
  const back = pale ? '#aab6dc' : typeof color === 'string' ? color : tileColors[color % tileColors.length]!
  const tile: ViewStyle = {
    width: size * u,
    height: size * u,
    borderRadius: 0.22 * size * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: back,
    boxShadow: `inset 0 ${0.5 * u}px 0 ${lighter(back, 0.6)}, inset 0 ${-0.9 * u}px 0 ${darker(back, 0.2)}`,
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 0,
  }
  return (
    <View style={[tile, style]}>
      <Picture name={name} size={0.74 * size * u} style={pale && { opacity: 0.65 }} />
    </View>
  )
}
