import { repeat } from '../repeat'
import type { Store } from './store'

const EVERY = 60_000
/** Changed rows after which a table is tidied: so many, and a share of all. */
const isUntidy = 'n_dead_tup > 50 + n_live_tup * 0.05 or n_mod_since_analyze > 200 + n_live_tup * 0.2'

/**
 * Gives back the room of replaced rows and counts the tables anew, which a database server does by itself and the embedded one doesn't.
 * Nobody is answered while a table is being tidied, so each step is a short one.
 */
export async function tidy(store: Store): Promise<void> {
  const tables = await store.query<{ name: string }>(`select quote_ident(relname) as name from pg_stat_user_tables where ${isUntidy}`)
  for (const { name } of tables) {
    await store.query(`vacuum (process_toast false) ${name}`)
    await store.query(`analyze ${name}`)
  }
  await clearCopies(store)
}

/** Long texts lie in tables of their own, in rows of 2 kB: their room is given back after so many new and replaced ones. */
const PORTION = 4_000

/** Each save replaces a whole game. What waits too long takes seconds to clear, and many times the room of what is kept. */
async function clearCopies(store: Store): Promise<void> {
  const tables = await store.query<{ name: string }>(
    `select relid::regclass::text as name from pg_stat_all_tables
     where schemaname = 'pg_toast' and n_dead_tup + n_ins_since_vacuum > ${PORTION}`,
  )
  for (const { name } of tables) await store.query(`vacuum ${name}`)
}

/** What the journal may grow by until its pages are written where they belong, and after five minutes. Then its beginning goes. */
const isLong = `written > 32 * 1024 ^ 2 or written > 64 * 1024 and checkpoint_time < now() - interval '5 minutes'`

/** Keeps the journal short, which the embedded database doesn't do by itself either. */
async function shortenJournal(store: Store): Promise<void> {
  await clearCopies(store)
  const long = await store.query(
    `select 1 from pg_control_checkpoint(), lateral (select pg_current_wal_lsn() - redo_lsn as written) journal where ${isLong}`,
  )
  if (long.length === 0) return
  // Tidying writes into the journal too: as much as there is to tidy.
  await tidy(store)
  await store.query('checkpoint')
}

/** Looks after the database now, its journal every second and its tables every minute. Gives what ends that. */
export async function keepTidy(store: Store): Promise<() => Promise<void>> {
  await tidy(store)
  const ends = [repeat('Journal', 1000, () => shortenJournal(store)), repeat('Tables', EVERY, () => tidy(store))]
  return async () => void (await Promise.all(ends.map(end => end())))
}
