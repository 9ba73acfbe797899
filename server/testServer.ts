import type { Settings } from './settings'
import { readSettings } from './settings'
import { type RunningServer, startServer } from './start'

export type TestPlayer = { refresh: string; username: string; token: () => Promise<string>; ask: Ask }
type Ask = (name: string, body?: object) => Promise<{ status: number; answer: unknown }>

/** A server in memory for the tests of one file. Its clock can be moved on with `context.clock.advance`. */
export async function startTestServer(settings: Partial<Settings> = {}) {
  const server: RunningServer = await startServer({ ...readSettings({}), port: 0, host: '127.0.0.1', data: 'memory://', ...settings })

  async function post(path: string, body: object): Promise<{ status: number; answer: never }> {
    const response = await fetch(server.address + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    })
    const text = await response.text()
    return { status: response.status, answer: (text === '' ? undefined : JSON.parse(text)) as never }
  }
  const identity = async <Answer>(operation: string, fields: object = {}): Promise<Answer> =>
    (await post(`identity/${operation}`, fields)).answer
  const request: Ask = (name, body = {}) => post(`api/quillmere/${name}`, body)

  /** An account of its own, not yet a player. */
  async function account(): Promise<Omit<TestPlayer, 'username'>> {
    const { refresh } = await identity<{ refresh: string }>('sign-in-anonymously')
    const token = async () => (await identity<{ token: string }>('token', { refresh })).token
    return { refresh, token, ask: async (name, body) => request(name, { language: 'Spanish', ...body, id_token: await token() }) }
  }
  async function player(username: string, language = 'Spanish'): Promise<TestPlayer> {
    const signedIn = await account()
    const { status } = await signedIn.ask('new-user', { username, language, isOriginal: 'isOriginal' })
    if (status !== 200) throw new Error(`No player ${username}: ${status}`)
    return { ...signedIn, username }
  }
  return { ...server, post, identity, request, account, player }
}
export type TestServer = Awaited<ReturnType<typeof startTestServer>>
