import { act, render } from '@testing-library/react-native'
import { push } from '../platform/push'
import { RemotePushController } from './RemotePushController'

it.each([
  { what: 'keeps the token whatever the player allows', token: async () => 'abc', kept: [['notificationToken', 'abc']] },
  { what: 'keeps the old one where there is no service', token: () => Promise.reject(new Error('none')), kept: [] },
])('$what', async ({ token, kept }) => {
  jest.spyOn(push, 'getToken').mockImplementation(token)
  const setCustom = jest.fn()
  render(<RemotePushController setCustom={setCustom} />)
  await act(async () => {})
  expect(setCustom.mock.calls).toEqual(kept)
})
