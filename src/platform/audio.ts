import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio'
import { Platform } from 'react-native'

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

/** A long sound that can be stopped, as a rule one that repeats without end. Its player is made when it is first heard and stays. */
export function openLoop(file: number, repeats = true): Sound {
  let player: AudioPlayer | undefined
  return {
    play: volume =>
      quiet(() => {
        player ??= createAudioPlayer(file)
        player.loop = repeats
        player.volume = heard(volume)
        player.play()
      }),
    setVolume: volume => player && quiet(() => Object.assign(player!, { volume: heard(volume) })),
    pause: () => quiet(() => player?.pause()),
    stop: () =>
      quiet(() => {
        player?.pause()
        return player?.seekTo(0)
      }),
    rewind: () => quiet(() => player?.seekTo(0)),
  }
}

/** A short sound. Each call has a player of its own, so that a second one doesn't cut the first. */
export function openEffect(file: number): (volume: number, ended?: () => void) => void {
  return (volume, ended) =>
    quiet(() => {
      const player = createAudioPlayer(file)
      player.volume = heard(volume)
      player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
        if (!didJustFinish) return
        player.remove()
        ended?.()
      })
      player.play()
    })
}
