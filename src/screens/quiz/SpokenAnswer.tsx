import { useEffect, useRef, useState } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { alert, Button, battleSounds, Label, look, SpringWrapper, useLayout } from '../../kit'
import { findRecording, sayAnswer, speak } from '../../kit/sounds/speech'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { tts } from '../../platform/tts'
import { answerTime } from '../../questions/answerTime'
import type { ModeProps } from '../../questions/contract'
import { hintFor, isSkipWord, listenFor, noMatchWait, shownAnswer } from '../../questions/judgeSpeech'
import { resultEditor } from '../../questions/speech/spokenCorrections'
import { onlyShowFirstTwo, replaceSpaces } from '../../questions/textForms'
import type { AnswerRecord } from '../../rules/battles/battleRecords'
import { now } from '../../rules/clock'
import type { WordRecord } from '../../rules/course/courseRecords'
import { loc } from '../../rules/texts/loc'
import { Microphone } from './Microphone'
import { asksAgain, countAnswer, moveOn, reportRight, reportWrong } from './reports'
import { useAfterwards } from './useAfterwards'
import { useHearing } from './useHearing'
import { useVoice } from './useVoice'

/** What the mode around it asks. */
type SpokenQuestion = {
  /** The prompt. */
  answer: string
  answerSpanish: string
  pairs?: readonly string[]
  apart?: readonly string[]
  /** All forms that a gap offers. */
  forms?: readonly string[]
  kind: 'word' | 'sentence' | 'grammar'
  /** The asked item: its kind, and the file that reads it aloud. */
  obj?: WordRecord
  answerWord?: string
  objectToPush?: AnswerRecord
  sentenceMatches?: WordRecord['sentenceMatches']
}

type Props = {
  host: ModeProps
  question: SpokenQuestion
  /** What the question has spent paused, also before it was answered by voice. */
  pausedTime: () => number
  /** Offers the same question again. */
  resetVoice: () => void
}

const allowMicrophone = 'To answer aloud, allow Quillmere the microphone in the settings of your phone or browser.'
const DING = 0.1
const UNTIL_SOUND = { right: 650, wrong: 500 }
const AFTER_SKIP = 800
const RESET = 1000

/** The player's own language, in which a prompt is read. */
const promptVoice = (course: string): string => /^English-(\w\w)$/.exec(course)?.[1] ?? 'en-US'

