import { randomUUID } from 'node:crypto'
import { DAY } from '../../src/rules/clock'
import { validateEmail } from '../../src/rules/social/emails'
import { spanishMails } from '../../src/rules/texts/spanish/mails'
import type { Context } from '../context'
import { pauseFor } from '../limits'
import { isTaken } from '../store/store'
import { checkPassword } from './logins'
import { COOKIE_LIFE } from './pageCookie'
import { hashPassword, isPassword } from './passwords'
import { fingerprint, newSecret } from './tokens'

type AccountRow = { id: string; email: string | null; password: string | null; display_name: string }
type SessionRow = AccountRow & { signed_in: number; used: number; left_at: number | null }
/** What the device keeps: `refresh` brings fresh tokens until the account signs out or changes its password. */
export type Session = { id: string; displayName: string; email?: string; refresh: string }

/** A refusal with a reason that the game knows: "auth/weak-password" and the like. */
export class IdentityRefusal extends Error {
  constructor(
    readonly code: string,
    readonly seconds?: number,
    readonly isCrowded = false,
  ) {
    super(code)
  }
}
const refuse = (code: string, seconds?: number, isCrowded?: boolean): never => {
  throw new IdentityRefusal(code, seconds, isCrowded)
}

/** With the network address that the request comes from. `isLetIn`: a solved task has spared it the wait of all newcomers there. */
export type Asking = Context & { origin: string; isLetIn?: boolean }

async function demandEntry({ store, clock, origin, isLetIn }: Asking, kind: 'accounts' | 'mails from'): Promise<void> {
  const pause = isLetIn ? 0 : await pauseFor(store, kind, origin, clock.now())
  if (pause > 0) refuse('auth/too-many-requests', pause, true)
}

const SHORTEST_PASSWORD = 6
const RESET_VALID = 3_600_000
/** So long after signing in an account may set a new password. */
const FRESH = 5 * 60_000

const addressOf = (typed: string): string => typed.trim().toLowerCase()

const describe = ({ id, display_name, email }: AccountRow, refresh: string): Session => ({
  id,
  displayName: display_name,
  email: email ?? undefined,
  refresh,
})

export async function openSession({ store, clock }: Context, account: AccountRow, signedIn = clock.now()): Promise<Session> {
  const refresh = newSecret()
  await store.query('insert into sessions (refresh, account_id, created, used) values ($1, $2, $3, $4)', [
    fingerprint(refresh),
    account.id,
    signedIn,
    clock.now(),
  ])
  return describe(account, refresh)
}

async function accountOf({ store }: Context, refresh: string): Promise<SessionRow> {
  const [account] = await store.query<SessionRow>(
    'select accounts.*, sessions.created as signed_in, sessions.used, sessions.left_at from accounts join sessions on accounts.id = sessions.account_id where sessions.refresh = $1',
    [fingerprint(refresh)],
  )
  if (account) return account
  const [deleted] = await store.query('select refresh from deleted_sessions where refresh = $1', [fingerprint(refresh)])
  return refuse(deleted ? 'auth/user-disabled' : 'auth/user-token-expired')
}

/** Whoever owns an account may change it often, but not without end. */
async function countChange({ store, clock }: Context, { id }: AccountRow): Promise<void> {
  const pause = await pauseFor(store, 'account changes', id, clock.now())
  if (pause > 0) refuse('auth/too-many-requests', pause)
}

export async function signInAnonymously(context: Asking): Promise<Session> {
  await demandEntry(context, 'accounts')
  const account: AccountRow = { id: randomUUID(), email: null, password: null, display_name: '' }
  await context.store.query('insert into accounts (id, created) values ($1, $2)', [account.id, context.clock.now()])
  return openSession(context, account)
}

export async function signIn(context: Asking, email: string, password: string, devices: readonly string[]): Promise<Session> {
  const address = addressOf(email)
  // The game tries a user name here first: that is no guess.
  if (!validateEmail(address)) refuse('auth/wrong-password')
  const [account] = await context.store.query<AccountRow>('select * from accounts where email = $1', [address])
  const outcome = await checkPassword(context, { name: address, typed: password, account, devices })
  if (outcome.is === 'paused') refuse('auth/too-many-requests', outcome.seconds, outcome.isCrowded)
  if (outcome.is === 'wrong' || !account) return refuse('auth/wrong-password')
  await countChange(context, account)
  return openSession(context, account)
}

/**
 * A page whose store was cleared away shows the secret of its cookie, and gets a session with a new one. Until it is known which of them
 * the browser goes on with, both are good: the answer may be lost, or an installed copy of the page may have begun with the same cookie.
 * Nobody comes back without a player, and coming back proves no password.
 */
export async function comeBack(context: Context, secret: string): Promise<Session | null> {
  const { store, clock } = context
  const now = clock.now()
  const [account] = await store.query<SessionRow>(
    `select accounts.*, sessions.created as signed_in from accounts join sessions on accounts.id = sessions.account_id
     where sessions.refresh = $1 and used > $2 and exists (select 1 from players where account_id = accounts.id)`,
    [fingerprint(secret), now - COOKIE_LIFE],
  )
  if (!account) return null
  await countChange(context, account)
  const session = await openSession(context, account, account.signed_in)
  await store.query('update sessions set left_at = $1 where refresh in ($2, $3)', [now, fingerprint(secret), fingerprint(session.refresh)])
  return session
}

