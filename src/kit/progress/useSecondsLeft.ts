import { useEffect, useRef, useState } from 'react'
import { useOwner } from '../../platform/owner'
import { now, SECOND } from '../../rules/clock'

const leftUntil = (end: number): number => Math.max(0, Math.round((end - now()) / SECOND)) || 0

/** Follows the clock instead of counting ticks: a phone that slept comes back to the right second. Two seconds after zero it ends, once for each time. */
export function useSecondsLeft(until: number, onEnd?: () => void): number {
  const owner = useOwner()
  const [left, setLeft] = useState(() => leftUntil(until))
  const end = useRef(onEnd)
  end.current = onEnd
  useEffect(() => {
    let shown = leftUntil(until)
    setLeft(shown)
    const stop = owner.every(SECOND, () => {
      if (shown === 0) {
        stop()
        wait = owner.after(SECOND, () => end.current?.())
        return
      }
      shown = leftUntil(until)
      setLeft(shown)
    })
    let wait = () => {}
    return () => {
      stop()
      wait()
    }
  }, [owner, until])
  return left
}
