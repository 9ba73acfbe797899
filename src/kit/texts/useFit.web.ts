import { useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react'
import type { TextProps, TextStyle } from 'react-native'
import { useLayout } from '../layout'
import { type Fit, nextFit, scaleAt, whole } from './fit'
import { measureTogether } from './measureTogether'
import { useSharedStep } from './RowOfTexts'
import type { Fitting } from './useFit'

/** A size that was found, and the room that the text had with it. */
type Settled = { key: string; fit: Fit; room: string }

/** What became smaller: a screen that is opened again needs no second try. */
const remembered = new Map<string, Settled>()
/** A countdown brings a new text every second. */
const MOST_REMEMBERED = 2_000

/** How often letters have come since the start: texts that were drawn before in another type may need another size. */
let arrivals = 0
function watchLetters(look: () => void): () => void {
  document.fonts.addEventListener('loadingdone', look)
  return () => document.fonts.removeEventListener('loadingdone', look)
}
document.fonts.addEventListener('loadingdone', () => {
  arrivals++
  remembered.clear()
})

export function useFit(text: string, size: number, lineHeight: number, lines?: number): Fitting {
  const node = useRef<HTMLElement>(null)
  const settled = useRef<Settled>(undefined)
  const { width, height } = useLayout()
  const letters = useSyncExternalStore(watchLetters, () => arrivals)
  const key = [text, size, lines, width, height, letters].join('|')
  const [found, setFound] = useState<{ key: string; fit: Fit }>()
  const tried = found?.key === key ? found.fit : undefined
  const fit = tried ?? remembered.get(key)?.fit ?? whole
  const shared = useSharedStep(fit.step)
  const scale = scaleAt(lines ? shared : 0, size)

  // At every drawing: whatever made the text draw anew may have changed its room.
  useLayoutEffect(() => {
    if (!lines) return
    return measureTogether(() => {
      if (!node.current) return
      const { offsetHeight, scrollWidth, clientWidth } = node.current
      const cutsWord = clientWidth > 0 && scrollWidth > clientWidth + 1
      const room = fit === whole ? '' : roomOf(node.current)
      const before = tried ? settled.current : remembered.get(key)
      const hasOtherRoom = fit !== whole && before?.key === key && before.room !== room
      const next = hasOtherRoom ? whole : nextFit(fit, { text, size, lines }, Math.round(offsetHeight / (lineHeight * scale)), cutsWord)
      settled.current = next ? undefined : { key, fit, room }
      if (next) return () => setFound({ key, fit: next })
      if (fit === whole) return
      if (remembered.size >= MOST_REMEMBERED) remembered.clear()
      remembered.set(key, { key, fit, room })
    })
  })

  if (!lines) return { scale, measured: {} }
  const measured = { ref: node, ...(fit.isCut && { numberOfLines: lines }) } as TextProps
  return { scale, measured, wrapping: fit.isCut ? undefined : wholeWords }
}

const BOXES_AROUND = 4

/** The widths of the boxes around a text. */
function roomOf(text: HTMLElement): string {
  const widths: number[] = []
  for (let box = text.parentElement; box && widths.length < BOXES_AROUND; box = box.parentElement) widths.push(box.clientWidth)
  return widths.join(' ')
}

/** A word that is too long stands out of its line, where it can be measured, until it is known to fit. */
const wholeWords = { wordWrap: 'normal' } as TextStyle
