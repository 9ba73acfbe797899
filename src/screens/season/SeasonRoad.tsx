import { View, type ViewStyle } from 'react-native'
import { look, Picture, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'

/** The room between the two bands of rewards. The road lies low in it, so that a beast has room to stand. */
export const roadHeight = (u: number): number => 20 * u
/** From the upper band to the middle of the road. */
export const roadLine = (u: number): number => 14 * u
export const walkerSize = (u: number): number => 17 * u

type RoadProps = { /** Golden, from 0 to 1. */ share: number /** Its left end is round. */; begins?: boolean; style?: ViewStyle }

/** A piece of the road. */
export function Road({ share, begins, style }: RoadProps) {
  const { u } = useLayout()
  const bed: ViewStyle = {
    position: 'absolute',
    top: roadLine(u) - 1.8 * u,
    height: 3.6 * u,
    backgroundColor: '#2d2466',
    borderTopWidth: 0.45 * u,
    borderBottomWidth: 0.45 * u,
    borderColor: look.ink,
    ...(begins && { borderLeftWidth: 0.45 * u, borderTopLeftRadius: 1.8 * u, borderBottomLeftRadius: 1.8 * u, overflow: 'hidden' }),
  }
  const gold: ViewStyle = {
    width: `${100 * share}%`,
    height: '100%',
    backgroundColor: '#ffc83d',
    boxShadow: `inset 0 ${-1.1 * u}px 0 #f0a62e`,
  }
  return (
    <View style={[bed, style]}>
      <View style={gold} />
    </View>
  )
}

/** It stands on the road in a warm light. */
export const WalkingBeast = ({ beast, middle }: { beast: string /** In points from the left. */; middle: number }) => {
  const { u } = useLayout()
  const size = walkerSize(u)
  return (
    <View style={{ position: 'absolute', bottom: roadHeight(u) - roadLine(u) - 1.4 * u, left: middle - size / 2 }}>
      <Picture name="ui/light/glow" size={size * 1.6} style={{ position: 'absolute', left: -size * 0.3, top: -size * 0.3 }} />
      <StandingBeast beast={beast} size={size} reverse />
    </View>
  )
}
