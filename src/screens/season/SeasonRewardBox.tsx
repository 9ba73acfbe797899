import { useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, Light, look, Picture, Pulse, Sign, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { buttonFace } from '../../kit/buttons/buttonLook'
import { Burst } from '../../kit/motion/Burst'
import { asOne } from '../../platform/asOne'
import { useOwner } from '../../platform/owner'
import { shownName } from '../../rules/beasts/beastNames'
import { getRewardString, getTypeSources } from '../../rules/rewards/rewardIcons'
import type { RewardItem } from '../../rules/rewards/rewardRecords'

export type BoxState = 'collected' | 'waiting' | 'next' | 'locked'

type Props = {
  reward: RewardItem
  /** The upper band is purple, the lower one blue. */
  side: 'free' | 'paid'
  state: BoxState
  isTreasure: boolean
  pulses: boolean
  /** In points. */
  size: number
  onPress: () => void
}

const bands = {
  paid: { locked: '#433298', next: '#7f64e6' },
  free: { locked: '#264c9d', next: '#4a88ea' },
}
const BURST = 2_000

/** One reward of the season's track. */
export function SeasonRewardBox({ reward, side, state, isTreasure, pulses, size, onPress }: Props) {
  const { u, responsiveHeight } = useLayout()
  const owner = useOwner()
  const still = useReducedMotion()
  const [bursts, setBursts] = useState(false)
  const stop = useRef<() => void>(undefined)
  const isBeast = reward.type === 'beast'
  const text = getRewardString(Number(reward.amount), reward.type)
  const isCollected = state === 'collected'

  const press = () => {
    onPress()
    if (state !== 'waiting' || still) return
    setBursts(true)
    stop.current?.()
    stop.current = owner.after(BURST, () => setBursts(false))
  }

  const color = isCollected ? '#3a3078' : state === 'waiting' ? '#62bb55' : isTreasure ? '#6a3fe4' : bands[side][state]
  const rim = isTreasure ? '#ffc34d' : state === 'waiting' ? '#a9f58f' : state === 'next' ? '#ffe7b0' : undefined
  const box: ViewStyle = {
    ...buttonFace(color, u),
    width: size,
    height: size,
    borderRadius: 2.4 * u,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.6 * u,
  }
  const edge: ViewStyle = {
    borderRadius: 1.9 * u,
    borderWidth: rim ? 0.9 * u : 0,
    borderColor: rim,
    overflow: 'hidden',
  }
  return (
    <Pulse active={pulses} growsTo={1.04}>
      <SpringWrapper
        onPress={press}
        disabled={isCollected}
        toValue={0.94}
        label={isBeast && reward.details ? shownName(reward.details.name) : text}
        myStyle={box}
      >
        <View style={[StyleSheet.absoluteFill, edge, styles.lit]}>
          {isTreasure && !isCollected && <Light size={size * 1.5} opacity={0.35} color="#cdb4ff" glow={state === 'waiting' ? size : 0} />}
          {(state === 'waiting' || state === 'next') && !isTreasure && (
            <Picture name="ui/light/glow" size={1.2 * size} style={{ marginTop: 0.18 * size, flexShrink: 0 }} />
          )}
        </View>
        <View {...asOne} style={[styles.content, { gap: 0.4 * u, opacity: isCollected ? 0.45 : 1 }]}>
          {isBeast ? (
            <Beast beast={reward.details?.img ?? 'wolf'} type="idle" size={Math.min(responsiveHeight(30), size * 1.15)} />
          ) : (
            <>
              <Label size={3.8} outline lines={1}>
                {text}
              </Label>
              <Picture name={getTypeSources(reward.type, reward.collar)} size={size * 0.5} />
            </>
          )}
        </View>
        {(state === 'locked' || (state === 'next' && isBeast)) && (
          <View style={[styles.still, { position: 'absolute', right: 1.4 * u, bottom: 1.8 * u }]}>
            <Sign name="lock" size={3.8} color={look.mist} />
          </View>
        )}
        {isCollected && <Check />}
        {bursts && <Burst size={size * 1.6} />}
      </SpringWrapper>
    </Pulse>
  )
}

function Check() {
  const { u } = useLayout()
  const disc: ViewStyle = {
    position: 'absolute',
    right: 0.6 * u,
    top: 0.6 * u,
    width: 5.4 * u,
    height: 5.4 * u,
    borderRadius: 5.4 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: '#43ad3b',
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={disc}>
      <Sign name="check" size={3} />
    </View>
  )
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  lit: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  content: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none', maxWidth: '92%' },
})
