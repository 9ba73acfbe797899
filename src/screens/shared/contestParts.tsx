import { useEffect } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, look, Picture, Sign, Spinner, useLayout, useTexts } from '../../kit'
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
export function RoundClock({ until, onEnd }: { until: number; onEnd: () => void }) {
  const { u } = useLayout()
  const owner = useOwner()
  const isOver = useSecondsLeft(until) === 0
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, at the end.
  useEffect(() => (isOver ? owner.after(UNTIL_LOAD, onEnd) : undefined), [isOver])
  return (
    <View style={{ height: 10.4 * u, justifyContent: 'center' }}>
      {isOver ? <Spinner size={6} /> : <TimeLeft until={until} size={4.6} />}
    </View>
  )
}

type RewardProps = {
  row: ArenaRankReward
  isOwn: boolean
  /** In u. */
  height?: number
  size?: number
}

/** What a bracket of places brings; the player's own is marked. */
export function RewardLine({ row, isOwn, height = 5.4, size = 3.3 }: RewardProps) {
  const { u } = useLayout()
  const texts = useTexts()
  const { name, type, collar } = row
  const line: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.8 * u,
    height: height * u,
    paddingHorizontal: 1.2 * u,
    borderRadius: 1.6 * u,
    borderWidth: 0.35 * u,
    borderColor: isOwn ? '#ffcf5a' : 'transparent',
    backgroundColor: isOwn ? '#3b7be6' : 'transparent',
  }
  return (
    <View style={line}>
      <Label verbatim size={size} weight={800} lines={1} style={{ flexGrow: 1 }}>
        {`${texts(name)}:`}
      </Label>
      <Label size={size} weight={800} lines={1} style={{ flexShrink: 1 }}>
        {rewardText(row)}
      </Label>
      <Picture name={getTypeSources(type, collar === 'none' ? undefined : collar)} size={height * 0.82 * u} />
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
