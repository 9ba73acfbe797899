import { screen } from '@testing-library/react-native'
import { openModal, press } from '../../app/testModal'

jest.mock('../../platform/identity', () => ({ getToken: async () => 'token' }))

it('calls a match without races only what the server has looked up', async () => {
  const answers = [new Response('', { status: 500 }), []]
  await openModal(
    'tournamentResultList',
    { tournamentId: 7, tournamentName: 'Bulls' },
    {},
    { 'get-tournament-result-list': () => answers.shift() },
  )
  expect(screen.getByText('Unable to connect to server.')).toBeTruthy()
  expect(screen.queryByText('No races yet.')).toBeNull()
  await press('OK')
  await press('Try again')
  expect(screen.getByText('No races yet.')).toBeTruthy()
})
