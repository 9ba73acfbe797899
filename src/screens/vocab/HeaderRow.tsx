import { memo } from 'react'
import { Linking, View, type ViewStyle } from 'react-native'
import { Button, Label, look, useLayout } from '../../kit'
import { joinParts } from '../../rules/course/wordKeys'
import { isWebAddress } from '../../rules/texts/words'
import type { RowStyles } from './rowStyles'
import { runAsWritten } from './rowTexts'
import type { StudyRow } from './studyRows'
import { type SearchProps, VocabSearch } from './VocabSearch'

const NAVY = 'rgb(2, 23, 116)'
const GOLD = 'rgb(255, 215, 0)'
const LINE = 3.6
/** In u, with their gaps: a letter of the explanation, and the button of a link. */
const LETTER = 1.85
const LINK = 10

const explanationLines = ({ explanation = '' }: StudyRow, { width, percentWidth, searchWidth, u }: RowStyles) =>
  Math.ceil((explanation.length * LETTER * u) / (width - percentWidth - searchWidth))

export const getHeaderHeight = (word: StudyRow, styles: RowStyles): number =>
  styles.headerHeight + (Math.max(0, explanationLines(word, styles) - 1) * LINE + (isWebAddress(word.link) ? LINK : 0)) * styles.u

type Props = SearchProps & { word: StudyRow; styles: RowStyles }

/** The title of a list over its columns, with the search. */
export const HeaderRow = memo(function HeaderRow({ word, styles, ...search }: Props) {
  const { u } = useLayout()
  const bar: ViewStyle = { height: getHeaderHeight(word, styles), flexDirection: 'row', alignItems: 'center', backgroundColor: NAVY }
  const { link } = word
  return (
    <View style={bar}>
      <View style={{ width: styles.percentWidth }}>
        <Label size={4} weight={900} color={look.mist} align="center">
          {'%'}
        </Label>
      </View>
      <View style={{ flex: 1, minWidth: 0, paddingLeft: u, paddingRight: 2 * u }}>
        <View style={{ flexDirection: 'row', alignItems: 'baseline', gap: 2.4 * u }}>
          <Label size={4.6} weight={900} color={GOLD} lines={1}>
            {joinParts(word.english)}
          </Label>
          <Label size={3} color={look.mist} lines={1}>
            {'Tap and hold to translate'}
          </Label>
        </View>
        {!!word.explanation && (
          <Label size={3} lines={explanationLines(word, styles)}>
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
