import { useState } from 'react'
import { View } from 'react-native'
import { Bar, Label, Point, type ScreenLayout, useLayout } from '../../kit'
import { countBookQuestions } from '../../rules/course/bookQuestions'
import { loc } from '../../rules/texts/loc'
import { wholePercent } from '../../rules/texts/numberTexts'

type Questions = { type: 'library'; bookQuestions?: Parameters<typeof countBookQuestions>[0]; bookGrade: number }
type Xp = { type?: undefined; xp: number; nextPoint: number; previousPoint: number }
type Props = (Questions | Xp) & { language: string; layout?: ScreenLayout; color?: string }

/** On a button of the main menu: the way to the next point, or the answered book questions. */
export function MenuProgressBar(props: Props) {
  const { u } = useLayout()
  const library = props.type === 'library'
  const [questions] = useState(() => (library ? questionsProgress(props) : undefined))
  const { text, percent } = questions ?? xpProgress(props as Xp)
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 0.8 * u }}>
      {!library && <Point height={3.3 * u} />}
      <Label size={2.7} weight={800} lines={1}>
        {loc(library ? 'Questions' : 'Next Point', props.language)}
      </Label>
      <Bar percent={percent} text={text} kind={library ? 'gold' : 'purple'} height={3.7} style={{ flexGrow: 1, width: '42%' }} />
    </View>
  )
}

export function xpProgress({ xp, nextPoint, previousPoint }: Omit<Xp, 'type'>): { text: string; percent: number } {
  const gained = xp - previousPoint
  const span = nextPoint - previousPoint
  const current = gained >= span ? gained - span : gained
  return { text: `${current}/${span} XP`, percent: span === 0 ? 100 : wholePercent(current, span) }
}

/** Counted once: the menu is drawn anew when the player comes back from the library. */
export function questionsProgress({ bookQuestions, bookGrade }: Omit<Questions, 'type'>): { text: string; percent: number } {
  const { total, current } = countBookQuestions(bookQuestions, bookGrade)
  const whole = total || 1
  return { text: current >= whole ? 'Completed' : `${current}/${whole}`, percent: wholePercent(current, whole) }
}
