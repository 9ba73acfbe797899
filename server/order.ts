/*
 * Carries out one order from the command line and prints the answer: directly on the database, or
 * through sendOrder when the embedded folder is in use.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { type Order, obey, sendOrder } from './players/orders'
import { readSettings } from './settings'
import { openEmbedded } from './store/embedded'
import { FolderInUse } from './store/lock'
import { openPostgres } from './store/postgres'

/** `npm run ban NAME` and its like, with the settings of the server, whether it runs or not. */
async function main([what = '', ...words]: string[]): Promise<string> {
  // `ban Ann Lee` gives what 'ban' and name 'Ann Lee'.
  const order: Order = { what, name: words.join(' ') }
  const settings = readSettings()
  const { databaseUrl, data } = settings
  if (!databaseUrl && !existsSync(join(data, 'database'))) throw new Error(`There is no database in the folder "${data}". Name it in DATA.`)
  try {
    const store = databaseUrl ? openPostgres(databaseUrl) : await openEmbedded(data)
    // The await keeps a rejection of obey inside this try, and finally closes the store whether
    // the order succeeds or fails.
    return await obey({ store, settings }, order).finally(store.close)
  } catch (error) {
    if (error instanceof FolderInUse) return sendOrder(data, order)
    throw error
  }
}

main(process.argv.slice(2)).then(console.log, (error: Error) => {
  console.error(error.message)
  process.exitCode = 1
})
