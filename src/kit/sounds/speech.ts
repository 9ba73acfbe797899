import { Platform } from 'react-native'
import { sounds } from '../../assets/sounds'
import { openEffect } from '../../platform/audio'
import { tts } from '../../platform/tts'
import type { AnswerSettings } from '../../questions/contract'
import { checkVoiceReplacements } from '../../questions/textForms'
import { spokenText } from '../../questions/written'
import { lookUp } from '../../rules/lookUp'

/** The voices of iOS read hyphens aloud. */
export const replaceDashes = <Value>(value: Value): Value | string =>
  Platform.OS === 'ios' && typeof value === 'string' ? value.replaceAll('-', ' ') : value

/** A long text may be read at the voice's own pace. */
const paceOf = (text: string, long: number): number | undefined => (text.length > 35 ? 1 : text.length > long ? 0.9 : undefined)

/** A text of the course as a voice gets it. */
export const forVoice = (text: string): string => String(replaceDashes(checkVoiceReplacements(spokenText(text))))

export const speak = (text: string, language?: string, long = 25): Promise<void> => tts.speak(forVoice(text), language, paceOf(text, long))

/** The item's own recording, if it has one among the game's sounds. */
export function findRecording(word: string | undefined): number | undefined {
  return word && word !== 'empty.mp3' ? lookUp<number>(sounds, word.replace(/\.mp3$/, '')) : undefined
}

type Said = {
  /** The name of the recording. */
  word?: string
  text: string
  /** From how many letters on a text is read faster. */
  long?: number
}
type Voice = Pick<AnswerSettings, 'playTtsAudio' | 'muteTts' | 'defaultLanguage' | 'usesOppositeLanguage'>

/** Lets an answer be heard: its recording, or else the voice that reads the study language. Ends when it has been heard. */
export async function sayAnswer({ word, text, long }: Said, voice: Voice): Promise<void> {
  if (voice.muteTts) return
  const recording = voice.usesOppositeLanguage ? undefined : findRecording(word)
  if (recording !== undefined) return new Promise(heard => openEffect(recording)(1, heard))
  if (voice.playTtsAudio && text.trim()) return speak(text, voice.defaultLanguage, long)
}
