import { ExpoSpeechRecognitionModule as device } from 'expo-speech-recognition'

/** What a listening microphone tells. */
export type Listener = {
  started: () => void
  /** What was understood so far, the best guess first. */
  heard: (alternatives: string[]) => void
  /** Listening is over, with the recogniser's word for what went wrong. */
  ended: (error?: string) => void
}

let stopTelling = () => {}

/** The device's only recogniser: whoever starts it takes it over. */
export const recognition = {
  isAvailable: async (): Promise<boolean> => device.isRecognitionAvailable(),

  /** Listens to one utterance in a language. Fails when the player or the device refuses. */
  async start(language: string, { started, heard, ended }: Listener): Promise<void> {
    recognition.release()
    let error: string | undefined
    const listeners = [
      device.addListener('start', started),
      device.addListener('result', ({ results }) => heard(results.map(({ transcript }) => transcript))),
      device.addListener('error', event => {
        error = event.error
      }),
      device.addListener('end', () => ended(error)),
    ]
    let told = true
    stopTelling = () => {
      told = false
      for (const listener of listeners) listener.remove()
    }
    const { granted } = await device.requestPermissionsAsync()
    if (!granted) throw new Error('The microphone is not allowed')
    if (told) device.start({ lang: language, interimResults: true, maxAlternatives: 5 })
  },

  /** Ends the utterance; its result still comes. */
  stop: (): void => device.stop(),

  /** Falls deaf at once and tells nothing more. */
  release(): void {
    stopTelling()
    stopTelling = () => {}
    device.abort()
  },
}
