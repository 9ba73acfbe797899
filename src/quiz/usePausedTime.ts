import { useLayoutEffect, useRef } from 'react'
import type { AnswerSettings } from './contract'

/** How long this question has been paused in all. The host tells the length of each pause when it ends. */
export function usePausedTime({ pause, pauseTime = 0 }: AnswerSettings): () => number {
  const seen = useRef({ pause, pauseTime, total: pauseTime }).current
  useLayoutEffect(() => {
    const hasEnded = !pause && (Boolean(seen.pause) || pauseTime !== seen.pauseTime)
    if (hasEnded) seen.total += pauseTime
    Object.assign(seen, { pause, pauseTime })
  }, [pause, pauseTime, seen])
  return () => seen.total
}
