import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Label, look, Picture, useLayout } from '../../kit'
import { OnboardingLayout } from '../../kit/frames/OnboardingLayout'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { useRemote } from '../../platform/remote'
import { getLanguage } from '../../rules/texts/courseLanguage'
import { loc } from '../../rules/texts/loc'
import { coverOf } from './courseCovers'
import { OpenBook } from './OpenBook'

const fromGame = props('language', 'setOnboardingStage', 'playStory')

/** What the chosen course holds. Its texts are remote, so that the operators can change them. */
function CourseOverview({ language, setOnboardingStage, playStory }: Props<typeof fromGame>) {
  const { u, height } = useLayout()
  const { store } = useRemote()
  useEffect(() => setOnboardingStage(2), [setOnboardingStage])
  const text = (key: string) => loc(String(store[`overview_${key}`] ?? ''), language)
  const start = () => {
    playStory(0)
    setOnboardingStage(3)
  }
  const size = height > 125 * u ? 4.6 : 3.8
  const ink = { color: look.ink, size }

  const facts = (
    <>
      <View style={[styles.row, { gap: 1.8 * u }]}>
        <CourseFlag course={language} height={6.8} />
        <Label {...ink} size={1.42 * size} weight={900} lines={1} style={styles.words}>
          {text('left_header')}
        </Label>
      </View>
      <Label {...ink}>{`${store.overview_left_text ?? ''}${getLanguage(language)}.`}</Label>
      <Fact picture="ui/home_page/exam" color="#ffe6ad" title={text('box1_title')} text={text('box1_text')} />
      <Fact picture="ui/home_page/library-icon" color="#cfeaff" title={text('box2_title')} text={text('box2_text')} />
    </>
  )
  const reasons = (
    <>
      {promises.map(({ box, beast, picture, color, lead }) => (
        <View key={box} style={[styles.row, { gap: 1.6 * u }]}>
          <View style={{ width: 19 * u, marginVertical: -0.6 * u }}>
            <Beast beast={beast} type="faceProfile" size={14.5 * u} reverse />
            <View
              style={[
                styles.disc,
                { bottom: -0.6 * u, width: 8 * u, height: 8 * u, borderRadius: 8 * u, borderWidth: 0.45 * u, backgroundColor: color },
              ]}
            >
              <Picture name={picture} size={5.6 * u} />
            </View>
          </View>
          <Label {...ink} style={styles.words}>
            <Label {...ink} weight={900} color={lead}>
              {text(`right_${box}_title`)}
            </Label>
            {text(`right_${box}_text`)}
          </Label>
        </View>
      ))}
      <View
        style={{
          alignSelf: 'center',
          paddingHorizontal: 3.3 * u,
          paddingVertical: 0.8 * u,
          borderRadius: 4 * u,
          backgroundColor: '#dff3d3',
        }}
      >
        <Label {...ink} size={1.05 * size} weight={900} align="center">
          {text('right_last_line')}
        </Label>
      </View>
    </>
  )
  return (
    <OnboardingLayout title={text('title')} language={language} pressHandler={start} ownPanel>
      <OpenBook cover={coverOf(language)} left={facts} right={reasons} />
    </OnboardingLayout>
  )
}

export default withGame(fromGame, CourseOverview)

/** Who wins by it, and what helps. */
const promises: { box: string; beast: string; picture: PictureName; color: string /** Of the words that lead. */; lead: string }[] = [
  { box: 'box1', beast: 'tiger', picture: 'icons/swords', color: '#d7ecff', lead: '#1d5cc2' },
  { box: 'box2', beast: 'cheetah', picture: 'icons/hourglass', color: '#ffe9b8', lead: '#9a5700' },
  { box: 'box3', beast: 'dragon', picture: 'icons/flame', color: '#ffd9cf', lead: '#bd3324' },
]

function Fact({ picture, color, title, text }: { picture: PictureName; color: string; title: string; text: string }) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { gap: 2 * u, padding: 1.2 * u, paddingLeft: 2 * u, borderRadius: 2.6 * u, backgroundColor: color }]}>
      <Picture name={picture} size={13 * u} />
      <View style={styles.words}>
        <Label size={6.4} weight={900} color={look.ink} lines={1}>
          {title}
        </Label>
        <Label size={3.4} color={look.ink} lines={2}>
          {text}
        </Label>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  disc: { position: 'absolute', right: 0, borderColor: look.ink, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1 },
})
