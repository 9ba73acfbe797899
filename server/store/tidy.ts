import { setTimeout as pause } from 'node:timers/promises'
import { repeat } from '../repeat'
import type { Store } from './store'

/** So many milliseconds for everybody who came while a table was tidied: nobody is answered meanwhile. */
const BETWEEN = 10

async function each(store: Store, step: string, where: string): Promise<void> {
  const tables = await store.query<{ name: string }>(`select relid::regclass::text as name from pg_stat_all_tables where ${where}`)
  for (const { name } of tables) {
    await store.query(`${step} ${name}`)
    await pause(BETWEEN)
  }
}

/**
 * Gives back the room of replaced rows, which a database server does by itself and the embedded one doesn't: of a share of the table, but
 * also of so many that it still takes no longer than any request. New rows are gone through as well: then an index alone can tell of them.
 */
const clearRows = (store: Store) =>
  each(
    store,
    'vacuum (process_toast false, buffer_usage_limit 0)',
    `schemaname = 'public' and
       (n_dead_tup > 50 + n_live_tup * 0.05 or n_dead_tup > 1000 or n_ins_since_vacuum > 1000 + n_live_tup * 0.2)`,
  )

/**
 * Long texts lie in tables of their own, in rows of 2 kB, and each save replaces a whole game. After so many new and replaced rows their room
 * is given back: what waits too long takes seconds to clear, and many times the room of what is kept. So does their index, which would wait.
 */
const clearCopies = (store: Store) =>
  each(store, 'vacuum (index_cleanup on)', "schemaname = 'pg_toast' and n_dead_tup + n_ins_since_vacuum > 4000")

/** Counts the tables anew: the database chooses its ways by that. */
const countRows = (store: Store) => each(store, 'analyze', "schemaname = 'public' and n_mod_since_analyze > 200 + n_live_tup * 0.2")

export async function tidy(store: Store): Promise<void> {
  await clearRows(store)
  await countRows(store)
  await clearCopies(store)
}

/** What the journal may grow by until its pages are written where they belong, and after five minutes. Then its beginning goes. */
const isLong = `written > 16 * 1024 ^ 2 or written > 64 * 1024 and checkpoint_time < now() - interval '5 minutes'`

/** Keeps the journal short, which the embedded database doesn't do by itself either. */
async function shortenJournal(store: Store): Promise<void> {
  await clearCopies(store)
  const long = await store.query(
    `select 1 from pg_control_checkpoint(), lateral (select pg_current_wal_lsn() - redo_lsn as written) journal where ${isLong}`,
  )
  if (long.length === 0) return
  // Pages that have changed since the last time stand in the journal as a whole. Right after it, tidying would take three times as long.
  await clearRows(store)
  await store.query('checkpoint')
}

/** Looks after the database now, its journal every second and its counts every minute. Gives what ends that. */
export async function keepTidy(store: Store): Promise<() => Promise<void>> {
  await tidy(store)
  const ends = [repeat('Journal', 1000, () => shortenJournal(store)), repeat('Tables', 60_000, () => countRows(store))]
  return async () => void (await Promise.all(ends.map(end => end())))
}
