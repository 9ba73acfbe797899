import { View, type ViewStyle } from 'react-native'
import { Button, CornerButton, Label, look, Panel, Picture, useLayout } from '../../kit'
import { useLead } from '../../kit/frames/titleId'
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

/** How high it is, in u. */
export const SCORE_BAR = 21

/** Score, per cent and time of the exam, and in the end the button that hands it in. */
export function ExamScoreBar({ right, asked, percent, seconds, isOver, isSending, submit, askToLeave }: Props) {
  const { u, responsiveWidth } = useLayout()
  const lead = useLead(isOver)
  const bar: ViewStyle = { height: SCORE_BAR * u, backgroundColor: look.navy, borderBottomWidth: 0.55 * u, borderColor: look.ink }
  const title: ViewStyle = { height: 13 * u, flexDirection: 'row', alignItems: 'center', gap: 1.4 * u, paddingLeft: responsiveWidth(8.2) }
  const figures = [
    { picture: 'icons/check', text: `${right} / ${asked}`, color: look.white },
    { picture: 'icons/target', text: `${percent.toFixed(1)}%`, color: look.gold },
    { picture: 'icons/clock', text: secondsToMinutes(seconds), color: look.white },
  ] as const
  return (
    <View style={bar}>
      <CornerButton sign="back" onPress={askToLeave} />
      <View style={title}>
        <Picture name="ui/home_page/exam" size={8 * u} />
        <View {...lead} role="heading">
          <Label size={6} outline lines={1}>
            {isOver ? 'Exam Results' : 'Exam'}
          </Label>
        </View>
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
      <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 3 * u }}>
        {figures.map(({ picture, text, color }) => (
          <Panel key={picture} kind="pill" style={{ width: 40 * u, height: 7 * u, gap: 1.2 * u, justifyContent: 'center' }}>
            <Picture name={picture} size={5.4 * u} />
            <Label size={4.4} weight={900} color={color} lines={1}>
              {text}
            </Label>
          </Panel>
        ))}
      </View>
    </View>
  )
}
