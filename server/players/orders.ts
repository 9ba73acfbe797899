import { rmSync } from 'node:fs'
import { connect, createServer } from 'node:net'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'
import { now } from '../../src/rules/clock'
import { nameOf } from '../store/lock'
import type { Store } from '../store/store'
import { setBanned } from './banning'
import { removePlayer } from './leaving'
import { findPlayer } from './players'
import { recordsOf } from './records'

/** What whoever runs the server can do to a player, by its name. */
const orders = {
  ban: (store: Store, name: string) => setBanned(store, { name, banned: true }),
  unban: (store: Store, name: string) => setBanned(store, { name, banned: false }),
  async show(store: Store, name: string) {
    const player = await findPlayer(store, name)
    return player ? JSON.stringify(await recordsOf(store, player), null, 2) : `There is no player "${name}".`
  },
  async delete(store: Store, name: string) {
    const player = await findPlayer(store, name)
    if (!player) return `There is no player "${name}".`
    await store.tx(inner => removePlayer(inner, player.account_id, player, now()))
    return `${player.username} is deleted. Letters that others have from him stay theirs.`
  },
}
export type Order = { what: string; name: string }

/** Tells what came of it. */
export const obey = async (store: Store, { what, name }: Order): Promise<string> =>
  Object.hasOwn(orders, what) ? orders[what as keyof typeof orders](store, name) : `There is no order "${what}".`

/** A file that only the owner of the folder can use, or what stands for one. */
const doorOf = (folder: string): string => (process.platform === 'win32' ? `\\\\.\\pipe\\${nameOf(folder)}-orders` : join(folder, 'orders'))

/** Only one process can use an embedded database: while a server does, it takes the orders of whoever runs it. Gives what ends that. */
export function takeOrders(store: Store, folder: string): () => void {
  const door = doorOf(folder)
  const server = createServer(socket => {
    socket.on('error', () => {})
    socket.once('data', async order =>
      socket.end(await obey(store, JSON.parse(String(order))).catch((error: Error) => `That did not work: ${error.message}`)),
    )
  })
  server.on('error', error => console.error(`No orders can be taken while the server runs: ${error.message}`))
  // A killed server leaves it behind.
  if (process.platform !== 'win32') rmSync(door, { force: true })
  server.listen(door).unref()
  return () => void server.close()
}

export function sendOrder(folder: string, order: Order): Promise<string> {
  const server = connect(doorOf(folder))
  server.write(JSON.stringify(order))
  return text(server)
}
