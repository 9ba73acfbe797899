/*
 * Starts the server from its settings and turns a failure into one line that a person can act on,
 * with exit code 1. Preparations go on after the address is printed, and a signal stops the server
 * before the process ends.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { datedLines } from './log'
import { readSettings, type Settings } from './settings'
import { startServer } from './start'
import { FolderError } from './store/disk'
import { demandNothingLeft } from './store/moving'
import { warmUp } from './warmUp'

const folderErrors = ['EACCES', 'EPERM', 'EROFS', 'EEXIST', 'ENOTDIR']

/** What a person can do about it, in one line. */
function explain(error: Error & { code?: string; syscall?: string }, { port, data }: Settings): string {
  if (error instanceof FolderError) return error.message
  if (error.code === 'EADDRINUSE') return `Port ${port} is taken. Choose another one: PORT=${port + 1} npm start`
  // A refused `listen` can bear the same codes, as EACCES for a low port, but has nothing to do
  // with the folder.
  if (error.syscall !== 'listen' && folderErrors.includes(error.code ?? ''))
    return `The database folder "${data}" can't be written. Choose another one in DATA.`
  return `The server could not start: ${error.message}`
}

async function main(): Promise<void> {
  const settings = readSettings()
  await demandNothingLeft(settings)
  const { address, stop, context } = await startServer(settings).catch(error => {
    throw new Error(explain(error, settings))
  })
  console.log(`Quillmere is ready: ${address}`)
  if (!existsSync(join(settings.page, 'index.html')))
    console.log(`Nobody can open the game there: its page is missing in "${settings.page}". "npm run build" makes it.`)
  // From here on repeated faults are gathered; the old function is handed over before its name is
  // taken.
  console.error = datedLines(console.error)
  // Nobody waits for this: a failure is told, and the server goes on.
  warmUp(context).catch(error => console.error(`Not everything could be prepared: ${error.message}`))
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void stop().finally(() => process.exit(0)))
}

main().catch((error: Error) => {
  console.error(error.message)
  process.exit(1)
})
