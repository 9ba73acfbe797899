import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { look } from '../colors'
import { useLayout } from '../layout'
import { darker, lighter } from '../tones'
import { Picture } from './Picture'

/** Neighbours take one after the other, so that the eye finds its row again. */
const tileColors = ['#ffd27a', '#a9e08f', '#c9b6ff', '#ffb3a6', '#9fdcff', '#ffc0e0']
/** Nothing was won here. */
const PALE = '#aab6dc'

/** The coloured square on which the picture or the face stands that a row or card begins with. `size` is in u. */
export function Tile({ color, size, children }: { color: string; size: number; children: ReactNode }) {
  const { u } = useLayout()
  const tile: ViewStyle = {
    width: size * u,
    height: size * u,
    borderRadius: 0.22 * size * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: color,
    boxShadow: `inset 0 ${0.5 * u}px 0 ${lighter(color, 0.6)}, inset 0 ${-0.9 * u}px 0 ${darker(color, 0.2)}`,
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 0,
  }
  return <View style={tile}>{children}</View>
}

type Props = {
  name: PictureName
  /** Of the tile among its neighbours: each has its own colour. Without it the tile is pale, for what brings nothing. */
  place?: number
  /** In u. */
  size?: number
}

export function PictureTile({ name, place, size = 10 }: Props) {
  const { u } = useLayout()
  const isPale = place === undefined
  return (
    <Tile color={isPale ? PALE : tileColors[place % tileColors.length]!} size={size}>
      <Picture name={name} size={0.74 * size * u} style={isPale && { opacity: 0.65 }} />
    </Tile>
  )
}
