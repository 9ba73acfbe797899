import { useRef, useState } from 'react'
import { battleSounds } from '../../kit'
import { findRecording, sayAnswer, speak } from '../../kit/sounds/speech'
import { useRemote } from '../../platform/remote'
import { answerTime } from '../../questions/answerTime'
import type { ModeProps } from '../../questions/contract'
import { onlyShowFirstTwo, replaceSpaces } from '../../questions/textForms'
import type { AnswerRecord } from '../../rules/battles/battleRecords'
import { now } from '../../rules/clock'
import type { WordRecord } from '../../rules/course/courseRecords'
import { asksAgain, countAnswer, moveOn, reportRight, reportWrong } from './reports'
import { useAfterwards } from './useAfterwards'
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
export type Asked = {
  host: ModeProps
  question: SpokenQuestion
  /** What the question has spent paused, also before it was answered by voice. */
  pausedTime: () => number
}

export const DING = 0.1
const UNTIL_SOUND = { right: 650, wrong: 500 }
const AFTER_SKIP = 800

/** The player's own language, in which a prompt is read. */
const promptVoice = (course: string): string => /^English-(\w\w)$/.exec(course)?.[1] ?? 'en-US'

/** What follows a spoken answer: the battle learns of it, the answer is read aloud, and the next question comes. */
export function useSpokenVerdict({ host, question, pausedTime }: Asked, askAgain: () => void) {
  const { language, isTraining, muteTts, playTtsAudio, attackSpeed = 0 } = host
  const { answer, answerSpanish, kind, obj, answerWord, objectToPush } = question
  const [verdict, setVerdict] = useState<'right' | 'wrong' | 'skipped'>()
  // What is heard before the next draw must see it, too.
  const isOver = useRef(false)
  const { globalVolume } = useRemote()
  const afterwards = useAfterwards()
  const voice = useVoice(host)
  const report = { english: answer, item: obj, record: objectToPush, globalVolume, byVoice: true }

  const speakPrompt = () => {
    if (kind === 'grammar') return speak(replaceSpaces(answer, language), voice.defaultLanguage)
    const isList = obj?.which === 'commonWords' || obj?.which === 'verbs'
    return speak(isList ? onlyShowFirstTwo(answer) : answer, promptVoice(language))
  }

  /** Lets the answer be heard, and then asks the next question. */
  const goOn = (isRight: boolean) => {
    const delay = UNTIL_SOUND[isRight ? 'right' : 'wrong']
    const next = () => {
      if (!isRight && asksAgain(host)) askAgain()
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
    isOver.current = true
    setVerdict(how)
  }

  const correct = () => {
    end('right')
    const time = answerTime(objectToPush?.startTime ?? now(), now(), pausedTime())
    if (kind !== 'sentence') host.setCorrect?.(true)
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

  const skip = () => {
    end('skipped')
    battleSounds.playDing(DING, globalVolume)
    host.setBattleQuestions?.('unmount')
    afterwards.after(AFTER_SKIP, () => afterwards.isCurrent() && host.setBattleQuestions?.())
  }

  return { verdict, isOver, correct, incorrect, skip, speakPrompt }
}
