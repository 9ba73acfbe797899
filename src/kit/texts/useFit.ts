import { useState } from 'react'
import type { NativeSyntheticEvent, TextLayoutEventData, TextProps, TextStyle } from 'react-native'
import { useLayout } from '../layout'
import { nextFit, scaleAt, whole } from './fit'
import { useSharedStep } from './RowOfTexts'

/** How a text is drawn: its scale, and what it needs for being measured. */
export type Fitting = { scale: number; measured: TextProps; wrapping?: TextStyle }

/** Shrinks a text that needs more lines than it has room for, and begins anew when the window changes its size. */
export function useFit(text: string, size: number, _lineHeight: number, lines?: number): Fitting {
  const { width, height } = useLayout()
  const key = [text, size, lines, width, height].join('|')
  const [found, setFound] = useState({ key, fit: whole })
  const fit = found.key === key ? found.fit : whole
  const shared = useSharedStep(fit.step)
  const scale = scaleAt(lines ? shared : 0, size)
  // Android parts a word at its marks only where it may part words at all.
  const parting: TextProps = text.includes('\u00ad') ? { android_hyphenationFrequency: 'full' } : {}
  if (!lines) return { scale, measured: parting }

  const onTextLayout = ({ nativeEvent }: NativeSyntheticEvent<TextLayoutEventData>) => {
    const next = nextFit(fit, { text, size, lines }, nativeEvent.lines.length, cutsWord(nativeEvent.lines))
    if (next) setFound({ key, fit: next })
  }
  return { scale, measured: { ...parting, onTextLayout, ...(fit.isCut && { numberOfLines: lines }) } }
}

/** Scripts that part their words with blanks. */
const LETTER = '[\\p{Script=Latin}\\p{Script=Cyrillic}\\p{Script=Arabic}]'
const endsInside = new RegExp(`${LETTER}$`, 'u')
const goesOn = new RegExp(`^${LETTER}`, 'u')

const cutsWord = (lines: readonly { text: string }[]): boolean =>
  lines.some(({ text }, place) => endsInside.test(text) && goesOn.test(lines[place + 1]?.text ?? ''))
