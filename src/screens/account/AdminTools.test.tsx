import { screen } from '@testing-library/react-native'
import { sentTo } from '../../app/testGame'
import { hear, openModal, press, write } from '../../app/testModal'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual<object>('../../platform/identity'), getToken: async () => 'token' }))

it('sends what an administrator has queued, and keeps it after a failure', async () => {
  let answer: unknown = new Response('', { status: 500 })
  await openModal('admins', {}, {}, { 'send-rewards': () => answer })
  expect(screen.queryByLabelText('amount')).toBeNull()
  await write('Send To User', 'Bob')
  await write('Message', 'Well done')
  await write('amount', 'L12')
  await press('Add')
  await hear(/^This is no number/)
  await write('amount', '50')
  await press('Add')
  await press('string / number', 'switch')
  await press('Set / Add', 'switch')
  await write('amount', 'L12')
  jest.advanceTimersByTime(1)
  await write('Type', 'grade')
  await press('Add')
  await press('Send Rewards')
  answer = 'Success'
  await press('Send Rewards')
  const comment = 'Well done'
  expect(sentTo('send-rewards').map(({ rewardString }) => JSON.parse(String(rewardString)))).toEqual(
    Array(2).fill([
      { action: 'set', type: 'grade', amount: 'L12', comment },
      { action: 'add', type: 'coins', amount: 50, comment },
    ]),
  )
  expect(screen.queryByLabelText('amount')).toBeNull()
})
