/*
 * Runs the server as a process of its own and judges it by the first line it prints, its answers
 * over HTTP and the way it exits. Each test has its own data folder below one temporary folder,
 * and starts the server there again to see what has lasted. Commands for whoever runs the server
 * go through a second script on the same folder.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { cpSync, mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
import { type AddressInfo, connect, createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'
import { after, it } from 'node:test'
import { expect } from 'expect'
import { MINUTE } from '../src/rules/clock'
import { openEmbedded } from './store/embedded'

const folder = mkdtempSync(join(tmpdir(), 'quillmere-'))
const running = new Set<ChildProcess>()
// The servers are killed before their folders go, also those that a failed test has left running.
after(() => {
  for (const server of running) server.kill('SIGKILL')
  rmSync(folder, { recursive: true, force: true })
})

/** Starts the server as a player does. Gives the first line that it prints. */
async function start(settings: Record<string, string>) {
  // An empty `DATABASE_URL` keeps the tests off a database that the environment names. The
  // settings come last and win over both.
  const server = spawn(process.execPath, ['server'], { env: { ...process.env, DATABASE_URL: '', HOST: '127.0.0.1', ...settings } })
  running.add(server)
  // A server that is ready writes to one stream and a refusal goes to the other, so whichever
  // speaks first is taken. Without a URL in the line, the address is empty.
  const [line] = await Promise.race([once(server.stdout, 'data'), once(server.stderr, 'data')])
  return { server, line: String(line).trim(), address: /http\S+/.exec(String(line))?.[0] ?? '' }
}

/** As whoever runs the server does it. */
async function order(data: string, ...words: string[]): Promise<string> {
  const env = { ...process.env, DATABASE_URL: '', DATA: data }
  const command = spawn(process.execPath, ['--import', 'tsx', 'server/order.ts', ...words], { env })
  // Both streams are read to their end, so the answer comes when the command has finished writing.
  return (await text(command.stdout)) + (await text(command.stderr))
}

async function post<Answer>(address: string, body: object): Promise<Answer> {
  const response = await fetch(address, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) })
  return (await response.json()) as Answer
}

it('keeps every answered request when it is killed, and its folder to itself', async () => {
  const data = join(folder, 'data')
  const first = await start({ PORT: '0', DATA: data })
  const { refresh } = await post<{ refresh: string }>(`${first.address}identity/sign-in-anonymously`, {})
  const { token: id_token } = await post<{ token: string }>(`${first.address}identity/token`, { refresh })
  const ask = (address: string, name: string, body: object = {}) =>
    post(`${address}api/quillmere/${name}`, { language: 'Spanish', ...body, id_token })
  await ask(first.address, 'new-user', { username: 'Ann' })

  // The refused second server must not disturb the first, which goes on to save a game.
  expect((await start({ PORT: '0', DATA: data })).line).toBe(`Another server uses the database folder "${data}".`)
  await ask(first.address, 'update-user', { lastDataUpload: 0, stored_data: '{"coins":7}' })
  // SIGKILL can't be caught, so the server has no chance to write anything on its way out: what is
  // found later was kept before the answer.
  first.server.kill('SIGKILL')
  await once(first.server, 'exit')

  // The first server is gone and the folder is free, so the taken port is what remains to complain
  // about.
  const busy = createServer().listen(0, '127.0.0.1')
  await once(busy, 'listening')
  const { port } = busy.address() as AddressInfo
  expect((await start({ PORT: String(port), DATA: data })).line).toBe(
    `Port ${port} is taken. Choose another one: PORT=${port + 1} npm start`,
  )
  busy.close()

  const next = await start({ PORT: '0', DATA: data })
  expect(await ask(next.address, 'get-user-data')).toMatchObject([{ username: 'Ann', stored_data: '{"coins":7}' }])
})

