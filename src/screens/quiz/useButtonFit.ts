import { useRef, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

const SCALES = [1, 0.9, 0.8, 0.7, 0.6]

/**
 * Shrinks what stands on a button until it isn't higher than the button. When even small letters need more, the button does
 * without its second text. Each `attempt` is to be drawn anew, so that it is measured.
 */
export function useButtonFit(key: string, hasSecond: boolean) {
  const [fit, setFit] = useState({ key, attempt: 0 })
  const attempt = fit.key === key ? fit.attempt : 0
  const heights = useRef({ room: 0, content: 0 }).current
  const last = (hasSecond ? 2 : 1) * SCALES.length - 1
  const measure =
    (part: keyof typeof heights) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      heights[part] = layout.height
      if (heights.room > 0 && heights.content > heights.room + 1 && attempt < last) setFit({ key, attempt: attempt + 1 })
    }
  return {
    attempt,
    scale: SCALES[attempt % SCALES.length]!,
    hasRoomForSecond: attempt < SCALES.length,
    onRoom: measure('room'),
    onContent: measure('content'),
  }
}
