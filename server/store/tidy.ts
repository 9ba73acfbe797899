import type { Store } from './store'

const EVERY = 60_000
/** Changed rows after which a table is tidied: so many, and a share of all. Games are long, so a few hundred old copies take much room. */
const isUntidy = 'n_dead_tup > 50 + n_live_tup * 0.05 or n_mod_since_analyze > 200 + n_live_tup * 0.2'

/** Gives back the room of replaced rows and counts the tables anew, which a database server does by itself and the embedded one doesn't. */
export async function tidy(store: Store): Promise<void> {
  const tables = await store.query<{ name: string }>(`select quote_ident(relname) as name from pg_stat_user_tables where ${isUntidy}`)
  for (const { name } of tables) await store.query(`vacuum (analyze) ${name}`)
}

/** Looks after the tables now and every minute. Gives what ends that. */
export async function keepTidy(store: Store): Promise<() => void> {
  await tidy(store)
  const timer = setInterval(() => void tidy(store).catch(error => console.error(`The database could not be tidied: ${error.stack}`)), EVERY)
  timer.unref()
  return () => clearInterval(timer)
}
