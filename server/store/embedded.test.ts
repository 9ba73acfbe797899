import { it } from 'node:test'
import { expect } from 'expect'
import { openTestDatabase } from '../testDatabase'

it('lets everybody be heard while somebody asks again and again', async () => {
  const store = await openTestDatabase()
  let heard = 0
  const others = setInterval(() => heard++, 1)
  const end = performance.now() + 300
  while (performance.now() < end) await store.query('select count(*) from generate_series(1, 5000)')
  clearInterval(others)
  await store.close()
  expect(heard).toBeGreaterThan(5)
})
