import { Platform } from 'react-native'
import { MINUTE, now, SECOND } from '../rules/clock'
import { parseJson, parseList } from '../rules/json'
import { fetchIn } from './entry'
import { storage } from './storage'
import { inTime } from './timeLimit'

/** The sign-in service of the game's server, as the device sees it. Only a refresh secret is kept; every request gets a fresh token. */
const KEY = 'ACCOUNT'

export type Account = { id: string; displayName?: string; email?: string }
type Session = Account & { refresh: string }

/** `code` says what was wrong: "auth/weak-password" and the like. */
export class IdentityError extends Error {
  constructor(
    readonly code: string,
    /** After so long it is worth another try. */
    readonly seconds?: number,
  ) {
    super(messages.get(code) ?? 'Something went wrong, please try again.')
  }
}
const messages = new Map([
  ['auth/too-many-requests', 'Too many tries. Please wait a minute.'],
  ['auth/network-request-failed', 'You are not connected to the internet.'],
])

const TIME_LIMIT = 20_000

const call = <Answer>(server: string, operation: string, fields: object, timeLimit = TIME_LIMIT): Promise<Answer> =>
  inTime(timeLimit, async signal => {
    const response = await fetchIn(`${server}identity/${operation}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(fields),
      signal,
    }).catch(() => {
      throw new IdentityError('auth/network-request-failed')
    })
    if (response.ok) return (await response.json()) as Answer
    const refusal = (await response.json().catch(() => ({}))) as { code?: string; seconds?: number }
    throw new IdentityError(refusal.code ?? 'auth/internal-error', refusal.seconds)
  })

/** The last token, for the one request that can't wait for a fresh one. */
let held: { token: string; until: number } | undefined
const HELD_FOR = 50 * MINUTE

let session: Promise<Session | undefined> | undefined
const read = (): Promise<Session | undefined> => {
  session ??= storage.get(KEY).then(parse, error => {
    // A store that can't be read now may be read the next time.
    session = undefined
    throw error
  })
  return session
}
/** Another tab may have signed somebody else in since this one has looked. */
export function lookAgain(): void {
  if (isUnkept) return
  session = undefined
  held = undefined
  remembered = undefined
}
/** An unreadable text counts as nobody: another account can be signed in over it. */
const parse = (text?: string) => parseJson(text) as Session | undefined

/** A full device couldn't take the account. The game goes on with it, and it is kept as soon as there is room. */
let isUnkept = false

async function keep(next: Session | undefined): Promise<void> {
  held = undefined
  session = Promise.resolve(next)
  if (next) await store(next)
  else await storage.remove(KEY)
}

async function store(next: Session): Promise<void> {
  isUnkept = await storage.set(KEY, JSON.stringify(next)).then(
    () => false,
    () => true,
  )
}

async function signedIn(): Promise<Session> {
  const current = await read()
  if (!current) throw new IdentityError('auth/no-current-user')
  return current
}

/** The account that this device is signed in to, if any. */
export async function currentAccount(): Promise<Account | undefined> {
  const current = await read()
  return current && { id: current.id, displayName: current.displayName, email: current.email }
}

/** The server says so with every token: it may have had to take back an older copy of its database. */
let hasNoPassword = false
export const lacksPassword = (): boolean => hasNoPassword

/** A fresh identity token. Fails when nobody is signed in. */
export async function getToken(server: string, timeLimit?: number): Promise<string> {
  const current = await signedIn()
  if (isUnkept) await store(current)
  const { refresh } = current
  const { token, device } = await call<{ token: string; device?: string | null }>(server, 'token', { refresh }, timeLimit)
  held = { token, until: now() + HELD_FOR }
  hasNoPassword = device === null
  if (device) await remember(device).catch(() => {})
  return token
}

const DEVICES = 'DEVICES'
/** So many pupils share a device. */
const REMEMBERED = 20

/**
 * What the server has given this device for each account that it was signed in to, the last one first. It stays after a log-out: with it
 * the right password counts, whatever others have typed in the same network.
 */
export const deviceMarks = async (): Promise<string[]> => parseList<string>(await storage.get(DEVICES).catch(() => undefined))

let remembered: string | undefined
async function remember(mark: string): Promise<void> {
  if (mark === remembered) return
  const others = (await deviceMarks()).filter(other => other !== mark)
  await storage.set(DEVICES, JSON.stringify([mark, ...others].slice(0, REMEMBERED)))
  remembered = mark
}

/** A token that is still good, without asking. A page that is being closed gets no answer any more. */
export const heldToken = (): string | undefined => (held && held.until > now() ? held.token : undefined)

/** Where a whole school begins at once, some wait for seconds. The player doesn't notice. */
const SHORT_PAUSE = 5
const TRIES = 5

export async function signInAnonymously(server: string, tries = TRIES): Promise<void> {
  try {
    await keep(await call<Session>(server, 'sign-in-anonymously', {}))
  } catch (error) {
    const { seconds = Number.POSITIVE_INFINITY } = error as IdentityError
    if (seconds > SHORT_PAUSE || tries === 1) throw error
    await new Promise(done => setTimeout(done, seconds * SECOND))
    return signInAnonymously(server, tries - 1)
  }
}

export const signInWithEmail = async (server: string, email: string, password: string): Promise<void> =>
  keep(await call<Session>(server, 'sign-in', { email, password, devices: await deviceMarks() }))

/** Whoever fails to log in stays who they were, or nobody. */
export async function keepingAccount<Result>(server: string, logIn: () => Promise<Result>): Promise<Result> {
  const before = await read()
  try {
    return await logIn()
  } catch (error) {
    if (before) await keep(before)
    else await signOut(server)
    throw error
  }
}

/** Gives the signed-in account an address and a password; the account stays the same. */
export async function createEmailAccount(server: string, email: string, password: string): Promise<void> {
  const { refresh } = await signedIn()
  await keep(await call<Session>(server, 'create-email-account', { refresh, email, password }))
}

export async function setDisplayName(server: string, displayName: string): Promise<void> {
  const { refresh } = await signedIn()
  await keep(await call<Session>(server, 'set-display-name', { refresh, displayName }))
}

/** Proves the old password before a new one is set. */
export async function signInAgain(server: string, password: string): Promise<void> {
  const { email = '' } = await signedIn()
  await signInWithEmail(server, email, password)
}

export async function setPassword(server: string, password: string): Promise<void> {
  const { refresh } = await signedIn()
  await keep(await call<Session>(server, 'set-password', { refresh, password }))
}

export const resetPassword = (server: string, email: string): Promise<void> => call(server, 'send-reset-mail', { email })

/** Nobody waits longer for a server that can't be reached. */
const SHORT_LIMIT = 5_000
/** A session that the server hasn't ended yet. */
const LEFT = 'LEFT'

/** The device forgets the account at once. If the server can't be reached, the next start tells it. */
export async function signOut(server: string): Promise<void> {
  const current = await read()
  await keep(undefined)
  if (!current) return
  await storage.set(LEFT, current.refresh).catch(() => {})
  await endSession(server, current.refresh).catch(() => {})
}

async function endSession(server: string, refresh: string): Promise<void> {
  await call(server, 'sign-out', { refresh }, SHORT_LIMIT)
  await storage.remove(LEFT)
}

/**
 * Some browsers clear away what a page has stored after a week without a visit. The server's cookie outlives that: by it the player is
 * signed in again, unless he has logged out. Gives the account, if there is one.
 */
export async function comeBack(server: string): Promise<Account | undefined> {
  const left = await storage.get(LEFT)
  if (left) await endSession(server, left)
  if (Platform.OS !== 'web' || !document.cookie.includes('known=1')) return undefined
  const next = await call<Session | null>(server, 'come-back', {}, SHORT_LIMIT)
  if (next) await keep(next)
  return next ?? undefined
}
