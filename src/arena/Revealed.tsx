import { type ReactNode, useMemo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useLayout, useReducedMotion } from '../kit'
import { Moving } from '../platform/moving'
import type { Pose } from '../platform/poses'

const ENTRANCE = 800
const FLASH = 1500

type Props = {
  children: ReactNode
  /** In milliseconds from the opening on. Until then there is nothing to see. */
  at: number
  /** From beyond that edge, or out of nothing. */
  from: 'left' | 'right' | 'middle'
  /** Blinks twice once it stands. */
  flashes?: boolean
  style?: StyleProp<ViewStyle>
}

const grown = (at: number, scale: number, opacity: number): Pose => ({ at, scaleX: scale, scaleY: scale, opacity })
const bounce = [grown(0, 0.3, 0), grown(0.5, 1.08, 1), grown(0.7, 0.94, 1), grown(0.86, 1.02, 1), grown(1, 1, 1)]
const fade: Pose[] = [
  { at: 0, opacity: 0 },
  { at: 1, opacity: 1 },
]

/** Has its moment in a ceremony. Who wants less motion sees it fade in. */
export function Revealed({ children, at, from, flashes, style }: Props) {
  const { width } = useLayout()
  const still = useReducedMotion()
  const coming = useMemo(() => {
    const away = from === 'left' ? -width : width
    // It gathers speed, and stops at its place.
    const slide = [0, 0.5, 0.75, 0.9, 1].map((time, step) => ({ at: time, x: away * [1, 0.97, 0.82, 0.5, 0][step]! }))
    return { poses: still ? fade : from === 'middle' ? bounce : slide, duration: ENTRANCE, delay: at }
  }, [at, from, still, width])
  return (
    <Moving motion={coming} style={style}>
      {flashes ? <Flashing at={at + ENTRANCE}>{children}</Flashing> : children}
    </Moving>
  )
}

const blinks = [1, 0, 1, 0, 1].map((opacity, step) => ({ at: step / 4, opacity }))

export function Flashing({ at, children }: { at: number; children: ReactNode }) {
  const still = useReducedMotion()
  const flash = useMemo(() => ({ poses: blinks, duration: FLASH, delay: at }), [at])
  return (
    <Moving motion={still ? undefined : flash} style={{ flexGrow: 1, flexShrink: 1 }}>
      {children}
    </Moving>
  )
}
