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
const LETTERS_A_LINE = 95
const LINE = 4.4
const LONG_TITLE = 60
const LINK = 10

const explanationLines = ({ explanation = '' }: StudyRow) => Math.ceil(explanation.length / LETTERS_A_LINE)

const getTitleHeight = (word: StudyRow, { u, titleHeight }: RowStyles): number =>
  titleHeight + (Math.max(0, explanationLines(word) - 1) * LINE + (isWebAddress(word.link) ? LINK : 0)) * u

export const getHeaderHeight = (word: StudyRow, styles: RowStyles): number => getTitleHeight(word, styles) + styles.headingBar

type Props = SearchProps & { word: StudyRow; styles: RowStyles }

/** The title of a list, and the headings of its columns with the search. */
export const HeaderRow = memo(function HeaderRow({ word, styles, ...search }: Props) {
  const { u } = useLayout()
  const title = joinParts(word.english)
  const block: ViewStyle = {
    height: getTitleHeight(word, styles),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3 * u,
    backgroundColor: NAVY,
  }
  const headings: ViewStyle = {
    height: styles.headingBar,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#e4ebff',
    borderBottomWidth: 0.35 * u,
    borderColor: look.ink,
  }
  const { link } = word
  return (
    <View>
      <View style={block}>
        <Label size={title.length > LONG_TITLE ? 3.8 : 5} weight={900} color={GOLD} align="center" lines={1}>
          {title}
        </Label>
        {!!word.explanation && (
          <Label size={3.3} align="center" lines={explanationLines(word)}>
            {runAsWritten(word.explanation)}
          </Label>
        )}
        {isWebAddress(link) && <Button text="Learn More" onPress={() => Linking.openURL(link).catch(() => {})} style={{ marginTop: u }} />}
      </View>
      <View style={headings}>
        <View style={{ width: styles.percentWidth }}>
          <Label size={4} weight={900} color={look.ink} align="center">
            {'%'}
          </Label>
        </View>
        <View style={{ flex: 1, paddingLeft: 2 * u }}>
          <Label size={3.3} color={look.ink} lines={1}>
            {'Tap and hold to translate'}
          </Label>
        </View>
        <VocabSearch {...search} />
      </View>
    </View>
  )
})
