import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Frame, Label, PopUp, Spinner, soundPlayer, useLayout } from '../../kit'
import { OnboardingLayout } from '../../kit/frames/OnboardingLayout'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { deviceLanguage } from '../../platform/locale'
import { useRemote } from '../../platform/remote'
import { convertLanguages, courseTable } from '../../rules/course/studyLanguages'
import { loc } from '../../rules/texts/loc'
import { Bookcase, Shelves } from './Bookcase'

const fromGame = props(
  'language',
  'newUsername',
  'username',
  'languageSubmitted',
  'downloadingVocab',
  'setCustom',
  'setOnboardingStage',
  'createPlayer',
)

/** A new player chooses the course. */
function OnboardingLanguages(game: Props<typeof fromGame>) {
  const { language, newUsername, username, languageSubmitted, downloadingVocab, setCustom, setOnboardingStage, createPlayer } = game
  const { globalVolume } = useRemote()
  const [chosen, setChosen] = useState<string>()
  const [speaksSpanish] = useState(() => deviceLanguage() === 'es')
  const [courses] = useState(() => convertLanguages(courseTable))
  useEffect(() => setOnboardingStage(1), [setOnboardingStage])

  const selectLanguage = (id: string) => {
    setChosen(id)
    soundPlayer.playPoint(undefined, globalVolume)
  }
  const submit = () => {
    if (chosen) createPlayer(newUsername || username, chosen, 'isOriginal')
    else setCustom('showAlert', 'You must select one to continue.')
  }

  const shelves = [
    <Shelves
      key="en"
      heading="If you speak English"
      language="en"
      courses={courses.english}
      chosen={chosen}
      onPress={selectLanguage}
      wide
    />,
    <Shelves key="es" heading="Si hablas español" language="es" courses={courses.spanish} chosen={chosen} onPress={selectLanguage} />,
  ]
  return (
    <OnboardingLayout
      title={loc('What do you want to learn?', speaksSpanish ? 'English-es' : 'Spanish')}
      language={language}
      buttonText={languageSubmitted ? 'Loading' : undefined}
      buttonKind={chosen ? 'green' : 'grey'}
      pressHandler={submit}
      ownPanel
    >
      <Bookcase>{speaksSpanish ? shelves.reverse() : shelves}</Bookcase>
      <PopUp isVisible={downloadingVocab} animationIn="fadeIn" animationOut="fadeOut">
        {chosen && <Downloading course={chosen} />}
      </PopUp>
    </OnboardingLayout>
  )
}

export default withGame(fromGame, OnboardingLanguages)

function Downloading({ course }: { course: string }) {
  const { u } = useLayout()
  return (
    <Frame style={{ minWidth: 90 * u }} contentStyle={{ alignItems: 'center', gap: 2.4 * u, padding: 8 * u }}>
      <Label size="title" outline>
        {'Downloading'}
      </Label>
      <View style={[styles.line, { gap: 1.6 * u }]}>
        <CourseFlag course={course} />
        <Label size="word">{`${course} Vocab`}</Label>
      </View>
      <Spinner size={14} />
    </Frame>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
})
