import { View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import { useStudied } from '../../kit/texts/useTexts'
import type { LevelStory } from '../../rules/school/gradeStory'

const large = { size: 5, weight: 900, color: look.ink } as const
const small = { size: 3.7, color: '#5f5080' } as const

type Props = { story: LevelStory; second: boolean; learnsEnglish: boolean }

/** One sentence of the story in Spanish, and the same in English: what is spoken right now. The language to learn is larger. */
export function Narration({ story, second, learnsEnglish }: Props) {
  const toLearn = { ...large, spokenIn: useStudied() }
  return (
    <PaperStrip>
      <Label verbatim {...(learnsEnglish ? small : toLearn)} align="center" lines={2}>
        {second ? story.spanish_2 : story.spanish_1}
      </Label>
      <Label verbatim {...(learnsEnglish ? toLearn : small)} align="center" lines={2}>
        {second ? story.english_2 : story.english_1}
      </Label>
    </PaperStrip>
  )
}

/** A strip of paper under the picture, between the buttons of both corners. */
export function PaperStrip({ children, style }: { children: React.ReactNode; style?: ViewStyle }) {
  const { u, width } = useLayout()
  const paper: ViewStyle = {
    width: Math.min(156 * u, width - 60 * u),
    minHeight: 16 * u,
    justifyContent: 'center',
    gap: 0.8 * u,
    paddingHorizontal: 4 * u,
    paddingTop: 1.6 * u,
    paddingBottom: 2.4 * u,
    borderRadius: 3.4 * u,
    borderWidth: 0.6 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
    boxShadow: `inset 0 ${-0.9 * u}px 0 #d5d0e2, 0 ${1.2 * u}px ${2 * u}px rgba(42,26,58,.3)`,
  }
  return <View style={[paper, style]}>{children}</View>
}
