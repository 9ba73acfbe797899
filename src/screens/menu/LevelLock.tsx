import { useEffect, useMemo, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, look, Sign, useLayout, useReducedMotion } from '../../kit'
import { Burst } from '../../kit/motion/Burst'
import { Moving } from '../../platform/moving'
import { useOwner } from '../../platform/owner'
import { type Pose, soft } from '../../platform/poses'

/** It has been looked at by then. */
const BREAKS = 900
const FALLS = 1_300
/** The card is open, and the paper has flown. */
export const LOCK_IS_GONE = BREAKS + 2 * FALLS

/** The lock that isn't needed any more shakes and falls off its card, which is so many points high. */
export function FallingLock({ level, height }: { level: number; height: number }) {
  const { u } = useLayout()
  const owner = useOwner()
  const still = useReducedMotion()
  const [hasFallen, setFallen] = useState(false)
  useEffect(() => owner.after(BREAKS + FALLS / 2, () => setFallen(true)), [owner])
  const fall = useMemo(() => {
    const fades: Pose[] = [
      { at: 0, opacity: 1 },
      { at: 0.75, opacity: 1 },
      { at: 1, opacity: 0 },
    ]
    const shakes = [0, -7, 7, -9, 9, -4].map((turn, place) => ({ at: place * 0.09, turn, y: 0 }))
    const drops = soft([...shakes, { at: 0.55, turn: 6, y: -4 * u }, { at: 1, turn: 38, y: height }])
    return { poses: still ? fades : [...drops, ...fades], duration: FALLS, delay: BREAKS, stays: true }
  }, [u, still, height])
  return (
    <>
      {hasFallen && <Burst size={1.6 * height} />}
      <Moving motion={fall} style={{ position: 'absolute', top: 0, left: 0, right: 0, zIndex: 6 }}>
        <LevelLock level={level} isNext />
      </Moving>
    </>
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
