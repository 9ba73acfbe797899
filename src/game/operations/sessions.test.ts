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

it('brings a player without a password back to a server that has forgotten him', async () => {
  await storage.set('ACCOUNT', JSON.stringify({ id: '1', refresh: 'old', displayName: 'Ada' }))
  let isKnown = false
  const game = testGame(
    { username: 'Ada', xp: 20_000, coins: 3, lastDataUpload: 40 },
    {
      token: ({ refresh }: { refresh: string }) =>
        refresh === 'old' ? Response.json({ code: 'auth/user-token-expired' }, { status: 401 }) : { token: 't' },
      'sign-in-anonymously': { id: '2', refresh: 'new', displayName: '' },
      'set-display-name': { id: '2', refresh: 'new', displayName: 'Ada' },
      'new-user': () => {
        isKnown = true
        return true
      },
      'update-user': () => (isKnown ? { success: true, upload_date: 60 } : new Response('', { status: 403 })),
    },
  )
  await expect(game.updateBackEndData(true)).rejects.toThrow()
  await jest.advanceTimersByTimeAsync(1000)
  expect(sentTo('new-user')).toMatchObject([{ username: 'Ada', id_token: 't' }])
  expect(sentTo('update-user').at(-1)).toMatchObject({ username: 'Ada', stored_data: expect.stringContaining('"coins":3') })
  expect(game.state.lastDataUpload).toBe(60)
})
