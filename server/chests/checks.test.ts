/*
 * Plays a game that asks for chests over and over, and compares the answers with what the account
 * was granted. The server and its clock are shared, so the tests use different players.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY } from '../../src/rules/clock'
import { startTestServer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('pays each check once, and tells a game again that did not hear', async () => {
  const player = await server.player('Ann')
  const ask = async (amount: unknown[], language = 'Spanish') =>
    (await player.ask('get-nft-rewards', { whichReward: 'game', amount, language })).answer
  expect(await ask([5, '5'])).toBe(2)
  // The answer was lost; meanwhile another check has come.
  expect(await ask([5, '5'])).toBe(2)
  // Two checks still untold and one new: all three are told, only one is granted.
  expect(await ask([5, '5', 1])).toBe(3)
  // Only "10" counts: the others are no multiple of 5, beyond 400, outside 0 to 17, written with a
  // leading zero, or no whole number.
  expect(await ask(['10', '7', '405', 18, -1, '05', 0.5, 'x'])).toBe(1)
  // The answer before opened a new batch, so these count as heard.
  expect(await ask([5, '5', 1])).toBe(0)
  // Each language has its own account, where 5 was never paid.
  expect(await ask([5], 'French')).toBe(1)
  const granted = await server.context.store.query('select language, granted from super_chests order by language')
  expect(granted).toEqual([
    { language: 'French', granted: 1 },
    { language: 'Spanish', granted: 4 },
  ])
})

it('grants the chests of a day once', async () => {
  const player = await server.player('Bob')
  // Asks for 500 and still gets 3: the amount in the request doesn't decide.
  const ask = async (day?: number) => (await player.ask('get-nft-rewards', { whichReward: 'daily', amount: 500, day })).answer
  expect([await ask(), await ask()]).toEqual([3, 3])
  const count = async () =>
    (await server.context.store.query<{ granted: number }>("select granted from super_chests where player = 'bob'"))[0]!
  expect(await count()).toEqual({ granted: 3 })
  server.context.clock.advance(DAY)
  await ask()
  expect(await count()).toEqual({ granted: 6 })

  const today = server.context.clock.now()
  server.context.clock.advance(DAY)
  // Collected after midnight, the chests of the day before leave those of the new day to be earned.
  expect([await ask(today), await ask(today + DAY), await ask(today + DAY), await ask(today - DAY)]).toEqual([3, 3, 3, undefined])
  // Only the first request for the new day added its 3; two days back gets no answer.
  expect(await count()).toEqual({ granted: 9 })
})
