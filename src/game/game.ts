import { Animated, Dimensions } from 'react-native'
import { createLayout, type ScreenLayout } from '../kit/layout'
import { Owner } from '../platform/owner'
import { Remote } from '../platform/remote'
import type { ShowModal } from '../rules/modalProps'
import type { SetScreen } from '../rules/screenProps'
import type { AnsweredItem } from '../state/courseLists'
import { freshState } from '../state/freshState'
import { initialState, type State } from '../state/state'
import * as operations from './operations'
import type { UploadResult } from './operations/uploading'

type Operation = (game: Game, ...rest: never) => unknown
type Bound<Of> = Of extends (game: Game, ...rest: infer Rest) => infer Result ? (...rest: Rest) => Result : never
/** Their parameters depend on each other, by key: the type of the bare function can't tell. */
type ByKey = { showModal: ShowModal; setScreen: SetScreen }
export type Operations = {
  [Name in keyof typeof operations]: Name extends keyof ByKey ? ByKey[Name] : Bound<(typeof operations)[Name]>
}

/** What lies around a game and outlives it. */
export type Root = {
  remote: Remote
  /** Account settings on their way from the old game into a freshly created one. */
  dataToTransfer: Partial<State>
  /** Ends the game and starts a new one from what is saved. */
  unmountApp: () => Promise<void>
}

const noRoot = (): Root => ({ remote: new Remote(), dataToTransfer: {}, unmountApp: async () => {} })

/** The window without the edges that notches and round corners take. */
function usable({ horizontalPadding, verticalPadding }: State): { width: number; height: number } {
  const { width, height } = Dimensions.get('window')
  return { width: width - horizontalPadding, height: height - verticalPadding }
}

/** The game: its state, and every operation of `operations/` as a method. */
export interface Game extends Operations {}
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor attaches every operation that the interface names.
export class Game extends Owner {
  readonly state: Readonly<State>
  readonly layout: ScreenLayout
  /** Runs from 1 to 0 while one screen fades into the next. */
  readonly fade = new Animated.Value(1)
  nextSave?: Promise<boolean>
  /** The last save has failed: what was done about it. `stop` ends the pause before the next one. */
  unsaved?: { isTried: boolean; isTold: boolean; stop?: () => void }
  /** Until then something moves that the player watches, by `performance.now()`: a save waits for its end. */
  movesUntil = 0
  /** Ends the waiting of a save. */
  stopSavePause?: () => void
  /** Counts what was kept for a page that may be closed: a save that began before doesn't make it needless. */
  lastWords = 0
  /** What the device's store holds of the game. While it is being written that may be the new record or the one before. */
  stored: readonly (Partial<State> & { globalVolume?: number })[] = []
  /** The items that were answered since then: their statistics are changed in place, where a save sees no difference. */
  unsavedAnswers: AnsweredItem[] = []
  /** The saved game is being read or forgotten: nothing may be written over it. */
  sealed = false
  nextUpload?: Promise<UploadResult>
  /** Somebody who has left the game open is waited for. */
  stopWaitingForPlayer?: () => void
  /** A new day, week, month or season is being begun. */
  beginning?: Promise<void>
  /** The server is being asked for gifts. */
  takingGifts?: Promise<void>
  /** Gifts have come while the player was busy: ends their waiting. */
  stopGifts?: () => void
  /** The upload under way, or the last one. It never fails. */
  uploading?: Promise<void>
  /** Ends the pause between two uploads. */
  stopUploadPause?: () => void
  /** A server that had forgotten the player knows him again. */
  hasJoinedAgain = false
  /** By their times. Who was told of a failure tries again under the same one, after it may have been found and paid. */
  readonly paidPurchases = new Set<number>()
  /** The library's clock while it runs. */
  reading?: { seconds: number; ends: (() => void)[] }
  private watchers = new Set<() => void>()

  constructor(
    state?: Partial<State>,
    readonly root: Root = noRoot(),
  ) {
    super()
    this.state = { ...initialState(), ...state }
    this.layout = createLayout(() => usable(this.state))
    for (const [name, operation] of Object.entries<Operation>(operations)) {
      Object.assign(this, { [name]: (...rest: never) => operation(this, ...rest) })
    }
  }

  get remote(): Remote {
    return this.root.remote
  }

  /** Changes the state at once; the screens follow with the next draw, and then `done` runs. */
  update = (change: Partial<State>, done?: () => void): void => {
    if (this.ended) return
    this.write(change)
    for (const look of this.watchers) look()
    if (done) void this.reply(Promise.resolve()).then(done)
  }

  /** Starts what runs beside the screens as long as a game does. */
  follow = (): void => {
    this.followVoiceSwitch()
    this.followPeriods()
  }

  /** Another game takes the place of this one. Whatever the old one still waits for is dropped. */
  replace = (next: Partial<State>): void => {
    this.drop()
    this.nextUpload = undefined
    this.beginning = undefined
    this.takingGifts = undefined
    this.uploading = undefined
    this.unsaved = undefined
    this.unsavedAnswers = []
    this.reading = undefined
    this.update({ ...freshState(this.state), ...next })
    this.follow()
  }

  /** Changes the state without asking for a draw: the next reader and the next draw see it. */
  write = (change: Partial<State>): void => {
    if (!this.ended) Object.assign(this.state, change)
  }

  /** The setter of the screens: one field or a record of fields, saved if `save` says so. */
  setCustom: SetCustom = (change: keyof State | Partial<State>, value?: unknown, save?: unknown, done?: () => void) => {
    this.update(typeof change === 'string' ? { [change]: value } : change, done)
    if (save) this.saveGame()
  }

  /** Tells `look` about every update. Returns a function that ends this. */
  watch = (look: () => void): (() => void) => {
    this.watchers.add(look)
    return () => void this.watchers.delete(look)
  }
}

export type SetCustom = {
  <Name extends keyof State>(name: Name, value: State[Name], save?: 'saveGame' | false | null, done?: () => void): void
  (change: Partial<State>, value?: null, save?: 'saveGame' | false | null, done?: () => void): void
}
