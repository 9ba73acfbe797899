/** @jest-environment node */
import Fastify from 'fastify'

test('x', async () => {
  const app = Fastify()
  app.post('/x', async req => req.body)
  // Port 0 lets the system pick a free port, so the address is known only once listen has
  // resolved.
  const address = await app.listen({ port: 0 })
  const r = await fetch(`${address}/x`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: '{"a":1}' })
  expect(await r.json()).toEqual({ a: 1 })
  await app.close()
})
