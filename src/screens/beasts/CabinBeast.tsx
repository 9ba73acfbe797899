import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { useReducedMotion } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { ease, useNativeDriver } from '../../kit/motion/easing'
import { useCabinRoom } from './useCabinRoom'

type Props = {
  curBeast: { img: string }
  hideAnimation?: boolean
  /** It jumps for joy. */
  happy?: boolean
}

/** The selected beast in the cabin, as large as there is room for it. */
export function CabinBeast({ curBeast, hideAnimation, happy }: Props) {
  const { ground, sizeOf } = useCabinRoom()
  const hop = useHop(happy)
  if (hideAnimation) return null
  const { size } = sizeOf(curBeast.img)
  const translateY = hop.interpolate({ inputRange: [0, 1], outputRange: [0, -size * 0.07] })
  const scaleY = hop.interpolate({ inputRange: [-1, 0, 1], outputRange: [0.94, 1, 1.02] })
  return (
    <Animated.View style={[styles.ground, { bottom: ground, transformOrigin: 'bottom', transform: [{ translateY }, { scaleY }] }]}>
      <StandingBeast key={curBeast.img} beast={curBeast.img} size={size} reverse />
    </Animated.View>
  )
}

/** It crouches and jumps, twice. */
function useHop(happy?: boolean): Animated.Value {
  const still = useReducedMotion()
  const [hop] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!happy || still) return
    const to = (toValue: number, duration: number) => Animated.timing(hop, { toValue, duration, easing: ease, useNativeDriver })
    const jump = [to(-1, 140), to(1, 190), to(0, 190)]
    const jumps = Animated.sequence([...jump, ...jump])
    jumps.start()
    return () => {
      jumps.stop()
      hop.setValue(0)
    }
  }, [happy, still, hop])
  return hop
}

const styles = StyleSheet.create({ ground: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' } })
