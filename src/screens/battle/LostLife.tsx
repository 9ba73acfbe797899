import { useMemo } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, look, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import type { Motion, Pose } from '../../platform/poses'
import { Vector } from '../../platform/vector'
import type { Reaction } from './fight'

const LASTS = 1250

/** The life that a beast has lost: the figure springs out of it and rises. */
export function LostLife({ reaction, left, bottom }: { reaction: Reaction; left: `${number}%`; bottom: `${number}%` }) {
  const { u, responsiveHeight } = useLayout()
  const still = useReducedMotion()
  const { lost = 0, isQuick } = reaction
  // biome-ignore lint/correctness/useExhaustiveDependencies: each loss has a figure of its own.
  const motion = useMemo(() => (still ? fade() : rise(responsiveHeight(1))), [reaction, still, responsiveHeight])
  if (lost <= 0) return null
  const place: ViewStyle = {
    position: 'absolute',
    left,
    bottom,
    width: 60 * u,
    marginLeft: (left === '25%' ? -34 : -26) * u,
    height: responsiveHeight(40),
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0,
    zIndex: 2,
  }
  return (
    <Moving motion={motion} style={place}>
      {isQuick && (
        <View style={{ position: 'absolute' }}>
          <Vector box={[0, 0, 340, 240]} shapes={splash} width={34 * u} height={24 * u} />
        </View>
      )}
      <Label size={isQuick ? 9.6 : 8} weight={900} outline color={isQuick ? '#fff3a8' : look.white}>
        {`-${Math.round(lost)}${isQuick ? '!' : ''}`}
      </Label>
    </Moving>
  )
}

const at = (ms: number, size: number, y = 0): Pose => ({ at: ms / LASTS, scaleX: size, scaleY: size, y })
const seen = (ms: number, opacity: number): Pose => ({ at: ms / LASTS, opacity })

/** Springs up, stays to be read, and rises away: below stands what the answer was worth. `high` is 1 % of the screen's height. */
const rise = (high: number): Motion => ({
  poses: [
    at(0, 0.3),
    at(90, 1.25, -4 * high),
    at(170, 0.94, -5 * high),
    at(230, 1, -5 * high),
    at(700, 1, -6 * high),
    at(LASTS, 1, -13 * high),
    seen(0, 1),
    seen(850, 1),
    seen(LASTS, 0),
  ],
  duration: LASTS,
})

const fade = (): Motion => ({ poses: [seen(0, 0), seen(200, 1), seen(950, 1), seen(LASTS, 0)], duration: LASTS })

/** Behind the figure of a quick answer. */
const splash = [spikes('#ffcf3f')]

function spikes(fill: string) {
  const points = Array.from({ length: 32 }, (_, i) => {
    const angle = (i / 16) * Math.PI
    const far = i % 2 ? 0.68 : 1 - (i % 4) * 0.06
    return `${(170 + Math.cos(angle) * 160 * far).toFixed(0)} ${(120 + Math.sin(angle) * 108 * far).toFixed(0)}`
  })
  return { d: `M${points.join('L')}Z`, fill, stroke: look.ink, strokeWidth: 9 }
}
