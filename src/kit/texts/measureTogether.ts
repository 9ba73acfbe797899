import { flushSync } from 'react-dom'

/** Reads a text on the page, and gives the change that it needs, if any. */
type Measure = () => (() => void) | undefined

const waiting = new Set<Measure>()

/**
 * Measures before the next picture, together with all others that were drawn just now: everything is read first and
 * changed after, so the browser lays the page out once and not once for each text. Gives what ends the wait.
 */
export function measureTogether(measure: Measure): () => void {
  if (!waiting.size) queueMicrotask(measureAll)
  waiting.add(measure)
  return () => waiting.delete(measure)
}

function measureAll(): void {
  const changes = [...waiting].flatMap(measure => measure() ?? [])
  waiting.clear()
  if (!changes.length) return
  flushSync(() => {
    for (const change of changes) change()
  })
}
