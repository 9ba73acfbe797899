import { scrypt } from '@noble/hashes/scrypt'
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils'
import { getRandomInt } from '../rules/chance'

/** Marks a text that is a salt and a hash; anything else is a password as it was typed into an early version. */
const PREFIX = 'scrypt:'
const COST = { N: 2 ** 12, r: 8, p: 1, dkLen: 32 }

/** A salt is no secret, only different each time: where the device has no better source, common luck will do. */
const newSalt = () =>
  globalThis.crypto?.getRandomValues?.(new Uint8Array(16)) ?? Uint8Array.from({ length: 16 }, () => getRandomInt(0, 255))

const hash = (password: string, salt: Uint8Array) => bytesToHex(scrypt(utf8ToBytes(password.normalize()), salt, COST))

/** What is kept of a password: nobody can read it back. An empty one is no lock. */
export function lockWith(password: string): string {
  if (!password) return ''
  const salt = newSalt()
  return `${PREFIX}${bytesToHex(salt)}:${hash(password, salt)}`
}

export function opensLock(password: string, lock: string): boolean {
  const [salt, wanted] = lock.slice(PREFIX.length).split(':')
  return lock.startsWith(PREFIX) && salt !== undefined && hash(password, hexToBytes(salt)) === wanted
}

/** The same game, with a password that was kept as typed turned into a lock. */
export function lockParentalControls<Saved extends { parentalControlsPassword?: string }>(game: Saved): Saved {
  const { parentalControlsPassword: kept } = game
  return kept && !kept.startsWith(PREFIX) ? { ...game, parentalControlsPassword: lockWith(kept) } : game
}
