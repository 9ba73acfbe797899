import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useRemote } from '../app/remote'
import { type Props, props, withGame } from '../app/withGame'
import type { PictureName } from '../assets/pictures'
import { Label, look, Picture, useLayout } from '../kit'
import { getLanguage } from '../quests/courseLanguage'
import { loc } from '../rules/loc'
import { OnboardingLayout } from './OnboardingLayout'

const fromGame = props('language', 'setOnboardingStage', 'playStory')

/** What the chosen course holds. Its texts are remote, so that the operators can change them. */
export function Overview({ language, setOnboardingStage, playStory }: Props<typeof fromGame>) {
  const { u, height } = useLayout()
  const { store } = useRemote()
  useEffect(() => setOnboardingStage(2), [setOnboardingStage])
  const text = (key: string) => loc(String(store[`overview_${key}`] ?? ''), language)
  const start = () => {
    playStory(0)
    setOnboardingStage(3)
  }
  const ink = { color: look.ink, size: height > 125 * u ? 4.6 : 3.9 }

  return (
    <OnboardingLayout title={text('title')} language={language} pressHandler={start}>
      <View style={[styles.columns, { padding: 2.6 * u, gap: 2.6 * u }]}>
        <View style={[styles.column, { gap: 2 * u }]}>
          <Label {...ink} size={1.25 * ink.size} weight={900}>
            {text('left_header')}
          </Label>
          <Label {...ink}>{`${text('left_text')}${getLanguage(language)}.`}</Label>
          <Fact picture="ui/home_page/exam" title={text('box1_title')} text={text('box1_text')} />
          <Fact picture="ui/home_page/library-icon" title={text('box2_title')} text={text('box2_text')} />
        </View>
        <View style={{ width: 0.5 * u, borderRadius: u, backgroundColor: look.ink }} />
        <View style={[styles.column, { gap: 2 * u }]}>
          {promises.map(({ box, picture }) => (
            <View key={box} style={[styles.promise, { gap: 2 * u }]}>
              <Picture name={picture} size={10 * u} />
              <Label {...ink} style={styles.words}>
                <Label {...ink} weight={900}>
                  {text(`right_${box}_title`)}
                </Label>
                {text(`right_${box}_text`)}
              </Label>
            </View>
          ))}
          <Label {...ink} size={1.2 * ink.size} weight={900} align="center">
            {text('right_last_line')}
          </Label>
        </View>
      </View>
    </OnboardingLayout>
  )
}

export default withGame(fromGame, Overview)

const promises: { box: string; picture: PictureName }[] = [
  { box: 'box1', picture: 'icons/swords' },
  { box: 'box2', picture: 'icons/hourglass' },
  { box: 'box3', picture: 'icons/flame' },
]

function Fact({ picture, title, text }: { picture: PictureName; title: string; text: string }) {
  const { u } = useLayout()
  return (
    <View style={[styles.fact, { gap: 2 * u, padding: 1.6 * u, borderRadius: 2.6 * u }]}>
      <Picture name={picture} size={13 * u} />
      <View style={styles.words}>
        <Label size={5} weight={900} color={look.ink} lines={1}>
          {title}
        </Label>
        <Label size={3.7} color={look.ink} lines={2}>
          {text}
        </Label>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  column: { flex: 1, justifyContent: 'center' },
  fact: { flexDirection: 'row', alignItems: 'center', backgroundColor: '#e4efff' },
  promise: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1 },
})
