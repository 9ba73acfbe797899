import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { io } from 'socket.io-client'
import { startTestServer, type TestServer } from './testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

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
  expect(await connect(await (await server.account()).token())).toBe('refused')
})
