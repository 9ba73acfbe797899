import { useMemo } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, look, Sign, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { soft } from '../../platform/poses'

/** It has been looked at by then. */
export const LOCK_BREAKS = 900
export const LOCK_FALLS = 1_300

/** The lock that isn't needed any more: it shakes and falls. */
export function FallingLock({ level }: { level: number }) {
  const { u } = useLayout()
  const still = useReducedMotion()
  const fall = useMemo(() => {
    const turns = [0, -7, 7, -9, 9, -4].map((turn, place) => ({ at: place * 0.09, turn, y: 0 }))
    const poses = [...soft([...turns, { at: 0.55, turn: 6, y: -4 * u }, { at: 1, turn: 38, y: 46 * u }])]
    const fades = [1, 1, 0].map((opacity, place) => ({ at: [0, 0.75, 1][place]!, opacity }))
    return { poses: [...poses, ...fades], duration: LOCK_FALLS, delay: LOCK_BREAKS, stays: true }
  }, [u])
  if (still) return null
  return (
    <Moving motion={fall} style={{ position: 'absolute', top: 0, left: 0, right: 0, zIndex: 6 }}>
      <LevelLock level={level} isNext />
    </Moving>
  )
}

/** Hangs over the upper edge of a card that isn't open yet: gold on the one that opens next. */
export function LevelLock({ level, isNext, style }: { level: number; isNext?: boolean; style?: ViewStyle }) {
  const { u } = useLayout()
  const ink = isNext ? look.ink : look.white
  const tag: ViewStyle = {
    position: 'absolute',
    top: -2.2 * u,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.6 * u,
    paddingHorizontal: 1.6 * u,
    height: 6 * u,
    borderRadius: 2 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: isNext ? look.yellow : look.navy,
    zIndex: 4,
    pointerEvents: 'none',
  }
  return (
    <View style={[tag, style]}>
      <Sign name="lock" size={3.6} color={ink} outline={false} />
      <Label size={2.9} weight={900} color={ink} lines={1}>{` Need Level ${level} Beast`}</Label>
    </View>
  )
}
