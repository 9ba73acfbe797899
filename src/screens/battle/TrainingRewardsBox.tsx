import { View } from 'react-native'
import { Label, look, Panel, Picture, useLayout } from '../../kit'
import { now, SECOND } from '../../rules/clock'
import { getTypeSources } from '../../rules/rewards/rewardIcons'
import type { TrainingReward } from '../../rules/rewards/rewardRecords'
import { secondsToDh } from '../../rules/texts/timeTexts'

type Props = {
  trainingRewards: readonly TrainingReward[]
  /** Right answers in training this week. */
  correct: number
  /** When a new week begins. */
  weeklyEventsReset: number | string
}

/** The next goal of the week's training. */
export function TrainingRewardsBox({ trainingRewards, correct, weeklyEventsReset }: Props) {
  const { u } = useLayout()
  const next = trainingRewards.find(({ collected }) => !collected)
  if (!next && correct > 1) return null
  return (
    <Panel
      kind="night"
      style={{
        position: 'absolute',
        right: '6%',
        top: '19%',
        minWidth: 40 * u,
        paddingHorizontal: 3 * u,
        paddingVertical: 2 * u,
        alignItems: 'center',
        gap: 0.8 * u,
        pointerEvents: 'none',
      }}
    >
      {next ? (
        <>
          <Label size="text" color={look.mist}>
            {'Next Reward'}
          </Label>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.2 * u }}>
            <Label size={6.4} outline>
              {next.reward.amount}
            </Label>
            <Picture name={getTypeSources(next.reward.type)} size={8 * u} />
          </View>
          <Label size="text" weight={800}>{`Weekly Goal ${next.id + 1}:`}</Label>
          <Label size="word" weight={900}>{`${correct} / ${next.needed}`}</Label>
        </>
      ) : (
        <>
          <Label size="text">{'Rewards will reset:'}</Label>
          <Label size="word">{`in ${secondsToDh(Math.max(0, (Number(weeklyEventsReset) - now()) / SECOND)).trim()}`}</Label>
        </>
      )}
    </Panel>
  )
}
