import { View, type ViewStyle } from 'react-native'
import { Button, CornerButton, Label, look, Picture, useLayout } from '../../kit'
import { secondsToMinutes } from '../../rules/contests/exams'

type Props = {
  right: number
  asked: number
  percent: number
  seconds: number
  isOver: boolean
  isSending: boolean
  submit: () => void
  askToLeave: () => void
}

/** Score, per cent and time of the exam, and in the end the button that hands it in. */
export function ExamScoreBar({ right, asked, percent, seconds, isOver, isSending, submit, askToLeave }: Props) {
  const { u, responsiveWidth } = useLayout()
  const bar: ViewStyle = { height: 21 * u, backgroundColor: look.navy, borderBottomWidth: 0.55 * u, borderColor: look.ink }
  const title: ViewStyle = { height: 13 * u, flexDirection: 'row', alignItems: 'center', gap: 1.4 * u, paddingLeft: responsiveWidth(8.2) }
  return (
    <View style={bar}>
      <CornerButton sign="back" onPress={askToLeave} />
      <View style={title}>
        <Picture name="ui/home_page/exam" size={8 * u} />
        <Label size={6} outline lines={1}>
          {isOver ? 'Exam Results' : 'Exam'}
        </Label>
        <View style={{ flex: 1 }} />
        {isOver && (
          <Button
            kind="green"
            text={isSending ? 'Loading' : 'Submit Exam'}
            textStyle={{ fontSize: 4.6 * u }}
            sound="click"
            onPress={submit}
            style={{ width: responsiveWidth(23), marginRight: responsiveWidth(8.2) }}
          />
        )}
      </View>
      <View style={{ flexDirection: 'row', flex: 1 }}>
        {[`${right} / ${asked}`, `${percent.toFixed(1)}%`, secondsToMinutes(seconds)].map((text, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: three places, whose texts change.
          <View key={place} style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
            <Label size={5} weight={900} color={place === 1 ? look.gold : look.white} lines={1}>
              {text}
            </Label>
          </View>
        ))}
      </View>
    </View>
  )
}
