import { performance } from 'node:perf_hooks'
import { setTimeout as pause } from 'node:timers/promises'
import { DAY, HOUR } from '../../src/rules/clock'
import type { Context } from '../context'
import { repeat } from '../repeat'
import { lifetimes } from './lifetimes'
import type { Store } from './store'

/** So many rows at once: nobody waits for them. */
const PORTION = 200
const BETWEEN = 50
const LOCK = 740_213

/** Clears away the rows whose time is over. Of several servers on one database one does it at a time. */
export async function sweep(
  { store, clock, settings }: Pick<Context, 'store' | 'clock' | 'settings'>,
  isOver = () => false,
): Promise<void> {
  for (const [table, lifetime] of Object.entries(lifetimes(clock.now(), settings))) {
    if ('stays' in lifetime) continue
    const { goes = [], beyond = [], forget } = lifetime
    const rows = (when: string) => `select ctid from ${table} own where ${when}`
    const some = (picked: string) => `where ctid = any(array(${picked} limit ${PORTION})) returning 1`
    const changes = [...goes.map(rows), ...beyond].map(picked => `delete from ${table} ${some(picked)}`)
    if (forget) changes.push(`update ${table} set ${forget.column} = null ${some(rows(forget.when))}`)
    for (const change of changes) {
      let isMore = true
      while (isMore && !isOver()) {
        isMore = await changeSome(store, change)
        await pause(BETWEEN)
      }
    }
  }
}

/** Says whether there may be more to change. */
const changeSome = (store: Store, change: string): Promise<boolean> =>
  store.tx(async inner => {
    const [lock] = await inner.query<{ free: boolean }>('select pg_try_advisory_xact_lock($1) as free', [LOCK])
    return lock!.free && (await inner.query(change)).length === PORTION
  })

/** An hour of which the server has worked less than this is a quiet one. */
const QUIET = 0.2

/** Sweeps once a day, in a quiet hour if there is one. Gives what ends that. */
export function keepSwept(context: Context): () => Promise<void> {
  let next = Date.now()
  let since = performance.eventLoopUtilization()
  let isOver = false
  const end = repeat('Old rows', HOUR, async () => {
    const { utilization } = performance.eventLoopUtilization(since)
    since = performance.eventLoopUtilization()
    const now = Date.now()
    if (now < next || (utilization > QUIET && now < next + DAY)) return
    await sweep(context, () => isOver)
    next = now + DAY
  })
  return () => {
    isOver = true
    return end()
  }
}
