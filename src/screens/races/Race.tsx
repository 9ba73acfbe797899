import { type ComponentType, memo, type ReactNode, useContext, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Label, soundPlayer, useLayout } from '../../kit'
import { keepAwake } from '../../platform/awake'
import { useKeyboardHeight } from '../../platform/keyboard'
import { useOwner } from '../../platform/owner'
import { useSafeArea } from '../../platform/safeArea'
import type { ModeProps } from '../../questions/contract'
import type { RacePlayer, RaceQuestion } from '../../rules/contests/raceRecords'
import { getParsedName } from '../../rules/contests/races'
import { convertGradeToNumber } from '../../rules/course/grades'
import { speakersOf } from '../../rules/course/languages'
import { lookUp } from '../../rules/lookUp'
import { screenOpenerOf } from '../../rules/screenProps'
import { Grammar } from '../quiz/Grammar'
import { Matching } from '../quiz/Matching'
import { QuestionGround } from '../quiz/QuestionArea'
import { Questions } from '../quiz/Questions'
import { Sentences } from '../quiz/Sentences'
import { FinishModal } from './FinishModal'
import { type RaceFinishSummary, recordKey, summarize, withRecord } from './finishSummary'
import { OwnPlace } from './OwnPlace'
import type { RaceConnection } from './RaceConnection'
import { RaceCorners } from './RaceCorners'
import { dashTabs, RacePanel } from './RacePanel'
import type { RaceState } from './raceState'
import { Seats, Track } from './Track'
import { useQuestionFlow } from './useQuestionFlow'

const modes: Record<string, ComponentType<ModeProps>> = { questions: Questions, sentences: Sentences, grammar: Grammar, matching: Matching }
const modeOf = ([item]: RaceQuestion) => lookUp(modes, item?.specialType ?? item?.type)

type Props = { race: RaceState; connection: RaceConnection }

/** A race, from the waiting room to the last one across the line. */
export function Race({ race, connection }: Props) {
  const game = useContext(GameContext)
  const { gameScreenProps, language, usesOppositeLanguage } = game.state
  const { u } = useLayout()
  const [tabIndex, setTabIndex] = useState<number>(dashTabs.observers)
  const flow = useQuestionFlow(race, connection, () => setTabIndex(dashTabs.results))
  const { summary, last, setSummary } = useFinish(race)
  const keyboard = useKeyboardHeight()
  useEffect(keepAwake, [])

  const { started, observerStarted, observingPlayer, autoObserve, roomName } = race
  const isWaiting = !started && !observerStarted
  const isCustom = !roomName.includes('~')
  useRaceVoice(isCustom && usesOppositeLanguage)
  useEffect(() => {
    if (!isWaiting) setTabIndex(dashTabs.results)
  }, [isWaiting])

  const isWatching = observingPlayer !== ''
  const isAsking = (started || isWatching) && !(flow.didFinish && !isWatching) && !flow.isFinal && !(isWatching && autoObserve)
  const canWatch = ({ position, questionIndex }: RacePlayer) =>
    Boolean(observerStarted || flow.didFinish) && position < race.positionToWin && race.vocabArray[questionIndex] !== undefined
  const mayWatch = !started || flow.didFinish
  const pressLane = (racer: RacePlayer) => {
    if (!mayWatch || !canWatch(racer)) return game.showModal('userProfile', { username: racer.username, img: racer.icon })
    flow.hide()
    connection.setObservingPlayer(racer.username, autoObserve)
  }

  const isReversed = (speakersOf(language) !== undefined) !== (isCustom && usesOppositeLanguage)
  const question = flow.question && !flow.isHidden && (
    <Question
      key={`${observingPlayer} ${flow.place}`}
      question={flow.question}
      setAs={flow.setAs}
      showAnswer={flow.showAnswer}
      isTextSmall={autoObserve && !race.isCurrentUserPlaying}
      usesOppositeLanguage={isReversed}
    />
  )
  const { tournamentObj } = screenOpenerOf<'verbathlon'>(gameScreenProps)
  const title = `${tournamentObj || !isCustom ? '' : 'Room: '}${getParsedName(roomName)}`
  return (
    <View style={StyleSheet.absoluteFill}>
      <Seats />
      <Track race={race} isWaiting={isWaiting} canPress={racer => mayWatch || canWatch(racer)} onPress={pressLane} />
      <View style={[styles.title, { top: u }]}>
        <Label size={5.2} outline align="center" lines={1}>
          {title}
        </Label>
      </View>
      {race.startCountdown && isWaiting && <StartCountdown />}
      <LowerHalf keyboard={keyboard} isLocked={isWatching && !autoObserve}>
        {isAsking ? (
          question
        ) : (
          <RacePanel
            race={race}
            connection={connection}
            tabIndex={tabIndex}
            setTabIndex={setTabIndex}
            isTournament={Boolean(tournamentObj)}
            flow={flow}
            watched={question}
          />
        )}
      </LowerHalf>
      {!!started && !flow.didFinish && <OwnPlace race={race} />}
      {keyboard === 0 && (
        <RaceCorners
          race={race}
          connection={connection}
          isWaiting={isWaiting}
          isCustom={isCustom}
          hasSummary={last !== undefined}
          openSummary={() => setSummary(last)}
          onAutoObserve={flow.hide}
        />
      )}
      <FinishModal showAlert={summary} setShowAlert={setSummary} standings={race.currentStandings} idRef={race.idRef} />
    </View>
  )
}

