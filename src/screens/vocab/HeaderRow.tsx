import { memo } from 'react'
import { Linking, View, type ViewStyle } from 'react-native'
import { Button, Label, look, useLayout } from '../../kit'
import { joinParts } from '../../rules/course/wordKeys'
import { isWebAddress } from '../../rules/texts/words'
import type { RowStyles } from './rowStyles'
import { runAsWritten } from './rowTexts'
import type { StudyRow } from './studyRows'
import { type SearchProps, VocabSearch } from './VocabSearch'

const LINE = 3.6
/** In u, with their gaps: a letter of the explanation, one of a title that is a sentence, and the button of a link. */
const LETTER = 1.85
const TITLE_LETTER = 2.4
const LINK = 10
const LONG_TITLE = 40

const linesOf = (text: string, letter: number, { width, percentWidth, searchWidth, u }: RowStyles) =>
  Math.ceil((text.length * letter * u) / (width - percentWidth - searchWidth))

/** Those above the usual two, of a short title and an explanation or a hint. */
function getExtraLines(word: StudyRow, styles: RowStyles): number {
  const title = joinParts(word.english)
  const lines = linesOf(word.explanation ?? '', LETTER, styles) + (title.length > LONG_TITLE ? linesOf(title, TITLE_LETTER, styles) : 0)
  return Math.max(0, lines - 1)
}

export const getHeaderHeight = (word: StudyRow, styles: RowStyles): number =>
  styles.headerHeight + (getExtraLines(word, styles) * LINE + (isWebAddress(word.link) ? LINK : 0)) * styles.u

type Props = SearchProps & { word: StudyRow; styles: RowStyles }

/** The title of a list over its columns, with the search. */
export const HeaderRow = memo(function HeaderRow({ word, styles, ...search }: Props) {
  const { u } = useLayout()
  const bar: ViewStyle = { height: getHeaderHeight(word, styles), flexDirection: 'row', alignItems: 'center', backgroundColor: look.frame }
  const { link } = word
  const title = joinParts(word.english)
  const isLong = title.length > LONG_TITLE
  return (
    <View style={bar}>
      <View style={{ width: styles.percentWidth }}>
        <Label size={4} weight={900} color={look.mist} align="center">
          {'%'}
        </Label>
      </View>
      <View style={{ flex: 1, minWidth: 0, paddingLeft: u, paddingRight: 2 * u }}>
        <View style={isLong ? undefined : { flexDirection: 'row', alignItems: 'baseline', gap: 2.4 * u }}>
          <Label size={isLong ? 3.6 : 5} weight={900} color={look.gold} lines={isLong ? 2 : 1}>
            {title}
          </Label>
          <Label size={3} color={look.mist} lines={1}>
            {'Tap and hold to translate'}
          </Label>
        </View>
        {!!word.explanation && (
          <Label size={3} lines={linesOf(word.explanation, LETTER, styles)}>
            {runAsWritten(word.explanation)}
          </Label>
        )}
        {isWebAddress(link) && (
          <Button
            text="Learn More"
            onPress={() => Linking.openURL(link).catch(() => {})}
            style={{ alignSelf: 'flex-start', marginTop: 0.6 * u, minHeight: 8.4 * u }}
          />
        )}
      </View>
      <VocabSearch {...search} />
    </View>
  )
})
