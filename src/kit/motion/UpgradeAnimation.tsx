import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Label, Panel, Picture, useLayout } from '..'
import { rewardNames } from '../pictures/rewardNames'
import { useTold } from '../texts/useTold'
import { useNativeDriver } from './easing'

type Props = {
  text: string | number | { text: string | number; img?: PictureName }
  /** How far it rises, in percent of the screen's height. */
  distance: number
  /** On a plate of its own, where it rises over a busy picture. */
  hasPlate?: boolean
}

/** A text that zooms in, rises and fades: what has just been gained. */
export function UpgradeAnimation({ text, distance, hasPlate }: Props) {
  const { u, responsiveHeight } = useLayout()
  const [{ scale, rise, opacity }] = useState(() => ({
    scale: new Animated.Value(0),
    rise: new Animated.Value(1),
    opacity: new Animated.Value(1),
  }))
  const { text: words, img } = typeof text === 'object' ? text : { text, img: undefined }
  const counted = img && rewardNames[img]
  useTold(counted ? `${words} ${counted}` : String(words))
  useEffect(() => {
    const to = (value: Animated.Value, toValue: number, duration: number, delay: number, easing = Easing.inOut(Easing.ease)) =>
      Animated.timing(value, { toValue, duration, delay, easing, useNativeDriver })
    const flight = Animated.parallel([to(scale, 1, 200, 0, Easing.in(Easing.cubic)), to(rise, -1, 1200, 200), to(opacity, 0, 400, 1200)])
    flight.start()
    return () => flight.stop()
  }, [scale, rise, opacity])

  if (typeof text === 'object' && !img) return null
  const translateY = Animated.multiply(rise, responsiveHeight(distance))
  const said = (
    <>
      {img && <Picture name={img} size={7 * u} />}
      <Label size={5.4} outline align="center">
        {words}
      </Label>
    </>
  )
  const plate: ViewStyle = { gap: 1.4 * u, paddingVertical: 0.8 * u, paddingHorizontal: 3 * u }
  return (
    <Animated.View style={[styles.middle, { gap: u, opacity, transform: [{ translateY }, { scale }] }]}>
      {hasPlate ? (
        <Panel kind="pill" style={plate}>
          {said}
        </Panel>
      ) : (
        said
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  middle: {
    position: 'absolute',
    inset: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
