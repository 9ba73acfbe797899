import { type ReactNode, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Moving } from '../../platform/moving'
import { type Motion, type Pose, soft } from '../../platform/poses'
import { useLayout, useReducedMotion } from '..'

const COMES = 800
const BLINKS = 1_500

type Props = {
  children: ReactNode
  /** When it comes, in ms from the opening. */
  at: number
  /** From beyond which edge; otherwise it springs up where it stands. */
  from?: 'left' | 'right'
  /** How long it takes. */
  duration?: number
  style?: StyleProp<ViewStyle>
}

/** Comes in at its time. */
export function Reveal({ children, at, from, duration = COMES, style }: Props) {
  const { width } = useLayout()
  const still = useReducedMotion()
  const [motion] = useState<Motion>(() => {
    const fade: Pose[] = [
      { at: 0, opacity: 0 },
      { at: still ? 1 : 0.3, opacity: 1 },
      { at: 1, opacity: 1 },
    ]
    const slide = soft([
      { at: 0, x: from === 'left' ? -width / 2 : width / 2 },
      { at: 1, x: 0 },
    ])
    const spring: Pose[] = [0.3, 1.12, 0.95, 1].map((scale, place) => ({ at: [0, 0.6, 0.82, 1][place]!, scaleX: scale, scaleY: scale }))
    return { poses: [...fade, ...(still ? [] : from ? slide : spring)], duration, delay: at }
  })
  return (
    <Moving motion={motion} style={style}>
      {children}
    </Moving>
  )
}

/** Blinks twice, so that nobody misses it. */
export function Blink({ children, at, style }: Pick<Props, 'children' | 'at' | 'style'>) {
  const still = useReducedMotion()
  const [motion] = useState<Motion>({
    poses: [1, 0.15, 1, 0.15, 1].map((opacity, place) => ({ at: place / 4, opacity })),
    duration: BLINKS,
    delay: at,
  })
  return (
    <Moving motion={still ? undefined : motion} style={style}>
      {children}
    </Moving>
  )
}
