import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Picture, useLayout } from '../../kit'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import type { BracketResults } from '../../rules/contests/tournamentRecords'

type Props = {
  results: BracketResults
  /** The coins of the places 1, 2 and 3, where the tournament names its own. */
  rewards?: readonly (string | undefined)[]
}

/** The four best and their coins. */
export function PlaceRewards({ results, rewards }: Props) {
  const { u } = useLayout()
  const { first, second, thirdOne, thirdTwo, firstReward, secondReward, thirdReward } = results
  const lines = [
    [first, firstReward, 1],
    [second, secondReward, 2],
    [thirdOne, thirdReward, 3],
    [thirdTwo, thirdReward, 3],
  ] as const
  const box: ViewStyle = { backgroundColor: look.pill, borderRadius: 1.6 * u, paddingHorizontal: u, paddingVertical: 0.6 * u }
  return (
    <View style={box}>
      {lines.map(([username, coins, place], line) => (
        <View key={String(line)} style={[styles.row, { gap: 0.8 * u, height: 4.1 * u }]}>
          <PlaceMedal place={place} size={4.4} />
          <Label size={3} weight={800} color={username ? look.white : look.hidden} lines={1} verbatim style={styles.name}>
            {username || '–'}
          </Label>
          <Label size={3} weight={900} verbatim>
            {rewards?.[place] ?? `${coins / 1000}k`}
          </Label>
          <Picture name="icons/coins" size={3.4 * u} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
})
