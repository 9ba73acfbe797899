/*
 * Runs the sign-in against a mocked identity module, one row for each state of account and server,
 * and reads the ending from the calls that were made. A new account is given a name as well, so
 * the test asks for a new account first and for a new name only after that.
 */
import * as identity from '../platform/identity'
import { signInAnonymously } from './signIn'

jest.mock('../platform/identity')
jest.spyOn(console, 'log').mockImplementation()

it.each([
  { what: 'nobody', account: undefined, ends: 'a new account' },
  { what: 'nobody, but a server that knows Ada', known: { displayName: 'Ada' }, ends: 'as it was' },
  { what: 'Ada', account: { displayName: 'Ada' }, ends: 'as it was' },
  { what: 'another name', account: { displayName: 'Eve' }, ends: 'a new name' },
  { what: 'an account that the server has forgotten', account: {}, code: 'auth/user-token-expired', ends: 'a new account' },
  { what: 'a password that was changed', account: { email: 'a@b.org' }, code: 'auth/user-token-expired', ends: 'a failure' },
  { what: 'a server that fails', account: {}, code: 'auth/internal-error', ends: 'a failure' },
  { what: 'no network', account: {}, code: 'auth/network-request-failed', ends: 'a failure' },
])('with $what ends with $ends', async ({ account, known, code, ends }) => {
  // Drops the calls of the row before, since the endings are read from their number.
  jest.resetAllMocks()
  jest.mocked(identity.currentAccount).mockResolvedValue(account && { id: '1', ...account })
  jest.mocked(identity.comeBack).mockResolvedValue(known && { id: '1', ...known })
  jest.mocked(identity.signInAnonymously).mockResolvedValue()
  jest.mocked(identity.setDisplayName).mockResolvedValue()
  // Without a `code` the token is granted. With one the call fails as the server would, and the
  // code decides whether the account is given up.
  jest
    .mocked(identity.getToken)
    .mockImplementation(() => (code ? Promise.reject(Object.assign(new Error(), { code })) : Promise.resolve('t')))
  const isIn = await signInAnonymously('http://server/', 'Ada').catch(() => false)
  const isNew = jest.mocked(identity.signInAnonymously).mock.calls.length > 0
  const isNamed = jest.mocked(identity.setDisplayName).mock.calls.length > 0
  expect(!isIn ? 'a failure' : isNew ? 'a new account' : isNamed ? 'a new name' : 'as it was').toBe(ends)
  // A sign-in that fails must not have opened a new account on the way, which 'a failure' alone
  // would not show.
  expect(isNew).toBe(ends === 'a new account')
})
