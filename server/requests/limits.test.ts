/*
 * Tries out the limits on requests in three ways: through a running server, by calling
 * demandRoomFor directly, and by starting a server with a request that lacks a limit. The tests
 * share one server and its clock, so time that one test advances has passed for the next.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY, HOUR } from '../../src/rules/clock'
import { startTestServer, type TestServer } from '../testServer'
import { requests } from '.'
import { demandRoomFor } from './limits'
import { request } from './request'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('lets nobody send without end, and says when to try again', async () => {
  const [ann, bob] = [await server.player('Ann'), await server.player('Bob')]
  const tell = { message: 'News', image_url: '', category: 'game' }
  // All fifteen go out at once, so the count must also hold for requests that overlap.
  const answers = await Promise.all(Array.from({ length: 15 }, () => ann.ask('post-news', tell)))
  expect(answers.filter(({ status }) => status === 200)).toHaveLength(10)
  // Sent by hand, because the Retry-After header is checked too. It is in seconds; divided by 3600
  // it must round to 24 hours.
  const refused = await fetch(`${server.address}api/quillmere/post-news`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ ...tell, language: 'Spanish', id_token: await ann.token() }),
  })
  expect([refused.status, Math.round(Number(refused.headers.get('Retry-After')) / 3600)]).toEqual([429, 24])
  expect((await bob.ask('post-news', tell)).status).toBe(200)
  expect((await bob.ask('post-news', { ...tell, more: 'x'.repeat(30_000) })).status).toBe(413)
  server.context.clock.advance(DAY)
  expect((await ann.ask('post-news', tell)).status).toBe(200)
})

it('counts by sender, and by receiver only what its sender may send', async () => {
  const { store, clock } = server.context
  const limit = { most: 2, within: HOUR, kilobytes: 1, receiver: { field: 'to', most: 3 } }
  const send = (sender: string, to: string) =>
    demandRoomFor(store, { name: 'test', limit, body: { to }, sender: { account: sender, days: 1, address: 'here' } }, clock.now()).then(
      () => 'sent',
      ({ status }) => status,
    )
  const sent = []
  // A's third and fourth letters are refused and must not count for D. With "Bd", D has received
  // three, as d and D are one key. So "BD" is refused, though B has sent only one.
  for (const [sender, to] of ['AD', 'AD', 'AD', 'AD', 'Bd', 'BD', 'CE'].map(pair => pair.split(''))) sent.push(await send(sender!, to!))
  expect(sent).toEqual(['sent', 'sent', 429, 429, 'sent', 429, 'sent'])
})

it('doesn’t start with a request that has no limit', async () => {
  // @ts-expect-error: the types ask for it as well
  requests['fill-the-disk'] = request('fill-the-disk', { who: 'anyone', body: {} }, async () => true)
  // The request is taken out again even when the start fails, since the list is shared.
  await expect(startTestServer().finally(() => delete requests['fill-the-disk'])).rejects.toThrow('fill-the-disk')
})
