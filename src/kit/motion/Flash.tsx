import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'
import { useReducedMotion } from '..'

/** After half a second it fades and comes back. */
const once = {
  poses: [
    { at: 0, opacity: 1 },
    ...soft([
      { at: 0.42, opacity: 1 },
      { at: 0.71, opacity: 0.15 },
      { at: 1, opacity: 1 },
    ]),
  ],
  duration: 1_200,
}
const endlessly = { ...once, times: endless }

type Props = { children: ReactNode; endless?: boolean; style?: StyleProp<ViewStyle> }

/** Lets its content flash: once, or without end. */
export function Flash({ children, endless = false, style }: Props) {
  const still = useReducedMotion()
  return (
    <Moving motion={still ? undefined : endless ? endlessly : once} style={style}>
      {children}
    </Moving>
  )
}
