import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo, useState } from 'react'

/** Beyond this only a word that would be cut becomes smaller. */
const LAST_SHARED = 2

const alone = { step: 0, shrinks: (_step: number): (() => void) | undefined => undefined }
const RowContext = createContext(alone)

/** What stands side by side is read as one: where one text has to shrink, its neighbours do as well. */
export function RowOfTexts({ children }: { children: ReactNode }) {
  const [steps, setSteps] = useState<readonly number[]>([])
  const [shrinks] = useState(() => (step: number) => {
    if (step === 0) return
    setSteps(all => [...all, step])
    return () => setSteps(all => all.filter((_, place) => place !== all.indexOf(step)))
  })
  const furthest = Math.min(LAST_SHARED, Math.max(0, ...steps))
  const row = useMemo(() => ({ step: furthest, shrinks }), [furthest, shrinks])
  return <RowContext value={row}>{children}</RowContext>
}

/** The step at which a text is drawn that alone would need only this one. */
export function useSharedStep(own: number): number {
  const { step, shrinks } = useContext(RowContext)
  useLayoutEffect(() => shrinks(own), [shrinks, own])
  return Math.max(own, step)
}
