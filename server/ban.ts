/*
 * Carries out a ban or its lifting from the command line, in the store directly or, when the
 * embedded folder is in use, through `sendBan`.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { type Ban, sendBan, setBanned } from './players/banning'
import { readSettings } from './settings'
import { openEmbedded } from './store/embedded'
import { FolderInUse } from './store/lock'
import { openPostgres } from './store/postgres'

/** `npm run ban NAME` and `npm run unban NAME`, with the settings of the server, whether it runs or not. */
async function main([order, ...words]: string[]): Promise<string> {
  // A name with blanks needs no quotes: `ban Red Fox` gives "Red Fox".
  const ban: Ban = { name: words.join(' '), banned: order === 'ban' }
  const { databaseUrl, data } = readSettings()
  if (!databaseUrl && !existsSync(join(data, 'database'))) throw new Error(`There is no database in the folder "${data}". Name it in DATA.`)
  try {
    const store = databaseUrl ? openPostgres(databaseUrl) : await openEmbedded(data)
    // Without `await` a rejection would pass by the `catch` below; `finally` closes the store
    // either way.
    return await setBanned(store, ban).finally(store.close)
  } catch (error) {
    if (error instanceof FolderInUse) return sendBan(data, ban)
    throw error
  }
}

main(process.argv.slice(2)).then(console.log, (error: Error) => {
  console.error(error.message)
  process.exitCode = 1
})
