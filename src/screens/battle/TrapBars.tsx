import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, View } from 'react-native'
import { look, useLayout } from '../../kit'
import { Fill, Trough } from '../../kit/progress/Bar'

const UNTIL_RUNNING = 500
const FULL = 100

type Props = {
  trapInfo: { time: number; amount: number }
  /** Right answers since the trap was set. */
  amount: number
  isPaused: boolean
}

/** How much time a trap has left, and how many answers it takes. */
export function TrapBars({ trapInfo, amount, isPaused }: Props) {
  const { u } = useLayout()
  const [left] = useState(() => new Animated.Value(FULL))
  const rest = useRef(FULL)
  useEffect(() => {
    if (isPaused) return
    const run = Animated.timing(left, {
      toValue: 0,
      duration: (rest.current / FULL) * (trapInfo.time - UNTIL_RUNNING),
      delay: rest.current === FULL ? UNTIL_RUNNING : 0,
      easing: Easing.linear,
      useNativeDriver: false,
    })
    run.start()
    return () =>
      left.stopAnimation(value => {
        rest.current = value
      })
  }, [left, trapInfo.time, isPaused])
  return (
    <View style={{ width: 40 * u, gap: 0.8 * u }}>
      <Trough label="Time left" height={3}>
        <Fill value={left} kind="gold" />
      </Trough>
      <View style={{ flexDirection: 'row', gap: 0.6 * u }}>
        {Array.from({ length: trapInfo.amount }, (_, place) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: they differ in nothing but their place.
            key={place}
            style={{
              flex: 1,
              height: 2.6 * u,
              borderRadius: u,
              borderWidth: 0.4 * u,
              borderColor: look.ink,
              backgroundColor: place < amount ? look.red : look.pill,
            }}
          />
        ))}
      </View>
    </View>
  )
}
