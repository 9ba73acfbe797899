import { type ReactNode, useMemo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Moving } from '../../platform/moving'
import { type Motion, type Pose, springing } from '../../platform/poses'
import { useReducedMotion } from '..'

type Props = {
  children: ReactNode
  style?: StyleProp<ViewStyle>
  /** Out of which point. What is said comes from its left, where the speaker stands. */
  origin?: 'left center' | 'center'
}

const appears: Pose[] = [
  { at: 0, opacity: 0 },
  { at: 0.3, opacity: 1 },
  { at: 1, opacity: 1 },
]
const fades: Motion = { poses: appears, duration: 400 }
const spring = springing(0.7, 11, 10)
const grows: Motion = { ...spring, poses: [...spring.poses, ...appears] }

export function PopIn({ children, style, origin = 'left center' }: Props) {
  const still = useReducedMotion()
  const whole = useMemo(() => [style, { transformOrigin: origin }], [style, origin])
  return (
    <Moving motion={still ? fades : grows} style={whole}>
      {children}
    </Moving>
  )
}
