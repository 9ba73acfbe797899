import { useEffect, useRef, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { useNativeDriver } from '../../kit/motion/easing'
import type { Pose } from '../../platform/poses'

const run = (value: Animated.Value, toValue: number, duration: number, easing: (part: number) => number, delay = 0) =>
  Animated.timing(value, { toValue, duration, delay, easing, useNativeDriver })

const BOUNCE_STEPS = 30

/** Comes and bounces. `pose` says how it stands when this share of the way lies behind it. */
export const bouncing = (pose: (share: number) => Omit<Pose, 'at'>): Pose[] =>
  Array.from({ length: BOUNCE_STEPS + 1 }, (_, step) => ({ at: step / BOUNCE_STEPS, ...pose(Easing.bounce(step / BOUNCE_STEPS)) }))

/** 1 beside the screen, 0 in place: odd counts send a beast away, even ones bring the next. */
export function useChange(count: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(0))
  const first = useRef(count)
  useEffect(() => {
    if (count === first.current) return
    const leaves = count % 2 === 1
    const slide = run(value, leaves ? 1 : 0, leaves ? 450 : 400, leaves ? Easing.in(Easing.quad) : Easing.out(Easing.quad))
    slide.start()
    return () => slide.stop()
  }, [count, value])
  return value
}

/** Runs once to 1 when `on` turns true. */
export function useOnce(on: boolean, duration: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!on) return
    const move = run(value, 1, duration, Easing.in(Easing.quad))
    move.start()
    return () => move.stop()
  }, [on, value, duration])
  return value
}

/** 0 or 1, with a fade between. */
export function useFade(shown: boolean, duration = 250, delay = 0): Animated.Value {
  const [value] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const fade = run(value, shown ? 1 : 0, duration, Easing.linear, delay)
    fade.start()
    return () => fade.stop()
  }, [shown, value, duration, delay])
  return value
}
