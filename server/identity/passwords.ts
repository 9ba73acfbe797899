import { randomBytes, scrypt as scryptCallback, timingSafeEqual } from 'node:crypto'
import { promisify } from 'node:util'
import { Line, type Sender } from '../line'

const scrypt = promisify<string, Buffer, number, { N: number; r: number; p: number; maxmem: number }, Buffer>(scryptCallback)
const COST = { N: 2 ** 15, r: 8, p: 1, maxmem: 2 ** 26 }
const LENGTH = 32

/** Each check takes a core for a while. */
const line = new Line({ atOnce: 3, waitingOfOne: 3 })

const derive = (sender: Sender, password: string, salt: Buffer): Promise<Buffer> =>
  line.take(sender, () => scrypt(password.normalize(), salt, LENGTH, COST))

export async function hashPassword(sender: Sender, password: string): Promise<string> {
  const salt = randomBytes(16)
  const hash = await derive(sender, password, salt)
  return `${salt.toString('base64url')}.${hash.toString('base64url')}`
}

/** Takes as long for an account without a password, so that nobody learns who has one. */
export async function isPassword(sender: Sender, password: string, kept: string | null | undefined): Promise<boolean> {
  const [salt, hash] = (kept ?? '.').split('.').map(part => Buffer.from(part, 'base64url'))
  const tried = await derive(sender, password, salt!)
  return hash?.length === LENGTH && timingSafeEqual(tried, hash)
}
