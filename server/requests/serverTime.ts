import type { FastifyInstance } from 'fastify'
import type { Context } from '../context'

/** The time that days and rewards go by. Whoever asks needs no account. */
export function addServerTime(app: FastifyInstance, { clock }: Context): void {
  app.get('/api/quillmere/get-server-time', async (_asked, reply) =>
    reply.header('Cache-Control', 'no-store').send(JSON.stringify(clock.now())),
  )
}
