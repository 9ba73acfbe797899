import { Asset } from 'expo-asset'
import type { Sound } from './audio'

export const isIos = false

/** Only Safari has it. */
const { audioSession } = navigator as { audioSession?: { type: 'playback' | 'play-and-record' } }

/** The silent switch of an iPhone would mute the game. Other browsers see to it themselves. */
export const setAudioMode = (listens: boolean): void => {
  if (audioSession) audioSession.type = listens ? 'play-and-record' : 'playback'
}
setAudioMode(false)

/**
 * The browser lets a page sound only after the player's first touch. Until then there is no context: music that was
 * started waits for it at its first note, and effects are dropped.
 */
let context: AudioContext | undefined
const waiting = new Set<() => void>()

async function touch() {
  context ??= new AudioContext()
  if (context.state !== 'running') await context.resume()
  for (const start of waiting) start()
}

if (typeof AudioContext !== 'undefined') {
  // Caught before the page's own listeners, which may stop the event. A finger counts as a touch only when it lifts: some browsers
  // mean its last two events by that.
  for (const event of ['pointerdown', 'pointerup', 'touchend', 'click', 'keydown'])
    window.addEventListener(event, () => void touch().catch(() => {}), true)
}

/** An iPhone lets the voice speak by itself only after it has spoken within a press. */
const openVoice = () => speechSynthesis.speak(Object.assign(new SpeechSynthesisUtterance(' '), { volume: 0 }))
if (audioSession) window.addEventListener('click', openVoice, { capture: true, once: true })

const address = (file: number) => Asset.fromModule(file).uri

/** A long sound, which the browser streams. Its volume goes through the context: some phones ignore the element's own. */
export function openLoop(file: number, repeats = true): Sound {
  let sound: { element: HTMLAudioElement; gain: GainNode } | undefined
  let wanted = false
  let volume = 0
  const make = (context: AudioContext) => {
    const element = new Audio(address(file))
    element.loop = repeats
    const gain = context.createGain()
    context.createMediaElementSource(element).connect(gain).connect(context.destination)
    return { element, gain }
  }
  const start = () => {
    if (!context) return void waiting.add(start)
    waiting.delete(start)
    sound ??= make(context)
    sound.gain.gain.value = volume
    sound.element.play().catch(() => wanted && waiting.add(start))
  }
  const pause = () => {
    wanted = false
    waiting.delete(start)
    sound?.element.pause()
  }
  const rewind = () => void (sound && Object.assign(sound.element, { currentTime: 0 }))
  const setVolume = (next: number) => {
    volume = next
    if (sound) sound.gain.gain.value = next
  }
  return {
    play(volume) {
      setVolume(volume)
      wanted = true
      start()
    },
    setVolume,
    pause,
    stop() {
      pause()
      rewind()
    },
    rewind,
  }
}

/** A short sound, decoded once. Calls overlap without cutting one another. */
export function openEffect(file: number): (volume: number, ended?: () => void) => void {
  let decoded: Promise<AudioBuffer> | undefined
  const load = async (context: AudioContext) => {
    const reply = await fetch(address(file))
    return context.decodeAudioData(await reply.arrayBuffer())
  }
  return (volume, ended) => {
    const open = context
    if (!open) return ended?.()
    decoded ??= load(open)
    decoded.then(
      buffer => {
        const source = open.createBufferSource()
        const gain = open.createGain()
        source.buffer = buffer
        gain.gain.value = volume
        source.connect(gain).connect(open.destination)
        source.onended = () => ended?.()
        source.start()
      },
      () => {
        decoded = undefined
        ended?.()
      },
    )
  }
}
