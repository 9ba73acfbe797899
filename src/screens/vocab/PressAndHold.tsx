import { useEffect, useMemo, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { colors, Picture, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { useOwner } from '../../platform/owner'
import { endless, type Motion, type Pose, soft } from '../../platform/poses'

/** It comes down, holds, lifts and goes on to the next row. */
const PRESSED = 350
const LIFTED = 1_650
const LENGTH = 2_100
const pressing = (up: Omit<Pose, 'at'>, down: Omit<Pose, 'at'>): Motion => {
  const at = (ms: number, pose: Omit<Pose, 'at'>): Pose => ({ at: ms / LENGTH, ...pose })
  return {
    poses: soft([at(0, up), at(PRESSED, down), at(LIFTED, down), at(LIFTED + 250, up), at(LENGTH, up)]),
    duration: LENGTH,
    times: endless,
  }
}
const ringMoves = pressing({ opacity: 0, scaleX: 0, scaleY: 0 }, { opacity: 1, scaleX: 1, scaleY: 1 })

/** Shows a newcomer that a row is to be held: a hand comes down on it, stays and lifts again. It takes no touches. */
export function PressAndHold() {
  const { u, responsiveWidth } = useLayout()
  const still = useReducedMotion()
  const handMoves = useMemo(() => pressing({ y: 3 * u }, { y: 0 }), [u])
  const size = 12 * u
  const place: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(44),
    top: 5 * u,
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

/** So many can be seen at once on a phone. */
const ROWS = 5

/** The row that the hand holds: one after the other turns to the player's language, so that a newcomer has read them all. */
export function useShownRow<Row>(isOn: boolean, rows: readonly Row[]): Row | undefined {
  const owner = useOwner()
  const [count, setCount] = useState(0)
  useEffect(() => (isOn ? owner.every(LENGTH, () => setCount(last => last + 1)) : undefined), [owner, isOn])
  return isOn ? rows[count % Math.min(rows.length, ROWS)] : undefined
}

/** Whether the hand is down on this row. */
export function useHint(isShown: boolean): boolean {
  const owner = useOwner()
  const still = useReducedMotion()
  const [isDown, setDown] = useState(false)
  useEffect(() => {
    if (!isShown || still) return
    const stops = [owner.after(PRESSED, () => setDown(true)), owner.after(LIFTED, () => setDown(false))]
    return () => {
      for (const stop of stops) stop()
      setDown(false)
    }
  }, [owner, isShown, still])
  return isDown
}
