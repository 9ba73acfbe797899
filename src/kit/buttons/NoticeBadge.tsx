import type { ComponentProps } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'
import { Badge, useReducedMotion } from '..'

/** Beats twice in 640 ms, then rests. */
const LENGTH = 2_840
const beat = (ms: number, scale: number) => ({ at: ms / LENGTH, scaleX: scale, scaleY: scale })
const beating = {
  poses: [...soft([beat(0, 1), beat(160, 1.2), beat(320, 1), beat(440, 1.12), beat(640, 1)]), beat(LENGTH, 1)],
  duration: LENGTH,
  times: endless,
}

type Props = ComponentProps<typeof Badge> & {
  /** There is something new, but nothing to collect and nothing was lost: a small dot that rests. */
  isQuiet?: boolean
  style?: ViewStyle
}

/** In u. A number has to be read. */
const QUIET = { sign: 3.5, number: 4.6 }

/** A badge at the corner of a button. One that calls beats now and then: often enough to be noticed, seldom enough not to nag. */
export function NoticeBadge({ isQuiet, style, ...badge }: Props) {
  const still = useReducedMotion()
  const size = isQuiet ? QUIET[typeof badge.children === 'number' ? 'number' : 'sign'] : badge.size
  return (
    <Moving motion={still || isQuiet ? undefined : beating} style={[styles.corner, style]}>
      <Badge {...badge} size={size} />
    </Moving>
  )
}

const styles = StyleSheet.create({ corner: { position: 'absolute', right: 0, top: 0, zIndex: 5, pointerEvents: 'none' } })
