/*
 * Plays a little on a test server, moves its database into a second one and compares what
 * `recordsOf` finds for both players on either side. The same two databases then show that new
 * rows get ids beyond the moved ones, and that a second move is refused. So the order of the
 * checks matters: the refusal needs the players that the first move brought.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { findPlayer } from '../players/players'
import { recordsOf } from '../players/records'
import { openTestDatabase } from '../testDatabase'
import { startTestServer, type TestServer } from '../testServer'
import { move } from './moving'
import type { Store } from './store'

let server: TestServer
let target: Store
before(async () => {
  server = await startTestServer()
  target = await openTestDatabase()
})
after(async () => {
  await target.close()
  await server.stop()
})

it('moves every row to another database, once, and counts on there', async () => {
  const source = server.context.store
  const [ann, bob] = [await server.player('Ann'), await server.player('Bob')]
  // 15,000 characters with quotes, line breaks and a letter outside ASCII, all of which have to
  // survive the way through JSON.
  const stored_data = JSON.stringify({ coins: 7, text: 'ñ\n"x"'.repeat(3000) })
  await ann.ask('update-user', { lastDataUpload: 0, stored_data, xp: 5 })
  await bob.ask('send-private-message', { to_username: 'Ann', toUser: 'Ann', message: 'Hello!' })
  // More than the 1000 rows that `move` takes at once, so this table needs several pieces.
  for (let place = 0; place < 2500; place++) {
    await source.query("insert into logs (kind, player, details, created) values ('error', 'ann', $1, $2)", [{ place }, place])
  }
  const all = async (store: Store) => Promise.all(['Ann', 'Bob'].map(async name => recordsOf(store, (await findPlayer(store, name))!)))
  const before = await all(source)
  expect(before[0]).toMatchObject({ players: [{ username: 'Ann' }], games: [{ stored_data }], logs: { length: 2500 } })

  expect(await move(source, target)).toBe(2)
  expect(await all(target)).toEqual(before)
  // Without the sequences being carried over, ids would begin at 1 again.
  const [next] = await target.query<{ id: number }>("insert into logs (kind, details, created) values ('error', '{}', 0) returning id")
  expect(next!.id).toBeGreaterThan(2500)
  await expect(move(source, target)).rejects.toThrow('has players already')
})
