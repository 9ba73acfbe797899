import { later, now } from './clock'
import { EventEmitter, NativeModule, SharedObject } from './expo'
import { fail } from './host'

/** Android has decoders for about so many players of all programs. */
const DECODERS = 40
/** Seconds that each sound lasts. */
const DURATION = 0.8

type Source = { uri?: string } | null

/** Every player that nobody has released. */
const players = new Set<AudioPlayer>()
/** Players that the game no longer knows: it has given them back only halfway, or plays the same sound with another one. */
export const leftOver = (): string[] => {
  const kept = new Set<unknown>()
  return [...players].flatMap(({ source, isRemoved }) => {
    const isKnown = !isRemoved && !kept.has(source?.uri)
    kept.add(source?.uri)
    return isKnown ? [] : [String(source?.uri)]
  })
}
let played = 0
export const soundsPlayed = () => played

class AudioPlayer extends SharedObject {
  isRemoved = false
  private sets = { loop: false, volume: 1 }
  private position = 0
  private stop?: () => void

  constructor(readonly source: Source) {
    super()
    players.add(this)
  }
  private get alive(): true {
    if (this.released) throw new Error(`The player of ${this.source?.uri} was released`)
    return true
  }
  private tell(change: object): void {
    this.emit('playbackStatusUpdate', { didJustFinish: false, error: null, playing: this.playing, ...change })
  }

  get playing(): boolean {
    return this.alive && this.stop !== undefined
  }
  get loop(): boolean {
    return this.alive && this.sets.loop
  }
  set loop(loop: boolean) {
    if (this.alive) this.sets.loop = loop
  }
  get volume(): number {
    return this.alive && this.sets.volume
  }
  set volume(volume: number) {
    if (!(volume >= 0 && volume <= 1)) throw new Error(`There is no volume ${volume}`)
    if (this.alive) this.sets.volume = volume
  }

  /** At its end a player stays there, and playing it again is its end at once. */
  play(): void {
    if (this.playing) return
    if (players.size > DECODERS) {
      fail('sound', new Error(`${players.size} players are open`))
      return void later(10, () => this.tell({ error: 'Decoder init failed' }))
    }
    played++
    const begun = now() - this.position * 1_000
    const end = later(DURATION * 1_000 - this.position * 1_000, () => {
      this.stop = undefined
      this.position = this.loop ? 0 : DURATION
      if (this.loop) this.play()
      else this.tell({ didJustFinish: true })
    })
    this.stop = () => {
      end()
      this.position = (now() - begun) / 1_000
    }
  }
  pause(): void {
    if (this.playing) this.stop?.()
    this.stop = undefined
  }
  async seekTo(seconds: number): Promise<void> {
    const goesOn = this.playing
    this.pause()
    this.position = seconds
    if (goesOn) this.play()
  }
  replace(): void {}
  setPlaybackRate(): void {}

  /** Only takes it off the module's list: the decoder stays taken. */
  remove(): void {
    this.pause()
    this.isRemoved = true
  }
  override release(): void {
    if (this.released) return
    this.stop?.()
    players.delete(this)
    super.release()
  }
}

class AudioRecorder extends EventEmitter {
  prepareToRecordAsync(): void {}
}

export const ExpoAudio = new NativeModule({
  AudioPlayer,
  AudioRecorder,
  setAudioModeAsync: async () => {},
})
