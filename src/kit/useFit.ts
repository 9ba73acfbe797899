import { useLayoutEffect, useRef, useState } from 'react'
import { type NativeSyntheticEvent, Platform, type Text, type TextLayoutEventData } from 'react-native'

const STEPS = [1, 0.9, 0.8]
/** Only a word that would be cut in two may become smaller still. */
const STEPS_OF_A_WORD = [0.7, 0.6, 0.5]
const scales = [...STEPS, ...STEPS_OF_A_WORD]
/** In points: whatever is smaller can't be read on a phone. */
export const SMALLEST_TEXT = 10

/**
 * Shrinks a text that needs more lines than it has room for: to 80 %, and then it wraps. A word that is too long for its
 * line even at the smallest size ends in dots. Gives the scale and what the text needs for being measured.
 */
export function useFit(text: string, size: number, lineHeight: number, lines?: number) {
  const node = useRef<Text>(null)
  const key = `${text}|${size}|${lines}`
  const [fit, setFit] = useState({ key, step: 0, isCut: false })
  const { step, isCut } = fit.key === key ? fit : { step: 0, isCut: false }
  const scale = scales[step]!

  const judge = (drawn: number) => {
    if (!lines || isCut || drawn <= lines) return
    const words = text.trim().split(/\s+/).length
    const last = drawn > words ? scales.length : STEPS.length
    const next = step + 1
    if (next < last && size * scales[next]! >= SMALLEST_TEXT) setFit({ key, step: next, isCut: false })
    else if (drawn > words) setFit({ key, step, isCut: true })
  }

  useLayoutEffect(() => {
    if (!lines || Platform.OS !== 'web') return
    const height = (node.current as unknown as { offsetHeight?: number } | null)?.offsetHeight ?? 0
    judge(Math.round(height / (lineHeight * scale)))
  })

  const onTextLayout = (event: NativeSyntheticEvent<TextLayoutEventData>) => judge(event.nativeEvent.lines.length)
  const measured = { ref: node, ...(Platform.OS !== 'web' && { onTextLayout }), ...(isCut && { numberOfLines: lines }) }
  return { scale, measured: lines ? measured : {} }
}
