import { useLayoutEffect, useRef } from 'react'
import type { AnswerSettings } from '../../questions/contract'
import { now } from '../../rules/clock'

/** How long this question has been paused in all. Of a pause that began before it appeared, only the rest counts. */
export function usePausedTime({ pause, pauseTime = 0 }: AnswerSettings): () => number {
  const seen = useRef({ pause, since: now(), total: 0 }).current
  useLayoutEffect(() => {
    if (pause && !seen.pause) seen.since = now()
    // The host tells the length of each pause when it ends.
    if (!pause && seen.pause) seen.total += Math.min(pauseTime, now() - seen.since)
    seen.pause = pause
  }, [pause, pauseTime, seen])
  return () => seen.total
}
