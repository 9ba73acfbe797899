/*
 * Guards the way into the exams and chooses what to show inside. Entry is decided once; a player
 * who is refused sees only the scenery while the game changes screens. For the others an inner
 * component loads the exam through a hook and switches between the questions, the lobby, a retry
 * panel and a spinner.
 */
import { useContext, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../app/withGame'
import { Button, Label, Panel, Picture, Ribbon, Scenery, Spinner, useLayout } from '../kit'
import { EXAMS_LVL } from '../rules/levelGates'
import { isAllNumbers } from '../rules/timeTexts'
import { Exams } from './Exams'
import { PreExamScreen } from './PreExamScreen'
import { useExam } from './useExam'

/**
 * Milliseconds between changing the screen and showing the message.
 */
const UNTIL_MESSAGE = 800

/** The exams. Whoever may not enter yet is led back and hears why. */
export default function ExamHome() {
  const game = useContext(GameContext)
  // Either condition is enough: a beast of the required level, or a class for which isAllNumbers
  // is false. The answer is fixed at mounting, so a later change of level or class does not move
  // the player in or out.
  const [mayEnter] = useState(() => game.state.curBeast.level >= EXAMS_LVL || !isAllNumbers(game.state.class))
  useEffect(() => {
    // The fallback object lets the screen open without any props. The help is requested before the
    // entry check, so a refused player gets it as well.
    const { showHelp } = game.state.gameScreenProps || {}
    if (showHelp) game.showModal('helpExams')
    if (mayEnter) return
    // The screen changes first and the message waits on the game's own timer, so it is meant to
    // appear over the screen the player was led back to.
    game.setScreen('battleOnline')
    game.after(UNTIL_MESSAGE, () => game.setCustom('showAlert', `Requires a level ${EXAMS_LVL} beast to enter.`))
  }, [game, mayEnter])
  return (
    <View style={styles.fill}>
      <Scenery name="examHall" dim={0.35} />
      {mayEnter && <Exam />}
    </View>
  )
}

const fromGame = props('examStarted')

const Exam = withGame(fromGame, ({ examStarted }: Props<typeof fromGame>) => {
  const { u } = useLayout()
  // Whatever is not picked out here, such as the table, the tab and the loading functions, goes on
  // to the lobby as one object.
  const { exam, leaveExam, updateExam, ...lobby } = useExam()
  // 'failed' has to be ruled out before the questions are read, because it is a string and has
  // none. A started exam with an empty list of questions falls through to the lobby.
  if (exam && exam !== 'failed' && examStarted && exam.questions.length > 0) {
    return <Exams questions={exam.questions} leaveExam={leaveExam} updateExam={updateExam} />
  }
  // Three cases remain: a failed load offers another try, a loaded exam shows the lobby, and no
  // exam yet means it is still loading.
  return (
    <>
      <Ribbon height={10.4} style={{ top: -1.2 * u }}>
        <Picture name="ui/home_page/exam" size={8 * u} />
        <Label size="title" outline lines={1}>
          {' EXAMS'}
        </Label>
      </Ribbon>
      {exam === 'failed' ? (
        <View style={styles.middle}>
          <Panel kind="night" style={{ alignItems: 'center', gap: 2.6 * u, padding: 4 * u }}>
            <Label size={4} align="center">
              Please check your internet connection and try again.
            </Label>
            <Button kind="green" text="Try again" onPress={lobby.getExamsData} style={{ minWidth: 40 * u }} />
          </Panel>
        </View>
      ) : exam ? (
        <PreExamScreen exam={exam} {...lobby} />
      ) : (
        <View style={styles.middle}>
          <Spinner size={14} />
        </View>
      )}
    </>
  )
})

const styles = StyleSheet.create({ fill: { flex: 1 }, middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
