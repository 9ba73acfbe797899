import type { Server as HttpServer } from 'node:http'
import { createAdapter } from '@socket.io/postgres-adapter'
import pg from 'pg'
import { type Namespace, Server, type Socket } from 'socket.io'
import { SECOND } from '../src/rules/clock'
import type { Context } from './context'
import { findAsker } from './identity/asker'
import { countedAs } from './known'
import { originOf } from './limits'
import type { Player } from './players/players'
import { openRaces } from './races/socket'
import { repeat } from './repeat'
import type { Store } from './store/store'

type PlayerSocket = { player: Player; origin: string }

export type Sockets = { server: Server; close: () => Promise<void> }

/**
 * Of several servers on one database each passes on to its own players what the others send. Gives what ends that.
 * The adapter listens on one connection. When the database closes that, it asks for the next one by itself, but never gives the broken one
 * back: after some restarts the pool would be empty.
 */
function shareMessages(sockets: Server, connectionString: string): () => Promise<void> {
  const pool = new pg.Pool({ connectionString, max: 3, keepAlive: true })
  pool.on('error', () => {})
  pool.on('connect', client => client.on('error', error => console.error(`The database closed a connection: ${error.message}`)))
  let giveBack = () => {}
  const connect = async () => {
    // Never two at once, or every message would come twice.
    giveBack()
    const line = await pool.connect()
    const { release } = line
    let isHeld = true
    line.release = () => {
      if (isHeld) release(true)
      isHeld = false
    }
    const end = line.release
    line.once('error', () => end())
    giveBack = () => {
      line.removeAllListeners('end')
      end()
    }
    return line
  }
  const lines = { connect, query: pool.query.bind(pool) } as unknown as pg.Pool
  sockets.adapter(createAdapter(lines, { errorHandler: error => console.error(`Live messages: ${error.message}`) }))
  return () => {
    giveBack()
    return pool.end()
  }
}

/** Each proxy adds to the list from whom it has heard. */
function addressOf({ address, headers }: Socket['handshake'], proxies: number): string {
  const passedOn = String(headers['x-forwarded-for'] ?? '')
    .split(',')
    .map(part => part.trim())
    .filter(Boolean)
  const addresses = [address, ...passedOn.reverse()]
  return addresses[Math.min(proxies, addresses.length - 1)]!
}

/** Who is banned or deleted while connected. */
async function sendAway(sockets: Server, store: Store): Promise<void> {
  const connected = ['/', '/language-dash'].flatMap(name => [...sockets.of(name).sockets.values()])
  if (connected.length === 0) return
  const playing = await store.query<{ key: string; account_id: string }>(
    'select key, account_id from players where not banned and key = any($1)',
    [connected.map(({ data }) => data.player.key)],
  )
  for (const socket of connected) {
    const { key, account_id } = socket.data.player
    if (!playing.some(player => player.key === key && player.account_id === account_id)) socket.disconnect(true)
  }
}

/**
 * Live connections, on the port of all the rest. Whoever connects shows an identity token, as in a request, and is its player from then on
 * (`socket.data.player`).
 */
export function openSockets(http: HttpServer, context: Context): Sockets {
  const sockets = new Server<object, object, object, PlayerSocket>(http, {
    cors: { origin: '*' },
    maxHttpBufferSize: 100_000,
    // A phone that changes its network isn't told. Both sides notice while the place in a race is still kept.
    pingInterval: 10 * SECOND,
    pingTimeout: 10 * SECOND,
  })
  const { databaseUrl, proxies } = context.settings
  const stopSharing = databaseUrl ? shareMessages(sockets, databaseUrl) : async () => {}
  const recognise = async (socket: Socket<object, object, object, PlayerSocket>, next: (error?: Error) => void) => {
    const asker = await findAsker(context, socket.handshake.auth.id_token, context.clock.now()).catch(() => undefined)
    const player = asker?.player
    if (!player || player.banned) return next(new Error('refused'))
    const address = originOf(addressOf(socket.handshake, proxies))
    socket.data = { player, origin: countedAs({ account: asker.account, days: asker.days, address }) }
    next()
  }
  sockets.use(recognise)
  const races = openRaces(sockets.of('/language-dash').use(recognise) as Namespace, context)
  const stopWatching = repeat('Live connections', 3 * SECOND, () => sendAway(sockets, context.store))
  return {
    server: sockets,
    close: async () => {
      await stopWatching()
      await races.close()
      await sockets.close()
      await stopSharing()
    },
  }
}
