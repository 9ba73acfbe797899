import pg from 'pg'
import type { Store } from './store'

// Counts come as numbers, as they do from the embedded database.
pg.types.setTypeParser(20, Number)

export function openPostgres(connectionString: string): Store {
  const pool = new pg.Pool({ connectionString })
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
