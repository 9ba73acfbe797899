import { lockParentalControls, lockWith, opensLock } from './parentalLock'

it('opens for its own password only', () => {
  const lock = lockWith('señal 12')
  expect(lock).not.toContain('señal')
  expect(opensLock('señal 12', lock)).toBe(true)
  expect(opensLock('senal 12', lock)).toBe(false)
  expect(opensLock('', lockWith(''))).toBe(false)
})

it('hashes a password that an early version kept as typed, once', () => {
  const { parentalControlsPassword: lock } = lockParentalControls({ parentalControlsPassword: 'open sesame' })
  expect(opensLock('open sesame', lock)).toBe(true)
  expect(lockParentalControls({ parentalControlsPassword: lock }).parentalControlsPassword).toBe(lock)
})
