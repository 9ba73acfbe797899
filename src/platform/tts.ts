import * as Speech from 'expo-speech'
import { Linking, Platform } from 'react-native'

/** A voice of the device; `notInstalled` ones would have to be fetched first. */
export type InstalledVoice = { language: string; notInstalled?: boolean }

/** Some browsers never answer when they have no voice. */
const VOICES_LIMIT = 2_000

export const tts = {
  voices(): Promise<InstalledVoice[]> {
    const limit = new Promise<InstalledVoice[]>(resolve => setTimeout(() => resolve([]), VOICES_LIMIT))
    return Promise.race([limit, Speech.getAvailableVoicesAsync().then(voices => voices.map(({ language }) => ({ language })))])
  },
  /** In the browser voices come with the system; a phone can fetch them. */
  canInstall: Platform.OS !== 'web',
  install(): void {
    if (Platform.OS === 'android') Linking.sendIntent('android.speech.tts.engine.INSTALL_TTS_DATA').catch(() => {})
  },
}
