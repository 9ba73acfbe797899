import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, Pulse, Sign, SpringWrapper, Star, useLayout } from '../../kit'
import { Dot } from '../../kit/buttons/Button'
import { buttonFace } from '../../kit/buttons/buttonLook'
import { asOne } from '../../platform/asOne'
import { getRewardString, getTypeSources } from '../../rules/rewards/rewardIcons'
import type { StarReward } from '../../rules/school/schoolRecords'

type Props = {
  item: StarReward
  isReached: boolean
  /** Only of the next reward: the stars that are missing. */
  missing?: number
  /** The first one that waits to be collected. */
  pulse: boolean
  /** In points. */
  width: number
  height: number
  onPress: () => void
}

const faces = {
  collected: { color: '#2d57ab', rim: undefined },
  waiting: { color: '#57b84a', rim: '#a9f58f' },
  next: { color: '#4a8aec', rim: '#ffe7b0' },
  treasure: { color: '#7a52ec', rim: '#f2a52e' },
  special: { color: '#31479f', rim: undefined },
  locked: { color: look.deepBlue, rim: undefined },
}

/** A reward of the star track: what it is, and how it stands with it. */
export function RewardBox({ item: { reward, isBW, level }, isReached, missing, pulse, width, height, onPress }: Props) {
  const { u } = useLayout()
  const { type, amount, collected } = reward
  const isBeast = type === 'beast'
  const text = isBeast ? (reward.details?.name ?? 'Wolf') : getRewardString(Number(amount), type)
  const picture = Math.min(width * 0.62, height * 0.46)
  const state = collected ? 'collected' : isReached ? 'waiting' : missing ? 'next' : isBeast ? 'treasure' : isBW ? 'special' : 'locked'
  const { color, rim } = faces[state]
  const box: ViewStyle = {
    ...buttonFace(color, u),
    width,
    height,
    borderRadius: 2.4 * u,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingHorizontal: u,
    paddingVertical: 1.2 * u,
  }
  const edge: ViewStyle = { borderRadius: 1.9 * u, borderWidth: rim ? 0.8 * u : 0, borderColor: rim, pointerEvents: 'none' }
  return (
    <Pulse active={pulse} growsTo={1.04}>
      <SpringWrapper onPress={onPress} disabled={collected} toValue={0.94} label={`${level}: ${text}`} myStyle={box}>
        <View style={[StyleSheet.absoluteFill, edge]} />
        <Label size={3.7} outline lines={1} align="center" style={{ opacity: collected ? 0.7 : 1 }}>
          {text}
        </Label>
        <View {...asOne} style={{ height: picture, justifyContent: 'center', opacity: collected ? 0.5 : 1 }}>
          {isBeast ? (
            <Beast beast={reward.details?.img ?? 'wolf'} type="idle" size={picture * 1.06} />
          ) : (
            <Picture name={getTypeSources(type, 'collar' in reward ? reward.collar : undefined)} size={picture} />
          )}
        </View>
        <View style={{ height: 5 * u, flexDirection: 'row', alignItems: 'center', gap: 0.5 * u }}>
          {state === 'collected' ? (
            <Sign name="check" size={4.4} />
          ) : state === 'waiting' ? (
            <Label size={3.5} outline lines={1}>
              {'Collect'}
            </Label>
          ) : missing ? (
            <>
              <Label size={3.7} outline>{`+${missing}`}</Label>
              <Star height={4.4 * u} />
            </>
          ) : (
            <Sign name="lock" size={3.8} />
          )}
        </View>
        {state === 'waiting' && <Dot color="red" />}
      </SpringWrapper>
    </Pulse>
  )
}
