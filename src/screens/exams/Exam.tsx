import { type ComponentType, useContext, useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { alert, look, Sign, soundPlayer, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Character } from '../../kit/pictures/Character'
import { useOwner } from '../../platform/owner'
import { tell } from '../../platform/tell'
import type { ModeProps } from '../../questions/contract'
import { sentenceText } from '../../questions/written'
import { Refusal, whyFailed } from '../../requests/ask'
import { now, SECOND } from '../../rules/clock'
import type { ExamQuestions } from '../../rules/contests/exams'
import type { WordKind, WordRecord } from '../../rules/course/courseRecords'
import { convertGradeToNumber } from '../../rules/course/grades'
import { joinParts } from '../../rules/course/wordKeys'
import { loc } from '../../rules/texts/loc'
import { Grammar } from '../quiz/Grammar'
import { Questions } from '../quiz/Questions'
import { Sentences } from '../quiz/Sentences'
import { ExamAnswers } from './ExamAnswers'
import { ExamScoreBar, SCORE_BAR } from './ExamScoreBar'

export type ExamAnswer = {
  correct: boolean
  question: string
  correctAnswer: string
  yourAnswer: string
  /** The question is a sentence of the course. */
  isGap?: boolean
}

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
    const correct = verdict === 'correct'
    tell(loc(correct ? 'Correct!' : 'Incorrect', game.state.language))
    owner.after(BETWEEN, () => {
      const play = correct ? soundPlayer.playCorrect : soundPlayer.playIncorrect
      play(null, game.remote.value.globalVolume)
      const answer = { correct, question, correctAnswer, yourAnswer, isGap: asked?.[0]?.type === 'grammar' }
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
          <Stage beast={game.state.curBeast.img} answers={answers} />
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

/** The player's beast faces the examiner, the board between them. */
function Stage({ beast, answers }: { beast: string; answers: readonly ExamAnswer[] }) {
  const { u, responsiveHeight } = useLayout()
  const height = responsiveHeight(30)
  const size = height * 0.86
  const board = useBoard()
  const stage: ViewStyle = { height, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', overflow: 'hidden' }
  return (
    <View style={[stage, { paddingHorizontal: Math.max(0, (board.left - size) / 2), pointerEvents: 'none' }]}>
      <Blackboard answers={answers} board={board} />
      <StandingBeast beast={beast} size={size} reverse style={{ marginBottom: 0.8 * u }} />
      <View style={{ width: size, alignItems: 'center' }}>
        <Character which="Director" style={{ width: height * 1.3, height: height * 1.3, marginBottom: -height * 0.42 }} />
      </View>
    </View>
  )
}

/** Of the hall's picture, and in it of the board's green. */
const HALL = { width: 1688, height: 844 }
const BOARD = { width: 416, height: 196, top: 214 }
const IN_A_ROW = 10

/** Where the board stands in the window. The picture fills it from its middle. */
function useBoard() {
  const { u, width, height } = useLayout()
  const scale = Math.max(width / HALL.width, height / HALL.height)
  return {
    left: (width - BOARD.width * scale) / 2,
    top: BOARD.top * scale - (HALL.height * scale - height) / 2 - SCORE_BAR * u,
    width: BOARD.width * scale,
    height: BOARD.height * scale,
  }
}

/** In chalk: a tick or a cross for each answer. */
function Blackboard({ answers, board }: { answers: readonly ExamAnswer[]; board: ReturnType<typeof useBoard> }) {
  const { u } = useLayout()
  const cell = board.width / (IN_A_ROW + 1)
  return (
    <View style={[styles.board, board, { padding: cell / 2 }]} aria-hidden>
      {answers.map(({ correct }, place) => (
        <View key={String(place)} style={[styles.mark, { width: cell, height: cell }]}>
          <Sign name={correct ? 'check' : 'cross'} size={(0.86 * cell) / u} color={correct ? '#f4fff2' : '#ffbfae'} outline={false} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  board: { position: 'absolute', flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', backgroundColor: '#5a8a7d' },
  mark: { alignItems: 'center', justifyContent: 'center' },
})
