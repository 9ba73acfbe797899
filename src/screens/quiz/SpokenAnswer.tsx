import { useEffect, useRef, useState } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { alert, Button, battleSounds, Label, look, SpringWrapper, useLayout } from '../../kit'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { tts } from '../../platform/tts'
import { hintFor, isSkipWord, listenFor, noMatchWait, shownAnswer } from '../../questions/judgeSpeech'
import { resultEditor } from '../../questions/speech/spokenCorrections'
import { loc } from '../../rules/texts/loc'
import { Microphone } from './Microphone'
import { moveOn } from './reports'
import { useAfterwards } from './useAfterwards'
import { useHearing } from './useHearing'
import { type Asked, DING, useSpokenVerdict } from './useSpokenVerdict'

const allowMicrophone = 'To answer aloud, allow Quillmere the microphone in the settings of your phone or browser.'
const RESET = 1000

/** The answer is spoken. Where the battle asks until it is right, the same question follows a wrong one. */
export function SpokenAnswer(asked: Asked) {
  const [attempt, setAttempt] = useState(0)
  return <Attempt key={attempt} {...asked} askAgain={() => setAttempt(attempt + 1)} />
}

/** Listens, and judges what it hears. */
function Attempt({ askAgain, ...asked }: Asked & { askAgain: () => void }) {
  const { host, question } = asked
  const { language, pause, isTraining, muteTts, attackSpeed = 0 } = host
  const sleeps = Boolean(isTraining && host.sleepMode)
  const [results, setResults] = useState('')
  const [isPrompted, setPrompted] = useState(!sleeps)
  const [isResetting, setResetting] = useState(false)
  const [count, setCount] = useState(0)
  const shown = useRef({ results: '', stopWait: undefined as (() => void) | undefined }).current
  const { globalVolume } = useRemote()
  const owner = useOwner()
  const afterwards = useAfterwards()
  const { verdict, isOver, correct, incorrect, skip, speakPrompt } = useSpokenVerdict(asked, askAgain)

  const show = (text: string) => {
    shown.results = text
    setResults(text)
  }
  const stopWait = () => {
    shown.stopWait?.()
    shown.stopWait = undefined
  }

  const checkResults = (alternatives: string[]) => {
    if (isOver.current || !alternatives.length) return
    const isRight = listenerFor(asked)
    const isSkipped = (alternative: string) => Boolean(isTraining) && isSkipWord(alternative)
    const decisive = alternatives.find(alternative => isSkipped(alternative) || isRight(alternative))
    if (decisive !== undefined) {
      stopWait()
      if (isSkipped(decisive)) return skip()
      show(resultEditor(decisive, language, question.answerSpanish))
      return correct()
    }
    show(resultEditor(alternatives[0] ?? '', language))
    const wait = noMatchWait({ ...question, isSentence: question.kind === 'sentence' }, Platform.OS === 'ios')
    shown.stopWait ??= owner.after(wait, () => incorrect(shown.results))
  }

  /** Without a microphone the player goes on by touch. */
  const goDeaf = (isForbidden: boolean) => {
    const ways = ['You can answer by touch instead.', ...(isForbidden ? [allowMicrophone] : [])]
    alert(loc('Error getting microphone.', language), ways.map(way => loc(way, language)).join('\n'))
    host.setCustom?.('voiceSwitch', false)
  }

  const { started, restart } = useHearing({
    language: host.voice ?? 'en-US',
    active: isPrompted && !pause && !verdict,
    onHeard: checkResults,
    onDeaf: goDeaf,
    // While this is open, nobody is struck.
    onInterrupted: () => alert(loc('Game Paused', language)),
  })

  // A pause interrupts whatever was being said, and hands-free the prompt is read again behind it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it follows the pause alone.
  useEffect(() => {
    if (pause || isOver.current) return
    let isHeard = true
    if (sleeps && muteTts) afterwards.after(3 * attackSpeed, () => moveOn(host, afterwards))
    else if (sleeps) void speakPrompt().then(() => isHeard && setPrompted(true))
    return () => {
      isHeard = false
      if (sleeps) setPrompted(false)
      if (sleeps && !isOver.current) tts.stop()
      stopWait()
      show('')
    }
  }, [Boolean(pause)])

  useEffect(() => {
    if (started && Platform.OS === 'ios') battleSounds.playDing(DING, globalVolume)
  }, [started, globalVolume])

  const clear = () => {
    stopWait()
    show('')
    restart()
  }
  const resetHandler = () => {
    clear()
    setResetting(true)
    owner.after(RESET, () => setResetting(false))
  }
  const pressHandler = () => {
    if (!results || verdict || isResetting) return
    if (Platform.OS === 'ios') return resetHandler()
    clear()
    setCount(count + 1)
  }

  const isOpen = !verdict && !isResetting
  return (
    <SpringWrapper
      role="group"
      onPress={pressHandler}
      disabled={!isOpen}
      disableAnimation
      sound="none"
      label="Clear"
      myStyle={[styles.room, verdict === 'right' && styles.right, verdict === 'wrong' && styles.wrong]}
    >
      {isOpen && <ClearFrame />}
      <View style={styles.column}>
        <Hint {...asked} count={count} isAnswered={verdict !== undefined} />
        <Microphone flashes={started} />
        <Label verbatim size="word" color={look.gold} align="center" lines={2}>
          {` ${results}`}
        </Label>
      </View>
      {isOpen && <ClearFrame />}
      {isOpen && <Button kind="orange" text="Reset" onPress={resetHandler} style={styles.reset} />}
    </SpringWrapper>
  )
}

/** What counts as the answer. */
function listenerFor({ host, question }: Asked) {
  const { answer: prompt, answerSpanish, pairs, apart, forms, kind, obj } = question
  return listenFor({
    answerSpanish,
    shown: obj?.shown,
    pairs,
    apart,
    forms,
    prompt,
    kind,
    isNumbers: obj?.which === 'numbers',
    language: host.language,
    // What may be left out of a word is what a gap asks for.
    preVerbsObj: kind === 'grammar' ? undefined : host.preVerbsObj,
  })
}

/** Over the microphone: how to say it, and the answer once it has been given or, in training, asked for. */
function Hint({ host, question, count, isAnswered }: Asked & { count: number; isAnswered: boolean }) {
  const [showAnswer, setShowAnswer] = useState(false)
  if (isAnswered || showAnswer) {
    return (
      <Label verbatim size="word" weight={900} align="center" lines={2}>
        {shownAnswer(question.answerSpanish)}
      </Label>
    )
  }
  const hint = question.kind === 'sentence' ? undefined : hintFor(count, question.obj?.which === 'verbs', host.language)
  if (hint === undefined) return host.isTraining && <Button kind="pale" text="ANSWER" onPress={() => setShowAnswer(true)} />
  return (
    <Label align="center" lines={2}>
      {hint}
    </Label>
  )
}

function ClearFrame() {
  const { u } = useLayout()
  const frame: ViewStyle = {
    borderWidth: 0.45 * u,
    borderColor: look.mist,
    borderRadius: 2 * u,
    paddingHorizontal: 3 * u,
    paddingVertical: u,
  }
  return (
    <View style={frame}>
      <Label color={look.mist}>{'Clear'}</Label>
    </View>
  )
}

const styles = StyleSheet.create({
  room: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', borderRadius: 10 },
  right: { backgroundColor: 'rgba(61, 252, 79, 0.14)' },
  wrong: { backgroundColor: 'rgba(255, 47, 47, 0.14)' },
  column: { width: '50%', alignItems: 'center', justifyContent: 'center' },
  reset: { position: 'absolute', right: 0, top: 0 },
})
