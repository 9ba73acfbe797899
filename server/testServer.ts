import { randomUUID } from 'node:crypto'
import { setTimeout as pause } from 'node:timers/promises'
import { DAY, MINUTE, now } from '../src/rules/clock'
import type { Settings } from './settings'
import { readSettings } from './settings'
import { type RunningServer, startServer } from './start'
import { openPostgres } from './store/postgres'
import { openTestDatabase } from './testDatabase'

export type TestPlayer = { refresh: string; username: string; token: () => Promise<string>; ask: Ask }
type Ask = (name: string, body?: object) => Promise<{ status: number; answer: unknown }>

/** A Wednesday noon in the middle of a month: no day, week or season ends while a test looks elsewhere. */
const START = Date.UTC(2027, 0, 13, 12)

/**
 * A server for the tests of one file, in memory or, where `DATABASE_URL` names a PostgreSQL server, in a new database there.
 * Its clock always begins at the same time, and can be moved on with `context.clock.advance`.
 */
export async function startTestServer(settings: Partial<Settings> = {}) {
  const database = process.env.DATABASE_URL && (await createDatabase(process.env.DATABASE_URL))
  const place = { port: 0, host: '127.0.0.1', databaseUrl: database?.url, clockShift: START - now() }
  const store = database ? undefined : await openTestDatabase()
  const server: RunningServer = await startServer({ ...readSettings({}), ...place, ...settings }, store)
  const stop = async () => {
    await server.stop()
    await database?.drop()
  }

  /** `address`: where it comes from, as a proxy before the server would say it. */
  async function post(path: string, body: object, address?: string): Promise<{ status: number; answer: never }> {
    const response = await fetch(server.address + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...(address && { 'X-Forwarded-For': address }) },
      body: JSON.stringify(body),
    })
    const text = await response.text()
    return { status: response.status, answer: (text === '' ? undefined : JSON.parse(text)) as never }
  }
  const identity = async <Answer>(operation: string, fields: object = {}): Promise<Answer> =>
    (await post(`identity/${operation}`, fields)).answer
  const request: Ask = (name, body = {}) => post(`api/quillmere/${name}`, body)

  /** An account of its own, not yet a player. */
  async function account(address?: string): Promise<Omit<TestPlayer, 'username'>> {
    const { refresh } = (await post('identity/sign-in-anonymously', {}, address)).answer as { refresh: string }
    const token = async () => (await identity<{ token: string }>('token', { refresh })).token
    const ask: Ask = async (name, body) => post(`api/quillmere/${name}`, { id_token: await token(), language: 'Spanish', ...body }, address)
    return { refresh, token, ask }
  }
  async function player(username: string, language = 'Spanish', address?: string): Promise<TestPlayer> {
    const signedIn = await account(address)
    const { status } = await signedIn.ask('new-user', { username, language, isOriginal: 'isOriginal' })
    if (status !== 200) throw new Error(`No player ${username}: ${status}`)
    return { ...signedIn, username }
  }
  /** Players who have been here on an earlier day: it is a day later then. */
  async function known(...names: string[]): Promise<TestPlayer[]> {
    const players = await Promise.all(names.map(name => player(name)))
    server.context.clock.advance(DAY)
    for (const { ask } of players) await ask('get-languages')
    return players
  }
  return { ...server, stop, post, identity, request, account, player, known }
}

/** Asks until the answer suits, for what happens without anybody being told. After a minute the last answer stands. */
export async function until<Answer>(ask: () => Promise<Answer>, suits: (answer: Answer) => unknown): Promise<Answer> {
  const end = now() + MINUTE
  for (;;) {
    const answer = await ask()
    if (suits(answer) || now() > end) return answer
    await pause(20)
  }
}

/** What the server complains of while something is done that it should complain of. It stands in no log then. */
export async function complaintsOf(work: () => Promise<unknown>): Promise<string[]> {
  const said: string[] = []
  const { error } = console
  console.error = (text: string) => void said.push(text)
  await work().finally(() => {
    console.error = error
  })
  return said
}

/** A new database beside the one that is named, which stays as it is. */
export async function createDatabase(home: string) {
  const name = `quillmere_${randomUUID().replaceAll('-', '')}`
  const onServer = async (sql: string) => {
    const store = openPostgres(home)
    await store.query(sql).finally(store.close)
  }
  await onServer(`create database ${name}`)
  return { url: Object.assign(new URL(home), { pathname: name }).href, drop: () => onServer(`drop database ${name} with (force)`) }
}

export type TestServer = Awaited<ReturnType<typeof startTestServer>>
