/** One face for the embedded database and a PostgreSQL server. One statement a query, values only as parameters. */
export type Store = {
  query<Row = Record<string, unknown>>(sql: string, parameters?: unknown[]): Promise<Row[]>
  /** Everything in `work` happens, or nothing. */
  tx<Result>(work: (store: Store) => Promise<Result>): Promise<Result>
  close(): Promise<void>
}

export const isTaken = (error: unknown): boolean => (error as { code?: string } | undefined)?.code === '23505'
