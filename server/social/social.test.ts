import { after, before, it } from 'node:test'
import { expect } from 'expect'
import type { ChatMessage, PrivateMessage } from '../../src/rules/records'
import { setClassOf } from '../classes/members'
import { startTestServer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

const write = (room: string, owner: string, message: string) =>
  server.context.store.query(
    "insert into chat_messages (language, room, owner, player, post, created) values ('Spanish', $1, $2, 'ann', $3, $4)",
    [room, owner, JSON.stringify({ username: 'Ann', message }), server.context.clock.now()],
  )

it('reads out the rooms of the player’s own class and clan, whatever the game names', async () => {
  const player = await server.player('Ann')
  await setClassOf(server.context.store, 'ann', 'Spanish', 'owls', 0)
  for (const [room, owner] of [
    ['class', 'owls'],
    ['class', 'cats'],
    ['clan', 'hawks'],
    ['global', ''],
  ])
    await write(room!, owner!, `${room} ${owner}`)
  const { answer } = await player.ask('get-messages-with-clan', { className: 'cats', clanName: 'hawks' })
  const [ofClass, ofClan, global, news, practice] = answer as ChatMessage[][]
  expect(ofClass).toMatchObject([{ message: 'class owls', likes: 0, users_liked: false }])
  expect(ofClan).toEqual([])
  expect(global![0]).toMatchObject({ message: 'global ' })
  for (const room of [global!, news!, practice!]) {
    expect(room.length).toBeGreaterThan(5)
    expect(new Set(room.map(({ id }) => id)).size).toBe(room.length)
    const times = room.map(({ timestamp }) => Number(timestamp))
    expect(times).toEqual([...times].sort((one, other) => other - one))
    expect(times[0]).toBeLessThanOrEqual(server.context.clock.now())
  }
})

it('hands out the player’s own inbox, without those who are blocked', async () => {
  const player = await server.player('Bob')
  await server.player('Cyd')
  await setClassOf(server.context.store, 'bob', 'Spanish', 'owls', 0)
  const messages = [
    { sender: 'ann', receiver: 'bob' },
    { sender: 'troll', receiver: 'bob' },
    { sender: 'ann', receiver: 'cyd' },
    { sender: null, audience: 'all' },
    { sender: 'ann', audience: 'class', owner: 'owls' },
    { sender: 'ann', audience: 'class', owner: 'cats' },
  ]
  for (const [created, { sender, receiver, audience, owner = '' }] of messages.entries()) {
    await server.context.store.query(
      "insert into private_messages (language, sender, receiver, audience, owner, message, created) values ('Spanish', $1, $2, $3, $4, '{}', $5)",
      [sender, receiver ?? null, audience ?? null, owner, created],
    )
  }
  const read = async (blockedUsers: string[]) =>
    ((await player.ask('get-private-messages', { blockedUsers, className: 'cats' })).answer as PrivateMessage[]).map(
      ({ timestamp }) => timestamp,
    )
  expect(await read(['troll'])).toEqual([4, 3, 0])
  expect(await read([])).toEqual([4, 3, 1, 0])

  // Whoever takes the name next finds an inbox of their own.
  await player.ask('delete-user')
  const next = await server.player('Bob')
  expect((await next.ask('get-private-messages')).answer).toMatchObject([{ timestamp: 3 }])
})
