import { hear, openModal, press } from '../../app/testModal'

jest.mock('../../platform/identity', () => ({
  ...jest.requireActual<object>('../../platform/identity'),
  currentAccount: async () => ({ email: 'ada@example.org' }),
}))

it('says that another address and password need the old password', async () => {
  await openModal('createAccount', {}, { accountCreated: true })
  await press('Set Email & Password')
  await press('OK')
  await hear('First write your old password into the field above.')
})
