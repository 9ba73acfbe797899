import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import type { Act } from '../../platform/animation'
import { Beast } from '..'

type Props = { beast: string; size: number; reverse?: boolean; act?: Act; style?: StyleProp<ViewStyle> }

/** A beast that breathes, with its shadow under its feet. */
export const StandingBeast = ({ beast, size, reverse, act, style }: Props) => (
  <OnGround size={size} style={style}>
    <Beast beast={beast} type="idle" size={size} reverse={reverse} act={act} noScale ignoreSide />
  </OnGround>
)

type GroundProps = {
  size: number
  children: ReactNode
  style?: StyleProp<ViewStyle>
  /** The shadow's share of the width. */
  wide?: number
}

/** Whoever stands there, with a shadow. */
export function OnGround({ size, children, style, wide = 0.76 }: GroundProps) {
  const shadow: ViewStyle = {
    position: 'absolute',
    left: (size * (1 - wide)) / 2,
    bottom: -size * 0.005,
    width: size * wide,
    height: size * 0.1,
    borderRadius: '50%',
    backgroundColor: 'rgba(30,40,60,.28)',
  }
  return (
    <View style={[{ width: size, height: size, pointerEvents: 'none' }, style]}>
      <View style={shadow} />
      {children}
    </View>
  )
}
