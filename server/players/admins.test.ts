/*
 * Tests remote actions from both ends on one running server: an administrator sends them, and the
 * player's game fetches them. The first test marks Root as administrator, then checks refusals,
 * repeated sending and order; the second checks how gifts are confirmed. Both share the store, so
 * each uses players of its own.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import type { RemoteAction } from '../../src/rules/rewards/rewardRecords'
import { complaintsOf, startTestServer, type TestPlayer, type TestServer } from '../testServer'
import { markAdmins } from './admins'
import { sendActions } from './remoteActions'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('lets administrators alone change a game, once and in order', async () => {
  const root = await server.player('Root')
  const dan = await server.player('Dan')
  const actions = [
    { action: 'add', type: 'coins', amount: 5 },
    { action: 'set', type: 'grade', amount: 'L12' },
  ]
  const send = (player: TestPlayer, sendTo: string, list: unknown = actions) =>
    player.ask('send-rewards', { sendTo, rewardString: JSON.stringify(list) })
  const receive = async (player: TestPlayer) => {
    const { answer } = await player.ask('get-remote-rewards', { username: player.username, checkIfBanned: true })
    return JSON.parse((answer as { rewards: string }).rewards) as RemoteAction[]
  }
  expect((await send(root, 'Dan')).status).toBe(403)
  // Only this copy of the context names admins. markAdmins sets the flag in the store, where
  // isAdmin reads it, so Root's requests pass from here on without a restart.
  const named = { ...server.context, settings: { ...server.context.settings, admins: ['root', 'ghost'] } }
  expect(await complaintsOf(() => markAdmins(named))).toEqual([expect.stringContaining('ghost')])
  expect(await receive(root)).toMatchObject([{ action: 'set', type: 'class', amount: 'Admin' }])

  expect((await send(dan, 'Dan')).status).toBe(403)
  expect((await send(root, 'Nobody')).status).toBe(404)
  // Once parsed, this object has numbers in place of toString and valueOf, so turning it into text
  // or a number throws. The answer must still be 400.
  const nonsense = { toString: 1, valueOf: 1 }
  for (const odd of [{ type: nonsense }, { setTo: null }])
    expect((await send(root, 'Dan', [{ action: 'set', amount: nonsense, ...odd }])).status).toBe(400)
  const [add, set, setAll] = [
    { action: 'add', type: 'superChests', amount: 1e300 },
    { action: 'set', type: 'coins', amount: '1e300' },
    { action: 'setAll', setTo: { coins: 1e300 } },
  ]
  for (const refused of [{ action: 'drop' }, { ...add, amount: [1e300] }, add, set, setAll])
    expect((await send(root, 'Dan', [refused])).status).toBe(400)
  // An older server took it.
  await server.context.store.query("insert into remote_actions (player, language, action, created) values ('dan', 'Spanish', $1, 0)", [
    JSON.stringify([add]),
  ])
  // The row went in past the checks of send-rewards. Fetching it also clears the queue for the
  // count below.
  expect(await receive(dan)).toHaveLength(1)
  // Pressed again and again, and then the answer was lost.
  await Promise.all(Array.from({ length: 10 }, () => send(root, 'dan')))
  for (const _ of ['once', 'again']) expect((await send(root, 'dan')).answer).toBe('Success')
  // Twelve sendings of one list leave two actions, and set comes first although the list begins
  // with add.
  expect((await receive(dan)).map(({ action }) => action)).toEqual(['set', 'add'])
  // Without `taken` in the request, actions are handed out a single time.
  expect(await receive(dan)).toEqual([])

  const beast = (amount: string) => send(root, 'Dan', [{ action: 'add', type: 'beast', amount }])
  // Plain objects inherit a property of this name, so a bare lookup among beasts could find
  // something.
  expect((await beast('constructor')).status).toBe(400)
  expect((await beast('wolf')).answer).toBe('Success')
  expect(await receive(dan)).toMatchObject([{ amount: 1, details: { img: 'wolf', level: 1 } }])
})

it('keeps a gift until the game has named it, and counts its chests once', async () => {
  const eve = await server.player('Eve')
  await sendActions(server.context.store, 'eve', 'Spanish', [{ action: 'add', type: 'superChests', amount: 2 }], 1)
  const ask = async (body: object) => {
    const { rewards, super_chests } = (await eve.ask('get-remote-rewards', body)).answer as { rewards: string; super_chests?: number }
    return { gifts: (JSON.parse(rewards) as RemoteAction[]).map(({ gift }) => gift), super_chests }
  }
  const first = await ask({ taken: [] })
  expect(first).toEqual({ gifts: [expect.any(String)], super_chests: 2 })
  expect(await ask({ taken: [] })).toEqual(first)
  // Naming the gift removes it, while the chests stay at 2 however often they were handed out.
  expect(await ask({ taken: first.gifts })).toEqual({ gifts: [], super_chests: 2 })
})
