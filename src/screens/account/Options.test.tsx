import { act, fireEvent, screen } from '@testing-library/react-native'
import { hear, openModal, press, settle, write } from '../../app/testModal'
import { signInAnswers, useNewDevice } from '../../app/testServer'

beforeEach(useNewDevice)

it('keeps the one who referred the player, but neither the player nor a stranger', async () => {
  const game = await openModal('fullGameOptions', {}, {}, { 'does-user-exist': ({ username }: { username: string }) => username === 'Bob' })
  for (const [name, answer] of [
    [' ', 'Please enter a referrer username.'],
    [' ADA ', 'You cannot use yourself as a referrer.'],
    ['Eve', 'User does not exist, check username and try again.'],
  ] as const) {
    await write('Referrer', name)
    await press('Set Referrer')
    await hear(answer)
    expect(game.state.referral).toBe('')
  }
  await write('Referrer', ' Bob ')
  await press('Set Referrer')
  await hear(/^Successfully set Bob/)
  expect(game.state.referral).toBe('Bob')
  expect(screen.getByRole('button', { name: 'Profile' })).toBeTruthy()
})

/** A password is hashed in steps, with pauses between them. */
async function submit(name: string) {
  await press(name)
  await act(() => jest.advanceTimersByTimeAsync(100))
}

it('locks the chat with a password that is asked for at each opening', async () => {
  const game = await openModal('fullGameOptions')
  await write('Password', 'ab')
  await press('Set Password')
  await hear('Password needs to be at least 3 characters long.')
  // No hash holds these letters by chance: it is written with a to f.
  await write('Password', 'luz')
  await press('Set Password')
  // Meanwhile the Enter key is still there.
  await write('Password', 'sol')
  fireEvent(screen.getByLabelText('Password'), 'submitEditing')
  await act(() => jest.advanceTimersByTimeAsync(100))
  await hear('Success!')
  expect(game.state.parentalControlsPassword).not.toContain('luz')
  await press('Chat', 'switch')
  expect(game.state.showChat).toBe(false)

  await act(async () => game.showModal('fullGameOptions'))
  await settle()
  await press('Chat', 'switch')
  await hear('Use parental control password first to change setup.')
  await write('Password', 'lux')
  await submit('Login')
  await hear('Incorrect Password.')
  expect(game.state.showChat).toBe(false)
  await write('Password', 'luz')
  await submit('Login')
  await hear('Success!')
  await press('Chat', 'switch')
  expect(game.state.showChat).toBe(true)
})

it('lets nobody in with a new password where the account has one already', async () => {
  const account = { parentalControlsPassword: 'scrypt16:aa:bb', showChat: false, showPrivateMessages: true, parentalControlsChanged: 5 }
  const game = await openModal('fullGameOptions', {}, {}, { ...signInAnswers, 'keep-parental-controls': account })
  await write('Password', 'sol')
  await submit('Set Password')
  await hear('Success!')
  expect(game.state).toMatchObject(account)
  await press('Chat', 'switch')
  await hear('Use parental control password first to change setup.')
  expect(game.state.showChat).toBe(false)
})

it('finds a country by two letters or more', async () => {
  const game = await openModal('fullGameOptions')
  const found = () => ['Germany', 'Algeria', 'Niger'].filter(name => screen.queryByRole('button', { name }))
  await write('Change Country', 'g')
  expect(found()).toEqual([])
  await write('Change Country', 'Ger')
  await write('Change Country', 'G')
  expect(found()).toEqual(['Germany', 'Algeria', 'Niger'])
  await press('Germany')
  expect(found()).toEqual([])
  expect(game.state).toMatchObject({ countryCode: 'DE', country: { name: 'Germany' } })
})
