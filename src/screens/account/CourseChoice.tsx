import { useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, Panel, Picture, Sign, useLayout } from '../../kit'
import { Waiting } from '../../kit/frames/NoAnswer'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { getLanguages, getUserRankingData, type RankingLine } from '../../requests/players'
import { courseTable, getLanguageTotals, type StudyLanguage, updateLanguages } from '../../rules/course/studyLanguages'
import { withCommas } from '../../rules/texts/numberTexts'
import { ChangingCourse } from './ChangingCourse'

const fromGame = props('language', 'username', 'server', 'loadingLogOut', 'startNewLanguage', 'setAchievements')

/** All courses, with what the player has reached in each. One press goes on in another one. */
function CourseChoice(game: Props<typeof fromGame>) {
  const { language, username, server, loadingLogOut, startNewLanguage, setAchievements } = game
  const { u } = useLayout()
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const [rows, setRows] = useState<StudyLanguage[]>()
  const [target, setTarget] = useState<string>()
  const [lines, setLines] = useState<RankingLine[]>()

  useAtOpening(() => {
    ask(
      () => getLanguages(language, server, username),
      accounts => {
        setRows(updateLanguages(courseTable, accounts, username))
        setAchievements('100k_questions', getLanguageTotals(accounts, 100_000), true)
        setAchievements('500k_questions', getLanguageTotals(accounts, 500_000), true)
      },
    )
  })

  const change = (id: string, hasAccount: boolean) => {
    setTarget(id)
    setLines(undefined)
    void startNewLanguage(id, hasAccount)
  }
  const goOn = (id: string) => {
    change(id, true)
    owner
      .reply(getUserRankingData(server, username, id, 1))
      .then(setLines)
      .catch(error => console.log('getUserRankingData err', error))
  }
  const begin = (id: string) =>
    alert(`Start ${id} Account?`, `Are you sure you want to start a ${id} account?`, [
      { text: 'Start', kind: 'green', onPress: () => change(id, false) },
      { text: 'Cancel', kind: 'blue' },
    ])

  if (loadingLogOut) return <ChangingCourse course={target} lines={lines} />
  if (!rows) return <Waiting tryAgain={tryAgain} size={12} />
  return (
    <ScrollView contentContainerStyle={[styles.list, { rowGap: 1.3 * u, paddingBottom: 2 * u }]}>
      {rows.map(row => (
        <Course key={row.id} row={row} isCurrent={row.id === language} onPress={() => (row.created ? goOn : begin)(row.id)} />
      ))}
    </ScrollView>
  )
}

export default withGame(fromGame, CourseChoice)

function Course({ row, isCurrent, onPress }: { row: StudyLanguage; isCurrent: boolean; onPress: () => void }) {
  const { u } = useLayout()
  const { id, name, created, grade, questions } = row
  const box: ViewStyle = {
    width: '49.4%',
    minHeight: 11.6 * u,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * u,
    paddingHorizontal: 2 * u,
    paddingVertical: u,
  }
  const chosen: ViewStyle = { backgroundColor: look.navy, borderColor: look.yellow, boxShadow: 'none' }
  const ink = isCurrent ? look.white : look.ink
  const figures = [styles.row, { gap: 0.8 * u }]
  return (
    <Panel kind="paper" style={[box, isCurrent && chosen]}>
      <CourseFlag course={id} height={6.4} />
      <View style={styles.names}>
        <Label size={4.3} weight={900} color={isCurrent ? look.gold : look.ink} lines={1}>
          {name}
        </Label>
        <View style={[styles.row, { gap: 2.4 * u }]}>
          {grade !== undefined && (
            <View style={figures}>
              <Picture name="icons/graduation-cap" size={3.8 * u} label="Grade" />
              <Label weight={900} color={ink}>
                {String(grade)}
              </Label>
            </View>
          )}
          {!!questions && (
            <View style={figures}>
              <Picture name="icons/check" size={3.2 * u} label="Amount Correct" />
              <Label color={ink}>{withCommas(questions)}</Label>
            </View>
          )}
        </View>
      </View>
      <View style={[styles.middle, { width: 25 * u }]}>
        {isCurrent ? (
          <Sign name="check" size={6} />
        ) : (
          <Button kind={created ? 'blue' : 'pale'} text={created ? 'Continue' : 'Start'} onPress={onPress} style={styles.wide} />
        )}
      </View>
    </Panel>
  )
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center' },
  names: { flex: 1, minWidth: 0 },
  middle: { alignItems: 'center' },
  wide: { alignSelf: 'stretch' },
})
