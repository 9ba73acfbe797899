import { useLayoutEffect, useRef, useState } from 'react'
import { type NativeSyntheticEvent, Platform, type Text, type TextLayoutEventData } from 'react-native'

const STEPS = [1, 0.9, 0.8]
/** Only a word that would be cut in two may become smaller still. */
const STEPS_OF_A_WORD = [0.7, 0.6, 0.5]
const scales = [...STEPS, ...STEPS_OF_A_WORD]

/**
 * Shrinks a text that needs more lines than it has room for: to 80 %, and then it wraps.
 * Gives the scale and what the text needs for being measured.
 */
export function useFit(text: string, size: number, lineHeight: number, lines?: number) {
  const node = useRef<Text>(null)
  const key = `${text}|${size}|${lines}`
  const [fit, setFit] = useState({ key, step: 0 })
  const step = fit.key === key ? fit.step : 0
  const scale = scales[step]!

  const judge = (drawn: number) => {
    if (!lines || drawn <= lines) return
    const words = text.trim().split(/\s+/).length
    const last = drawn > words ? scales.length : STEPS.length
    if (step + 1 < last) setFit({ key, step: step + 1 })
  }

  useLayoutEffect(() => {
    if (!lines || Platform.OS !== 'web') return
    const height = (node.current as unknown as { offsetHeight?: number } | null)?.offsetHeight ?? 0
    judge(Math.round(height / (lineHeight * scale)))
  })

  const onTextLayout = (event: NativeSyntheticEvent<TextLayoutEventData>) => judge(event.nativeEvent.lines.length)
  return { scale, measured: lines ? { ref: node, ...(Platform.OS !== 'web' && { onTextLayout }) } : {} }
}
