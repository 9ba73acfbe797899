import { createContext, useContext, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'
import { lookUp } from '../../rules/lookUp'
import { useLayout } from '../layout'
import { useReducedMotion } from '../motion/easing'
import { Picture } from '../pictures/Picture'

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

/** Within it no hand shows: one of them points there from outside. */
export const IsPointedAt = createContext(false)

/** A hand that points at what to press next, and never is in the way of the press. */
export function Finger({ type = 'topLeft', marginTop, left, right }: Props) {
  const { responsiveWidth, responsiveHeight, u } = useLayout()
  const still = useReducedMotion()
  const isPointedAt = useContext(IsPointedAt)
  const reach = responsiveWidth(3)
  const bobbing = useMemo(() => {
    const poses = soft([
      { at: 0, x: 0 },
      { at: 0.5, x: reach },
      { at: 1, x: 0 },
    ])
    return { poses, duration: 1200, times: endless }
  }, [reach])

  if (isPointedAt) return null
  const { rotate, scaleX } = lookUp(turns, type) ?? plain
  const place = {
    marginTop: marginTop ? responsiveHeight(marginTop) : undefined,
    left: left ? responsiveWidth(left) : undefined,
    right: right ? responsiveWidth(right) : undefined,
  }
  return (
    <View style={[styles.hand, place, { transform: [{ rotate }, { scaleX }] }]}>
      <Moving motion={still ? undefined : bobbing}>
        <Picture name="ui/finger" size={13 * u} style={styles.upright} />
      </Moving>
    </View>
  )
}

const styles = StyleSheet.create({
  hand: { position: 'absolute', zIndex: 10_000, pointerEvents: 'none' },
  // The picture points up; the turns above take a hand that points to the right.
  upright: { transform: [{ rotate: '90deg' }] },
})
