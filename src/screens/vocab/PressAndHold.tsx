import { useMemo } from 'react'
import { View, type ViewStyle } from 'react-native'
import { colors, Picture, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { endless, type Motion, type Pose, soft } from '../../platform/poses'

/** It presses in 400 ms, holds until 1500, lifts until 1900 and pauses. */
const LENGTH = 2_600
const pressing = (up: Omit<Pose, 'at'>, down: Omit<Pose, 'at'>): Motion => {
  const at = (ms: number, pose: Omit<Pose, 'at'>): Pose => ({ at: ms / LENGTH, ...pose })
  return { poses: soft([at(0, up), at(400, down), at(1500, down), at(1900, up), at(LENGTH, up)]), duration: LENGTH, times: endless }
}
const ringMoves = pressing({ opacity: 0, scaleX: 0, scaleY: 0 }, { opacity: 1, scaleX: 1, scaleY: 1 })

/** Shows a newcomer that a row is to be held: a hand comes down, stays and lifts again. It takes no touches. */
export function PressAndHold() {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const still = useReducedMotion()
  const handMoves = useMemo(() => pressing({ y: 3 * u }, { y: 0 }), [u])
  const size = 12 * u
  const place: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(46),
    bottom: responsiveHeight(4),
    width: size,
    height: size,
    alignItems: 'center',
    pointerEvents: 'none',
  }
  const ring: ViewStyle = {
    position: 'absolute',
    top: -0.35 * size,
    width: 0.8 * size,
    height: 0.8 * size,
    borderRadius: size,
    borderWidth: 0.9 * u,
    borderColor: colors.buttonColor,
    backgroundColor: 'rgba(0, 148, 255, .18)',
  }
  return (
    <View style={place}>
      <Moving motion={still ? undefined : ringMoves} style={ring} />
      <Moving motion={still ? undefined : handMoves}>
        <Picture name="ui/finger" size={size} />
      </Moving>
    </View>
  )
}
