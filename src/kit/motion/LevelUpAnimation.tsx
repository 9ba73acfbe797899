import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '..'
import { useTold } from '../texts/useTold'
import { Burst } from './Burst'
import { useNativeDriver } from './easing'

type BannerProps = { level: string | number; color: string; style?: ViewStyle }

/** Names a new level. */
export function LevelBanner({ level, color, style }: BannerProps) {
  const { u } = useLayout()
  const text = `Level ${level}!`
  useTold(text)
  const banner: ViewStyle = {
    paddingHorizontal: 7 * u,
    paddingVertical: 1.6 * u,
    borderRadius: 12 * u,
    borderWidth: 0.7 * u,
    borderColor: look.ink,
    backgroundColor: color,
    boxShadow: `inset 0 ${0.7 * u}px 0 rgba(255,255,255,.35)`,
  }
  return (
    <View style={[banner, style]}>
      <Label size="title" outline>
        {text}
      </Label>
    </View>
  )
}

/** After a battle. */
export const LEVEL_GREEN = 'rgb(52, 198, 71)'

type Props = {
  /** The level reached. */
  text: string | number
  isBattleModal?: boolean
}

/** The banner of a new level, with confetti. It is gone after 3.5 seconds. */
export function LevelUpAnimation({ text, isBattleModal }: Props) {
  const { responsiveHeight } = useLayout()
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
  return (
    <Animated.View style={[styles.middle, { transform: [{ scale: size }] }]}>
      <Burst size={responsiveHeight(70)} />
      <LevelBanner level={text} color={isBattleModal ? LEVEL_GREEN : 'rgb(98, 59, 228)'} style={{ marginBottom: responsiveHeight(24) }} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', zIndex: 20, pointerEvents: 'none' },
})
