import { View, type ViewStyle } from 'react-native'
import { Label, look, Sign, useLayout } from '../../kit'

/** Hangs over the upper edge of a card that isn't open yet: gold on the one that opens next. */
export function LevelLock({ level, isNext, style }: { level: number; isNext?: boolean; style?: ViewStyle }) {
  const { u } = useLayout()
  const ink = isNext ? look.ink : look.white
  const tag: ViewStyle = {
    position: 'absolute',
    top: -2.2 * u,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.6 * u,
    paddingHorizontal: 1.6 * u,
    height: 6 * u,
    borderRadius: 2 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: isNext ? look.yellow : look.navy,
    zIndex: 4,
    pointerEvents: 'none',
  }
  return (
    <View style={[tag, style]}>
      <Sign name="lock" size={3.6} color={ink} outline={false} />
      <Label size={2.9} weight={900} color={ink} lines={1}>{` Need Level ${level} Beast`}</Label>
    </View>
  )
}
