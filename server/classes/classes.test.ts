/*
 * Takes classes through their whole life as players meet it: being placed, founding, joining,
 * talking and deleting. The tests share one server and its store, so whatever one leaves behind is
 * still there for the next; that is why each brings players and class names of its own. Small
 * helpers send the requests and reduce the answers to a status, a flag or a class name that can be
 * compared.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('puts players into classes, evenly and once', async () => {
  const players = await Promise.all(['Amy', 'Bob', 'Cyd'].map(name => server.player(name)))
  // One after the other, because each placement has to see those before it. Sent at once, the
  // three could land in the same class.
  const placed: unknown[] = []
  for (const player of players) placed.push((await player.ask('place-in-class', { name: player.username })).answer)
  expect(placed).toEqual(['1', '2', '3'])
  // Asking again gives the class she already has, not the next one in turn.
  expect((await players[0]!.ask('place-in-class', {})).answer).toBe('1')
  expect((await players[0]!.ask('place-in-class', { name: 'Bob' })).status).toBe(403)
  // Membership is kept by player and language, so Bob's class 2 in Spanish says nothing about
  // French.
  expect((await server.request('get-user-class', { language: 'Spanish', username: 'bob' })).answer).toEqual(['2', 'Spanish'])
  expect((await server.request('get-user-class', { language: 'French', username: 'bob' })).answer).toEqual(['', 'French'])
})

it('counts a milestone once', async () => {
  const player = await server.player('Gil')
  for (const which of ['entrance', 'entrance', 'graduation']) await player.ask('post-class-milestone', { which })
  expect((await player.ask('post-class-milestone', { which: 'fame' })).status).toBe(400)
  // This reads the whole table without a player, so a milestone posted by an earlier test would
  // turn up here too.
  expect(await server.context.store.query('select which from milestones')).toEqual([{ which: 'entrance' }, { which: 'graduation' }])
})

/**
 * `fields` is spread last and overrides the form, as `students_max: 2` does for Pairs.
 */
const create = async (player: TestPlayer, name: string, fields: object = {}) => {
  const form = { name, password: 'hoot', type: 'basic', students_max: 100, date_created: '', expiration: 9_999_999_999_999 }
  return (await player.ask('create-class', { ...form, ...fields })).answer
}
/**
 * Gives the status instead of the answer, since the tests tell 200, 401 and 406 apart.
 */
const join = async (player: TestPlayer, className: string, password = 'hoot') =>
  (await player.ask('join-class', { username: player.username, className, password, oldClass: '1' })).status
const classOf = async (username: string) =>
  ((await server.request('get-user-class', { language: 'Spanish', username })).answer as [string, string])[0]

it('makes a class that others join with its password, and that its maker alone can delete', async () => {
  const ann = await server.player('Ann')
  const bea = await server.player('Bea')
  expect(await create(ann, 'Owls')).toBe(true)
  // Founding it again is fine for its maker, while another player is refused even with different
  // capitals.
  expect(await create(ann, 'Owls')).toBe(true)
  expect(await create(bea, 'OWLS')).toBe(false)
  expect(await join(bea, 'owls', 'wrong')).toBe(401)
  expect(await join(bea, 'owls')).toBe(200)
  // Ann belongs to it without joining. Bea typed "owls", yet both get the name as Ann wrote it.
  expect([await classOf('ann'), await classOf('bea')]).toEqual(['Owls', 'Owls'])

  const runs = async (player: TestPlayer) => (await player.ask('get-admin-username', { className: 'Owls' })).answer
  expect([await runs(ann), await runs(bea)]).toEqual(['isAdmin', false])
  expect((await bea.ask('delete-class', { className: 'Owls' })).status).toBe(403)
  expect((await ann.ask('delete-class', { className: 'Owls' })).answer).toBe(true)
  // A second deletion still answers true. Joining what is gone gives 401, the same as a wrong
  // password.
  expect((await ann.ask('delete-class', { className: 'Owls' })).answer).toBe(true)
  expect([await classOf('ann'), await classOf('bea'), await join(bea, 'owls')]).toEqual(['', '', 401])
})

it('leaves nothing of a class to the next one of its name, and places its members anew', async () => {
  const [kay, liv, mia] = [await server.player('Kay'), await server.player('Liv'), await server.player('Mia')]
  // Counts the class's chat messages, then the letters with this one text. The filter matters
  // because the notice of the removal is a letter as well.
  const read = async (player: TestPlayer) => {
    const [ofClass] = (await player.ask('get-messages-with-clan')).answer as unknown[][]
    const letters = (await player.ask('get-private-messages')).answer as { message: string }[]
    return [ofClass!.length, letters.filter(({ message }) => message === 'For my class').length]
  }
  const talk = async () => {
    const to = { to_username: '', to_class: 'Foxes', to_clan: null, to_all: false, invite_to_clan: false, beast: '{}' }
    await kay.ask('post-message', { class: 'Foxes', message: 'Hi', timestamp: 1, current_beast: { img: 'wolf', level: 1 } })
    await kay.ask('post-private-message', { ...to, message: 'For my class', timestamp: server.context.clock.now() })
  }
  await create(kay, 'Foxes')
  await join(liv, 'Foxes')
  await talk()
  expect(await read(liv)).toEqual([1, 1])
  await kay.ask('delete-class', { className: 'Foxes' })
  // Her game hears of it.
  const hear = async (player: TestPlayer) => {
    const [letter] = (await player.ask('get-private-messages')).answer as { message: string }[]
    const { rewards } = (await player.ask('get-remote-rewards')).answer as { rewards: string }
    return [letter?.message, (JSON.parse(rewards) as { setTo?: object }[]).map(({ setTo }) => setTo)]
  }
  expect(await hear(liv)).toEqual(['The class Foxes is gone. You will find a place in another one.', [{ class: '' }]])
  // removeClass skips the maker, so Kay gets neither the letter nor the action, and her own letter
  // to the class went with it.
  expect(await hear(kay)).toEqual([undefined, []])
  expect((await liv.ask('place-in-class', {})).answer).toMatch(/^\d$/)
  expect(await create(liv, 'Foxes')).toBe(true)
  // Same name, same key: the old messages would show up here if removeClass had not deleted them.
  expect(await read(liv)).toEqual([0, 0])

  // It goes with its maker as well.
  await liv.ask('delete-user')
  // True only if the name is free again; with Liv's class still there, Mia would get false, as Bea
  // did for OWLS.
  expect(await create(mia, 'Foxes')).toBe(true)
})

it('has room for as many as its maker allowed', async () => {
  const [cleo, dan, eve] = await Promise.all(['Cleo', 'Dan', 'Eve'].map(name => server.player(name)))
  await create(cleo!, 'Pairs', { students_max: 2 })
  // The maker takes up one of the two places: Cleo and Dan fill it, Eve gets 406, and Dan may
  // repeat his request because he is already in.
  expect([await join(dan!, 'Pairs'), await join(eve!, 'Pairs'), await join(dan!, 'Pairs')]).toEqual([200, 406, 200])
})

it('gives the administrators’ class to nobody, and no class without a letter', async () => {
  const player = await server.player('Fay')
  expect([await create(player, 'Admin'), await create(player, 'aDMIN')]).toEqual([false, false])
  expect(await join(player, 'admin', '')).toBe(401)
  // isAutomatic takes digits alone for a class made by the server, so a player's class must not
  // have such a name.
  expect(
    (await player.ask('create-class', { name: '12345', password: 'hoot', type: 'basic', students_max: 9, expiration: 9 })).status,
  ).toBe(400)
})
