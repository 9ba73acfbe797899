import { act } from '@testing-library/react-native'
import { hear, openModal, press, write } from '../../app/testModal'
import { IdentityError, setPassword, signInAgain } from '../../platform/identity'

jest.mock('../../platform/identity', () => ({
  ...jest.requireActual<object>('../../platform/identity'),
  currentAccount: async () => ({ email: 'ada@example.org' }),
  signInAgain: jest.fn(),
  setPassword: jest.fn(),
}))

it('says that another address and password need the old password', async () => {
  await openModal('createAccount', {}, { accountCreated: true })
  await press('Set Email & Password')
  await press('OK')
  await hear('First write your old password into the field above.')
})

const isWrong = new IdentityError('auth/wrong-password')
const isLost = new IdentityError('auth/network-request-failed')
it.each([
  { name: 'only the answer was lost', failure: undefined, says: 'Success!' },
  { name: 'the server has not heard of it', failure: isWrong, says: 'The old one still holds.' },
  { name: 'the connection is gone', failure: isLost, says: /if the old one is refused/ },
])('says which password holds when a change fails: $name', async ({ failure, says }) => {
  jest.mocked(signInAgain).mockResolvedValueOnce(undefined)
  jest.mocked(setPassword).mockRejectedValueOnce(isLost)
  if (failure) jest.mocked(signInAgain).mockRejectedValueOnce(failure)
  else jest.mocked(signInAgain).mockResolvedValueOnce(undefined)
  await openModal('createAccount', {}, { accountCreated: true })
  for (const [label, text] of Object.entries({ 'Old Password:': 'oldone', 'Password:': 'newone', 'Re-type Password:': 'newone' }))
    await write(label, text)
  await press('Update Password')
  await act(async () => jest.advanceTimersByTime(1_000))
  await hear(says)
})
