import { View, type ViewStyle } from 'react-native'
import { look, Picture, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'

/** The room between the two bands of rewards. */
export const roadHeight = (u: number): number => 17 * u

type RoadProps = { /** Golden, from 0 to 1. */ share: number; style?: ViewStyle }

/** A piece of the road. */
export function Road({ share, style }: RoadProps) {
  const { u } = useLayout()
  const bed: ViewStyle = {
    position: 'absolute',
    top: (roadHeight(u) - 3.6 * u) / 2,
    height: 3.6 * u,
    backgroundColor: '#2d2466',
    borderTopWidth: 0.45 * u,
    borderBottomWidth: 0.45 * u,
    borderColor: look.ink,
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
export const WalkingBeast = ({ beast, size, style }: { beast: string; size: number; style: ViewStyle }) => {
  const { u } = useLayout()
  return (
    <View style={[{ position: 'absolute', bottom: roadHeight(u) / 2 - 0.6 * u }, style]}>
      <Picture name="ui/light/glow" size={size * 1.6} style={{ position: 'absolute', left: -size * 0.3, top: -size * 0.3 }} />
      <StandingBeast beast={beast} size={size} reverse />
    </View>
  )
}
