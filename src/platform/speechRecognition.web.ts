/*
 * Listens through the browser's own speech recognition for one listener at a time. `start` lets go
 * of the earlier recogniser, makes a new one and keeps it in `running`, on which `stop` and
 * `release` then act.
 */
import type { Listener } from './speechRecognition'

export type { Listener } from './speechRecognition'

type Guess = { transcript: string }
type Recogniser = {
  lang: string
  interimResults: boolean
  maxAlternatives: number
  onstart: (() => void) | null
  onresult: ((event: { resultIndex: number; results: ArrayLike<ArrayLike<Guess>> }) => void) | null
  onerror: ((event: { error: string }) => void) | null
  onend: (() => void) | null
  start(): void
  stop(): void
  abort(): void
}
type Browser = { SpeechRecognition?: new () => Recogniser; webkitSpeechRecognition?: new () => Recogniser }

/** Some browsers still have it under its old name, and some not at all. */
const recogniserOf = ({ SpeechRecognition, webkitSpeechRecognition }: Browser) => SpeechRecognition ?? webkitSpeechRecognition

let running: Recogniser | undefined

export const recognition = {
  isAvailable: async (): Promise<boolean> => recogniserOf(window as Browser) !== undefined,

  async start(language: string, { started, heard, ended }: Listener): Promise<void> {
    recognition.release()
    const Recognition = recogniserOf(window as Browser)
    if (!Recognition) throw new Error('This browser has no speech recognition')
    const recogniser = new Recognition()
    // Kept until `onend`, so that the listener hears of an error once, together with the end.
    let error: string | undefined
    Object.assign(recogniser, { lang: language, interimResults: true, maxAlternatives: 5 })
    recogniser.onstart = started
    // Passes on only the result at `resultIndex`, with all its alternatives; if there is none, the
    // list is empty.
    recogniser.onresult = ({ results, resultIndex }) => heard(Array.from(results[resultIndex] ?? [], ({ transcript }) => transcript))
    recogniser.onerror = event => {
      error = event.error
    }
    recogniser.onend = () => ended(error)
    running = recogniser
    recogniser.start()
  },

  // Leaves the handlers in place, so a last result and the end still reach the listener.
  stop: (): void => running?.stop(),

  release(): void {
    if (!running) return
    // The handlers go before the abort, or its late error and end would still reach a listener
    // that has been let go.
    Object.assign(running, { onstart: null, onresult: null, onerror: null, onend: null })
    running.abort()
    running = undefined
  },
}
