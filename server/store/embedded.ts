import { PGlite } from '@electric-sql/pglite'
import { ADVICE, FolderError, prepareFolder, SafeFiles } from './disk'
import type { Journal } from './journal'
import { lockFolder } from './lock'
import type { Store } from './store'
import { keepTidy } from './tidy'

type Queries = { query<Row>(sql: string, parameters?: unknown[]): Promise<{ rows: Row[] }> }

// A small journal and a small cache: every start takes half a second less, the first one a second and more, and so much less memory.
export const small = ['--wal-segsize=1', '-c', 'shared_buffers=32MB']
/**
 * By itself the embedded database leaves it to the system when its files are written. And to make new files of the journal out of old
 * ones would hold up everybody.
 */
const isSynced = [
  ...PGlite.defaultStartParams.filter(parameter => parameter !== '-F'),
  ...['-c', 'wal_sync_method=fsync', '-c', 'wal_recycle=off'],
]

/** The database in a folder, or in memory only for `memory://`. */
export async function openEmbedded(folder: string): Promise<Store> {
  if (folder.startsWith('memory:')) return storeOf(await PGlite.create({ dataDir: folder, initDbStartParams: small }))
  const unlock = await lockFolder(folder)
  const { database, journal } = await openFolder(folder).catch(error => {
    unlock()
    throw error
  })
  const store = storeOf(database, journal.saved)
  const stopTidying = await keepTidy(store)
  return {
    ...store,
    close: async () => {
      await stopTidying()
      await store.close()
      unlock()
    },
  }
}

async function openFolder(folder: string): Promise<{ database: PGlite; journal: Journal }> {
  const { path, isMade } = prepareFolder(folder)
  try {
    const fs = new SafeFiles(path)
    const database = await PGlite.create({ fs, initDbStartParams: small, startParams: isSynced })
    await fs.journal.saved()
    isMade()
    return { database, journal: fs.journal }
  } catch {
    // What the embedded database says here helps nobody.
    throw new FolderError(`The database in the folder "${folder}" can't be opened. ${ADVICE}`)
  }
}

/** So many milliseconds the database works without a pause. */
const WITHOUT_PAUSE = 5

/**
 * The database works in the server's own thread, and one query after the other would run before anything else happened: a school that
 * comes in at one moment would wait for its connections. So there are pauses, in which everybody is heard.
 */
function takeTurns() {
  let last: Promise<unknown> = Promise.resolve()
  /** When it began to work since everybody was heard. Whoever waits for that stands in no queue that could be looked at. */
  let since: number | undefined
  const rest = async () => {
    if (since !== undefined && performance.now() - since >= WITHOUT_PAUSE) await new Promise(setImmediate)
    if (since !== undefined) return
    since = performance.now()
    setImmediate(() => {
      since = undefined
    })
  }
  const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => {
    const turn = last.then(rest).then(work)
    last = turn.catch(() => {})
    return turn
  }
  return { rest, inTurn }
}

/** What anybody hears of the database is on the disk by then (`saved`), their own changes and those of others. Meanwhile it works on. */
export function storeOf(database: PGlite, saved: () => Promise<void> | undefined = () => undefined): Store {
  const { rest, inTurn } = takeTurns()
  const inTurnAndSaved = <Result>(work: () => Promise<Result>) => inTurn(work).finally(saved)
  const rowsOf = async (queries: Queries, sql: string, parameters?: unknown[]) => (await queries.query(sql, parameters)).rows as never
  return {
    query: (sql, parameters) => inTurnAndSaved(() => rowsOf(database, sql, parameters)),
    tx: work =>
      inTurnAndSaved(() =>
        database.transaction(queries => {
          const inner: Store = {
            query: (sql, parameters) => rest().then(() => rowsOf(queries, sql, parameters)),
            tx: more => more(inner),
            close: async () => {},
          }
          return work(inner)
        }),
      ),
    close: () => inTurnAndSaved(() => database.close()),
  }
}
