import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { BracketResults } from '../../rules/contests/tournamentRecords'
import { Label, look, Picture, useLayout } from '..'

const discs = ['#ffc83d', '#d6def2', '#e59c5e', '#e59c5e']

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
          <Disc place={place} color={discs[line]!} />
          <Label size={3} weight={800} lines={1} verbatim style={styles.name}>
            {username}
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

/** The number of a place on its metal. */
export function Disc({ place, color = discs[place - 1] }: { place: number; color?: string }) {
  const { u } = useLayout()
  const disc: ViewStyle = {
    width: 3.6 * u,
    height: 3.6 * u,
    borderRadius: 2 * u,
    borderWidth: 0.3 * u,
    borderColor: look.ink,
    backgroundColor: color,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={disc}>
      <Label size={2.3} weight={900} color={look.ink}>
        {place}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
})
