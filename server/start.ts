import type { AddressInfo } from 'node:net'
import type { FastifyInstance } from 'fastify'
import { createApp } from './app'
import { Clock } from './clock'
import type { Context } from './context'
import { openTokens } from './identity/tokens'
import type { Settings } from './settings'
import { openEmbedded } from './store/embedded'
import { migrate } from './store/migrate'
import { openPostgres } from './store/postgres'

export type RunningServer = { app: FastifyInstance; context: Context; address: string; stop: () => Promise<void> }

export async function startServer(settings: Settings): Promise<RunningServer> {
  const store = settings.databaseUrl ? openPostgres(settings.databaseUrl) : await openEmbedded(settings.data)
  try {
    await migrate(store)
    const context: Context = {
      store,
      clock: new Clock(settings.clockShift),
      settings,
      tokens: await openTokens(store, settings.tokenSecret),
    }
    const app = createApp(context)
    await app.listen({ port: settings.port, host: settings.host })
    const { port } = app.server.address() as AddressInfo
    const stop = async () => {
      await app.close()
      await store.close()
    }
    return { app, context, address: `http://localhost:${port}/`, stop }
  } catch (error) {
    await store.close()
    throw error
  }
}
