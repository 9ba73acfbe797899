import pg from 'pg'
import { MINUTE, SECOND } from '../../src/rules/clock'
import type { Store } from './store'

// Counts come as numbers, as they do from the embedded database.
pg.types.setTypeParser(20, Number)

/** What has no answer by then lies on a dead line, as after a move of the database. The game itself gives up sooner. */
const LONGEST_QUERY = MINUTE
const LONGEST_WAY = 10 * SECOND

/** `isPatient`: for work that may take as long as it needs. */
export function openPostgres(connectionString: string, isPatient = false): Store {
  const pool = new pg.Pool({
    connectionString,
    connectionTimeoutMillis: LONGEST_WAY,
    keepAlive: true,
    keepAliveInitialDelayMillis: LONGEST_WAY,
    ...(!isPatient && { query_timeout: LONGEST_QUERY }),
  })
  // A connection that breaks is replaced at the next query. Both say so, the connection and the pool that it rests in, and unheard
  // either would end the server.
  pool.on('connect', client => client.on('error', error => console.error(`The database closed a connection: ${error.message}`)))
  pool.on('error', () => {})
  return {
    query: async (sql, parameters) => (await pool.query(sql, parameters)).rows,
    async tx(work) {
      const client = await pool.connect()
      const inner: Store = {
        query: async (sql, parameters) => (await client.query(sql, parameters)).rows,
        tx: more => more(inner),
        close: async () => {},
      }
      try {
        await client.query('begin')
        const result = await work(inner)
        await client.query('commit')
        client.release()
        return result
      } catch (error) {
        // A connection that can't even take back its work is broken, and goes.
        await client.query('rollback').then(
          () => client.release(),
          () => client.release(true),
        )
        throw error
      }
    },
    close: () => pool.end(),
  }
}
