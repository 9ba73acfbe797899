import { memo } from 'react'
import { View } from 'react-native'
import { Label, look } from '../../kit'
import { cardFace, cards } from '../../kit/tables/cards'
import { joinParts } from '../../rules/course/wordKeys'
import type { RowStyles } from './rowStyles'
import { runAsWritten } from './rowTexts'
import type { StudyRow } from './studyRows'

/** The rule that the grammar questions below it ask for. It is as high as they are. */
export const PointRow = memo(function PointRow({ word, top, styles: { styles, u } }: { word: StudyRow; top: number; styles: RowStyles }) {
  return (
    <View style={[styles.row, { top, alignItems: 'center', paddingHorizontal: 3 * u, ...cardFace(u, cards.rule) }]}>
      <Label verbatim size={3.6} weight={800} color={look.ink} lines={2} style={{ flex: 1 }}>
        {runAsWritten(joinParts(word.english))}
      </Label>
    </View>
  )
})
