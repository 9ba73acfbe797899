/*
 * Acts out the speech recogniser with events on the device's clock. speak sets the function that
 * answers for the player; start schedules the start event and, 400 ms in, asks that function what
 * was heard. stops holds the cancel functions of these events, so that a new start or an abort can
 * call off what is still to come.
 */
import { later } from './clock'
import { NativeModule } from './expo'

/** What the player says, as soon as the microphone listens. */
let say: (() => string | undefined) | undefined
export const speak = (answer: typeof say): void => {
  say = answer
}

let stops: (() => void)[] = []
const hush = () => {
  for (const stop of stops) stop()
  stops = []
}
const after = (delay: number, name: string, event = {}) => stops.push(later(delay, () => ExpoSpeechRecognition.emit(name, event)))

export const ExpoSpeechRecognition = new NativeModule({
  isRecognitionAvailable: () => true,
  requestPermissionsAsync: async () => ({ granted: true, status: 'granted', canAskAgain: true, expires: 'never' }),
  start({ lang, continuous }: { lang: string; continuous?: boolean }) {
    hush()
    after(50, 'start')
    stops.push(
      later(400, () => {
        // With an answer, the interim result comes at 400 ms, the final one at 500 and the end at
        // 2,500. Without one, no-speech comes at 2,400 and the end at 2,500, even in continuous
        // mode.
        const transcript = say?.()
        if (transcript === undefined) {
          after(2_000, 'error', { error: 'no-speech', message: 'No speech was heard.' })
        } else {
          const results = [{ transcript, confidence: 0.9, segments: [] }]
          ExpoSpeechRecognition.emit('result', { isFinal: false, results })
          after(100, 'result', { isFinal: true, results })
          // It would go on until somebody stops it.
          if (continuous) return
        }
        after(2_100, 'end')
      }),
    )
    if (!/^[a-z]{2,3}-/.test(lang)) throw new Error(`The recogniser knows no language ${lang}`)
  },
  stop: () => after(20, 'end'),
  /** Also when nothing was started. */
  abort() {
    hush()
    later(10, () => {
      ExpoSpeechRecognition.emit('error', { error: 'aborted', message: 'Speech recognition aborted.' })
      ExpoSpeechRecognition.emit('end', {})
    })
  },
})
