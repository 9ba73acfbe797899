import { type RefObject, useCallback, useMemo, useRef, useState } from 'react'
import { View } from 'react-native'
import { useLayout } from '../../kit'
import type { BookWord } from '../../rules/course/courseRecords'
import type { TextStyles } from './bookFont'
import { Paragraph, type WordPlace } from './Paragraph'

type Props = {
  paragraphs: readonly (readonly BookWord[])[]
  styles: TextStyles
  touched?: WordPlace
  inline: boolean
  onTouch: (place: WordPlace) => void
  /** The offset to which the book goes on opening. */
  oldPlace: number
  /** Is to be told how far the text is scrolled. */
  moved: RefObject<((y: number) => void) | undefined>
}

/** Only the paragraphs near the screen are drawn, so that a long book scrolls as quickly as a short one. */
export function BookText({ paragraphs, styles, touched, inline, onTouch, oldPlace, moved }: Props) {
  const { width, height } = useLayout()
  /** Guessed until a paragraph has been drawn. */
  const heights = useMemo(() => paragraphs.map(words => guessHeight(words, styles, width)), [paragraphs, styles, width])
  const onHeight = useCallback(
    (index: number, height: number) => {
      heights[index] = height
    },
    [heights],
  )
  const top = useRef(0)
  /** The paragraph at this distance from the first one. */
  const find = (y: number): number => {
    let index = 0
    for (let above = heights[0]!; above < y && index < heights.length - 1; above += heights[index]!) index++
    return index
  }
  const near = (y: number) => ({ from: find(y - height), to: find(y + 2 * height) + 1 })
  // All that stands before the old place is drawn once: its exact height is needed to find the way back.
  const [drawn, setDrawn] = useState(() => ({ from: 0, to: near(oldPlace).to }))
  moved.current = y => {
    const { from, to } = near(y - top.current)
    if (from !== drawn.from || to !== drawn.to) setDrawn({ from, to })
  }

  const heightFrom = (first: number, end?: number) => heights.slice(first, end).reduce((sum, height) => sum + height, 0)
  return (
    <View
      onLayout={({ nativeEvent }) => {
        top.current = nativeEvent.layout.y
      }}
    >
      <View style={{ height: heightFrom(0, drawn.from) }} />
      {paragraphs.slice(drawn.from, drawn.to).map((words, place) => {
        const index = drawn.from + place
        return (
          <Paragraph
            key={index}
            words={words}
            styles={styles}
            inline={inline}
            onTouch={onTouch}
            onHeight={onHeight}
            paragraphIndex={index}
            touched={touched?.paragraphIndex === index ? touched.wordIndex : undefined}
          />
        )
      })}
      <View style={{ height: heightFrom(drawn.to) }} />
    </View>
  )
}

/** The share of the type size that a letter takes on average. */
const LETTER = 0.55

function guessHeight(words: readonly BookWord[], { text }: TextStyles, width: number): number {
  const letters = words.reduce((sum, { w }) => sum + w.length + 2, 0)
  return (Math.ceil((letters * LETTER * text.fontSize!) / (0.81 * width)) + 0.3) * text.lineHeight!
}
