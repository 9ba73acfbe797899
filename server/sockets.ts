import type { Server as HttpServer } from 'node:http'
import { Server } from 'socket.io'
import type { Context } from './context'
import { findAsker } from './identity/asker'
import type { Player } from './players/players'

type PlayerSocket = { player: Player }

/**
 * Live connections, on the port of all the rest. Whoever connects shows an identity token, as in a request, and is its player from then on
 * (`socket.data.player`). Live races add their namespace here.
 */
export function openSockets(http: HttpServer, context: Context): Server {
  const sockets = new Server<object, object, object, PlayerSocket>(http, { cors: { origin: '*' }, maxHttpBufferSize: 100_000 })
  sockets.use(async (socket, next) => {
    const asker = await findAsker(context, socket.handshake.auth.id_token, context.clock.now()).catch(() => undefined)
    const player = asker?.player
    if (!player || player.banned) return next(new Error('refused'))
    socket.data.player = player
    next()
  })
  return sockets
}
