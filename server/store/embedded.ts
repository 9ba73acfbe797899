import { mkdirSync } from 'node:fs'
import { PGlite } from '@electric-sql/pglite'
import { lockFolder } from './lock'
import type { Store } from './store'

type Queries = { query<Row>(sql: string, parameters?: unknown[]): Promise<{ rows: Row[] }> }

/** The database in a folder, or in memory only for `memory://`. */
export async function openEmbedded(folder: string): Promise<Store> {
  const isKept = !folder.startsWith('memory:')
  if (isKept) mkdirSync(folder, { recursive: true })
  const unlock = isKept ? await lockFolder(folder) : () => {}
  const database = await PGlite.create({
    dataDir: isKept ? `${folder}/database` : folder,
    // A small journal and a small cache: every start takes half a second less, the first one a second and more, and so much less memory.
    initDbStartParams: ['--wal-segsize=1', '-c', 'shared_buffers=32MB'],
  })
  const face = (queries: Queries, tx: Store['tx'], close: Store['close']): Store => ({
    query: async (sql, parameters) => (await queries.query(sql, parameters)).rows as never,
    tx,
    close,
  })
  return face(
    database,
    work =>
      database.transaction(async queries => {
        const inner: Store = face(
          queries,
          more => more(inner),
          async () => {},
        )
        return work(inner)
      }),
    async () => {
      await database.close()
      unlock()
    },
  )
}
