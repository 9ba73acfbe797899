/*
 * Sends requests over HTTP to a test server and checks the status and body that come back, first
 * for spoilt, oversized and zipped input, then for the files that tie links to the phone apps. One
 * server is started before the tests and shared; the second test starts another with its own
 * settings. The first test moves the shared clock 61 minutes on, so whatever follows on that
 * server sees the later time.
 */
import { after, before, it } from 'node:test'
import { gzipSync } from 'node:zlib'
import { expect } from 'expect'
import { strToU8, gzipSync as zipNamed } from 'fflate'
import { startTestServer, type TestServer } from './testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('refuses what it can’t answer with an empty body, and goes on', async () => {
  const player = await server.player('Ann')
  const token = await player.token()
  const send = (path: string, body: string) =>
    fetch(server.address + path, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body }).then(async response => [
      response.status,
      await response.text(),
    ])
  // The number 5 is refused as stored_data because the schema check is set not to coerce types. A
  // lone % is no valid address, so frameworkErrors answers it before any route does.
  const cases: [string, string, number][] = [
    ['api/quillmere/get-user-data', '{"id_token":', 400],
    ['api/quillmere/no-such-request', '{}', 404],
    ['api/quillmere/get-user-data', JSON.stringify({ id_token: `${token}x` }), 401],
    ['api/quillmere/get-user-data', JSON.stringify({ id_token: `${token.split('.')[0]}.` }), 401],
    ['api/quillmere/update-user', JSON.stringify({ id_token: token, language: 'Spanish', stored_data: 5, lastDataUpload: 0 }), 400],
    ['api/quillmere/does-user-exist', '{"username":"Ann\\u0000"}', 400],
    ['api/quillmere/%', '{}', 400],
    ['api/quillmere/update-user', JSON.stringify({ stored_data: 'x'.repeat(20_000_000) }), 413],
  ]
  // One after the other on the same server, so each answer also shows that the case before it did
  // no lasting harm.
  for (const [path, body, status] of cases) expect(await send(path, body)).toEqual([status, ''])
  const sendZipped = (body: Uint8Array) =>
    fetch(`${server.address}api/quillmere/update-user`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'Content-Encoding': 'gzip' },
      body: new Uint8Array(body),
    }).then(({ status }) => status)
  const zip = (fields: object) => gzipSync(JSON.stringify({ id_token: token, language: 'Spanish', lastDataUpload: 0, ...fields }))
  const zipped = (fields: object) => sendZipped(zip(fields))
  // Cut off after 50 bytes, the zip begins properly but never ends; the next body isn't zipped at
  // all, whatever its header says.
  expect(await sendZipped(zip({ stored_data: '{}' }).subarray(0, 50))).toBe(400)
  expect(await sendZipped(new TextEncoder().encode('{"not":"zipped"}'))).toBe(400)
  expect(await zipped({ stored_data: '{}' })).toBe(200)
  // Twenty million equal letters zip to a small fraction of that, so it is the unfolded size that
  // earns the 413.
  expect(await zipped({ stored_data: `{"x":"${'x'.repeat(20_000_000)}"}` })).toBe(413)
  const game = { language: 'Spanish', lastDataUpload: 9e15, stored_data: `{"x":"${'x'.repeat(31_000)}"}`, id_token: token }
  // The token also goes into the file name field of the gzip header, which node's gzipSync has no
  // option for, hence fflate.
  expect(await sendZipped(zipNamed(strToU8(JSON.stringify(game)), { filename: token }))).toBe(200)
  // Here the zip is the content type itself, with no Content-Encoding, and must be read all the
  // same.
  const beacon = { method: 'POST', headers: { 'Content-Type': 'application/gzip' }, body: new Uint8Array(zip({ stored_data: '{}' })) }
  expect((await fetch(`${server.address}api/quillmere/update-user`, beacon)).status).toBe(200)
  // Without an account nothing long is unfolded, and of an account nothing that no game would send.
  const bomb = gzipSync(JSON.stringify({ id_token: token, language: 'Spanish', parts: Array(3_000_000).fill({}) }))
  expect(await sendZipped(gzipSync(JSON.stringify({ language: 'Spanish', stored_data: 'x'.repeat(31_000) })))).toBe(413)
  // Three million times "{}," is about 9 MB of JSON, sent with a valid token and still refused.
  expect(await sendZipped(bomb)).toBe(413)
  expect((await fetch(`${server.address}api/quillmere/no-such-request`)).status).toBe(404)
  expect((await player.ask('get-languages')).status).toBe(200)

  server.context.clock.advance(61 * 60_000)
  // The token from the start no longer counts after 61 minutes, while player.ask still gets its
  // answer.
  expect(await send('api/quillmere/get-languages', JSON.stringify({ id_token: token }))).toEqual([401, ''])
  expect((await player.ask('get-languages')).status).toBe(200)
})

it('tells phones that the links of invitations belong to the game, once it knows who signs it', async () => {
  const ask = async (from: TestServer) => {
    const names = ['assetlinks.json', 'apple-app-site-association']
    return Promise.all(names.map(async name => (await fetch(`${from.address}.well-known/${name}`)).text()))
  }
  expect(await ask(server)).toEqual(['', ''])
  const signed = await startTestServer({ androidCertificate: 'AB:CD', appleTeam: 'TEAM1' })
  const [android, apple] = await ask(signed)
  // Stopped before the expectations below, so that a failing one doesn't leave this server
  // running.
  await signed.stop()
  expect(JSON.parse(android!)[0].target).toMatchObject({ package_name: 'com.quillmere.game', sha256_cert_fingerprints: ['AB:CD'] })
  expect(JSON.parse(apple!).applinks.details[0].appIDs).toEqual(['TEAM1.com.quillmere.game'])
})
