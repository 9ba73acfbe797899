import type { FastifyInstance } from 'fastify'
import { SECOND } from '../src/rules/clock'
import type { Context } from './context'

const LONGEST = 3 * SECOND

/** For proxies and alarms: 200 while the database takes what is written, and 503 when it doesn't. */
export function addHealth(app: FastifyInstance, { store, clock }: Context): void {
  let asked: { at: number; isWell: Promise<boolean> } | undefined
  const look = async () => {
    const answer = store.query('insert into limits values ($1, 0, $2) on conflict (name) do update set until = excluded.until', [
      'health',
      clock.now() + SECOND,
    ])
    const isWell = answer.then(
      () => true,
      () => false,
    )
    return Promise.race([isWell, new Promise<false>(late => setTimeout(late, LONGEST, false).unref())])
  }
  app.get('/health', async (_asked, reply) => {
    // However many ask, the database is asked once a second.
    if (!asked || clock.now() > asked.at + SECOND) asked = { at: clock.now(), isWell: look() }
    const isWell = await asked.isWell
    return reply
      .status(isWell ? 200 : 503)
      .header('Cache-Control', 'no-store')
      .send(isWell ? 'well' : 'The database does not answer.')
  })
}
