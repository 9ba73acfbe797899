import { useEffect } from 'react'
import { View } from 'react-native'
import { Label, look, Sign, Spinner, useLayout } from '../../kit'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { useSecondsLeft } from '../../kit/progress/useSecondsLeft'
import { useOwner } from '../../platform/owner'
import { SECOND } from '../../rules/clock'
import { addS, removeS } from '../../rules/contests/league'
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
