import { type ReactNode, useMemo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { type Motion, springing } from '../../platform/poses'

type Props = {
  children?: ReactNode
  /** Milliseconds until it comes. */
  delay?: number
  style?: StyleProp<ViewStyle>
}

const grows = springing(0, 20, 20)
const fades: Motion = {
  poses: [
    { at: 0, opacity: 0 },
    { at: 1, opacity: 1 },
  ],
  duration: 200,
}

/** Springs from nothing to its full size when it is first shown. */
export function Appear({ children, delay = 0, style }: Props) {
  const still = useReducedMotion()
  const motion = useMemo(() => ({ ...(still ? fades : grows), delay }), [still, delay])
  return (
    <Moving motion={motion} style={style}>
      {children}
    </Moving>
  )
}
