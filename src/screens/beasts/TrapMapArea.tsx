import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Finger, Label, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { OnGround } from '../../kit/beasts/StandingBeast'
import { useNativeDriver } from '../../kit/motion/easing'
import type { TrapArea } from '../../rules/beasts/beastRecords'

/** One flash for each beast that is sighted. */
export const SIGHTING = 1200
const FLASH = { rises: 250, falls: 950 }

type Props = {
  item: TrapArea
  size: { width: number; height: number }
  /** How often it flashes: somebody new is seen here. */
  sightings: number
  isPointed: boolean
  onPress: () => void
}

/** One area of the map, with the rarest beast that lives there. */
export function TrapMapArea({ item, size, sightings, isPointed, onPress }: Props) {
  const { u } = useLayout()
  const { title, beasts, explored } = item
  const rarest = beasts.reduce((best, kind) => (kind.advantage > best.advantage ? kind : best))
  const side = size.height * 0.48
  const standing: ViewStyle = { position: 'absolute', left: size.width * 0.63 - side / 2, bottom: size.height * 0.04 }
  return (
    <SpringWrapper
      onPress={onPress}
      exact
      toValue={0.96}
      label={`${title}, ${explored ? 'Explored' : 'Unexplored'}`}
      myStyle={[styles.area, size]}
    >
      {explored ? (
        <OnGround size={side} style={standing}>
          <Beast beast={rarest.img} type="fullImage" size={side} />
        </OnGround>
      ) : (
        <Label size={10} weight={900} color="#e6deff">
          {'?'}
        </Label>
      )}
      {sightings > 0 && <Flashes count={sightings} />}
      {isPointed && (
        <View style={[styles.pointer, { left: size.width / 2 - 13 * u, top: size.height / 2 - 13 * u }]}>
          <Finger />
        </View>
      )}
    </SpringWrapper>
  )
}

function Flashes({ count }: { count: number }) {
  const still = useReducedMotion()
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const to = (toValue: number, duration: number) => Animated.timing(opacity, { toValue, duration, useNativeDriver })
    const flashing = Animated.loop(Animated.sequence([to(still ? 0.4 : 1, FLASH.rises), to(0, FLASH.falls)]), { iterations: count })
    flashing.start()
    return () => flashing.stop()
  }, [opacity, count, still])
  return <Animated.View style={[StyleSheet.absoluteFill, styles.flash, { opacity }]} />
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
  pointer: { position: 'absolute', pointerEvents: 'none' },
  flash: { backgroundColor: '#ffffff', pointerEvents: 'none' },
})
