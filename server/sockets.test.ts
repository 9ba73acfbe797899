/*
 * Connects real socket.io clients to a test server and checks who gets in, who is sent away and
 * whether messages cross from one server to another. A client shows its token in `auth` when it
 * connects. The server is shared by all tests, and each client is closed by the test that opened
 * it.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { io } from 'socket.io-client'
import { setBanned } from './players/banning'
import { startServer } from './start'
import { complaintsOf, startTestServer, type TestPlayer, type TestServer, until } from './testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('passes on to its own players what another server on the same database sends', { skip: !process.env.DATABASE_URL }, async () => {
  const other = await startServer({ ...server.context.settings, port: 0 })
  const ann = await server.player('Anna')
  const socket = io(server.address, { auth: { id_token: await ann.token() }, transports: ['websocket'] })
  await new Promise(connected => socket.on('connect', () => connected(true)))
  const hear = () => new Promise(tell => socket.once('news', tell))
  // Sent by the other server, while the client is connected to the first. 20,000 characters are
  // more than a Postgres NOTIFY can carry. It repeats because whatever is sent during a restart
  // may be lost.
  const timer = setInterval(() => other.sockets.server.emit('news', 'x'.repeat(20_000)), 100)
  expect(await hear()).toHaveLength(20_000)
  // A restart of the database ends all connections. There are three for live messages.
  const { store } = server.context
  const others = 'datname = current_database() and pid <> pg_backend_pid()'
  await complaintsOf(async () => {
    // Four restarts against a pool of three: if each kept one broken connection, none would be
    // left for the last.
    for (let restart = 0; restart < 4; restart++) {
      await store.query(`select pg_terminate_backend(pid) from pg_stat_activity where ${others}`)
      const isHeard = async () => (await store.query(`select 1 from pg_stat_activity where ${others} and query ilike 'listen%'`)).length
      // One listening connection for each of the two servers.
      expect(await until(isHeard, count => count === 2)).toBe(2)
      expect(await hear()).toHaveLength(20_000)
    }
  })
  clearInterval(timer)
  socket.close()
  await other.stop()
})

it('sends away who is banned or has left the game, though somebody else may have the name by then', async () => {
  const leave = async (name: string, go: (player: TestPlayer) => Promise<unknown>) => {
    const player = await server.player(name)
    const socket = io(server.address, { auth: { id_token: await player.token() }, transports: ['websocket'] })
    await new Promise(connected => socket.on('connect', () => connected(true)))
    // Listens before `go` runs, so that a quick disconnect isn't missed.
    const end = new Promise(gone => socket.on('disconnect', gone))
    await go(player)
    expect(await end).toBe('io server disconnect')
    socket.close()
  }
  await leave('Bob', async () => expect(await setBanned(server.context.store, { name: 'Bob', banned: true })).toBe('Bob is banned.'))
  // The new Cyd has the same key but another account, so the old connection must end all the same.
  await leave('Cyd', async player => {
    await player.ask('delete-user')
    await server.player('Cyd')
  })
})

/**
 * Gives "connected" or the message of the refusal. Without reconnection a refused client doesn't
 * try again.
 */
const connect = (id_token: unknown) =>
  new Promise<string>(tell => {
    const socket = io(server.address, { auth: { id_token }, reconnection: false, transports: ['websocket'] })
    const done = (how: string) => {
      socket.close()
      tell(how)
    }
    socket.on('connect', () => done('connected')).on('connect_error', error => done(error.message))
  })

it('lets players in by their token only', async () => {
  const ann = await server.player('Ann')
  expect(await connect(await ann.token())).toBe('connected')
  expect(await connect(`${await ann.token()}x`)).toBe('refused')
  expect(await connect(undefined)).toBe('refused')
  // A genuine token, but of an account without a player.
  expect(await connect(await (await server.account()).token())).toBe('refused')
})
