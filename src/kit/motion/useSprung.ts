import { useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'
import { springBack } from './easing'

/** 1 while something is on and 0 while it is off, and it springs from one to the other. Whatever appears is in its place already. */
export function useSprung(isOn: boolean, friction = springBack.friction): Animated.Value {
  const [place] = useState(() => new Animated.Value(isOn ? 1 : 0))
  const was = useRef(isOn)
  useEffect(() => {
    if (was.current === isOn) return
    was.current = isOn
    Animated.spring(place, { toValue: isOn ? 1 : 0, ...springBack, friction }).start()
  }, [place, isOn, friction])
  return place
}
