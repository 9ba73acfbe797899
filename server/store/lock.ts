import { createHash } from 'node:crypto'
import { mkdirSync, statSync, unlinkSync } from 'node:fs'
import { connect, createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { FolderError } from './disk'

export class FolderInUse extends FolderError {}

/**
 * Sees to it that one server only uses a database folder: the embedded database has no lock of its own, and two writers lose rows.
 * The lock is a socket, which ends with its process, however that ends. Its name follows from the folder itself, by whatever path.
 */
export async function lockFolder(folder: string): Promise<() => void> {
  mkdirSync(folder, { recursive: true })
  const address = addressOf(nameOf(folder))
  if (process.platform === 'darwin' && !(await answers(address))) removeStale(address)
  const lock = createServer(socket => socket.end())
  await new Promise<void>((ready, fail) => lock.once('error', fail).listen(address, ready)).catch(error => {
    throw error.code === 'EADDRINUSE' ? new FolderInUse(`Another server uses the database folder "${folder}".`) : error
  })
  lock.unref()
  return () => void lock.close()
}

export function nameOf(folder: string): string {
  const { dev, ino } = statSync(folder, { bigint: true })
  return `quillmere-${createHash('sha256').update(`${dev} ${ino}`).digest('hex').slice(0, 16)}`
}

/** On Linux and Windows such a name leaves no file behind; elsewhere a killed server does. */
function addressOf(name: string): string {
  if (process.platform === 'win32') return `\\\\.\\pipe\\${name}`
  return process.platform === 'linux' ? `\0${name}` : join(tmpdir(), name)
}

const answers = (address: string) =>
  new Promise<boolean>(tell => {
    const call = connect(address)
    call.once('connect', () => tell(true)).once('error', () => tell(false))
    call.once('connect', () => call.destroy())
  })

function removeStale(address: string) {
  try {
    unlinkSync(address)
  } catch {
    // There was none.
  }
}
