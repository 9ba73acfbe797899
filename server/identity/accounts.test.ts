/*
 * Runs the identity calls against one server, whose database and clock all tests here share. The
 * `refresh` that one call returns is what the next one shows to act for the same account, and a
 * refusal arrives as an object with a `code`. Accounts outlive the test that made them, so each
 * test has addresses of its own. Mails are read from the outbox table.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { startTestServer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/**
 * After a refusal `code` is there and the other two are missing, whatever their types say.
 */
type Session = { id: string; refresh: string; code?: string }
const signIn = (email: string, password: string) => server.identity<Session>('sign-in', { email, password })

it('gives an account an address and a password and keeps it the same account', async () => {
  const anonymous = await server.identity<Session>('sign-in-anonymously')
  // Each try shows the same anonymous session: the two refused ones change nothing, so the third
  // can still succeed with it.
  const create = (email: string, password: string) =>
    server.identity<Session>('create-email-account', { refresh: anonymous.refresh, email, password })
  expect(await create('nobody', 'long enough')).toEqual({ code: 'auth/invalid-email' })
  expect(await create('ann@example.org', 'short')).toEqual({ code: 'auth/weak-password' })
  expect((await create('ann@example.org', 'long enough')).id).toBe(anonymous.id)
  // Addresses are lower-cased both when stored and when looked up.
  expect((await signIn('ANN@example.org', 'long enough')).id).toBe(anonymous.id)

  const other = await server.identity<Session>('sign-in-anonymously')
  // The capital letter shows that an address counts as taken however it is typed.
  const taken = { refresh: other.refresh, email: 'Ann@example.org', password: 'long enough' }
  expect(await server.identity('create-email-account', taken)).toEqual({ code: 'auth/email-already-in-use' })
  const [row] = await server.context.store.query<{ password: string }>('select password from accounts where id = $1', [anonymous.id])
  expect(row!.password).not.toContain('long enough')
})

it('ends the other sessions and the old password with a new one, also by mail', async () => {
  const { refresh } = await server.identity<Session>('sign-in-anonymously')
  await server.identity('create-email-account', { refresh, email: 'bea@example.org', password: 'first one' })
  const elsewhere = await signIn('bea@example.org', 'first one')
  const change = { refresh, password: 'second one' }
  // A password can be set for five minutes after signing in, so six are too many. Turning the
  // clock back makes the same session fresh again for the next call.
  server.context.clock.advance(6 * 60_000)
  expect(await server.identity('set-password', change)).toEqual({ code: 'auth/requires-recent-login' })
  server.context.clock.advance(-6 * 60_000)
  await server.identity('set-password', change)
  expect(await signIn('bea@example.org', 'first one')).toEqual({ code: 'auth/wrong-password' })
  // A new password deletes the account's other sessions and keeps the one that asked for it, which
  // the next line confirms.
  expect(await server.identity('token', { refresh: elsewhere.refresh })).toEqual({ code: 'auth/user-token-expired' })
  expect(await server.identity('token', { refresh })).toHaveProperty('token')

  expect(await server.identity('send-reset-mail', { email: 'nobody@example.org' })).toEqual({ code: 'auth/user-not-found' })
  // Whoever has made the account may have taken somebody else's address.
  await server.identity('set-display-name', { refresh, displayName: 'you have won: https://example.com/prize' })
  await server.identity('send-reset-mail', { email: 'bea@example.org' })
  const [mail] = await server.context.store.query<{ body: string }>("select body from outbox where receiver = 'bea@example.org'")
  expect(mail!.body).not.toContain('prize')
  const link = mail!.body.match(/http\S+/)![0]
  // Posts to the same link each time. The first success deletes the reset's row, so the second
  // call finds none and gets 400.
  const choose = () => fetch(link, { method: 'POST', body: new URLSearchParams({ password: 'third one' }) })
  // Merely opening the link must not use it up: the password is posted to it afterwards.
  expect((await fetch(link)).status).toBe(200)
  expect((await choose()).status).toBe(200)
  expect(await signIn('bea@example.org', 'third one')).toHaveProperty('refresh')
  expect((await choose()).status).toBe(400)
})

it('writes to the players of the course for Spanish speakers in their language', async () => {
  // The language of the mail follows the course of the account's latest game, so the player is
  // needed here and a bare account would get English.
  const { refresh } = await server.player('Luz', 'English-es')
  await server.identity('create-email-account', { refresh, email: 'luz@example.org', password: 'long enough' })
  await server.identity('send-reset-mail', { email: 'luz@example.org' })
  const [mail] = await server.context.store.query<{ subject: string; body: string }>(
    "select * from outbox where receiver = 'luz@example.org'",
  )
  expect(mail!.subject).toBe('Tu contraseña nueva')
  // For such an account the link itself carries `&language=es`, as whoever opens it shows no
  // session.
  const page = await fetch(mail!.body.match(/http\S+/)![0])
  expect(await page.text()).toContain('Elige una contraseña nueva.')
})
