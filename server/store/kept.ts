/*
 * Shares one promise among those who ask for the same name of the same store, for ten seconds by
 * the time they hand in.
 */
import type { Store } from './store'

type Kept = { until: number; value: Promise<unknown> }
const kept = new WeakMap<Store, Map<string, Kept>>()

const SECONDS = 10

/** Works out once for everybody what takes long and may be some seconds old. */
export function keepAWhile<Value>(store: Store, name: string, now: number, find: () => Promise<Value>): Promise<Value> {
  const values = kept.get(store) ?? new Map<string, Kept>()
  kept.set(store, values)
  const known = values.get(name)
  if (known && known.until > now) return known.value as Promise<Value>
  const value = find()
  for (const [other, { until }] of values) if (until <= now) values.delete(other)
  // Kept before it is settled, so whoever asks in the meantime starts no second search.
  values.set(name, { until: now + SECONDS * 1000, value })
  // A failure isn't kept: the next one to ask tries again.
  value.catch(() => values.delete(name))
  return value
}
