import { type AudioPlayer, type AudioStatus, createAudioPlayer, setAudioModeAsync } from 'expo-audio'
import { AppState, Platform } from 'react-native'

export type Sound = {
  /** Plays from the start, or goes on where a loop was paused. Beside `volume` nothing changes a sound that is heard. */
  play(volume: number): void
  setVolume(volume: number): void
  pause(): void
  /** Falls silent; the next `play` begins at the start. */
  stop(): void
  rewind(): void
}

/** Whether loops have the volumes of this system. */
export const isIos = Platform.OS === 'ios'

const quiet = (work: () => unknown) => {
  try {
    const result = work()
    if (result instanceof Promise) result.catch(() => {})
  } catch {
    // A sound that can't be had stays silent.
  }
}
/** The game is heard beside other programs and with the silent switch on. `listens`: the microphone is needed as well. */
export const setAudioMode = (listens: boolean): void =>
  quiet(() => setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'mixWithOthers', allowsRecording: listens }))

const heard = (volume: number) => Math.min(1, Math.max(0, volume))

/** Makes a player that tells when it has come to its end or can't play. */
function openPlayer(file: number, ended: (failed: boolean) => void): AudioPlayer {
  // The end of a sound would otherwise deafen an iPhone that listens to the player.
  const player = createAudioPlayer(file, { keepAudioSessionActive: true })
  player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
    if (didJustFinish || error) ended(Boolean(error))
  })
  return player
}

/** A phone has a few dozen players for all programs. One that is only forgotten stays taken. */
function free(player: AudioPlayer) {
  player.removeAllListeners('playbackStatusUpdate')
  player.remove()
  player.release()
}

/** Whoever pulls the headphones out isn't startled, and hears the music again before missing it. */
const SILENCE = 1_000

/** A long sound that can be stopped, as a rule one that repeats without end: then its player stays from the first time on. */
export function openLoop(file: number, repeats = true): Sound {
  let player: AudioPlayer | undefined
  let isWanted = false
  const close = () => {
    const last = player
    player = undefined
    if (last) quiet(() => free(last))
  }
  const pause = () => {
    isWanted = false
    quiet(() => player?.pause())
  }
  /** iPhones silence every player when headphones are pulled out, and at the next return to the game start also those that were stopped since. */
  const correct = ({ playing, timeControlStatus }: AudioStatus) => {
    if (playing && !isWanted) pause()
    if (timeControlStatus !== 'paused' || !isWanted) return
    setTimeout(() => isWanted && AppState.currentState === 'active' && quiet(() => player?.play()), SILENCE)
  }
  const open = () => {
    const opened = openPlayer(file, failed => (failed || !repeats) && close())
    if (isIos) opened.addListener('playbackStatusUpdate', correct)
    return opened
  }
  return {
    play: volume =>
      quiet(() => {
        isWanted = true
        player ??= open()
        player.loop = repeats
        player.volume = heard(volume)
        player.play()
      }),
    setVolume: volume => player && quiet(() => Object.assign(player!, { volume: heard(volume) })),
    pause,
    stop() {
      pause()
      if (repeats) quiet(() => player?.seekTo(0))
      else close()
    },
    rewind: () => quiet(() => player?.seekTo(0)),
  }
}

type Effect = { player?: AudioPlayer; ended?: () => void }
/** The effects heard last keep their players, the latest at the end: those of a battle come again all the time. */
const effects = new Map<number, Effect>()
const KEPT = 12

function tellEnd(effect: Effect) {
  const { ended } = effect
  effect.ended = undefined
  ended?.()
}

function drop(file: number, effect: Effect) {
  if (effects.get(file) !== effect) return
  effects.delete(file)
  quiet(() => effect.player && free(effect.player))
  tellEnd(effect)
}

/** A short sound. While it is heard, a second call begins it anew. */
export function openEffect(file: number): (volume: number, ended?: () => void) => void {
  return (volume, ended) => {
    const effect = effects.get(file) ?? {}
    tellEnd(effect)
    effect.ended = ended
    effects.delete(file)
    effects.set(file, effect)
    const start = async () => {
      // At its end a player must be back at the start before it plays again.
      if (effect.player) await effect.player.seekTo(0)
      else effect.player = openPlayer(file, failed => (failed ? drop(file, effect) : tellEnd(effect)))
      effect.player.volume = heard(volume)
      effect.player.play()
    }
    start().catch(() => drop(file, effect))
    for (const [oldest, other] of effects) if (effects.size > KEPT) drop(oldest, other)
  }
}
