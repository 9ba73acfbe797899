import type { Store } from './store'

type Turn = { period: string; done: Promise<void> }
const turns = new WeakMap<Store, Map<string, Turn>>()

/** Catches up once when a period begins, though many may ask at that moment: they wait for the same work. */
export function turnOnce(store: Store, what: string, period: string, work: () => Promise<void>): Promise<void> {
  const known = turns.get(store) ?? new Map<string, Turn>()
  turns.set(store, known)
  const last = known.get(what)
  if (last?.period === period) return last.done
  const turn: Turn = { period, done: work() }
  known.set(what, turn)
  turn.done.catch(() => known.get(what) === turn && known.delete(what))
  return turn.done
}
