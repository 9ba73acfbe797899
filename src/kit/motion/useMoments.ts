import { useEffect, useRef, useState } from 'react'
import { useOwner } from '../../platform/owner'

/**
 * A timeline that starts when the component opens: `times` says after how many milliseconds each moment comes.
 * Gives the moments that have come; `onMoment` is told each.
 */
export function useMoments<Moment extends string>(
  times: Partial<Record<Moment, number>>,
  onMoment: (moment: Moment) => void,
): ReadonlySet<Moment> {
  const owner = useOwner()
  const [come, setCome] = useState<ReadonlySet<Moment>>(new Set())
  const start = useRef({ times, onMoment }).current
  start.onMoment = onMoment
  useEffect(() => {
    for (const [moment, time] of Object.entries(start.times) as [Moment, number][]) {
      owner.after(time, () => {
        setCome(before => new Set([...before, moment]))
        start.onMoment(moment)
      })
    }
  }, [owner, start])
  return come
}
