import { useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import { useSecondsLeft } from '../../kit/progress/Countdown'
import { DAY, SECOND } from '../../rules/clock'
import { secondsToDhmsCustom } from '../../rules/texts/timeTexts'

/** The time until the next race. */
export function RaceCountdown({ seconds, style }: { seconds: number; style?: ViewStyle }) {
  const { u } = useLayout()
  const [hasDays] = useState(seconds >= DAY / SECOND)
  const { days, hours, minutes, seconds1 } = secondsToDhmsCustom(useSecondsLeft(seconds))
  const units: [digits: string, letter: string][] = [
    [hours, 'H'],
    [minutes, 'M'],
    [seconds1, 'S'],
  ]
  if (hasDays) units.unshift([days, 'D'])
  const pill: ViewStyle = {
    flexDirection: 'row',
    gap: 1.4 * u,
    paddingHorizontal: 2 * u,
    paddingVertical: 0.3 * u,
    borderRadius: 9 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
    pointerEvents: 'none',
  }
  return (
    <View style={[pill, style]}>
      {units.map(([digits, letter]) => (
        <View key={letter} style={{ flexDirection: 'row', alignItems: 'baseline', gap: 0.3 * u }}>
          <Label size={3.6} weight={900}>
            {digits}
          </Label>
          <Label size={2.4} weight={800} color={look.gold}>
            {letter}
          </Label>
        </View>
      ))}
    </View>
  )
}