export async function freshToken({ tokens, ...context }: Context, refresh: string): Promise<{ token: string; device: string | null }> {
  const { id, password, used, left_at } = await accountOf({ tokens, ...context }, refresh)
  const [session, now] = [fingerprint(refresh), context.clock.now()]
  if (used < now - DAY || left_at)
    await context.store.query('update sessions set used = $2, left_at = null where refresh = $1', [session, now])
  const token = tokens.sign({ account: id, session }, now)
  return { token, device: password && tokens.deviceMark(id, password) }
}

/** The signed-in account gets an address and a password. It stays the same account. To change them the old password is needed. */
export async function createEmailAccount(context: Asking, refresh: string, typed: string, password: string): Promise<Session> {
  const account = await accountOf(context, refresh)
  const email = addressOf(typed)
  if (!validateEmail(email)) refuse('auth/invalid-email')
  await countChange(context, account)
  // Asked again after a lost answer.
  if (account.email === email && (await isPassword({ origin: context.origin, name: account.id }, password, account.password)))
    return describe(account, refresh)
  if (account.email) demandFresh(context, account)
  try {
    await setCredentials(context, refresh, { ...account, email }, password)
  } catch (error) {
    if (isTaken(error)) refuse('auth/email-already-in-use')
    throw error
  }
  return describe({ ...account, email }, refresh)
}

/** With a new password every other device has to sign in again. */
async function setCredentials({ store, origin }: Asking, refresh: string, { id, email }: AccountRow, password: string): Promise<void> {
  if (password.length < SHORTEST_PASSWORD) refuse('auth/weak-password')
  const hash = await hashPassword({ origin, name: id }, password)
  await store.tx(async inner => {
    await inner.query('update accounts set email = $2, password = $3 where id = $1', [id, email, hash])
    await inner.query('delete from sessions where account_id = $1 and refresh <> $2', [id, fingerprint(refresh)])
  })
}

export async function setDisplayName(context: Context, refresh: string, displayName: string): Promise<Session> {
  const account = await accountOf(context, refresh)
  await countChange(context, account)
  await context.store.query('update accounts set display_name = $2 where id = $1', [account.id, displayName])
  return describe({ ...account, display_name: displayName }, refresh)
}

/** Only for who has just proved the old password. */
function demandFresh({ clock }: Context, { signed_in }: SessionRow): void {
  if (signed_in + FRESH < clock.now()) refuse('auth/requires-recent-login')
}

export async function setPassword(context: Asking, refresh: string, password: string): Promise<Session> {
  const account = await accountOf(context, refresh)
  if (!account.email) refuse('auth/operation-not-allowed')
  demandFresh(context, account)
  await countChange(context, account)
  await setCredentials(context, refresh, account, password)
  return describe(account, refresh)
}

/** Their last game is the course that is made for them. */
async function speaksSpanish(store: Context['store'], account: string): Promise<boolean> {
  const [game] = await store.query<{ language: string }>(
    'select language from games join players on players.key = player where account_id = $1 order by upload_date desc limit 1',
    [account],
  )
  return game?.language === 'English-es'
}

/** Puts a mail with a link into the outbox, from where the operators' mail service takes it. The link is a secret: it is logged nowhere. */
export async function sendResetMail(context: Asking, typed: string, address: string): Promise<true> {
  const { store, clock } = context
  const email = addressOf(typed)
  await demandEntry(context, 'mails from')
  const pause = await pauseFor(store, 'mails to', email, clock.now())
  if (pause > 0) refuse('auth/too-many-requests', pause)
  const [account] = await store.query<AccountRow>('select * from accounts where email = $1', [email])
  if (!account) return refuse('auth/user-not-found')
  const secret = newSecret()
  await store.query('insert into resets values ($1, $2, $3)', [fingerprint(secret), account.id, clock.now() + RESET_VALID])
  // An account may have anybody's address: nothing that its owner has written goes there.
  const isSpanish = await speaksSpanish(store, account.id)
  const say = (words: keyof typeof spanishMails) => (isSpanish ? spanishMails[words] : words)
  const link = `${address}identity/reset?secret=${secret}${isSpanish ? '&language=es' : ''}`
  const body = say(
    "Hello!\n\nChoose a new password for Quillmere here, within the next hour:\n{string}\n\nIf you didn't ask for this, nothing needs to be done.",
  ).replace('{string}', () => link)
  await store.query('insert into outbox (receiver, subject, body, created) values ($1, $2, $3, $4)', [
    email,
    say('Your new password'),
    body,
    clock.now(),
  ])
  return true
}

/** The link of a reset mail works once. It signs the account out everywhere. */
export async function resetPassword({ store, clock, origin }: Asking, secret: string, password: string): Promise<void> {
  if (password.length < SHORTEST_PASSWORD) refuse('auth/weak-password')
  // Nobody makes the server hash passwords for nothing.
  const [known] = await store.query('select secret from resets where secret = $1', [fingerprint(secret)])
  const hash = known ? await hashPassword({ origin, name: fingerprint(secret) }, password) : refuse('auth/expired-action-code')
  await store.tx(async inner => {
    const [reset] = await inner.query<{ account_id: string; expires: number }>('delete from resets where secret = $1 returning *', [
      fingerprint(secret),
    ])
    if (!reset || reset.expires < clock.now()) return refuse('auth/expired-action-code')
    await inner.query('update accounts set password = $2 where id = $1', [reset.account_id, hash])
    await inner.query('delete from sessions where account_id = $1', [reset.account_id])
  })
}

export async function signOut({ store }: Context, secrets: readonly string[]): Promise<void> {
  for (const secret of secrets) await store.query('delete from sessions where refresh = $1', [fingerprint(secret)])
}
