import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { Picture, useLayout, useReducedMotion, VectorAnimation } from '../../kit'
import { useNativeDriver } from '../../kit/motion/easing'
import { useTold } from '../../kit/texts/useTold'
import { asOne } from '../../platform/asOne'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { ChestPrize, nameOfPrize } from './ChestPrize'

const opens = { stays: true }
const standsOpen = { stays: true, duration: 1 }
const UNTIL_RISE = 1100
const RISE = 700

type Props = {
  reward?: RewardItem
  isOpened: boolean /** There is none left: only its shape stands there, in the dark. */
  isMissing: boolean
}

/** The chest in its light. Opened, it lets its reward rise. It is built anew for each chest. */
export function SuperChestOpening({ reward, isOpened, isMissing }: Props) {
  const { u } = useLayout()
  const still = useReducedMotion()
  useTold(isOpened && reward ? nameOfPrize(reward) : '')
  const [rise] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isOpened) return
    const moving = Animated.timing(rise, {
      toValue: 1,
      delay: UNTIL_RISE,
      duration: RISE,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver,
    })
    moving.start()
    return () => moving.stop()
  }, [isOpened, rise])
  const side = 84 * u
  const size = 46 * u
  const translateY = rise.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : 24 * u, 0] })
  const scale = still ? 1 : rise
  return (
    <View style={{ width: side, height: side }}>
      {!isMissing && (
        <>
          <Picture name="ui/light/glow" size={150 * u} style={{ position: 'absolute', left: (side - 150 * u) / 2, top: -38 * u }} />
          <Picture
            name="ui/light/treasure"
            style={{ position: 'absolute', left: (side - 116 * u) / 2, bottom: 7 * u, width: 116 * u, height: 31 * u }}
          />
        </>
      )}
      <View {...asOne} style={[styles.chest, isMissing && styles.missing]}>
        <VectorAnimation name="super-chest" act={isOpened ? (still ? standsOpen : opens) : null} />
      </View>
      {isOpened && reward && (
        <Animated.View style={[styles.reward, { bottom: side * 0.46, opacity: rise, transform: [{ translateY }, { scale }] }]}>
          <ChestPrize reward={reward} size={size} isAlive />
        </Animated.View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  chest: { width: '100%', height: '100%' },
  missing: { opacity: 0.4 },
  reward: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
})
