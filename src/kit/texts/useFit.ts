import { useLayoutEffect, useRef, useState } from 'react'
import { type NativeSyntheticEvent, Platform, type Text, type TextLayoutEventData, type TextStyle } from 'react-native'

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
  const scaleAt = (step: number) => Math.max(scales[step]!, Math.min(1, SMALLEST_TEXT / size))
  const scale = scaleAt(step)

  const judge = (drawn: number, cutsWord: boolean) => {
    if (!lines || isCut || (drawn <= lines && !cutsWord)) return
    const next = step + 1
    const isBroken = cutsWord || drawn > text.trim().split(/[\s\u00ad]+/).length
    const last = isBroken ? scales.length : STEPS.length
    if (next < last && scaleAt(next) < scale) setFit({ key, step: next, isCut: false })
    else if (isBroken) setFit({ key, step, isCut: true })
  }

  useLayoutEffect(() => {
    if (!lines || Platform.OS !== 'web') return
    const { offsetHeight = 0, scrollWidth = 0, clientWidth = 0 } = (node.current ?? {}) as Partial<HTMLElement>
    judge(Math.round(offsetHeight / (lineHeight * scale)), clientWidth > 0 && scrollWidth > clientWidth + 1)
  })

  const onTextLayout = ({ nativeEvent }: NativeSyntheticEvent<TextLayoutEventData>) =>
    judge(nativeEvent.lines.length, cutsWord(nativeEvent.lines))
  const measured = { ref: node, ...(Platform.OS !== 'web' && { onTextLayout }), ...(isCut && { numberOfLines: lines }) }
  return { scale, measured: lines ? measured : {}, wrapping: lines && !isCut ? wholeWords : undefined }
}

/** In the browser a word that is too long stands out of its line, where it can be measured, until it is known to fit. */
const wholeWords = (Platform.OS === 'web' ? { wordWrap: 'normal' } : {}) as TextStyle

/** Scripts that part their words with blanks. */
const LETTER = '[\\p{Script=Latin}\\p{Script=Cyrillic}\\p{Script=Arabic}]'
const endsInside = new RegExp(`${LETTER}$`, 'u')
const goesOn = new RegExp(`^${LETTER}`, 'u')

const cutsWord = (lines: readonly { text: string }[]): boolean =>
  lines.some(({ text }, place) => endsInside.test(text) && goesOn.test(lines[place + 1]?.text ?? ''))
