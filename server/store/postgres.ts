import pg from 'pg'
import type { Store } from './store'

// Counts come as numbers, as they do from the embedded database.
pg.types.setTypeParser(20, Number)

export function openPostgres(connectionString: string): Store {
  const pool = new pg.Pool({ connectionString })
  // A resting connection that breaks is replaced at the next query; unheard, it would end the server.
  pool.on('error', error => console.error(`The database closed a connection: ${error.message}`))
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
        return result
      } catch (error) {
        await client.query('rollback')
        throw error
      } finally {
        client.release()
      }
    },
    close: () => pool.end(),
  }
}
