import { useContext, useEffect, useRef, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { battleSounds, soundPlayer } from '../../kit'
import { useOwner } from '../../platform/owner'
import type { ModeProps } from '../../questions/contract'
import { type RaceAnswer, UNTIL_NEXT_QUESTION } from '../../rules/contests/races'
import { screenOpenerOf } from '../../rules/screenProps'
import type { RaceConnection } from './RaceConnection'
import { isNamed, type RaceState } from './raceState'

/** An answer is heard, stays on the screen for a second, and makes room for the next question. */
const HEARD = 100
const SHOWN = 1100
const NEXT = UNTIL_NEXT_QUESTION
const UNTIL_RESUMED = 200

type Flow = {
  /** Which question of the list. */
  place: number
  /** Between two questions there is nothing to press. */
  isHidden: boolean
  isFinal: boolean
  /** How a watched racer has answered. */
  showAnswer: string
}

/** Leads through the questions: the player's own, or those of the racer who is watched. */
export function useQuestionFlow(race: RaceState, connection: RaceConnection, onOver: () => void) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [flow, setFlow] = useState<Flow>({ place: 0, isHidden: false, isFinal: false, showAnswer: '' })
  const [answers, setAnswers] = useState<readonly RaceAnswer[]>([])
  const [didFinish, setDidFinish] = useState(false)
  const live = useRef({ race, flow })
  live.current = { race, flow }
  const change = (next: Partial<Flow>) => setFlow(before => ({ ...before, ...next }))
  const play = (isRight: boolean) => (isRight ? soundPlayer.playCorrect : soundPlayer.playIncorrect)(null, game.remote.value.globalVolume)

  const isLast = (username: string, place: number, steps: number) => {
    const { players, positionToWin, vocabArray } = live.current.race
    const position = players.find(isNamed(username))?.position ?? 0
    return position + steps >= positionToWin || !vocabArray[place]?.[0]
  }

  const finish = () => {
    battleSounds.playWin(null, game.remote.value.globalVolume)
    setDidFinish(true)
    onOver()
    const { backConfirmation } = screenOpenerOf<'verbathlon'>(game.state.gameScreenProps)
    if (backConfirmation) game.setCustom('gameScreenProps', { backConfirmation: undefined })
  }

  const take: NonNullable<ModeProps['setAs']> = (verdict, question, correctAnswer, yourAnswer, _observing, steps = 1) => {
    const next = live.current.flow.place + 1
    const correct = verdict === 'correct'
    owner.after(HEARD, () => {
      play(correct)
      const isFinal = isLast(game.state.username, next, correct ? steps : 0)
      void (correct ? connection.answerCorrect : connection.answerIncorrect)(steps, next)
      setAnswers(before => Object.assign([...before], { [next - 1]: { correct, question, correctAnswer, yourAnswer } }))
      if (isFinal) finish()
      owner.after(SHOWN - HEARD, () => change({ isHidden: true }))
      owner.after(NEXT - HEARD, () => change({ place: next, isHidden: false, isFinal }))
    })
  }

  const latest = useRef(take)
  latest.current = take
  // The same for every question, or each step of the others would draw it anew.
  const [setAs] = useState(
    () =>
      (...answer: Parameters<typeof take>) =>
        latest.current(...answer),
  )

  // A racer who comes back goes on at his question.
  const { indexOverride } = race
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time that the server leads back.
  useEffect(() => {
    if (!indexOverride) return
    owner.drop()
    change({ place: indexOverride.index, isHidden: true, isFinal: false })
    owner.after(UNTIL_RESUMED, () => change({ isHidden: false }))
  }, [indexOverride])

  const watched = race.observingPlayerLastPosition
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each answer of the watched racer.
  useEffect(() => {
    if (!watched || !race.observingPlayer) return
    const { lastAnswer, lastIndex, isSwitch } = watched
    const isOver = isLast(race.observingPlayer, lastIndex, 0)
    const stops = [
      owner.after(HEARD, () => {
        change({ showAnswer: lastAnswer })
        if (!isSwitch) play(lastAnswer === 'correct')
        if (!isOver) return
        onOver()
        connection.stopObserving()
      }),
      owner.after(SHOWN - HEARD, () => change({ isHidden: true, place: lastIndex, showAnswer: '' })),
      owner.after(NEXT, () => change({ isHidden: false, isFinal: false })),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [watched])

  // The server has the last word, also on an answer that came late.
  const hasTime = Boolean(race.players.find(isNamed(game.state.username))?.time)
  useEffect(() => {
    if (hasTime) setDidFinish(true)
  }, [hasTime])

  const hide = () => change({ isHidden: true })
  return { ...flow, question: race.vocabArray[flow.place], setAs, answers, didFinish, hide }
}
