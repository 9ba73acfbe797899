import { View, type ViewStyle } from 'react-native'
import { Label, look, Sign, useLayout } from '../../kit'
import { FadingList } from '../../kit/frames/FadingList'
import { cardOf, cardRow } from '../../kit/tables/cards'
import { rowColors } from '../../kit/tables/columns'
import { TableGround } from '../../kit/tables/PaperTable'
import { breakable } from '../../kit/texts/roomForText'
import { useStudied, useTexts } from '../../kit/texts/useTexts'
import type { ExamAnswer } from './Exam'

const shares = [0.5, 2.6, 2.6, 2.6]
const [GREEN, RED, GOLD] = ['#1a8029', '#c4271f', '#735600']
/** A tick or a cross, in u. */
const SIGN = 4

/** Every answer beside the right one. */
export function ExamAnswers({ examResults }: { examResults: readonly ExamAnswer[] }) {
  const { u, responsiveWidth } = useLayout()
  const texts = useTexts()
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.6 * u, minHeight: 8.4 * u }
  const studied = useStudied()
  const cell = (text: string, column: number, color: string, size = 3.5, spokenIn?: object) => (
    <View key={column} style={{ flex: shares[column], minWidth: 0, paddingVertical: 0.8 * u }}>
      <Label verbatim={size > 3} spokenIn={spokenIn} size={size} color={color} weight={size > 3 ? 700 : 800} lines={2}>
        {breakable(text)}
      </Label>
    </View>
  )
  return (
    <TableGround style={{ flex: 1, marginHorizontal: responsiveWidth(3), marginVertical: 1.6 * u }}>
      <View style={[row, { minHeight: 6.2 * u, paddingHorizontal: 2 * u }]}>
        {cell('#', 0, look.mist, 3)}
        <View style={{ width: SIGN * u }} />
        {['Question', 'Your Answer', 'Correct Answer'].map((text, place) => cell(text, place + 1, look.mist, 3))}
      </View>
      <FadingList
        data={examResults}
        keyExtractor={(_, place) => String(place)}
        renderItem={({ item: { correct, question, yourAnswer, correctAnswer, isGap }, index }) => (
          <View style={[row, cardRow(u, correct ? undefined : cardOf(rowColors.lost))]}>
            {cell(`${index + 1}.`, 0, look.ink)}
            <View role="img" aria-label={texts(correct ? 'right answer' : 'wrong answer')}>
              <Sign name={correct ? 'check' : 'cross'} size={SIGN} color={correct ? GREEN : RED} outline={false} />
            </View>
            {cell(question, 1, correct ? GREEN! : RED!, undefined, isGap ? studied : undefined)}
            {cell(yourAnswer || texts('Incorrect'), 2, correct ? GREEN! : RED!, undefined, yourAnswer ? studied : undefined)}
            {cell(correctAnswer, 3, correct ? GREEN! : GOLD!, undefined, studied)}
          </View>
        )}
      />
    </TableGround>
  )
}
