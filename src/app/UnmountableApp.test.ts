import type { Game } from '../game/game'
import { currentAccount, lookAgain } from '../platform/identity'
import { storage } from '../platform/storage'
import type { State } from '../state/state'
import { type Answers, sentTo, testGame } from './testGame'
import { course, signInAnswers, useNewDevice } from './testServer'
import { GameRoot } from './UnmountableApp'

jest.spyOn(console, 'log').mockImplementation()
beforeEach(useNewDevice)

it('ends one game and starts the next from what is saved, once', async () => {
  testGame({}, signInAnswers)
  const root = new GameRoot()
  root.start()
  const first = root.game
  await jest.advanceTimersByTimeAsync(10)
  root.remote.update({ globalVolume: 0.5 })
  first?.update({ username: 'Ada', coins: 3 })
  await first?.saveAtOnce()

  const done: number[] = []
  const time = Date.now()
  const unmount = () => root.unmountApp().then(() => done.push(Date.now() - time))
  void unmount()
  first?.update({ coins: 9 })
  first?.saveGame()
  await jest.advanceTimersByTimeAsync(50)
  expect(root.game).toBeUndefined()
  void unmount()
  await jest.advanceTimersByTimeAsync(60)
  const second = root.game
  await jest.advanceTimersByTimeAsync(600)
  expect(root.game).toBe(second)
  expect(done).toEqual([600, 650])
  expect(second?.state).toMatchObject({ username: 'Ada', coins: 3 })
  expect(second?.remote.value.globalVolume).toBe(0.5)
  expect(JSON.parse((await storage.get('GAME')) ?? '')).toMatchObject({ coins: 3 })
  second?.end()
})

it('begins with nothing after a reset, and with the old game if the store failed', async () => {
  testGame({}, signInAnswers)
  const root = new GameRoot()
  const reset = async (fails: boolean) => {
    root.start()
    await jest.advanceTimersByTimeAsync(10)
    root.game?.update({ username: 'Ada', coins: 3 })
    await root.game?.saveAtOnce()
    if (fails) jest.spyOn(storage, 'remove').mockRejectedValueOnce(new Error('busy'))
    root.game?.resetGame()
    await jest.advanceTimersByTimeAsync(1000)
    return root.game?.state.username
  }
  expect(await reset(true)).toBe('Ada')
  expect(await reset(false)).toBe('')
  expect(await storage.get('GAME')).toBeUndefined()
})

it('goes on as whoever has been signed in by another tab meanwhile', async () => {
  testGame({}, signInAnswers)
  const before = await currentAccount()
  expect(before?.displayName).not.toBe('Bo')
  await storage.set('GAME', JSON.stringify({ username: 'Bo' }))
  const account = JSON.stringify({ id: '2', refresh: 'of Bo', displayName: 'Bo' })
  await storage.set('ACCOUNT', account)
  const root = new GameRoot()
  void root.takeOver()
  await jest.advanceTimersByTimeAsync(1000)
  expect(root.game?.state.username).toBe('Bo')
  expect(new Set(sentTo('token').map(({ refresh }) => refresh))).toEqual(new Set(['of Bo']))
  expect(await storage.get('ACCOUNT')).toBe(account)
})

const refusal = () => new Response('', { status: 403 })
const sessionOver = () => Response.json({ code: 'auth/user-token-expired' }, { status: 401 })
type Leaving = { last: string; state?: Partial<State>; answers?: Answers; leave?: (game: Game) => Promise<void> }
it.each<Leaving>([
  { last: 'has logged out' },
  { last: 'is banned', state: { banned: true }, answers: { 'update-user': refusal } },
  { last: 'is banned and has no game here', state: { banned: true, username: '' }, answers: { 'update-user': refusal } },
  { last: 'has another password by now', answers: { token: sessionOver }, leave: game => game.logOut(true) },
  { last: 'was deleted', answers: { 'update-user': refusal }, leave: game => game.deleteUser() },
])('lets the next player log in where the last one $last', async ({ state, answers, leave = game => game.logOut() }) => {
  const server: Answers = {
    ...signInAnswers,
    'update-user': { success: true, upload_date: 5 },
    'get-language-vocab': course,
    ...answers,
  }
  testGame({}, server)
  const root = new GameRoot()
  root.start()
  await jest.advanceTimersByTimeAsync(10)
  // Without a game the start has signed Ada out.
  await useNewDevice()
  lookAgain()
  root.game!.update({ username: 'Ada', accountCreated: true, coins: 3, ...state })
  await root.game!.saveAtOnce()
  void leave(root.game!)
  await jest.advanceTimersByTimeAsync(2000)
  expect([root.game?.state.gameScreen, root.game?.state.username, await currentAccount()]).toEqual(['startScreen', '', undefined])
  Object.assign(server, signInAnswers)
  const stored_data = JSON.stringify({ username: 'Bo', coins: 8 })
  expect(await root.game!.setUserData({ username: 'Bo', language: 'Spanish', stored_data, upload_date: 4 })).toBe(true)
  expect(root.game?.state).toMatchObject({ username: 'Bo', coins: 8, banned: false })
})
