/** One face for the embedded database and a PostgreSQL server. One statement a query, values only as parameters. */
export type Store = {
  query<Row = Record<string, unknown>>(sql: string, parameters?: unknown[]): Promise<Row[]>
  /** Everything in `work` happens, or nothing. Inside, ask the store that `work` is given. */
  tx<Result>(work: (store: Store) => Promise<Result>): Promise<Result>
  close(): Promise<void>
}

/** Inside a transaction: whoever else locks the same name, on whatever server, waits. For what has no row of its own. */
export const lockName = (store: Store, name: string): Promise<unknown> =>
  store.query('select pg_advisory_xact_lock(hashtext($1))::text', [name])

export const isTaken = (error: unknown): boolean => (error as { code?: string } | undefined)?.code === '23505'

/**
 * A value for a jsonb column. The database holds neither zeros nor half characters, and a name that was cut to its length may
 * end in one: nobody's game is refused for that.
 */
export const toJson = (value: unknown): string =>
  JSON.stringify(value).replace(/\\(?:\\|u0000|ud[89a-f]\w\w)/g, found => (found === '\\\\' ? found : '\\ufffd'))
