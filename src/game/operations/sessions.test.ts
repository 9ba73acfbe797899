import { sentTo, testGame } from '../../app/testGame'
import { useNewDevice } from '../../app/testServer'
import { alerts } from '../../kit/frames/alerts'
import { storage } from '../../platform/storage'

const session = { id: '1', refresh: 'new', displayName: 'Ada', email: 'ada@example.org' }
const copy = (upload_date: number) => ({
  username: 'Ada',
  language: 'Spanish',
  email: session.email,
  upload_date,
  stored_data: JSON.stringify({ coins: 9 }),
})

beforeEach(useNewDevice)

it.each([
  { what: 'goes on where only this game was played', upload_date: 40, coins: 3 },
  { what: 'lets the player keep this game', upload_date: 50, choice: 'This one', coins: 3 },
  { what: 'lets the player take the other game', upload_date: 50, choice: 'The other one', coins: 9 },
])('after a changed password $what', async ({ upload_date, choice, coins }) => {
  const game = testGame(
    { username: 'Ada', accountCreated: true, coins: 3, lastDataUpload: 40 },
    {
      'get-user-with-login': [copy(upload_date)],
      'sign-in': session,
      token: { token: 't' },
      'update-user': { success: true, upload_date: 60 },
    },
  )
  const signedIn = game.signInAgain('secret2')
  await jest.advanceTimersByTimeAsync(100)
  const question = alerts.first()
  expect(Boolean(question)).toBe(Boolean(choice))
  if (question) {
    // Whoever closes the game now is asked again: nothing has been replaced yet.
    expect([sentTo('sign-in'), sentTo('update-user')]).toEqual([[], []])
    alerts.close(question.id)
    question.buttons.find(({ text }) => text === choice)?.onPress?.()
  }
  await jest.advanceTimersByTimeAsync(100)
  await signedIn
  expect(game.state.coins).toBe(coins)
  expect(sentTo('update-user')).toHaveLength(coins === 3 ? 1 : 0)
  expect(await storage.get('ACCOUNT')).toContain('"new"')
})
