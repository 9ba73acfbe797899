import { rmSync } from 'node:fs'
import { connect, createServer } from 'node:net'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'
import { now } from '../../src/rules/clock'
import type { Context } from '../context'
import { nameOf } from '../store/lock'
import { setBanned } from './banning'
import { removePlayer } from './leaving'
import { findPlayer } from './players'
import { recordsOf } from './records'

type Place = Pick<Context, 'store' | 'settings'>

/** What whoever runs the server can do to a player, by its name. */
const orders = {
  ban: ({ store }: Place, name: string) => setBanned(store, { name, banned: true }),
  unban: ({ store }: Place, name: string) => setBanned(store, { name, banned: false }),
  async show({ store }: Place, name: string) {
    const player = await findPlayer(store, name)
    return player ? JSON.stringify(await recordsOf(store, player), null, 2) : `There is no player "${name}".`
  },
  async delete(place: Place, name: string) {
    const player = await findPlayer(place.store, name)
    if (!player) return `There is no player "${name}".`
    await removePlayer(place, player.account_id, player, now())
    return `${player.username} is deleted. Letters that others have from him stay theirs.`
  },
}
export type Order = { what: string; name: string }

/** Tells what came of it. */
export const obey = async (place: Place, { what, name }: Order): Promise<string> =>
  Object.hasOwn(orders, what) ? orders[what as keyof typeof orders](place, name) : `There is no order "${what}".`

/** A file that only the owner of the folder can use, or what stands for one. */
const doorOf = (folder: string): string => (process.platform === 'win32' ? `\\\\.\\pipe\\${nameOf(folder)}-orders` : join(folder, 'orders'))

/** Only one process can use an embedded database: while a server does, it takes the orders of whoever runs it. Gives what ends that. */
export function takeOrders(place: Place): () => void {
  const door = doorOf(place.settings.data)
  const server = createServer(socket => {
    socket.on('error', () => {})
    socket.once('data', async order =>
      socket.end(await obey(place, JSON.parse(String(order))).catch((error: Error) => `That did not work: ${error.message}`)),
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
