import type { Server as HttpServer } from 'node:http'
import { createAdapter } from '@socket.io/postgres-adapter'
import pg from 'pg'
import { Server } from 'socket.io'
import type { Context } from './context'
import { findAsker } from './identity/asker'
import type { Player } from './players/players'

type PlayerSocket = { player: Player }

export type Sockets = { server: Server; close: () => Promise<void> }

/** Of several servers on one database each passes on to its own players what the others send. Gives what ends that. */
function shareMessages(sockets: Server, connectionString: string): () => Promise<void> {
  const pool = new pg.Pool({ connectionString, max: 3 })
  pool.on('error', () => {})
  sockets.adapter(createAdapter(pool, { errorHandler: error => console.error(`Live messages: ${error.message}`) }))
  return () => pool.end()
}

/**
 * Live connections, on the port of all the rest. Whoever connects shows an identity token, as in a request, and is its player from then on
 * (`socket.data.player`). Live races add their namespace here.
 */
export function openSockets(http: HttpServer, context: Context): Sockets {
  const sockets = new Server<object, object, object, PlayerSocket>(http, { cors: { origin: '*' }, maxHttpBufferSize: 100_000 })
  const { databaseUrl } = context.settings
  const stopSharing = databaseUrl ? shareMessages(sockets, databaseUrl) : async () => {}
  sockets.use(async (socket, next) => {
    const asker = await findAsker(context, socket.handshake.auth.id_token, context.clock.now()).catch(() => undefined)
    const player = asker?.player
    if (!player || player.banned) return next(new Error('refused'))
    socket.data.player = player
    next()
  })
  return {
    server: sockets,
    close: async () => {
      await sockets.close()
      await stopSharing()
    },
  }
}
