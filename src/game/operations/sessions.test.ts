/*
 * Tries the two ways back for a player whose session is refused, against canned answers of the
 * server. In the first the player enters a new password, and the dates of the two games decide
 * whether a question comes before anything is signed in or sent. In the second an upload fails on
 * a server that no longer knows the player, and the game joins again under a free name. Both read
 * the outcome from the state and from the requests sent.
 */
import { sentTo, testGame } from '../../app/testGame'
import { useNewDevice } from '../../app/testServer'
import { alerts } from '../../kit/frames/alerts'
import { lookAgain } from '../../platform/identity'
import { storage } from '../../platform/storage'
import { markOf } from '../../state/playedMark'
import { initialState } from '../../state/state'

const session = { id: '1', refresh: 'new', displayName: 'Ada', email: 'ada@example.org' }
const copy = (upload_date: number) => ({
  username: 'Ada',
  language: 'Spanish',
  email: session.email,
  upload_date,
  stored_data: JSON.stringify({ coins: 9 }),
})

beforeEach(useNewDevice)

// The last upload from here was at 40. A copy of 40 isn't newer, so no question comes; one of 50
// is, and the choice decides between 3 coins and the copy's 9.
it.each([
  { what: 'goes on where only this game was played', upload_date: 40, coins: 3 },
  { what: 'lets the player keep this game', upload_date: 50, choice: 'This one', coins: 3 },
  { what: 'lets the player take the other game', upload_date: 50, choice: 'The other one', coins: 9 },
])('after a changed password $what', async ({ upload_date, choice, coins }) => {
  const game = testGame(
    { username: 'Ada', accountCreated: true, coins: 3, lastDataUpload: 40, agreed: markOf(initialState()) },
    {
      'get-user-with-login': [copy(upload_date)],
      'sign-in': session,
      token: { token: 't' },
      'update-user': { success: true, upload_date: 60 },
    },
  )
  // Not awaited yet: where a question comes, the sign-in rests until a button is pressed further
  // down.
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
  // Keeping this game uploads it once; taking the other one sends nothing.
  expect(sentTo('update-user')).toHaveLength(coins === 3 ? 1 : 0)
  expect(await storage.get('ACCOUNT')).toContain('"new"')
})

/** A server with an older copy of its database, in which others may have taken these names since. */
function forgetful(taken: readonly string[], expired = 'auth/user-token-expired') {
  const joined: string[] = []
  return {
    token: ({ refresh }: { refresh: string }) => (refresh === 'old' ? Response.json({ code: expired }, { status: 400 }) : { token: 't' }),
    'sign-in-anonymously': { id: '2', refresh: 'new', displayName: '' },
    'set-display-name': { id: '2', refresh: 'new', displayName: 'Ada' },
    'does-user-exist': ({ username }: { username: string }) => taken.includes(username),
    'new-user': ({ username }: { username: string }) => {
      // A 401 makes the game try the next name: with Ada and Ada2 taken, the third try joins as
      // Ada3. Uploads get 403 until their name has joined.
      if (taken.includes(username)) return new Response('', { status: 401 })
      joined.push(username)
      return true
    },
    'update-user': ({ username }: { username: string }) =>
      joined.includes(username) ? { success: true, upload_date: 60 } : new Response('', { status: 403 }),
  }
}

// Rows without `as` must change nothing: if the name of a player with a password still exists, the
// password is needed, and a disabled player doesn't count as forgotten.
it.each([
  { who: 'a player without a password', as: 'Ada' },
  { who: 'a player whose password went too', state: { accountCreated: true }, email: 'ada@example.org', as: 'Ada' },
  { who: 'a player whose name was taken meanwhile', taken: ['Ada', 'Ada2'], as: 'Ada3' },
  { who: 'nobody whose password was changed', state: { accountCreated: true }, email: 'ada@example.org', taken: ['Ada'] },
  { who: 'nobody who was deleted', expired: 'auth/user-disabled' },
])('brings $who back to a server that has forgotten the account', async ({ state, email, taken = [], expired, as }) => {
  await storage.set('ACCOUNT', JSON.stringify({ id: '1', refresh: 'old', displayName: 'Ada', email }))
  lookAgain()
  const game = testGame({ username: 'Ada', xp: 20_000, coins: 3, lastDataUpload: 40, ...state }, forgetful(taken, expired))
  // This first upload fails even where the player is brought back. The one after joining sets the
  // date to 60.
  await expect(game.updateBackEndData(true)).rejects.toThrow()
  await jest.advanceTimersByTimeAsync(1000)
  const sent = sentTo('update-user')
  expect(sent.at(-1)?.username).toBe(as)
  expect(game.state).toMatchObject({ username: as ?? 'Ada', lastDataUpload: as ? 60 : 40, accountCreated: !as && Boolean(state) })
  if (as) expect(sent.at(-1)?.stored_data).toContain('"coins":3')
})
