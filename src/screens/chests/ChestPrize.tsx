import { View } from 'react-native'
import { Beast, Label, Picture, useLayout } from '../../kit'
import { SpiritBadge } from '../../kit/beasts/badges'
import { useNames } from '../../kit/texts/useTexts'
import type { PossibleReward } from '../../requests/superChests'
import { shownName } from '../../rules/beasts/beastNames'
import { getCollarImage } from '../../rules/beasts/collars'
import { getImageSource, getRewardString } from '../../rules/rewards/rewardIcons'

type Props = {
  reward: PossibleReward
  /** Height of its picture in points. */
  size: number
  /** The amount stands beside the picture instead of below it. */
  inLine?: boolean
  /** A beast breathes. */
  isAlive?: boolean
}

/** In words. */
export function nameOfPrize(reward: PossibleReward): string {
  if (reward.type === 'spirit') return reward.details.name
  if (reward.details) return shownName(reward.details.name)
  return reward.collar?.name ?? getRewardString(Number(reward.amount), reward.type)
}

/** What a super chest holds. */
export function ChestPrize(props: Props) {
  const name = useNames()(nameOfPrize(props.reward))
  return (
    <View accessible role="img" aria-label={name}>
      <Drawn {...props} />
    </View>
  )
}

function Drawn({ reward, size, inLine, isAlive }: Props) {
  const { u } = useLayout()
  if (reward.type === 'spirit') return <SpiritBadge size={size} />
  if (reward.type === 'beast') {
    const img = reward.details?.img
    return isAlive ? (
      <Beast beast={img} type="idle" size={size} reverse noScale ignoreSide />
    ) : (
      <Beast beast={img} type="fullImage" size={size} />
    )
  }
  if (reward.type === 'collar') return <Picture name={getCollarImage(reward.collar?.name)} size={size} />
  const picture = <Picture name={getImageSource(reward.type)} size={size * (inLine ? 0.8 : 0.62)} />
  return (
    <View style={{ flexDirection: inLine ? 'row' : 'column', alignItems: 'center', gap: (inLine ? 0.8 : 1.6) * u }}>
      {!inLine && picture}
      <Label size={inLine ? 4.6 : size / u / 3.4} weight={900} outline>
        {reward.amount}
      </Label>
      {inLine && picture}
    </View>
  )
}
