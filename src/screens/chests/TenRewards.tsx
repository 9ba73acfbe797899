import { useEffect, useState } from 'react'
import { Animated, View, type ViewStyle } from 'react-native'
import { look, Picture, Rays, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { useNativeDriver } from '../../kit/motion/easing'
import { useTold } from '../../kit/texts/useTold'
import type { SpiritRecord } from '../../rules/beasts/beastRecords'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { ChestPrize, nameOfPrize } from './ChestPrize'

const BETWEEN = 80
const cells = Array.from({ length: 10 }, (_, place) => place)

type Props = { rewards?: readonly RewardItem[]; isOpened: boolean; showSpirit: (spirit: SpiritRecord) => void }

/** Ten chests in two rows. They open one after another. */
export function TenRewards({ rewards, isOpened, showSpirit }: Props) {
  const { u } = useLayout()
  const gap = 2.4 * u
  return (
    <View style={{ width: 5 * 29 * u + 4 * gap, flexDirection: 'row', flexWrap: 'wrap', gap }}>
      {cells.map(place => {
        const reward = isOpened ? rewards?.[place] : undefined
        return reward ? (
          <Opened key={`${place} opened`} reward={reward} place={place} showSpirit={showSpirit} />
        ) : (
          <View key={place} style={[cell(u), { backgroundColor: look.night, borderColor: '#5a48b8' }]}>
            <Picture name="icons/super_chest" size={17 * u} />
          </View>
        )
      })}
    </View>
  )
}

type OpenedProps = { reward: RewardItem; place: number; showSpirit: Props['showSpirit'] }

function Opened({ reward, place, showSpirit }: OpenedProps) {
  const { u } = useLayout()
  const still = useReducedMotion()
  useTold(nameOfPrize(reward))
  const [{ opacity, scale }] = useState(() => ({ opacity: new Animated.Value(0), scale: new Animated.Value(still ? 1 : 0) }))
  useEffect(() => {
    const opening = Animated.sequence([
      Animated.delay(place * BETWEEN),
      Animated.timing(opacity, { toValue: 1, duration: 60, useNativeDriver }),
      Animated.spring(scale, { toValue: 1, bounciness: 8, speed: 60, useNativeDriver }),
    ])
    opening.start()
    return () => opening.stop()
  }, [opacity, scale, place])
  const isTreasure = reward.type === 'beast' || reward.type === 'spirit'
  const box: ViewStyle = isTreasure
    ? { backgroundColor: '#6a3fe0', borderColor: look.gold }
    : { backgroundColor: '#211a52', borderColor: '#5a48b8' }
  const shown = (
    <Animated.View style={[cell(u), box, { opacity, transform: [{ scale }] }]}>
      {isTreasure && <Rays size={52 * u} color="#e8d0ff" opacity={0.35} style={{ position: 'absolute' }} />}
      <ChestPrize reward={reward} size={(isTreasure || reward.type === 'collar' ? 21 : 22) * u} />
    </Animated.View>
  )
  if (reward.type !== 'spirit') return shown
  return (
    <SpringWrapper onPress={() => showSpirit(reward.details)} label={reward.details.name}>
      {shown}
    </SpringWrapper>
  )
}

const cell = (u: number): ViewStyle => ({
  width: 29 * u,
  height: 29 * u,
  borderRadius: 3 * u,
  borderWidth: 0.7 * u,
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
})
