import { rmSync } from 'node:fs'
import { connect, createServer } from 'node:net'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'
import { nameOf } from '../store/lock'
import type { Store } from '../store/store'
import { findPlayer } from './players'

export type Ban = { name: string; banned: boolean }

/** Tells what came of it. */
export async function setBanned(store: Store, { name, banned }: Ban): Promise<string> {
  const player = await findPlayer(store, name)
  if (!player) return `There is no player "${name}".`
  await store.query('update players set banned = $2 where key = $1', [player.key, banned])
  return `${player.username} is ${banned ? 'banned' : 'no longer banned'}.`
}

/** A file that only the owner of the folder can use, or what stands for one. */
const doorOf = (folder: string): string => (process.platform === 'win32' ? `\\\\.\\pipe\\${nameOf(folder)}-bans` : join(folder, 'bans'))

/** Only one process can use an embedded database: while a server does, it takes the bans of whoever runs it. Gives what ends that. */
export function takeBans(store: Store, folder: string): () => void {
  const door = doorOf(folder)
  const obey = async (ban: Buffer) => setBanned(store, JSON.parse(String(ban)))
  const server = createServer(socket => {
    socket.on('error', () => {})
    socket.once('data', async ban => socket.end(await obey(ban).catch((error: Error) => `That did not work: ${error.message}`)))
  })
  server.on('error', error => console.error(`Nobody can be banned while the server runs: ${error.message}`))
  // A killed server leaves it behind.
  if (process.platform !== 'win32') rmSync(door, { force: true })
  server.listen(door).unref()
  return () => void server.close()
}

export function sendBan(folder: string, ban: Ban): Promise<string> {
  const server = connect(doorOf(folder))
  server.write(JSON.stringify(ban))
  return text(server)
}
