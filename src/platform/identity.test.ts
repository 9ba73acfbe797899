import { storage } from './storage'

const answers: Record<string, object> = {
  'sign-in-anonymously': { id: '1', refresh: 'first' },
  'set-display-name': { id: '1', refresh: 'first', displayName: 'Ann' },
  token: { token: 'fresh', device: 'mark' },
}
const asked = async (address: string) => {
  const operation = address.split('/').at(-1)!
  const answer = answers[operation]
  return answer ? { ok: true, json: async () => answer } : { ok: false, json: async () => ({ code: `auth/no-${operation}` }) }
}

/** The module as it is after a new start of the program. */
const restart = (): typeof import('./identity') => {
  jest.resetModules()
  jest.doMock('./storage', () => ({ storage }))
  return require('./identity')
}

beforeEach(async () => {
  globalThis.fetch = asked as never
  await storage.clear()
})

it('stays signed in over a restart and signs out for good', async () => {
  const server = 'http://server/'
  const identity = restart()
  await expect(identity.getToken(server)).rejects.toMatchObject({ code: 'auth/no-current-user' })
  await identity.signInAnonymously(server)
  await identity.setDisplayName(server, 'Ann')
  const later = restart()
  expect(await later.currentAccount()).toEqual({ id: '1', displayName: 'Ann', email: undefined })
  expect(await later.getToken(server)).toBe('fresh')
  await expect(later.setPassword(server, 'x')).rejects.toMatchObject({ code: 'auth/no-set-password' })
  await later.signOut(server)
  expect(await later.currentAccount()).toBeUndefined()
  const after = restart()
  expect([await after.currentAccount(), await after.deviceMarks()]).toEqual([undefined, ['mark']])
})

it('waits with all others behind one address until there is room for one more newcomer', async () => {
  const identity = restart()
  let tries = 0
  const busy = { ok: false, json: async () => ({ code: 'auth/too-many-requests', seconds: 2 }) }
  globalThis.fetch = (async (address: string) => (++tries < 3 ? busy : asked(address))) as never
  jest.useFakeTimers()
  const signedIn = identity.signInAnonymously('http://server/')
  await jest.advanceTimersByTimeAsync(4_000)
  await signedIn
  jest.useRealTimers()
  expect(await identity.currentAccount()).toMatchObject({ id: '1' })
})

it('plays on a full device, and keeps the account there once it finds room', async () => {
  const identity = restart()
  jest.spyOn(storage, 'set').mockRejectedValueOnce(new Error('full'))
  await identity.signInAnonymously('http://server/')
  expect(await restart().currentAccount()).toBeUndefined()
  await identity.getToken('http://server/')
  expect(await restart().currentAccount()).toMatchObject({ id: '1' })
})

it('recovers from an unreadable account and from a store that fails once', async () => {
  await storage.set('ACCOUNT', '{"id":')
  expect(await restart().currentAccount()).toBeUndefined()
  await storage.set('ACCOUNT', '{"id":"1","refresh":"first"}')
  const identity = restart()
  jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error('busy'))
  await expect(identity.currentAccount()).rejects.toThrow('busy')
  expect(await identity.currentAccount()).toMatchObject({ id: '1' })
})
