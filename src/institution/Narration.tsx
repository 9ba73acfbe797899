import { View } from 'react-native'
import { Label, look, useLayout } from '../kit'
import { Fade } from './Fade'
import type { LevelStory } from './gradeStoryData'

/** The story in Spanish, and the same below in English. The second lines come when they are spoken. */
export function Narration({ story, hasSecond }: { story: LevelStory; hasSecond: boolean }) {
  const { u, responsiveWidth } = useLayout()
  const line = { size: 4.6, align: 'center' } as const
  return (
    <View style={{ width: responsiveWidth(84), gap: 1.4 * u, alignItems: 'center' }}>
      <Label {...line} size={5.2} weight={900} color={look.gold}>
        {story.spanish_1}
      </Label>
      <Fade visible={hasSecond}>
        <Label {...line} size={5.2} weight={900} color={look.gold}>
          {story.spanish_2}
        </Label>
      </Fade>
      <View style={{ width: 40 * u, height: 0.5 * u, borderRadius: u, backgroundColor: look.white, marginVertical: 1.6 * u }} />
      <Label {...line}>{story.english_1}</Label>
      <Fade visible={hasSecond}>
        <Label {...line}>{story.english_2}</Label>
      </Fade>
    </View>
  )
}
