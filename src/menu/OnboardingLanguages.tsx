import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useRemote } from '../app/remote'
import { type Props, props, withGame } from '../app/withGame'
import { Label, look, MyModal, Panel, Sign, Spinner, SpringWrapper, soundPlayer, useLayout } from '../kit'
import { deviceLanguage } from '../platform/locale'
import { CourseFlag } from '../rankings/CourseFlag'
import { loc } from '../rules/loc'
import { convertLanguages, localObj, type StudyLanguage } from '../rules/studyLanguages'
import { OnboardingLayout } from './OnboardingLayout'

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
export function OnboardingLanguages(game: Props<typeof fromGame>) {
  const { language, newUsername, username, languageSubmitted, downloadingVocab, setCustom, setOnboardingStage, createPlayer } = game
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const [chosen, setChosen] = useState<string>()
  const [speaksSpanish] = useState(() => deviceLanguage() === 'es')
  const [courses] = useState(() => convertLanguages(localObj))
  useEffect(() => setOnboardingStage(1), [setOnboardingStage])

  const selectLanguage = (id: string) => {
    setChosen(id)
    soundPlayer.playPoint(undefined, globalVolume)
  }
  const submit = () => {
    if (chosen) createPlayer(newUsername || username, chosen, 'isOriginal')
    else setCustom('showAlert', 'You must select one to continue.')
  }

  const columns = [
    <Column key="en" heading="If you speak English" courses={courses.english} chosen={chosen} onPress={selectLanguage} wide />,
    <View key="rule" style={{ width: 0.5 * u, borderRadius: u, backgroundColor: '#c9c6d6', marginVertical: 2 * u }} />,
    <Column key="es" heading="Si hablas español" courses={courses.spanish} chosen={chosen} onPress={selectLanguage} />,
  ]
  return (
    <OnboardingLayout
      title={loc('What do you want to learn?', speaksSpanish ? 'English-es' : 'Spanish')}
      language={language}
      buttonText={languageSubmitted ? 'Loading' : undefined}
      buttonKind={chosen ? 'green' : 'grey'}
      pressHandler={submit}
    >
      <View style={[styles.columns, { padding: 2 * u, gap: 2 * u }]}>{speaksSpanish ? columns.reverse() : columns}</View>
      <MyModal isVisible={downloadingVocab} animationIn="fadeIn" animationOut="fadeOut">
        {chosen && <Downloading course={chosen} />}
      </MyModal>
    </OnboardingLayout>
  )
}

export default withGame(fromGame, OnboardingLanguages)

type ColumnProps = {
  heading: string
  courses: StudyLanguage[]
  chosen?: string
  onPress: (id: string) => void
  wide?: boolean
}

function Column({ heading, courses, chosen, onPress, wide }: ColumnProps) {
  const { u } = useLayout()
  return (
    <View style={{ flex: wide ? 2 : 1, gap: 2 * u, justifyContent: 'center' }}>
      <Label size="word" weight={900} color={look.ink} align="center" lines={1}>
        {heading}
      </Label>
      <View style={[styles.rows, { gap: 1.6 * u }]}>
        {courses.map(({ id, name }) => (
          <Course key={id} id={id} name={name} chosen={id === chosen} onPress={() => onPress(id)} />
        ))}
      </View>
    </View>
  )
}

function Course({ id, name, chosen, onPress }: { id: string; name: string; chosen: boolean; onPress: () => void }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  return (
    <SpringWrapper
      onPress={onPress}
      toValue={0.94}
      sound="none"
      role="radio"
      checked={chosen}
      label={name}
      myStyle={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 1.6 * u,
        width: responsiveWidth(29.5),
        height: Math.min(responsiveHeight(11.6), 15 * u),
        paddingHorizontal: 2.2 * u,
        borderRadius: 2.6 * u,
        borderWidth: (chosen ? 0.8 : 0.5) * u,
        borderColor: chosen ? '#2f9a3a' : look.ink,
        backgroundColor: chosen ? '#d9f5d2' : '#eaf3ff',
      }}
    >
      <CourseFlag course={id} />
      <Label size="word" weight={800} color={look.ink} lines={1} style={{ flex: 1 }}>
        {name}
      </Label>
      {chosen && <Sign name="check" color="#3fc04c" size={6.5} />}
    </SpringWrapper>
  )
}

function Downloading({ course }: { course: string }) {
  const { u } = useLayout()
  return (
    <Panel kind="deepBlue" style={{ alignItems: 'center', gap: 2.4 * u, paddingVertical: 5 * u, paddingHorizontal: 9 * u }}>
      <Label size="title" outline>
        {'Downloading'}
      </Label>
      <View style={[styles.line, { gap: 1.6 * u }]}>
        <CourseFlag course={course} />
        <Label size="word">{`${course} Vocab`}</Label>
      </View>
      <Spinner size={14} />
    </Panel>
  )
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  rows: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
})
