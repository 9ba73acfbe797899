/*
 * Puts the parts of the phone together and hands the program outside a global `phone` to drive
 * them. It calls `start` first and `play` next, then `step` again and again, one timer for each
 * call. Requests go out as messages and come back through `answer`; `report` tells whether one is
 * still open and whether the player is done.
 */
import { installClock, next } from './clock'
import * as expo from './expo'
import { FileSystem } from './files'
import { fail, tell } from './host'
import { answer, ExpoFetchModule, waiting } from './network'
import { installNewerHermes } from './newerHermes'
import { notifications } from './notifications'
import { ExpoImage, pictureView } from './pictures'
import { play } from './player'
import { installReactNative } from './reactNative'
import { nativeRuntimeScheduler } from './scheduler'
import { ExpoAudio } from './sound'
import { ExpoSpeech } from './speech'
import { ExpoSpeechRecognition } from './speechRecognition'
import { ExpoSQLite } from './sqlite'
import { system as smallOnes } from './system'
import { nativeFabricUIManager } from './views'

declare const HermesInternal: {
  enablePromiseRejectionTracker(options: { allRejections: true; onUnhandled: (id: number, error: unknown) => void }): void
}

type Settings = { letters: Record<string, string>; system: 'android' | 'ios'; time: number }
let isOver = false

/** What the program around the engine calls, a line for each call. After each line the engine does what was promised. */
const phone = {
  // The newer language features, the clock and the toolkit are put in place here, before `play`
  // runs the game, which then finds only the replaced globals.
  start({ letters, system, time }: Settings) {
    installNewerHermes(letters)
    installClock(time)
    installReactNative(system)
    HermesInternal.enablePromiseRejectionTracker({ allRejections: true, onUnhandled: (_id, error) => fail('promise', error) })
    const modules = { ExpoAudio, ExpoSpeech, ExpoSpeechRecognition, ExpoSQLite, ExpoFetchModule, ExpoImage, FileSystem }
    Object.assign(globalThis, {
      nativeFabricUIManager,
      nativeRuntimeScheduler,
      expo: {
        ...expo,
        modules: { ...modules, ...notifications, ...smallOnes },
        getViewConfig: (module: string) => (module === 'ExpoImage' ? pictureView : null),
      },
    })
  },
  // Inside, `play` is the imported function, since a method's name is no variable. It comes back
  // at once; the player's waits end only as `step` runs their timers.
  play(name: string) {
    void play(name)
      .catch(error => fail('player', error))
      .then(() => {
        // Standing after `catch`, this is reached when the player fails, too.
        isOver = true
      })
  },
  /** Does what is due next. While the network is asked, time stands still. */
  step() {
    if (isOver) return
    try {
      // The clock has taken a one-time timer off its list before it runs here, so one that throws
      // is reported once and the next step goes on with others.
      next(waiting.size > 0)?.()
    } catch (error) {
      fail('timer', error)
    }
  },
  report: () => tell('report', { isOver, isWaiting: waiting.size > 0 }),
  answer,
}

Object.assign(globalThis, { phone })
