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

/** The voices that were found, by their language and country. */
const found = new Map<string, string>()

/**
 * Android's module takes only the language from a code like "pt-BR" and leaves the country to the system, but a voice as it is. The one
 * that the player has chosen in the settings is named after its language; those that need no network end in "local".
 */
async function findVoice(code: string): Promise<string | undefined> {
  const known = found.get(code)
  if (known) return known
  const voices = await Speech.getAvailableVoicesAsync()
  const names = voices.filter(({ language }) => language === code).map(({ identifier }) => identifier)
  const best = ['-language', '-local', ''].flatMap(ending => names.filter(name => name.endsWith(ending)))[0]
  if (best) found.set(code, best)
  return best
}

/** Counts the times at which everything was to be silent. */
let silences = 0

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
      const say = (voice?: string) => {
        try {
          Speech.speak(text, { language, voice, rate, onDone: ended, onStopped: ended, onError: ended })
        } catch {
          ended()
        }
      }
      if (Platform.OS !== 'android' || !language?.includes('-')) return say()
      const before = silences
      void findVoice(language)
        .catch(() => undefined)
        .then(voice => (before === silences ? say(voice) : ended()))
    })
  },
  stop(): void {
    silences++
    Speech.stop().catch(() => {})
  },
  /** In the browser voices come with the system; a phone can fetch them. */
  canInstall: Platform.OS !== 'web',
  install(): void {
    if (Platform.OS === 'android') Linking.sendIntent('android.speech.tts.engine.INSTALL_TTS_DATA').catch(() => {})
  },
}
