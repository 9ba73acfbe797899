import { createHash } from 'node:crypto'
import { unlinkSync } from 'node:fs'
import { connect, createServer } from 'node:net'
import { relative, resolve } from 'node:path'

export class FolderInUse extends Error {}

/**
 * Sees to it that one server only uses a database folder: the embedded database has no lock of its own, and two writers lose rows.
 * The lock is a socket, which ends with its process, however that ends.
 */
export async function lockFolder(folder: string): Promise<() => void> {
  const name = createHash('sha256').update(resolve(folder)).digest('hex').slice(0, 16)
  const address = process.platform === 'win32' ? `\\\\.\\pipe\\quillmere-${name}` : relative('.', `${folder}/lock`) || 'lock'
  if (await answers(address)) throw new FolderInUse(`Another server uses the database folder "${folder}".`)
  if (process.platform !== 'win32') removeStale(address)
  const lock = createServer(socket => socket.end())
  await new Promise<void>((ready, fail) => lock.once('error', fail).listen(address, ready))
  lock.unref()
  return () => void lock.close()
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
