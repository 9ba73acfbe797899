import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { lookUp } from '../rules/lookUp'
import { useLayout } from './layout'
import { ease, useNativeDriver, useReducedMotion } from './motion'
import { Picture } from './Picture'

/** The corner of the control at which the hand stands. It points inwards. */
const plain = { rotate: '45deg', scaleX: 1 }
const turns: Record<string, typeof plain> = {
  topLeft: plain,
  bottomLeft: { rotate: '315deg', scaleX: 1 },
  bottomRight: { rotate: '45deg', scaleX: -1 },
  topRight: { rotate: '315deg', scaleX: -1 },
}

type Props = {
  type?: string
  /** In percent of the screen's height. */
  marginTop?: number
  /** In percent of the screen's width. */
  left?: number
  right?: number
}

/** A hand that points at what to press next, and never is in the way of the press. */
export function Finger({ type = 'topLeft', marginTop, left, right }: Props) {
  const { responsiveWidth, responsiveHeight, u } = useLayout()
  const still = useReducedMotion()
  const [along] = useState(() => new Animated.Value(1))
  const reach = responsiveWidth(3)
  useEffect(() => {
    if (still) return
    const to = (toValue: number) => Animated.timing(along, { toValue, duration: 600, easing: ease, useNativeDriver })
    const bobbing = Animated.loop(Animated.sequence([to(reach), to(0)]))
    bobbing.start()
    return () => bobbing.stop()
  }, [along, reach, still])

  const { rotate, scaleX } = lookUp(turns, type) ?? plain
  const place = {
    marginTop: marginTop ? responsiveHeight(marginTop) : undefined,
    left: left ? responsiveWidth(left) : undefined,
    right: right ? responsiveWidth(right) : undefined,
  }
  return (
    <Animated.View style={[styles.hand, place, { transform: [{ rotate }, { scaleX }, { translateX: along }] }]}>
      <Picture name="ui/finger" size={13 * u} style={styles.upright} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  hand: { position: 'absolute', zIndex: 10_000, pointerEvents: 'none' },
  // The picture points up; the turns above take a hand that points to the right.
  upright: { transform: [{ rotate: '90deg' }] },
})