it('bans and unbans a player by a command, while it runs and while it rests', async () => {
  const data = join(folder, 'bans')
  const first = await start({ PORT: '0', DATA: data })
  const { refresh } = await post<{ refresh: string }>(`${first.address}identity/sign-in-anonymously`, {})
  const { token: id_token } = await post<{ token: string }>(`${first.address}identity/token`, { refresh })
  const isBanned = async ({ address }: { address: string }) =>
    (await post<{ banned: boolean }>(`${address}api/quillmere/get-remote-rewards`, { language: 'Spanish', id_token })).banned
  await post(`${first.address}api/quillmere/new-user`, { language: 'Spanish', username: 'Ann', id_token })

  expect(await order(data, 'ban', 'Bob')).toBe('There is no player "Bob".\n')
  // The name is found in small letters too, and the answer gives it as the player wrote it.
  expect(await order(data, 'ban', 'ann')).toBe('Ann is banned.\n')
  expect(await isBanned(first)).toBe(true)
  first.server.kill('SIGKILL')
  await once(first.server, 'exit')
  // No server runs now; the next one has to find the change in the folder.
  expect(await order(data, 'unban', 'Ann')).toBe('Ann is no longer banned.\n')
  const next = await start({ PORT: '0', DATA: data })
  expect(await isBanned(next)).toBe(false)
  expect(await order(data, 'ban', 'Ann')).toBe('Ann is banned.\n')
  next.server.kill('SIGTERM')
  // Code 0 without a signal means that the server ended by itself, and wasn't struck down by
  // SIGTERM.
  expect(await once(next.server, 'exit')).toEqual([0, null])
})

it('stops soon, also while somebody holds a line open and asks nothing', { timeout: MINUTE }, async () => {
  const { server, address } = await start({ PORT: '0', DATA: join(folder, 'silence') })
  const { hostname, port } = new URL(address)
  // The server may cut this line when it stops. Without a listener, such an error would be thrown
  // in the test.
  const silent = connect(Number(port), hostname).on('error', () => {})
  await once(silent, 'connect')
  server.kill('SIGTERM')
  expect(await once(server, 'exit')).toEqual([0, null])
})

it('says in one line what is wrong with its settings', async () => {
  const file = join(folder, 'file')
  writeFileSync(file, '')
  const remains = join(folder, 'remains')
  mkdirSync(join(remains, 'database'), { recursive: true })
  writeFileSync(join(remains, 'database', 'base'), 'all that is left')
  const sound = join(folder, 'sound')
  // The database is closed before it is copied, so each copy lacks just the part that is then
  // removed.
  await (await openEmbedded(sound)).close()
  const damaged = (name: string, missing: string) => {
    const data = join(folder, name)
    cpSync(sound, data, { recursive: true })
    rmSync(join(data, 'database', missing), { recursive: true })
    return data
  }
  const cases: [Record<string, string>, unknown][] = [
    [{ DATA: file }, `The database folder "${file}" can't be written. Choose another one in DATA.`],
    [{ DATA: remains }, expect.stringContaining(`"${remains}/database" holds files, but no database that can be read.`)],
    [{ DATA: damaged('no-journal', 'pg_wal') }, expect.stringContaining('no database that can be read.')],
    [{ DATA: damaged('no-control', 'global/pg_control') }, expect.stringContaining("can't be opened. Bring it back from a copy")],
    [{ PORT: 'home' }, 'PORT has to be a number.'],
    [{ CONFIGURATION: '{' }, 'CONFIGURATION has to be a JSON object.'],
  ]
  for (const [settings, said] of cases) {
    const { server, line } = await start({ PORT: '0', ...settings })
    expect(line).toEqual(said)
    // Waiting for the exit of a process that has already gone would never end.
    if (server.exitCode === null) await once(server, 'exit')
    expect(server.exitCode).toBe(1)
  }
  // The refusal leaves the strange folder as it was, without a new database beside the old file.
  expect(readdirSync(join(remains, 'database'))).toEqual(['base'])
})