/** The answer is spoken: it listens, judges what it hears, and goes on when the answer has been read aloud. */
export function SpokenAnswer({ host, question, pausedTime, resetVoice }: Props) {
  const { language, pause, isTraining, muteTts, playTtsAudio, attackSpeed = 0 } = host
  const { answer, answerSpanish, kind, obj, answerWord, objectToPush } = question
  const isNumbers = obj?.which === 'numbers'
  const isSentence = kind === 'sentence'
  const sleeps = Boolean(isTraining && host.sleepMode)
  const [results, setResults] = useState('')
  const [verdict, setVerdict] = useState<'right' | 'wrong' | 'skipped'>()
  const [isPrompted, setPrompted] = useState(!sleeps)
  const [isResetting, setResetting] = useState(false)
  const [count, setCount] = useState(0)
  const [showAnswer, setShowAnswer] = useState(false)
  const shown = useRef({ results: '', finished: false, stopWait: undefined as (() => void) | undefined }).current
  const { globalVolume } = useRemote()
  const owner = useOwner()
  const afterwards = useAfterwards()
  const voice = useVoice(host)

  const show = (text: string) => {
    shown.results = text
    setResults(text)
  }
  const stopWait = () => {
    shown.stopWait?.()
    shown.stopWait = undefined
  }

  const speakPrompt = () => {
    if (kind === 'grammar') return speak(replaceSpaces(answer, language), voice.defaultLanguage)
    const isList = obj?.which === 'commonWords' || obj?.which === 'verbs'
    return speak(isList ? onlyShowFirstTwo(answer) : answer, promptVoice(language))
  }

  /** Lets the answer be heard, and then asks the next question. */
  const goOn = (isRight: boolean) => {
    const delay = UNTIL_SOUND[isRight ? 'right' : 'wrong']
    const next = () => {
      if (!isRight && asksAgain(host)) resetVoice()
      else moveOn(host, afterwards, isRight ? { streak: 1 } : { wrong: true })
    }
    if (muteTts) afterwards.after(delay + 3 * attackSpeed, next)
    else if (playTtsAudio || findRecording(answerWord) !== undefined) {
      afterwards.after(delay, () => void sayAnswer({ word: answerWord, text: answerSpanish }, voice).then(next))
    } else {
      afterwards.after(delay, speakPrompt)
      afterwards.after((isRight ? 2 : 3) * attackSpeed, next)
    }
  }

  const end = (how: 'right' | 'wrong' | 'skipped') => {
    stopWait()
    shown.finished = true
    setVerdict(how)
  }
  const report = { english: answer, item: obj, record: objectToPush, globalVolume, byVoice: true }

  const correct = () => {
    end('right')
    const time = answerTime(objectToPush?.startTime ?? now(), now(), pausedTime())
    if (!isSentence) host.setCorrect?.(true)
    reportRight(host, report, { power: 1, xp: 1 }, time)
    host.addToArrayOfLoaded?.([findRecording(answerWord) ?? null])
    countAnswer(host, report, true, time)
    goOn(true)
  }

  const incorrect = (heard: string) => {
    end('wrong')
    reportWrong(host, report, heard, now(), asksAgain(host))
    countAnswer(host, report, false, false)
    host.confuseHero?.(true, answerSpanish, answer, heard, 'questions', undefined, question.sentenceMatches, obj?.grade ?? 0)
    if (!isTraining) host.setCurXp?.(-1)
    goOn(false)
  }

  const skipQuestion = () => {
    end('skipped')
    battleSounds.playDing(DING, globalVolume)
    host.setBattleQuestions?.('unmount')
    afterwards.after(AFTER_SKIP, () => afterwards.isCurrent() && host.setBattleQuestions?.())
  }

  const checkResults = (alternatives: string[]) => {
    if (shown.finished || !alternatives.length) return
    // What may be left out of a word is what a gap asks for.
    const preVerbsObj = kind === 'grammar' ? undefined : host.preVerbsObj
    const { pairs, apart, forms } = question
    const isRight = listenFor({
      answerSpanish,
      shown: obj?.shown,
      pairs,
      apart,
      forms,
      prompt: answer,
      kind,
      isNumbers,
      language,
      preVerbsObj,
    })
    const isSkipped = (alternative: string) => Boolean(isTraining) && isSkipWord(alternative)
    const decisive = alternatives.find(alternative => isSkipped(alternative) || isRight(alternative))
    if (decisive !== undefined) {
      if (isSkipped(decisive)) return skipQuestion()
      show(resultEditor(decisive, language, answerSpanish))
      return correct()
    }
    show(resultEditor(alternatives[0] ?? '', language))
    const wait = noMatchWait({ answerSpanish, answer, isSentence }, Platform.OS === 'ios')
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
    if (pause || shown.finished) return
    let isHeard = true
    if (sleeps && muteTts) afterwards.after(3 * attackSpeed, () => moveOn(host, afterwards))
    else if (sleeps) void speakPrompt().then(() => isHeard && setPrompted(true))
    return () => {
      isHeard = false
      if (sleeps) setPrompted(false)
      if (sleeps && !shown.finished) tts.stop()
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
  const hint = isSentence ? undefined : hintFor(count, obj?.which === 'verbs', language)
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
        {verdict || showAnswer ? (
          <Label verbatim size="word" weight={900} align="center" lines={2}>
            {shownAnswer(answerSpanish)}
          </Label>
        ) : hint !== undefined ? (
          <Label align="center" lines={2}>
            {hint}
          </Label>
        ) : (
          isTraining && <Button kind="pale" text="ANSWER" onPress={() => setShowAnswer(true)} />
        )}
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
