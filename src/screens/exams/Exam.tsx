import { type ComponentType, useContext, useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { alert, look, soundPlayer, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Character } from '../../kit/pictures/Character'
import { useOwner } from '../../platform/owner'
import type { ModeProps } from '../../questions/contract'
import { sentenceText } from '../../questions/written'
import { Refusal, whyFailed } from '../../requests/ask'
import { now, SECOND } from '../../rules/clock'
import type { ExamQuestions } from '../../rules/contests/exams'
import type { WordKind, WordRecord } from '../../rules/course/courseRecords'
import { convertGradeToNumber } from '../../rules/course/grades'
import { joinParts } from '../../rules/course/wordKeys'
import { Grammar } from '../quiz/Grammar'
import { Questions } from '../quiz/Questions'
import { Sentences } from '../quiz/Sentences'
import { ExamAnswers } from './ExamAnswers'
import { ExamScoreBar } from './ExamScoreBar'

export type ExamAnswer = { correct: boolean; question: string; correctAnswer: string; yourAnswer: string }

type Props = { questions: ExamQuestions; leaveExam: () => void; updateExam: (percent: number, seconds: number) => Promise<void> }

const modes: Record<WordKind, ComponentType<ModeProps>> = { questions: Questions, sentences: Sentences, grammar: Grammar }
const BETWEEN = 100

/** A sentence is reported as the texts of its tiles, without commas. The list shows it as the course writes it. */
function inFull(answer: ExamAnswer, { type, spanish, english }: WordRecord): ExamAnswer {
  if (type !== 'sentences') return answer
  const correctAnswer = sentenceText({ spanish })
  return { ...answer, question: joinParts(english), correctAnswer, yourAnswer: answer.correct ? correctAnswer : answer.yourAnswer }
}

/** Asks one question after another against the clock, and in the end shows all answers, to be handed in. */
export function Exam({ questions, leaveExam, updateExam }: Props) {
  const game = useContext(GameContext)
  const { u } = useLayout()
  const owner = useOwner()
  const [answers, setAnswers] = useState<readonly ExamAnswer[]>([])
  const [isAsking, setAsking] = useState(true)
  const [isSending, setSending] = useState(false)
  const isOver = answers.length >= questions.length
  const seconds = useClock(!isOver)
  const right = answers.filter(({ correct }) => correct).length
  const percent = answers.length ? (right / answers.length) * 100 : 0
  const asked = questions[answers.length]
  const Mode = asked?.[0] && modes[asked[0].type]

  const setAs: ModeProps['setAs'] = (verdict, question, correctAnswer, yourAnswer) => {
    setAsking(false)
    owner.after(BETWEEN, () => {
      const correct = verdict === 'correct'
      const play = correct ? soundPlayer.playCorrect : soundPlayer.playIncorrect
      play(null, game.remote.value.globalVolume)
      const answer = { correct, question, correctAnswer, yourAnswer }
      setAnswers(before => [...before, asked?.[0] ? inFull(answer, asked[0]) : answer])
      setAsking(true)
    })
  }
  const submit = () => {
    setSending(true)
    owner.reply(updateExam(percent, seconds)).catch((error: Error) => {
      setSending(false)
      if (!(error instanceof Refusal && error.status === 409)) return explain(error)
      alert('This exam is over. Your answers came too late to count.')
      leaveExam()
    })
  }
  const askToLeave = () =>
    alert('Do you want to leave the exam?', 'You can take each exam only once, and your answers will be lost.', [
      { text: 'Leave', kind: 'red', onPress: leaveExam },
      { text: 'Stay', cancels: true },
    ])

  const room: ViewStyle = { flex: 1, backgroundColor: look.navy, borderTopWidth: 0.55 * u, borderColor: look.ink }
  return (
    <View style={StyleSheet.absoluteFill}>
      <ExamScoreBar
        right={right}
        seconds={seconds}
        percent={percent}
        isOver={isOver}
        isSending={isSending}
        submit={submit}
        askToLeave={askToLeave}
        asked={answers.length}
      />
      {isOver ? (
        <ExamAnswers examResults={answers} />
      ) : (
        <>
          <Stage beast={game.state.curBeast.img} />
          <View style={[room, { boxShadow: `inset 0 ${0.8 * u}px 0 #3d4aa5` }]}>
            {isAsking && Mode && (
              <Mode
                key={answers.length}
                question={asked}
                setAs={setAs}
                addToArrayOfLoaded={game.addToArrayOfLoaded}
                language={game.state.language}
                showNativeChars={game.state.showNativeChars}
                grade={convertGradeToNumber(game.state.grade)}
              />
            )}
          </View>
        </>
      )}
    </View>
  )
}

function explain(error: Error): void {
  if (error.message === 'Request timed out') alert('Timeout, try again.')
  else if (error instanceof Refusal && error.status === 401) {
    alert('Username already in system')
    alert('Bad response from server')
  } else alert(whyFailed(error, 'Unable to submit exam. Check your internet and try again.'))
}

/** Whole seconds since the beginning, by the device's time: a busy screen loses none. */
function useClock(runs: boolean): number {
  const owner = useOwner()
  const start = useRef(now())
  const [seconds, setSeconds] = useState(0)
  useEffect(() => {
    if (!runs) return
    return owner.every(SECOND / 4, () => setSeconds(Math.floor((now() - start.current) / SECOND)))
  }, [owner, runs])
  return seconds
}

/** The player's beast faces the examiner. */
function Stage({ beast }: { beast: string }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const height = responsiveHeight(30)
  const stage: ViewStyle = { height, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', overflow: 'hidden' }
  return (
    <View style={[stage, { paddingHorizontal: responsiveWidth(16), pointerEvents: 'none' }]}>
      <StandingBeast beast={beast} size={height * 0.86} reverse style={{ marginBottom: 0.8 * u }} />
      <Character which="Director" style={{ width: height * 1.3, height: height * 1.3, marginBottom: -height * 0.42 }} />
    </View>
  )
}