type QuestionProps = Pick<ModeProps, 'setAs' | 'showAnswer' | 'isTextSmall' | 'usesOppositeLanguage'> & { question: RaceQuestion }

/** Stays as it is while the others run. */
const Question = memo((props: QuestionProps) => {
  const { addToArrayOfLoaded, state } = useContext(GameContext)
  const { playTtsAudio, muteTts, showNativeChars, grade, language } = state
  const Mode = modeOf(props.question)
  if (!Mode) return null
  const given = { playTtsAudio, muteTts, showNativeChars, language, addToArrayOfLoaded, grade: convertGradeToNumber(grade) }
  return <Mode {...props} {...given} isDash />
})

/** The player's finish with the best time, which it may beat. */
function useFinish(race: RaceState) {
  const game = useContext(GameContext)
  const [summary, setSummary] = useState<RaceFinishSummary>()
  const [last, setLast] = useState<RaceFinishSummary>()
  const { placingObj } = race
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each finish.
  useEffect(() => {
    if (!placingObj) return
    const { quillmerePersonalRecordsObj: records, achievements } = game.state
    const key = recordKey(race)
    const best = lookUp(records, key)
    const finished = summarize(race, placingObj, best === undefined ? undefined : Number(best), achievements.verbathlonCorrect)
    setSummary(finished)
    setLast(finished)
    game.setCustom('quillmerePersonalRecordsObj', withRecord(records, key, placingObj.time), 'saveGame')
  }, [placingObj])
  return { summary, last, setSummary }
}

/** A race may be read aloud in the player's own language. Afterwards the course has its voice back. */
function useRaceVoice(isOpposite: boolean) {
  const game = useContext(GameContext)
  useEffect(() => game.setOppositeLanguage(isOpposite, true), [game, isOpposite])
  useEffect(() => () => game.setOppositeLanguage(false, true), [game])
}

/** 3, 2, 1 over the track. */
function StartCountdown() {
  const { u, responsiveHeight } = useLayout()
  const game = useContext(GameContext)
  const owner = useOwner()
  const [left, setLeft] = useState(3)
  useEffect(() => {
    soundPlayer.playGameStart(null, game.remote.value.globalVolume)
    return owner.every(1000, () => setLeft(before => before - 1))
  }, [owner, game])
  if (left <= 0) return null
  return (
    <View style={[styles.countdown, { top: responsiveHeight(13), height: responsiveHeight(32) }]}>
      <Label key={left} verbatim outline style={{ fontSize: 25 * u }}>
        {left}
      </Label>
    </View>
  )
}

type HalfProps = { children: ReactNode; keyboard: number; isLocked: boolean }

/** The ground of the questions, as in battles. The keyboard takes the lower half: then it goes up to the top. */
function LowerHalf({ children, keyboard, isLocked }: HalfProps) {
  const { u } = useLayout()
  const { left, right } = useSafeArea()
  return (
    <>
      {!keyboard && (
        <View style={[styles.edge, { height: 4 * u, marginTop: -4 * u, left: -left, right: -right, borderTopWidth: 0.5 * u }]} />
      )}
      <View style={[styles.half, keyboard > 0 && { top: 0, bottom: keyboard }, isLocked && styles.locked]}>
        <QuestionGround />
        {children}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  title: { position: 'absolute', left: '30%', right: '30%', alignItems: 'center', pointerEvents: 'none' },
  countdown: { position: 'absolute', left: 0, right: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  edge: { position: 'absolute', top: '52%', backgroundColor: '#dcae76', borderColor: '#fff3d6' },
  half: { position: 'absolute', left: 0, right: 0, top: '52%', bottom: 0 },
  locked: { pointerEvents: 'none' },
})
