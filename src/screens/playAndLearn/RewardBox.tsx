import { View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, Pulse, SpringWrapper, useLayout } from '../../kit'
import { Dot } from '../../kit/buttons/Button'
import { getRewardString, getTypeSources } from '../../rules/rewards/rewardIcons'
import type { StarReward } from '../../rules/school/schoolRecords'

type Props = {
  item: StarReward
  isReached: boolean
  /** The first one that waits to be collected. */
  pulse: boolean
  /** Its side in points. */
  height: number
  onPress: () => void
}

/** A reward of the star track. */
export function RewardBox({ item: { reward, isBW, level }, isReached, pulse, height, onPress }: Props) {
  const { u } = useLayout()
  const { type, amount, collected } = reward
  const part = (share: number) => (height * share) / 35
  const inner = part(26)
  const isBeast = type === 'beast'
  const text = getRewardString(Number(amount), type)
  const box: ViewStyle = { width: inner, height: inner, alignItems: 'center', justifyContent: 'center', gap: 0.4 * u }
  return (
    <Pulse active={pulse}>
      <SpringWrapper
        onPress={onPress}
        disabled={collected}
        toValue={0.94}
        label={`${level}: ${isBeast ? (reward.details?.name ?? 'Wolf') : text}`}
        myStyle={{ width: height, height, alignItems: 'center', justifyContent: 'center' }}
      >
        <Picture name={isBW ? 'ui/brightway/frame-special' : 'ui/brightway/frame'} fit="fill" style={fill} />
        <View style={box}>
          <Picture name={isBW ? 'ui/brightway/box-special' : 'ui/brightway/box'} fit="fill" style={fill} />
          {isBeast ? (
            <Beast beast={reward.details?.img ?? 'wolf'} type="idle" size={part(24)} />
          ) : (
            <>
              <Label weight={900} color={look.ink} lines={1} style={{ fontSize: part(3.5) }}>
                {text}
              </Label>
              <Picture name={getTypeSources(type, 'collar' in reward ? reward.collar : undefined)} size={part(13)} />
            </>
          )}
        </View>
        {collected && <Picture name="icons/check" size={8 * u} style={{ position: 'absolute', right: 0.6 * u, top: 0.4 * u }} />}
        {!collected && isReached && <Dot color="red" style={{ right: 1.4 * u, top: 1.4 * u }} />}
      </SpringWrapper>
    </Pulse>
  )
}

const fill = { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%' } as const
