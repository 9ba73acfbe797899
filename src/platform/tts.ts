import * as Speech from 'expo-speech'
import { Linking, Platform } from 'react-native'

/** A voice of the device; `notInstalled` ones would have to be fetched first. */
type InstalledVoice = { language: string; notInstalled?: boolean }

/** Some browsers never answer when they have no voice. A phone always does, but its voice may take long to start. */
const VOICES_LIMIT = 2_000
/** A learner needs it a little slower than the voice's own pace. */
const RATE = 0.8
/** No voice takes longer for a text, with this much for each letter. */
const SPEAKING_LIMIT = 3_000
const LIMIT_PER_LETTER = 200

export const tts = {
  voices(): Promise<InstalledVoice[]> {
    return new Promise((resolve, reject) => {
      const limit = Platform.OS === 'web' ? setTimeout(() => resolve([]), VOICES_LIMIT) : undefined
      Speech.getAvailableVoicesAsync()
        .then(voices => voices.map(({ language }) => ({ language })))
        .then(resolve, reject)
        .finally(() => clearTimeout(limit))
    })
  },
  /** Reads a text aloud. The promise is kept when the voice has ended, failed or never said that it ended. */
  speak(text: string, language?: string, rate = RATE): Promise<void> {
    return new Promise(resolve => {
      const limit = setTimeout(resolve, SPEAKING_LIMIT + LIMIT_PER_LETTER * text.length)
      const ended = () => {
        clearTimeout(limit)
        resolve()
      }
      try {
        Speech.speak(text, { language, rate, onDone: ended, onStopped: ended, onError: ended })
      } catch {
        ended()
      }
    })
  },
  stop(): void {
    Speech.stop().catch(() => {})
  },
  /** In the browser voices come with the system; a phone can fetch them. */
  canInstall: Platform.OS !== 'web',
  install(): void {
    if (Platform.OS === 'android') Linking.sendIntent('android.speech.tts.engine.INSTALL_TTS_DATA').catch(() => {})
  },
}
