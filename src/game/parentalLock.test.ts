/*
 * Checks that locks open for the right password, whether made by `lockWith`, converted from typed
 * text or written in the older one-step form.
 */
import { scrypt } from '@noble/hashes/scrypt'
import { bytesToHex } from '@noble/hashes/utils'
import { lockParentalControls, lockWith, opensLock } from './parentalLock'

it('opens for its own password only', async () => {
  const lock = await lockWith('señal 12')
  expect(lock).not.toContain('señal')
  expect(await opensLock('señal 12', lock)).toBe(true)
  expect(await opensLock('senal 12', lock)).toBe(false)
  // An empty password makes an empty lock, which doesn't match the lock pattern and so opens for
  // nobody.
  expect(await opensLock('', await lockWith(''))).toBe(false)
})

it('hashes a password that an early version kept as typed, once', async () => {
  const { parentalControlsPassword: lock } = lockParentalControls({ parentalControlsPassword: 'open sesame' })
  expect(await opensLock('open sesame', lock)).toBe(true)
  // Hashing again would draw a new salt and change the text.
  expect(lockParentalControls({ parentalControlsPassword: lock }).parentalControlsPassword).toBe(lock)
})

it('opens a lock that was made in one step', async () => {
  // Without digits after `scrypt`, the step count falls back to 1, at the full cost of 4096.
  const lock = `scrypt:${bytesToHex(new Uint8Array(16))}:${bytesToHex(scrypt('luz', new Uint8Array(16), { N: 2 ** 12, r: 8, p: 1, dkLen: 32 }))}`
  expect(await opensLock('luz', lock)).toBe(true)
  expect(lockParentalControls({ parentalControlsPassword: lock }).parentalControlsPassword).toBe(lock)
})
