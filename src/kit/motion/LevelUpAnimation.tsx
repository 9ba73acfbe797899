import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { Label, look, useLayout } from '..'
import { VectorAnimation } from '../pictures/VectorAnimation'
import { useNativeDriver } from './easing'

type Props = {
  /** The level reached. */
  text: string | number
  isBattleModal?: boolean
}

/** The banner of a new level, with confetti. It is gone after 3.5 seconds. */
export function LevelUpAnimation({ text, isBattleModal }: Props) {
  const { u, responsiveHeight } = useLayout()
  const [size] = useState(() => new Animated.Value(0))
  const [shown, setShown] = useState(true)
  useEffect(() => {
    const to = (toValue: number, duration: number) =>
      Animated.timing(size, { toValue, duration, easing: Easing.inOut(Easing.ease), useNativeDriver })
    const show = Animated.sequence([to(1, 700), Animated.delay(2500), to(0, 300)])
    show.start(({ finished }) => finished && setShown(false))
    return () => show.stop()
  }, [size])
  if (!shown) return null
  const banner = {
    paddingHorizontal: 7 * u,
    paddingVertical: 1.6 * u,
    borderRadius: 12 * u,
    borderWidth: 0.7 * u,
    borderColor: look.ink,
    backgroundColor: isBattleModal ? 'rgb(52, 198, 71)' : 'rgb(98, 59, 228)',
    boxShadow: `inset 0 ${0.7 * u}px 0 rgba(255,255,255,.35)`,
    marginBottom: responsiveHeight(24),
  }
  const confetti = responsiveHeight(70)
  return (
    <Animated.View style={[styles.middle, { transform: [{ scale: size }] }]}>
      <View style={{ position: 'absolute', width: confetti, height: confetti }}>
        <VectorAnimation name="level-up-confetti" />
      </View>
      <View style={banner}>
        <Label size="title" outline>
          {`Level ${text}!`}
        </Label>
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', zIndex: 20, pointerEvents: 'none' },
})
