import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Platform } from 'react-native'
import { useOwner } from '../../platform/owner'
import { presence } from '../../platform/presence'
import { recognition } from '../../platform/speechRecognition'
import { now } from '../../rules/clock'

type Hearing = {
  /** The language to listen for. */
  language: string
  active: boolean
  onHeard: (alternatives: string[]) => void
  /** There is no recogniser, it doesn't work, or `isForbidden`: the microphone isn't allowed. */
  onDeaf: (isForbidden: boolean) => void
  /** The phone needs the microphone itself, for a call. */
  onInterrupted: () => void
}

/** Asking again doesn't help against these. */
const FORBIDDEN = 'not-allowed'
const refusals: readonly unknown[] = [FORBIDDEN, 'service-not-allowed', 'language-not-supported']
/** An iPhone says the same for as long as somebody calls. */
const isRefusal = (error?: string) => refusals.includes(error) || (error === 'audio-capture' && Platform.OS !== 'ios')
/** Nobody has spoken: that is no failure, unless it comes at once. */
const silences: readonly unknown[] = [undefined, 'no-speech', 'speech-timeout', 'aborted']
const SHORTEST_SILENCE = 1000
const MOST_FAILURES = 4
const REST = 250

/** Keeps the microphone open while `active`: recognisers stop after each utterance and each silence. */
export function useHearing({ language, active, onHeard, onDeaf, onInterrupted }: Hearing) {
  const owner = useOwner()
  const [started, setStarted] = useState(false)
  const [attempt, setAttempt] = useState(0)
  const failures = useRef(0)
  const tell = useRef({ onHeard, onDeaf, onInterrupted })
  useLayoutEffect(() => {
    tell.current = { onHeard, onDeaf, onInterrupted }
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: every attempt opens the microphone anew.
  useEffect(() => {
    if (!active) return
    let open = true
    let stopRest = () => {}
    const openedAt = now()
    const ended = (error?: string) => {
      if (!open) return
      open = false
      setStarted(false)
      const isQuiet = silences.includes(error) && now() - openedAt >= SHORTEST_SILENCE
      failures.current = isQuiet ? 0 : failures.current + 1
      if (error === 'interrupted') tell.current.onInterrupted()
      if (isRefusal(error) || failures.current >= MOST_FAILURES) tell.current.onDeaf(error === FORBIDDEN)
      else stopRest = owner.after(REST * (failures.current + 1), () => setAttempt(last => last + 1))
    }
    const heard = (alternatives: string[]) => {
      if (!open) return
      failures.current = -1
      presence.note()
      tell.current.onHeard(alternatives)
    }
    const listen = async () => {
      if (!(await recognition.isAvailable())) return ended('service-not-allowed')
      if (open) await recognition.start(language, { started: () => open && setStarted(true), heard, ended })
    }
    listen().catch(() => ended(FORBIDDEN))
    return () => {
      open = false
      stopRest()
      setStarted(false)
      recognition.release()
    }
  }, [active, attempt, language, owner])

  return { started, restart: useCallback(() => setAttempt(last => last + 1), []) }
}
