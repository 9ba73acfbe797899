import { View } from 'react-native'
import { Beast, Label, useLayout } from '../../kit'
import { calculatePercentage } from '../../rules/contests/races'
import { isNamed, type RaceState } from './raceState'

/** How the watched racer is doing. */
export function WatchedLine({ race: { players, observingPlayer } }: { race: Pick<RaceState, 'players' | 'observingPlayer'> }) {
  const { u } = useLayout()
  const racer = players.find(isNamed(observingPlayer))
  if (!racer) return null
  const { username, icon, correct, incorrect } = racer
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 1.2 * u, paddingHorizontal: u }}>
      <Beast beast={icon} type="faceProfile" size={6.4 * u} />
      <Label verbatim weight={900} lines={1}>
        {username}
      </Label>
      <Label verbatim weight={800}>{`${correct}/${correct + incorrect}`}</Label>
      <Label verbatim weight={800}>{`${calculatePercentage(correct, incorrect)}%`}</Label>
    </View>
  )
}
