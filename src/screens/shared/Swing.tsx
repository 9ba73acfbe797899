import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'

/** To and fro in 540 ms, then a rest. */
const LENGTH = 1_040
const turned = (ms: number, turn: number) => ({ at: ms / LENGTH, turn })
const swinging = {
  poses: [...soft([turned(0, 0), turned(110, 14), turned(280, -11), turned(430, 7), turned(540, 0)]), turned(LENGTH, 0)],
  duration: LENGTH,
  times: endless,
}

/** Lets a badge swing like a bell, without end. */
export function Swing({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const still = useReducedMotion()
  return (
    <Moving motion={still ? undefined : swinging} style={style}>
      {children}
    </Moving>
  )
}
