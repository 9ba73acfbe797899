import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Label, look, SpringWrapper, useLayout } from '../../kit'
import { useSecondsLeft } from '../../kit/progress/Countdown'
import { secondsToDhmsCustom } from '../../rules/texts/timeTexts'

type Props = { seconds: number; onPress: () => void; style?: StyleProp<ViewStyle> }

/** How long the online quest stays. */
export function QuestClock({ seconds, onPress, style }: Props) {
  const { u } = useLayout()
  const { hours, minutes, seconds1 } = secondsToDhmsCustom(useSecondsLeft(seconds), 'hours')
  const parts = [
    ['HH', hours],
    ['MM', minutes],
    ['SS', seconds1],
  ] as const
  const box: ViewStyle = {
    minWidth: 7.6 * u,
    alignItems: 'center',
    paddingHorizontal: 0.8 * u,
    paddingVertical: 0.5 * u,
    borderRadius: 1.2 * u,
    backgroundColor: look.pill,
  }
  return (
    <SpringWrapper onPress={onPress} myStyle={[{ flexDirection: 'row', gap: 0.9 * u }, style]}>
      {parts.map(([sign, digits]) => (
        <View key={sign} style={{ alignItems: 'center', gap: 0.3 * u }}>
          <Label size={2.4} color={look.mist}>
            {sign}
          </Label>
          <View style={box}>
            <Label size={4.6} weight={900}>
              {digits}
            </Label>
          </View>
        </View>
      ))}
    </SpringWrapper>
  )
}
