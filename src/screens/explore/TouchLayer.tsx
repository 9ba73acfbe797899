import { useRef } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { useOwner } from '../../platform/owner'
import type { Cell } from './grid'

const STILL = 12
const HOLD = 500

type Props = {
  onTap: (point: Cell) => void
  /** The finger rests on the map. */
  onHold?: (point: Cell) => void
  /** It is lifted after that, wherever it has gone. */
  onRelease?: (point: Cell) => void
}

/** Hears the taps on the map, in points of the map. Whoever moves the finger away has changed their mind. */
export function TouchLayer({ onTap, onHold, onRelease }: Props) {
  const owner = useOwner()
  const touch = useRef({ x: 0, y: 0, isHeld: false, stop: () => {} }).current
  const grant = ({ nativeEvent: { pageX, pageY, locationX: x, locationY: y } }: GestureResponderEvent) => {
    Object.assign(touch, { x: pageX, y: pageY, isHeld: false })
    if (!onHold) return
    touch.stop = owner.after(HOLD, () => {
      touch.isHeld = true
      onHold({ x, y })
    })
  }
  const release = ({ nativeEvent: { pageX, pageY, locationX: x, locationY: y } }: GestureResponderEvent) => {
    touch.stop()
    if (touch.isHeld) onRelease?.({ x, y })
    else if (Math.hypot(pageX - touch.x, pageY - touch.y) < STILL) onTap({ x, y })
  }
  return (
    <View
      testID="map"
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => !touch.isHeld}
      onResponderGrant={grant}
      onResponderRelease={release}
      onResponderTerminate={() => touch.stop()}
      style={StyleSheet.absoluteFill}
    />
  )
}
