/*
 * Plays the part of SQLite for a key-value store, with a Map in place of a file. prepareAsync ties
 * a statement to one of the known SQL texts, runAsync looks that text up and runs it, and the step
 * and get-all calls hand out the rows left over. rows holds what is committed and is shared by all
 * connections; a transaction works on its own copy in changed, and writer names the one connection
 * that has a transaction open.
 */
import { later } from './clock'
import { NativeModule, SharedObject } from './expo'

let rows = new Map<string, string>()

type Row = unknown[]
type Database = { changed?: Map<string, string> }
/** The connection that is in a transaction: whoever writes meanwhile is refused. */
let writer: Database | undefined

const done = <Result>(result: Result): Promise<Result> => new Promise(resolve => later(1, () => resolve(result)))

/** What the key-value store of the library asks for. */
const statements: Record<string, { columns: string[]; writes?: true; run: (table: Map<string, string>, values: string[]) => Row[] }> = {
  'PRAGMA user_version': { columns: ['user_version'], run: () => [[1]] },
  'SELECT value FROM storage WHERE key = ?;': {
    columns: ['value'],
    run: (table, [key = '']) => (table.has(key) ? [[table.get(key)]] : []),
  },
  'SELECT key FROM storage;': { columns: ['key'], run: table => [...table.keys()].map(key => [key]) },
  'INSERT INTO storage (key, value) VALUES (?, ?) ON CONFLICT(key) DO UPDATE SET value = excluded.value;': {
    columns: [],
    writes: true,
    run: (table, [key = '', value = '']) => {
      table.set(key, value)
      return []
    },
  },
  'DELETE FROM storage WHERE key = ?;': {
    columns: [],
    writes: true,
    run: (table, [key = '']) => {
      table.delete(key)
      return []
    },
  },
  'DELETE FROM storage;': {
    columns: [],
    writes: true,
    run: table => {
      table.clear()
      return []
    },
  },
}

class NativeStatement extends SharedObject {
  source = ''
  private left: Row[] = []

  async runAsync(database: Database, values: Record<string, string>) {
    const { run, writes } = statements[this.source]!
    await done(undefined)
    // Checked after the wait, since another connection may have begun a transaction in the
    // meantime.
    if (writes && writer && writer !== database) throw new Error('database is locked')
    // Inside its transaction a connection reads and writes its own copy; others see the committed
    // rows. With the keys a and b stored, selecting keys returns ['a'] as firstRowValues, then
    // stepAsync gives ['b'] and after it null.
    this.left = run(database.changed ?? rows, Object.values(values))
    return { lastInsertRowId: 0, changes: writes ? 1 : 0, firstRowValues: this.left.shift() ?? [] }
  }
  stepAsync = () => done(this.left.shift() ?? null)
  getAllAsync = () => done(this.left.splice(0))
  getColumnNamesAsync = () => done(statements[this.source]!.columns)
  resetAsync = () => done(undefined)
  finalizeAsync = () => done(undefined)
}

class NativeDatabase extends SharedObject implements Database {
  changed?: Map<string, string>

  initAsync = () => done(undefined)
  closeAsync = () => done(undefined)
  async execAsync(source: string) {
    await done(undefined)
    if (source === 'BEGIN') {
      if (writer) throw new Error(writer === this ? 'cannot start a transaction within a transaction' : 'database is locked')
      writer = this
      // With a copy, ROLLBACK only has to drop it. COMMIT can put it in place of rows without
      // losing anything, as other connections are refused writes until then.
      this.changed = new Map(rows)
    } else if (source === 'COMMIT' || source === 'ROLLBACK') {
      if (writer !== this) throw new Error('no transaction is active')
      if (source === 'COMMIT') rows = this.changed!
      this.changed = writer = undefined
    } else if (!source.startsWith('CREATE TABLE IF NOT EXISTS storage') && !source.startsWith('PRAGMA')) {
      throw new Error(`The stand-in for SQLite doesn't know: ${source}`)
    }
  }
  async prepareAsync(statement: NativeStatement, source: string) {
    // Refusing unknown SQL here is what lets runAsync look up the source without a check. The text
    // must match to the letter.
    if (!statements[source]) throw new Error(`The stand-in for SQLite doesn't know: ${source}`)
    statement.source = source
    return done(statement)
  }
}

export const ExpoSQLite = new NativeModule({
  defaultDatabaseDirectory: '/data',
  bundledExtensions: {},
  ensureDatabasePathExistsAsync: async () => {},
  NativeDatabase,
  NativeStatement,
})
