import { createHash, createHmac, randomBytes, timingSafeEqual } from 'node:crypto'
import { HOUR } from '../../src/rules/clock'
import type { Store } from '../store/store'

/** Kept in place of a secret: who reads the database can't use it. */
export const fingerprint = (secret: string): string => createHash('sha256').update(secret).digest('base64url')
export const newSecret = (): string => randomBytes(32).toString('base64url')

type Shown = { account: string; session: string }

/** Signs identity tokens and reads them back. A token names its account and session for an hour. */
export class Tokens {
  constructor(private readonly secret: string) {}

  sign(shown: Shown, now: number): string {
    const content = Buffer.from(JSON.stringify({ ...shown, expires: now + HOUR })).toString('base64url')
    return `${content}.${this.seal(content).toString('base64url')}`
  }

  /** What a token names; nothing for a forged or expired one. */
  read(token: unknown, now: number): Shown | undefined {
    if (typeof token !== 'string') return undefined
    const [content = '', seal = ''] = token.split('.')
    const given = Buffer.from(seal, 'base64url')
    const wanted = this.seal(content)
    if (given.length !== wanted.length || !timingSafeEqual(given, wanted)) return undefined
    const { account, session = '', expires } = JSON.parse(Buffer.from(content, 'base64url').toString()) as Shown & { expires: number }
    return expires > now ? { account, session } : undefined
  }

  /** What a device keeps of an account that it was signed in to. A new password makes it worthless. */
  deviceMark = (account: string, keptPassword: string): string => this.seal(`${account} ${keptPassword}`).toString('base64url')

  /** Of another kind, so that no task passes for a token. */
  sealTask = (content: string): string => this.seal(`task ${content}`).toString('base64url')

  private seal = (content: string): Buffer => createHmac('sha256', this.secret).update(content).digest()
}

/** The secret of the settings, or one that the database keeps from its first start on. */
export async function openTokens(store: Store, secret?: string): Promise<Tokens> {
  if (secret) return new Tokens(secret)
  await store.query("insert into secrets values ('token', $1) on conflict do nothing", [newSecret()])
  const [kept] = await store.query<{ value: string }>("select value from secrets where name = 'token'")
  return new Tokens(kept!.value)
}
