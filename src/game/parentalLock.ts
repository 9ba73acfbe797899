import { scrypt } from '@noble/hashes/scrypt'
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils'
import { getRandomInt } from '../rules/chance'

/** A text that is a salt and a hash; anything else is a password as it was typed into an early version. */
const LOCK = /^scrypt(\d*):(\w+):(\w+)$/
/** Hashed in small steps, since the game stands still during each. Older locks were made in one. */
const STEPS = 16
const costOf = (steps: number) => ({ N: 2 ** 12 / steps, r: 8, p: 1, dkLen: 32 })

/** A salt is no secret, only different each time: where the device has no better source, common luck will do. */
const newSalt = () =>
  globalThis.crypto?.getRandomValues?.(new Uint8Array(16)) ?? Uint8Array.from({ length: 16 }, () => getRandomInt(0, 255))

function* hashing(password: string, salt: Uint8Array, steps: number): Generator<Uint8Array> {
  let hash = utf8ToBytes(password.normalize())
  for (let step = 0; step < steps; step++) {
    hash = scrypt(hash, salt, costOf(steps))
    yield hash
  }
}

const asLock = (salt: Uint8Array, hash: Uint8Array) => `scrypt${STEPS}:${bytesToHex(salt)}:${bytesToHex(hash)}`

async function unhurried(password: string, salt: Uint8Array, steps = STEPS): Promise<Uint8Array> {
  let last: Uint8Array = new Uint8Array()
  for (const hash of hashing(password, salt, steps)) {
    last = hash
    await new Promise(resolve => setTimeout(resolve))
  }
  return last
}

/** What is kept of a password: nobody can read it back. An empty one is no lock. */
export async function lockWith(password: string): Promise<string> {
  if (!password) return ''
  const salt = newSalt()
  return asLock(salt, await unhurried(password, salt))
}

export async function opensLock(password: string, lock: string): Promise<boolean> {
  const [, steps, salt, wanted] = lock.match(LOCK) ?? []
  if (!salt) return false
  return bytesToHex(await unhurried(password, hexToBytes(salt), Number(steps) || 1)) === wanted
}

/** The same game, with a password that was kept as typed turned into a lock. */
export function lockParentalControls<Saved extends { parentalControlsPassword?: string }>(game: Saved): Saved {
  const { parentalControlsPassword: kept } = game
  if (!kept || LOCK.test(kept)) return game
  const salt = newSalt()
  return { ...game, parentalControlsPassword: asLock(salt, [...hashing(kept, salt, STEPS)].at(-1)!) }
}
