import { useEffect, useState } from 'react'
import { useOwner } from '../../platform/owner'

const DURATION = 300
const steps: readonly [below: number, step: number][] = [
  [50, 1],
  [100, 2],
  [150, 3],
  [200, 4],
  [400, 7],
]

/** A number that counts up from 0 in 300 ms. It is a piece of text: put it into a `Label`. */
export function AnimateNum({ number }: { number?: number | null }) {
  const owner = useOwner()
  const [shown, setShown] = useState(0)
  useEffect(() => {
    setShown(0)
    if (!number) return
    const step = steps.find(([below]) => number < below)?.[1] ?? 12
    let count = 0
    const stop = owner.every(DURATION / (number / step), () => {
      count = Math.min(number, count + step)
      setShown(count)
      if (count >= number) stop()
    })
    return stop
  }, [number, owner])
  return number ? shown : number
}
