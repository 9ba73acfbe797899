import { readSettings } from './settings'
import { startServer } from './start'
import { FolderInUse } from './store/lock'

const settings = readSettings()

/** What a person can do about it, in one line. */
function explain(error: Error & { code?: string }): string {
  if (error instanceof FolderInUse) return error.message
  if (error.code === 'EADDRINUSE') return `Port ${settings.port} is taken. Choose another one: PORT=${settings.port + 1} npm start`
  if (error.code === 'EACCES' || error.code === 'EROFS')
    return `The database folder "${settings.data}" can't be written. Choose another one in DATA.`
  return `The server could not start: ${error.message}`
}

async function main(): Promise<void> {
  const { address, stop } = await startServer(settings)
  console.log(`Quillmere is ready: ${address}`)
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void stop().finally(() => process.exit(0)))
}

main().catch(error => {
  console.error(explain(error as Error))
  process.exit(1)
})
