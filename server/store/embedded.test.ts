import { it, mock } from 'node:test'
import { expect } from 'expect'
import { openTestDatabase } from '../testDatabase'

it('lets everybody be heard while somebody asks again and again', async () => {
  const store = await openTestDatabase()
  // By this clock every question keeps the database busy for long, however quick the machine is.
  let time = 0
  const clock = mock.method(performance, 'now', () => (time += 10))
  let heard = 0
  let others = setImmediate(function listen() {
    heard++
    others = setImmediate(listen)
  })
  for (let asked = 0; asked < 20; asked++) await store.query('select 1')
  const heardMeanwhile = heard
  clearImmediate(others)
  clock.mock.restore()
  await store.close()
  expect(heardMeanwhile).toBeGreaterThanOrEqual(10)
})
