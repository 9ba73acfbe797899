import { Fragment, memo } from 'react'
import { View } from 'react-native'
import { drawPieces } from '../../kit/texts/drawPieces'
import { useStudied } from '../../kit/texts/useTexts'
import { PlainWord } from '../../platform/plainWord'
import { Text } from '../../platform/text'
import { writtenText } from '../../questions/written'
import type { BookWord } from '../../rules/course/courseRecords'
import { joinKana } from '../../rules/texts/kana'
import type { TextStyles } from './bookFont'
import { getMeaning, LINE_BREAK } from './bookTexts'

/** Between two words, and within one that is a phrase. */
const GAP = '  '
const evenly = (text: string) => text.replaceAll(' ', GAP)

/** A word's place in its paragraph, and the paragraph's in the book. */
export type WordPlace = { paragraphIndex: number; wordIndex: number }

type Props = {
  words: readonly BookWord[]
  paragraphIndex: number
  /** The place of its touched word. */
  touched?: number
  /** The translation stands in place of the touched word. */
  inline: boolean
  styles: TextStyles
  onTouch: (place: WordPlace) => void
  onHeight: (paragraphIndex: number, height: number) => void
}

/** It is drawn again only when one of its own words changes. */
export const Paragraph = memo(function Paragraph({ words, paragraphIndex, touched, inline, styles, onTouch, onHeight }: Props) {
  const studied = useStudied()
  return (
    <View
      style={{ paddingBottom: styles.text.lineHeight! * 0.3 }}
      onLayout={({ nativeEvent }) => onHeight(paragraphIndex, nativeEvent.layout.height)}
    >
      {partsOf(words).map(({ isHeading, from, to }) => (
        <Text key={from} {...studied} style={isHeading ? styles.heading : styles.text}>
          {words.slice(from, to).map((word, place) => {
            const wordIndex = from + place
            const isTouched = wordIndex === touched
            return (
              <Fragment key={wordIndex}>
                <Word
                  word={word}
                  isTouched={isTouched}
                  inline={inline}
                  styles={styles}
                  onPress={() => onTouch({ paragraphIndex, wordIndex })}
                />
                {wordIndex < to - 1 && word.w !== LINE_BREAK && GAP}
              </Fragment>
            )
          })}
        </Text>
      ))}
    </View>
  )
})

type WordProps = { word: BookWord; isTouched: boolean; inline: boolean; styles: TextStyles; onPress: () => void }

function Word({ word, isTouched, inline, styles, onPress }: WordProps) {
  const { w, bold, underline } = word
  const text = drawPieces(writtenText(evenly(joinKana(w.trim()))), styles.text.fontSize!, 700, { color: styles.text.color })
  if (w === LINE_BREAK) return '\n'
  if (!isTouched && !bold && !underline) return <PlainWord onPress={onPress}>{text}</PlainWord>
  const mark = isTouched && (inline ? styles.replaced : styles.touched)
  return (
    <Text onPress={onPress} style={[bold && styles.bold, underline && styles.underline, mark]}>
      {(isTouched && inline && evenly(getMeaning(word))) || text}
    </Text>
  )
}

type Part = { isHeading: boolean; from: number; to: number }

/** Headings stand on lines of their own. What only parts paragraphs, at their ends, isn't drawn. */
function partsOf(words: readonly BookWord[]): Part[] {
  const isEmpty = ({ w }: BookWord) => w === '' || w === LINE_BREAK
  const parts: Part[] = []
  words.forEach((word, place) => {
    const isHeading = word.chapter === true || word.w.includes('\n')
    const last = parts.at(-1)
    if (last?.isHeading === isHeading && last.to === place) last.to++
    else if (!isEmpty(word)) parts.push({ isHeading, from: place, to: place + 1 })
  })
  for (const part of parts) while (isEmpty(words[part.to - 1]!)) part.to--
  return parts
}
