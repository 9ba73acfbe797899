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

/** A badge at the corner of a button. It beats now and then: often enough to be noticed, seldom enough not to nag. */
export function NoticeBadge({ style, ...badge }: ComponentProps<typeof Badge> & { style?: ViewStyle }) {
  const still = useReducedMotion()
  return (
    <Moving motion={still ? undefined : beating} style={[styles.corner, style]}>
      <Badge {...badge} />
    </Moving>
  )
}

const styles = StyleSheet.create({ corner: { position: 'absolute', right: 0, top: 0, zIndex: 5, pointerEvents: 'none' } })
