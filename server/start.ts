import type { FastifyInstance } from 'fastify'
import { localAddress } from './address'
import { createApp } from './app'
import { Clock } from './clock'
import type { Context } from './context'
import { openTokens } from './identity/tokens'
import { markAdmins } from './players/admins'
import { takeOrders } from './players/orders'
import type { Settings } from './settings'
import { introduce } from './simulated/players'
import { openSockets, type Sockets } from './sockets'
import { openEmbedded } from './store/embedded'
import { migrate } from './store/migrate'
import { openPostgres } from './store/postgres'
import type { Store } from './store/store'
import { keepSwept } from './store/sweep'

export type RunningServer = { app: FastifyInstance; context: Context; sockets: Sockets; address: string; stop: () => Promise<void> }

const openStore = async ({ databaseUrl, data }: Settings): Promise<Store> => (databaseUrl ? openPostgres(databaseUrl) : openEmbedded(data))

/** New tables and columns of a large database take as long as they need. */
async function buildTables(store: Store, { databaseUrl }: Settings, open?: Store): Promise<void> {
  if (open || !databaseUrl) return migrate(store)
  const builder = openPostgres(databaseUrl, true)
  await migrate(builder).finally(builder.close)
}

/** Whoever is heard by then has been answered. In ms. */
const LAST_ANSWERS = 5_000

/** Starts on the database of the settings, or on one that is open already. */
export async function startServer(settings: Settings, open?: Store): Promise<RunningServer> {
  const store = open ?? (await openStore(settings))
  try {
    await buildTables(store, settings, open)
    const context: Context = {
      store,
      clock: new Clock(settings.clockShift),
      settings,
      tokens: await openTokens(store, settings.tokenSecret),
    }
    await markAdmins(context)
    introduce(settings.tutorialArenaOpponent)
    const app = createApp(context)
    const sockets = openSockets(app.server, context)
    // A school comes in at one moment; whoever finds no place in the queue waits for up to a minute.
    await app.listen({ port: settings.port, host: settings.host, backlog: 4096 })
    const endOrders = open || settings.databaseUrl ? () => {} : takeOrders(context)
    const endSweeping = keepSwept(context)
    const stop = async () => {
      // Browsers hold their connections open, also one whose last answer is still on its way.
      const hanging = setInterval(() => app.server.closeIdleConnections(), 100)
      // Who has never asked anything counts as busy, and would be waited for as long as he likes.
      const waiting = setTimeout(() => app.server.closeAllConnections(), LAST_ANSWERS)
      await sockets.close()
      await app.close()
      clearInterval(hanging)
      clearTimeout(waiting)
      endOrders()
      await endSweeping()
      await store.close()
    }
    return { app, context, sockets, address: localAddress(app), stop }
  } catch (error) {
    await store.close()
    throw error
  }
}
