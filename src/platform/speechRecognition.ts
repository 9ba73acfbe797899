import { ExpoSpeechRecognitionModule as device, type ExpoSpeechRecognitionOptions } from 'expo-speech-recognition'
import { Platform } from 'react-native'

/** What a listening microphone tells. */
export type Listener = {
  started: () => void
  /** What was understood so far, the best guess first. */
  heard: (alternatives: string[]) => void
  /** Listening is over, with the recogniser's word for what went wrong. */
  ended: (error?: string) => void
}

/** No device takes longer to end what was broken off. */
const ENDING_LIMIT = 1_000

/** While it listens, an iPhone goes on with other programs' music, and with the game's own as loud as before. */
const besideMusic = {
  category: 'playAndRecord',
  categoryOptions: ['defaultToSpeaker', 'allowBluetooth', 'mixWithOthers'],
  mode: 'default',
} satisfies ExpoSpeechRecognitionOptions['iosCategory']

/**
 * Android beeps whenever its recogniser opens and closes the microphone. From version 13 on the game can hand over the sound by itself:
 * nothing beeps, and it listens until it is stopped.
 */
const staysOpen = () => !isRefused && Platform.OS === 'android' && Number(Platform.Version) >= 33
/** Not every recogniser takes its sound from a program. */
let isRefused = false
/** The words with which one may refuse it. */
const refusals: readonly string[] = ['audio-capture', 'client', 'unknown']

let stopTelling = () => {}
let running = false
/** Kept when the device has ended what was broken off: it says so late, and the next listener would take that for its own end. */
let ending = Promise.resolve()

/** The device's only recogniser: whoever starts it takes it over. */
export const recognition = {
  isAvailable: async (): Promise<boolean> => device.isRecognitionAvailable(),

  /** Listens in a language to one utterance, or until it is released. Fails when the player or the device refuses. */
  async start(language: string, { started, heard, ended }: Listener): Promise<void> {
    recognition.release()
    let wanted = true
    stopTelling = () => {
      wanted = false
    }
    const { granted } = await device.requestPermissionsAsync()
    if (!granted) throw new Error('The microphone is not allowed')
    await ending
    if (!wanted) return
    let error: string | undefined
    const listeners = [
      device.addListener('start', started),
      device.addListener('result', ({ results }) => heard(results.map(({ transcript }) => transcript))),
      device.addListener('error', event => {
        error = event.error
        if (!staysOpen() || !refusals.includes(event.error)) return
        // The next try leaves the microphone to the device.
        isRefused = true
        error = 'client'
      }),
      device.addListener('end', () => {
        running = false
        ended(error)
      }),
    ]
    stopTelling = () => {
      for (const listener of listeners) listener.remove()
    }
    running = true
    device.start({ lang: language, interimResults: true, maxAlternatives: 5, continuous: staysOpen(), iosCategory: besideMusic })
  },

  /** Ends the utterance; its result still comes. */
  stop: (): void => device.stop(),

  /** Falls deaf at once and tells nothing more. */
  release(): void {
    stopTelling()
    stopTelling = () => {}
    if (!running) return
    running = false
    ending = new Promise(resolve => {
      const done = () => {
        clearTimeout(limit)
        listener.remove()
        resolve()
      }
      const limit = setTimeout(done, ENDING_LIMIT)
      const listener = device.addListener('end', done)
    })
    device.abort()
  },
}
