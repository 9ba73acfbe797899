import { Asset } from 'expo-asset'
import type { Sound } from './audio'
import { whenIdle } from './whenIdle'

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
/** Short sounds are fetched while nothing else is to be done: the first answer rings as promptly as the hundredth. */
const fetchAhead: ((context: AudioContext) => Promise<unknown>)[] = []
/** What the first touch opens comes first. */
const UNTIL_FETCHED = 1_000
let isFetching = false

/** One after the other: each takes a moment. */
function fetchNext(context: AudioContext): void {
  const fetch = fetchAhead.shift()
  if (fetch) whenIdle(() => void fetch(context).finally(() => fetchNext(context)))
}

async function touch() {
  context ??= new AudioContext()
  // The next sound comes without delay where sounds are heard, and a game that is muted sleeps on.
  if (!isAsleep || wasHeard) await wake(context)
  for (const start of waiting) start()
  if (isFetching) return
  isFetching = true
  setTimeout(fetchNext, UNTIL_FETCHED, context)
}

/** So long after the last sound the loudspeaker is closed: open, it takes power in silence too. */
const SILENCE = 5_000
/** How many sounds are heard. */
let heard = 0
/** Since the loudspeaker was opened. */
let wasHeard = true
let isAsleep = true
let timer: ReturnType<typeof setTimeout> | undefined

/** Whatever begins after this is heard from its first moment on. */
async function wake(context: AudioContext): Promise<void> {
  if (!isAsleep && context.state === 'running') return
  isAsleep = false
  wasHeard = heard > 0
  sleepSoon(context)
  await context.resume()
}

function sleepSoon(context: AudioContext): void {
  clearTimeout(timer)
  if (heard) return
  timer = setTimeout(() => {
    isAsleep = true
    context.suspend().catch(() => {})
  }, SILENCE)
}

/** Keeps the loudspeaker open until the given function is called. */
function open(context: AudioContext): { ready: Promise<void>; close: () => void } {
  heard++
  wasHeard = true
  clearTimeout(timer)
  let isOpen = true
  return {
    ready: wake(context),
    close() {
      if (!isOpen) return
      isOpen = false
      heard--
      sleepSoon(context)
    },
  }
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

/**
 * A long sound, which the browser streams. Its volume goes through the context: some phones ignore the element's own. While the page is
 * out of sight it rests, as on phones, and then goes on.
 */
export function openLoop(file: number, repeats = true): Sound {
  let sound: { element: HTMLAudioElement; gain: GainNode } | undefined
  let speaker: ReturnType<typeof open> | undefined
  let wanted = false
  let volume = 0
  const make = (context: AudioContext) => {
    const element = new Audio(address(file))
    element.loop = repeats
    element.onended = pause
    document.addEventListener('visibilitychange', () => {
      if (!wanted) return
      if (document.hidden) rest()
      else void start()
    })
    const gain = context.createGain()
    context.createMediaElementSource(element).connect(gain).connect(context.destination)
    return { element, gain }
  }
  const start = async () => {
    if (!context) return void waiting.add(start)
    waiting.delete(start)
    sound ??= make(context)
    sound.gain.gain.value = volume
    if (document.hidden) return
    speaker?.close()
    speaker = open(context)
    try {
      await speaker.ready
      if (wanted && !document.hidden) await sound.element.play()
    } catch {
      if (wanted) waiting.add(start)
    }
  }
  const rest = () => {
    sound?.element.pause()
    speaker?.close()
  }
  const pause = () => {
    wanted = false
    waiting.delete(start)
    rest()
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
      void start()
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
  const play = async (context: AudioContext, ready: Promise<void>, volume: number, ended: () => void) => {
    decoded ??= load(context)
    const buffer = await decoded.catch(error => {
      decoded = undefined
      throw error
    })
    await ready
    const source = context.createBufferSource()
    const gain = context.createGain()
    source.buffer = buffer
    gain.gain.value = volume
    source.connect(gain).connect(context.destination)
    source.onended = ended
    source.start()
  }
  fetchAhead.push(context => {
    decoded ??= load(context)
    return decoded.catch(() => {
      decoded = undefined
    })
  })
  return (volume, ended) => {
    if (!context) return ended?.()
    const { ready, close } = open(context)
    const end = () => {
      close()
      ended?.()
    }
    play(context, ready, volume, end).catch(end)
  }
}
