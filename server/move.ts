import { readSettings } from './settings'
import { openEmbedded } from './store/embedded'
import { move } from './store/moving'
import { openPostgres } from './store/postgres'

/** `npm run move`: from the folder in `DATA` to the empty database in `DATABASE_URL`. The folder stays as it is. */
async function main(): Promise<void> {
  const { data, databaseUrl } = readSettings()
  if (!databaseUrl) throw new Error('Name the PostgreSQL server in DATABASE_URL.')
  const source = await openEmbedded(data)
  const target = openPostgres(databaseUrl, true)
  const players = await move(source, target, console.log).finally(() => Promise.all([source.close(), target.close()]))
  console.log(`${players} players have moved. Start the server with the same DATABASE_URL.`)
}

main().catch((error: Error) => {
  console.error(error.message)
  process.exitCode = 1
})
