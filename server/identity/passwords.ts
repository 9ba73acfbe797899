import { randomBytes, scrypt as scryptCallback, timingSafeEqual } from 'node:crypto'
import { promisify } from 'node:util'
import { refuse } from '../context'

const scrypt = promisify<string, Buffer, number, { N: number; r: number; p: number; maxmem: number }, Buffer>(scryptCallback)
const COST = { N: 2 ** 15, r: 8, p: 1, maxmem: 2 ** 26 }
const LENGTH = 32

/** Each check takes a core for a while: a few run at once, some wait, and whoever comes after them tries again later. */
const AT_ONCE = 3
const WAITING = 60
let running = 0
const queue: (() => void)[] = []

async function derive(password: string, salt: Buffer): Promise<Buffer> {
  if (running >= AT_ONCE) {
    if (queue.length >= WAITING) refuse(503)
    await new Promise<void>(start => queue.push(start))
  } else running++
  try {
    return await scrypt(password.normalize(), salt, LENGTH, COST)
  } finally {
    const next = queue.shift()
    if (next) next()
    else running--
  }
}

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16)
  const hash = await derive(password, salt)
  return `${salt.toString('base64url')}.${hash.toString('base64url')}`
}

/** Takes as long for an account without a password, so that nobody learns who has one. */
export async function isPassword(password: string, kept: string | null | undefined): Promise<boolean> {
  const [salt, hash] = (kept ?? '.').split('.').map(part => Buffer.from(part, 'base64url'))
  const tried = await derive(password, salt!)
  return hash?.length === LENGTH && timingSafeEqual(tried, hash)
}
