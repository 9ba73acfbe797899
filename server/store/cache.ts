import type { Store } from './store'

type Kept = { until: number /** Later than `until` for what serves while it is worked out anew. */; goes: number; value: Promise<unknown> }
const kept = new WeakMap<Store, Map<string, Kept>>()

const SECONDS = 10

/** Works out once for everybody what takes long and may be some seconds old. */
export function keepAWhile<Value>(store: Store, name: string, now: number, find: () => Promise<Value>, seconds = SECONDS): Promise<Value> {
  const known = recall<Value>(store, name, now)
  if (known) return known
  const value = find()
  const values = remember(store, name, now, value, seconds)
  value.catch(() => values.delete(name))
  return value
}

/** The same for what takes longer than anybody should wait: the old value serves until the new one is there, but never for long. */
export function keepRenewed<Value>(store: Store, name: string, now: number, find: () => Promise<Value>, seconds: number): Promise<Value> {
  const known = kept.get(store)?.get(name)
  if (!known || known.goes <= now) {
    const value = keepAWhile(store, name, now, find, seconds)
    kept.get(store)!.get(name)!.goes += seconds * 1000
    return value
  }
  if (known.until <= now) {
    known.until = now + seconds * 1000
    known.goes = known.until + seconds * 1000
    find().then(
      value => {
        known.value = Promise.resolve(value)
      },
      () => {},
    )
  }
  return known.value as Promise<Value>
}

/** Like `keepAWhile`, for what takes long only where many play. What is small is always fresh. */
export async function keepLarge<Value>(
  store: Store,
  name: string,
  now: number,
  isLarge: (value: Value) => boolean,
  find: () => Promise<Value>,
): Promise<Value> {
  const known = recall<Value>(store, name, now)
  if (known) return known
  const value = await find()
  if (isLarge(value)) remember(store, name, now, Promise.resolve(value))
  return value
}

function recall<Value>(store: Store, name: string, now: number): Promise<Value> | undefined {
  const known = kept.get(store)?.get(name)
  return known && known.until > now ? (known.value as Promise<Value>) : undefined
}

function remember(store: Store, name: string, now: number, value: Promise<unknown>, seconds = SECONDS): Map<string, Kept> {
  const values = kept.get(store) ?? new Map<string, Kept>()
  kept.set(store, values)
  for (const [other, { goes }] of values) if (goes <= now) values.delete(other)
  const until = now + seconds * 1000
  return values.set(name, { until, goes: until, value })
}
