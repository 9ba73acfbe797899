/*
 * Runs the identity routes over HTTP against a test server and checks when the `player` cookie is
 * set, renewed, ignored and cleared. `browse` stands in for a browser: it sends its cookie along
 * and takes over whatever the answers set. `play` gives such a page a player's session, and the
 * tests then mostly ask `come-back` to see whether the cookie still opens one. All of them share
 * one server with its store and clock, so time that one test moves on stays so for the next.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY, HOUR } from '../../src/rules/clock'
import { setBanned } from '../players/banning'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

type Session = { id: string; refresh: string }
type Sender = Record<string, string>

/** A browser's page: what it stores can be cleared away, its cookie stays. */
function browse(headers: Sender = { Origin: new URL(server.address).origin }) {
  const page = { cookie: '', rules: '', sign: '', ask, headers }
  async function ask<Answer>(operation: string, fields: object = {}): Promise<Answer> {
    // The cookie stands behind another one, so that the server has to find `player=` after a `; `
    // too. `page.headers` decides whether the request counts as the page's own.
    const response = await fetch(`${server.address}identity/${operation}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Cookie: `other=1; ${page.cookie}`, ...page.headers },
      body: JSON.stringify(fields),
    })
    // In the order in which `pageCookie` sets them: the secret first, then the sign for scripts.
    // Both are undefined when the answer sets nothing.
    const [secret, sign] = response.headers.getSetCookie()
    // `player=abc; Path=/identity/; HttpOnly` gives the cookie `player=abc` and leaves the rest as
    // rules. Without a new cookie the old one stays, and `rules` and `sign` remain those of the
    // last answer that set one.
    const [cookie = page.cookie, ...rules] = secret?.split('; ') ?? []
    Object.assign(page, { cookie, ...(secret && { rules: rules.join('; '), sign }) })
    return (await response.json()) as Answer
  }
  return page
}

/**
 * Asking for a token is what sets the cookie: the server puts the very `refresh` into it that the
 * page sent.
 */
async function play(name: string, headers?: Sender) {
  const player = await server.player(name)
  const page = browse(headers)
  await page.ask('token', { refresh: player.refresh })
  return { player, page }
}
/**
 * The id is only read from the answer; the player is called `x` afterwards.
 */
const idOf = async ({ refresh }: Pick<TestPlayer, 'refresh'>) =>
  (await server.identity<Session>('set-display-name', { refresh, displayName: 'x' })).id

it('tells who plays, when the page has lost its store', async () => {
  const { player, page } = await play('Ann')
  // 400 days of 86400 seconds are 34560000. `Secure` is missing because the page's origin begins
  // with `http:`.
  expect(page.rules).toBe('Path=/identity/; HttpOnly; Max-Age=34560000; SameSite=Strict')
  expect(page.sign).toBe('known=1; Path=/; Max-Age=34560000; SameSite=Strict')
  const before = page.cookie
  const back = await page.ask<Session>('come-back')
  expect(back.id).toBe(await idOf(player))
  expect([page.cookie, page.cookie === before]).toEqual([`player=${back.refresh}`, false])
  expect(await page.ask('token', back)).toHaveProperty('token')

  // Its answer may have been lost, and an installed copy of the page goes on with the store that it has.
  page.cookie = before
  expect(await page.ask('come-back')).toMatchObject({ id: back.id })
  expect(await page.ask('token', player)).toHaveProperty('token')
  const kept = await server.context.store.query<{ refresh: string }>('select refresh from sessions')
  expect(kept.map(({ refresh }) => refresh)).not.toContain(back.refresh)
})

it('is sent back only encrypted where the page is', async () => {
  // The request itself still goes over plain HTTP. The server goes by the scheme in `Origin`, and
  // as the host is the same, the page still counts as its own.
  const { page } = await play('Bea', { Origin: new URL(server.address).origin.replace('http:', 'https:') })
  expect(page.rules).toMatch(/; Secure$/)
})

it('is nothing to other sites, nor to the game for phones', async () => {
  const { player, page } = await play('Cyd')
  const own = new URL(server.address).origin
  // Another host, an origin that can't be parsed as an address, a `Sec-Fetch-Site` that outweighs
  // a fitting `Origin`, and no sign of a page at all.
  const strangers: Sender[] = [
    { Origin: 'https://elsewhere.example' },
    { Origin: 'null' },
    { Origin: own, 'Sec-Fetch-Site': 'same-site' },
    {},
  ]
  for (const headers of strangers) {
    const other = browse(headers)
    await other.ask('token', player)
    // The headers are compared along with the result so that a failure shows which stranger it
    // was.
    expect({ headers, cookie: other.cookie }).toEqual({ headers, cookie: '' })
    // Even with the real cookie in hand a stranger gets nothing, since its secret is read as
    // empty.
    other.cookie = page.cookie
    expect({ headers, answer: await other.ask('come-back') }).toEqual({ headers, answer: null })
    // Sent without a `refresh`, so only the cookie could name the session. The check after the
    // loop shows that it has survived.
    await other.ask('sign-out')
  }
  expect(await page.ask('come-back')).toHaveProperty('refresh')
})

it('ends with a log-out, a deletion, a new password elsewhere, and after a long time', async () => {
  const ends: Record<string, (page: ReturnType<typeof browse>, player: TestPlayer) => Promise<unknown>> = {
    Dan: (page, { refresh }) => page.ask('sign-out', { refresh }),
    // The page has lost the account that it would name.
    Eli: page => page.ask('sign-out'),
    // Asked as a request of the game and not by the page, so no answer has cleared the page's
    // cookie.
    Fay: (_page, player) => player.ask('delete-user'),
    // `browse` doesn't let cookies expire by itself, so here the server has to refuse one that is
    // a day past its 400.
    Gus: async () => server.context.clock.advance(401 * DAY),
    // The password is changed from a second session, and the page's own must end by that.
    Hal: async (_page, { refresh }) => {
      const login = { email: 'hal@example.org', password: 'correct horse' }
      await server.identity('create-email-account', { refresh, ...login })
      const { refresh: other } = await server.identity<Session>('sign-in', login)
      await server.identity('set-password', { refresh: other, password: 'battery staple' })
    },
  }
  for (const [name, end] of Object.entries(ends)) {
    const { player, page } = await play(name)
    const { cookie } = page
    await end(page, player)
    // A log-out has emptied the page's cookie. With the old one put back, `come-back` has to fail
    // because of the session and not for want of a cookie.
    page.cookie = cookie
    expect({ name, back: await page.ask('come-back') }).toEqual({ name, back: null })
    expect([page.cookie, page.rules]).toEqual(['player=', expect.stringContaining('Max-Age=0')])
    expect(page.sign).toMatch(/^known=; .*Max-Age=0/)
  }
})

it('is no password: whoever sits down at an open computer can’t set a new one', async () => {
  const { player, page } = await play('Jon')
  await page.ask('create-email-account', { refresh: player.refresh, email: 'jon@example.org', password: 'correct horse' })
  server.context.clock.advance(HOUR)
  const { refresh } = await page.ask<Session>('come-back')
  // The session is brand new, but the password was last typed an hour ago: coming back by cookie
  // must not count as a log-in.
  expect(await page.ask('set-password', { refresh, password: 'battery staple' })).toEqual({ code: 'auth/requires-recent-login' })
})

it('brings nobody back who has no player, and keeps a ban', async () => {
  const page = browse()
  expect(await page.ask('come-back')).toBeNull()
  // An account without a player: it gets a token and a cookie, and still nobody is brought back.
  const { refresh } = await server.account()
  await page.ask('token', { refresh })
  expect(await page.ask('come-back')).toBeNull()

  const banned = await play('Ida')
  await setBanned(server.context.store, { name: 'Ida', banned: true })
  // The ban doesn't stop the cookie or the token. It is the game's own request that is refused.
  const { refresh: next } = await banned.page.ask<Session>('come-back')
  const { token } = await banned.page.ask<{ token: string }>('token', { refresh: next })
  expect((await server.request('get-user-data', { id_token: token })).status).toBe(403)
})
