import { testGame } from '../testGame'

const session = { id: '1', refresh: 'r', displayName: 'Ada' }
const identity = { 'sign-in-anonymously': session, 'set-display-name': session, token: { token: 't' } }
const row = { username: 'Ada', language: 'French', upload_date: 5, stored_data: '' }

it('leaves nothing half begun when an account without a stored game can’t start anew', async () => {
  const game = testGame({ gameScreen: 'startScreen' }, identity)
  const taken = game.setUserData(row)
  await jest.advanceTimersByTimeAsync(1000)
  expect(await taken).toBe(false)
  expect(game.state).toMatchObject({ username: '', accountCreated: false, loadingLogOut: false, gameScreen: 'startScreen' })
})

it('takes no game that can’t be read', async () => {
  const game = testGame({ gameScreen: 'startScreen', coins: 3 }, identity)
  expect(await game.setUserData({ ...row, stored_data: '{"coins":' })).toBe(false)
  expect(game.state).toMatchObject({ username: '', coins: 3, showAlert: 'Unable to login, please try again.' })
})
