import { useCallback, useRef } from 'react'

/** The same function for as long as the component lives. It does what was last given: who is handed it needn't be drawn anew for that. */
export function useLatest<Given extends unknown[], Answer>(act: (...given: Given) => Answer): (...given: Given) => Answer {
  const latest = useRef(act)
  latest.current = act
  return useCallback((...given) => latest.current(...given), [])
}
