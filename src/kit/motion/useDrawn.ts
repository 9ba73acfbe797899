import { startTransition, useEffect, useState } from 'react'

/**
 * False in the first picture of a component. What can wait follows right after it, in pieces between which the screen answers
 * touches.
 */
export function useDrawn(): boolean {
  const [isDrawn, setDrawn] = useState(false)
  useEffect(() => startTransition(() => setDrawn(true)), [])
  return isDrawn
}
