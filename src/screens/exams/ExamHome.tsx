import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Scenery, Spinner } from '../../kit'
import { NoAnswer } from '../../kit/frames/NoAnswer'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { EXAMS_LVL } from '../../rules/levelGates'
import { useContestEntrance } from '../shared/useContestEntrance'
import { Exam } from './Exam'
import { PreExamScreen } from './PreExamScreen'
import { useExam } from './useExam'

/** The exams. Whoever may not enter yet is led back and hears why. */
export default function ExamHome() {
  const mayEnter = useContestEntrance(EXAMS_LVL, 'helpExams')
  return (
    <View style={styles.fill}>
      <Scenery name="examHall" dim={0.12} />
      {mayEnter && <ExamOfTheDay />}
    </View>
  )
}

const fromGame = props('examStarted')

const ExamOfTheDay = withGame(fromGame, ({ examStarted }: Props<typeof fromGame>) => {
  const { exam, leaveExam, updateExam, ...lobby } = useExam()
  if (exam && exam !== 'failed' && examStarted && exam.questions.length > 0) {
    return <Exam questions={exam.questions} leaveExam={leaveExam} updateExam={updateExam} />
  }
  return (
    <>
      <TitleRibbon title="EXAMS" picture="ui/home_page/exam" />
      {exam === 'failed' ? (
        <NoAnswer tryAgain={lobby.getExamsData} />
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
