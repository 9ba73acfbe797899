import { type ReactNode, useMemo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Moving } from '../../platform/moving'
import { soft } from '../../platform/poses'
import { useReducedMotion } from './easing'

type Props = {
  children: ReactNode
  active?: boolean
  /** Without it the beating never ends. */
  times?: number
  /** Its largest size. */
  growsTo?: number
  style?: StyleProp<ViewStyle>
}

/** Grows and shrinks, without end around the one thing to press now. */
export function Pulse({ children, active = true, times = Number.POSITIVE_INFINITY, growsTo = 1.05, style }: Props) {
  const still = useReducedMotion()
  const beat = useMemo(() => {
    const grown = { at: 0.5, scaleX: growsTo, scaleY: growsTo }
    return { poses: soft([usual, grown, { ...usual, at: 1 }]), duration: 1000, times }
  }, [growsTo, times])
  return (
    <Moving motion={active && !still ? beat : undefined} style={style}>
      {children}
    </Moving>
  )
}

const usual = { at: 0, scaleX: 1, scaleY: 1 }
