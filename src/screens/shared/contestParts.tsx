import { useEffect } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Sign, Spinner, useLayout } from '../../kit'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { useSecondsLeft } from '../../kit/progress/useSecondsLeft'
import { useOwner } from '../../platform/owner'
import { SECOND } from '../../rules/clock'
import { addS, removeS } from '../../rules/contests/league'
import { getTypeSources } from '../../rules/rewards/rewardIcons'
import type { ArenaRankReward } from '../../rules/rewards/rewardRecords'
import { numberWithCommas } from '../../rules/texts/numberTexts'

/** The server needs a moment for the next phase. */
const UNTIL_LOAD = 3 * SECOND

/** Counts down to the next phase of a contest, and then asks for it. Give it the time as its `key` as well. */
export function RoundClock({ until, size = 4.6, onEnd }: { until: number /** Of the digits, in u. */; size?: number; onEnd: () => void }) {
  const { u } = useLayout()
  const owner = useOwner()
  const isOver = useSecondsLeft(until) === 0
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, at the end.
  useEffect(() => (isOver ? owner.after(UNTIL_LOAD, onEnd) : undefined), [isOver])
  return (
    <View style={{ height: (1.8 * size + 2.1) * u, justifyContent: 'center' }}>
      {isOver ? <Spinner size={6} /> : <TimeLeft until={until} size={size} />}
    </View>
  )
}

export const rewardText = ({ amount, type, collar }: ArenaRankReward): string =>
  collar && collar !== 'none' ? collar.name : `${numberWithCommas(amount)} ${amount > 1 ? addS(type) : removeS(type)}`

export const rewardPicture = ({ type, collar }: ArenaRankReward) => getTypeSources(type, collar === 'none' ? undefined : collar)

type Fact = readonly [name: string, value?: string | number]

/** What else there is to know of a contest, on small plates: in one line, or two and two. */
export function Facts({ facts, inPairs }: { facts: readonly Fact[]; inPairs?: boolean }) {
  const { u } = useLayout()
  const plate: ViewStyle = {
    width: inPairs ? '46%' : undefined,
    borderRadius: 1.6 * u,
    paddingVertical: 0.4 * u,
    paddingHorizontal: 0.4 * u,
  }
  return (
    <View style={[styles.facts, inPairs && styles.wraps, { gap: 0.8 * u }]}>
      {facts.map(
        ([name, value]) =>
          !!value && (
            <View key={name} style={[styles.fact, plate]}>
              <Label size={2.7} color={look.mist} lines={1}>
                {name}
              </Label>
              <Label size={inPairs ? 3.7 : 3.2} weight={900} lines={1} align="center">
                {value}
              </Label>
            </View>
          ),
      )}
    </View>
  )
}

/** Stands where the reward could be collected. */
export function Collected() {
  const { u } = useLayout()
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
      <Sign name="check" size={4.6} color={look.right} />
      <Label size={3.8}>Collected</Label>
    </View>
  )
}

const styles = StyleSheet.create({
  facts: { alignSelf: 'stretch', flexDirection: 'row' },
  wraps: { flexWrap: 'wrap' },
  fact: { flexGrow: 1, minWidth: 0, alignItems: 'center', backgroundColor: look.pill },
})
