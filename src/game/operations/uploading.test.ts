/*
 * Checks how a game is uploaded: when an upload may start, what it sends, and what becomes of the
 * game when the server holds another copy, fails or stays silent. An upload gives true when the
 * server has this game, 1 when a newer one was taken over and undefined when none could start;
 * failures reject. Some tests use the server in memory, others answer by hand to control the order
 * or to leave a request open. Uploads that wait for a screen, a choice or an answer are started
 * without await, and the test then moves the fake clock.
 */
import { Platform } from 'react-native'
import { type Answers, sentTo, testGame } from '../../app/testGame'
import { keeper, read, signInAnswers, useNewDevice } from '../../app/testServer'
import { alerts } from '../../kit/frames/alerts'
import { storage } from '../../platform/storage'
import { DAY, MINUTE } from '../../rules/clock'
import { sentAt } from '../../rules/sentAt'
import type { State } from '../../state/state'
import type { Game } from '../game'

/**
 * A record without a copy becomes the text "undefined", on which the parser throws: the test fails
 * instead of comparing nothing.
 */
const coinsOf = ({ stored_data }: { stored_data?: unknown }) => (JSON.parse(String(stored_data)) as State).coins

/**
 * The given state and answers come last, so a test can override the defaults, such as the account.
 */
const play = (state: Partial<State>, answers: Answers): Game =>
  testGame({ username: 'Ada', accountCreated: true, ...state }, { ...signInAnswers, ...answers })

beforeEach(useNewDevice)

it('sends at most one game in five minutes, unless forced, and never two at once', async () => {
  const game = play({}, { 'update-user': keeper().answer })
  // The first call marks the game as uploading before it waits for anything, so the second is
  // turned away although it is forced.
  expect(await Promise.all([game.updateBackEndData(), game.updateBackEndData(true)])).toEqual([true, undefined])
  expect(await game.updateBackEndData()).toBeUndefined()
  // Force gets past the pause, and a new pause of five minutes begins with this upload. One
  // millisecond before its end an ordinary upload is still refused.
  expect(await game.updateBackEndData(true)).toBe(true)
  await jest.advanceTimersByTimeAsync(5 * MINUTE - 1)
  expect(await game.updateBackEndData()).toBeUndefined()
  await jest.advanceTimersByTimeAsync(1)
  expect(await game.updateBackEndData()).toBe(true)
  expect(sentTo('update-user')).toHaveLength(3)
  // The second call would wait 30 seconds by itself, but it shares the upload that is already
  // planned for 200 ms.
  const asked = [game.updateAllData(200), game.updateAllData()]
  await jest.advanceTimersByTimeAsync(200)
  expect(await Promise.all(asked)).toEqual([true, true])
  expect(game.state).toMatchObject({ updatingAllData: false, updatingBackEndData: false })
})

it('is free again after a failure', async () => {
  let isDown = true
  const { answer } = keeper()
  const game = play({}, { 'update-user': (sent: Record<string, unknown>) => (isDown ? new Response('', { status: 503 }) : answer(sent)) })
  await expect(game.updateBackEndData(true)).rejects.toThrow()
  expect(game.state.updatingBackEndData).toBe(false)
  isDown = false
  // A failure starts no pause, so the next upload goes out at once without force.
  expect(await game.updateBackEndData()).toBe(true)
})

// The limit itself is not enough: 10,000 XP are not kept, 10,001 are. A browser keeps even 0 XP,
// and an account outweighs the wish for a summary only.
it.each([
  { who: 'without an account', state: { accountCreated: false, xp: 10_000 }, kept: false },
  { who: 'without an account, in a browser', system: 'web' as const, state: { accountCreated: false, xp: 0 }, kept: true },
  { who: 'without an account, far in the game', state: { accountCreated: false, xp: 10_001 }, kept: true },
  { who: 'who wants a summary only', state: { accountCreated: false, xp: 10_001 }, skip: true, kept: false },
  { who: 'with an account', state: { xp: 0 }, skip: true, kept: true },
])('leaves the game itself to a player $who: $kept', async ({ system = 'ios' as const, state, skip, kept }) => {
  jest.replaceProperty(Platform, 'OS', system)
  const beast = { name: 'Wolf', img: 'wolf', level: 3, attack: 9, life: 40 } as State['curBeast']
  const shared = { slot1: beast, beasts: [beast], titles: [{ name: 'Hero' }] as never, notificationToken: 'device' }
  const game = play({ ...state, ...shared }, { 'update-user': keeper().answer })
  await game.updateBackEndData(true, skip)
  const [sent] = sentTo('update-user')
  // The summary goes out in every case; only the game in `stored_data` depends on `kept`.
  expect(sent).toMatchObject({
    username: 'Ada',
    language: 'Spanish',
    id_token: 'fresh',
    notificationToken: 'device',
    titles: '[{"name":"Hero"}]',
  })
  if (!kept) return expect(sent?.stored_data).toBe('')
  const stored = JSON.parse(String(sent?.stored_data)) as Record<string, unknown>
  expect(stored).toMatchObject({ slot1: beast, beasts: [beast], currentDate: Date.now() })
  // None of these may be inside the stored game. Titles and the notification token travel beside
  // it, as checked above.
  for (const name of ['width', 'server', 'version', 'notificationToken', 'titles', 'gameScreen']) expect(stored).not.toHaveProperty(name)
})

it('takes over a newer game of another device, but nothing that belongs to that device', async () => {
  // Mixes coins, which are to be taken over, with a width, a sound setting, a voice and a screen
  // of the other device. XP is missing, so the 4 from here must remain.
  const newer = { coins: 9, slot1: null, beasts: [null], width: 1, muted: true, voice: 'xx', gameScreen: 'home', currentDate: 5 }
  const server = keeper({ upload_date: 50, stored_data: JSON.stringify(newer) })
  const game = play(
    { coins: 3, xp: 4, width: 800, lastDataUpload: 40, gameScreen: 'town', isModalVisible: true },
    { 'update-user': server.answer },
  )
  expect(await game.updateBackEndData()).toBe(1)
  const after = { coins: 9, xp: 4, width: 800, muted: false, gameScreen: 'town', isModalVisible: false, lastDataUpload: 50 }
  expect(game.state).toMatchObject(after)
  expect(game.state.voice).toBeUndefined()
  expect(read()).toEqual(['Account is syncing.'])
  // After the takeover this game bears the server's date 50, and its next change goes up as an
  // ordinary upload.
  game.update({ coins: 10 })
  expect(await game.updateBackEndData(true)).toBe(true)
  expect(coinsOf(server.held)).toBe(10)
})

it('doesn’t take over a newer game in the middle of a fight', async () => {
  const server = keeper({ upload_date: 50, stored_data: JSON.stringify({ coins: 9 }) })
  const game = play({ coins: 3, lastDataUpload: 40, gameScreen: 'numbersFight' }, { 'update-user': server.answer })
  // The takeover waits for the end of the fight, so awaiting the upload here would hang. Even the
  // message comes only after the screen has changed.
  const upload = game.updateBackEndData()
  await jest.advanceTimersByTimeAsync(60_000)
  expect([game.state.coins, read()]).toEqual([3, []])
  game.setScreen('mainMenu')
  expect(await upload).toBe(1)
  expect([game.state.coins, read()]).toEqual([9, ['Account is syncing.']])
})

it.each([
  { choice: 'This one', coins: 3 },
  { choice: 'The other one', coins: 1 },
])('lets the player choose $choice, after a restore to which an old device came back first', async ({ choice, coins }) => {
  const server = keeper({ upload_date: 50, stored_data: '' })
  const game = play({ coins: 3 }, { 'update-user': server.answer })
  await game.updateBackEndData(true)
  // The copy is dated 70 on the server, but says itself that it started from 40. Date alone
  // therefore doesn't settle which game goes on, and the player is asked.
  server.held = { upload_date: 70, stored_data: JSON.stringify({ coins: 1, lastDataUpload: 40 }) }
  const upload = game.updateBackEndData(true)
  await jest.advanceTimersByTimeAsync(10)
  const question = alerts.first()!
  alerts.close(question.id)
  question.buttons.find(({ text }) => text === choice)?.onPress?.()
  await upload
  // Either choice leaves both sides with the same game: 3 and 3, or 1 and 1.
  expect([game.state.coins, coinsOf(server.held)]).toEqual([coins, coins])
  // The other device isn't asked again.
  if (coins === 3) expect(JSON.parse(server.held.stored_data)).toMatchObject({ lastDataUpload: 70 })
  // Once chosen, the matter is settled: the next upload passes without another question.
  game.update({ coins: 8 })
  expect([await game.updateBackEndData(true), coinsOf(server.held)]).toEqual([true, 8])
})

it('keeps the questions on books that the other device doesn’t know', async () => {
  const question = { question: 'Who?', answers: ['wolf'], book: 'Wolf', reward: { amount: 1, type: 'coins' as const }, completed: false }
  const answered = { ...question, completed: true }
  // The other device knows book 0 only, with its question answered. Laying its list over this one
  // would lose book 1, so the two are merged.
  const server = keeper({ upload_date: 50, stored_data: JSON.stringify({ bookQuestions: { 0: [answered] } }) })
  const game = play({ lastDataUpload: 40, bookQuestions: { 0: [question], 1: [question] } }, { 'update-user': server.answer })
  expect(await game.updateBackEndData()).toBe(1)
  expect(game.state.bookQuestions).toEqual({ 0: [answered], 1: [question] })
})

it('never falls back to its own older game when answers got lost', async () => {
  const server = keeper()
  const game = play({ coins: 1 }, { 'update-user': server.answer })
  await game.updateBackEndData(true)
  // Two uploads in a row reject here, yet the server has stored the one with 2 coins. The game
  // can't know that, and goes on to 3.
  server.loses = 2
  for (const coins of [2, 3]) {
    game.update({ coins })
    await expect(game.updateBackEndData(true)).rejects.toThrow()
  }
  expect(coinsOf(server.held)).toBe(2)
  // The program is closed in between.
  const later = play(JSON.parse((await storage.get('GAME')) ?? '{}') as State, { 'update-user': server.answer })
  later.update({ coins: 4 })
  // The result is true and not 1: the date of each copy was saved before it was sent, so even the
  // reopened game can name the server's copy as its own. The accepted upload then clears the list
  // of unanswered ones.
  expect(await later.updateBackEndData()).toBe(true)
  expect(coinsOf(server.held)).toBe(4)
  expect(later.state).toMatchObject({ coins: 4, unansweredUploads: [] })
})

it('sends a log-in whatever else is under way, and keeps the later date', async () => {
  const waiting: ((answer: unknown) => void)[] = []
  // Keeps each request open and collects its resolver in the order of arrival: 0 is the ordinary
  // upload, 1 the log-in.
  const game = play({}, { 'update-user': () => new Promise(resolve => waiting.push(resolve)) })
  const uploads = [game.updateBackEndData(true), game.updateBackEndData(true, false, 'loggingIn')]
  await jest.advanceTimersByTimeAsync(10)
  expect(sentTo('update-user').map(({ isLogin }) => isLogin)).toEqual([undefined, 'loggingIn'])
  // The answers come in reverse, 20 before 10. The larger date is kept, so the late answer can't
  // set the game back.
  waiting[1]?.({ success: true, upload_date: 20 })
  await uploads[1]
  waiting[0]?.({ success: true, upload_date: 10 })
  await uploads[0]
  expect(game.state.lastDataUpload).toBe(20)
})

const held = { stored_data: '{"coins":9}' }
// Date 50 is above 40, so the first copy is taken for newer and then fails to be read, which the
// player is told. The date 40 is not above 40, and a missing date becomes NaN, which is above
// nothing: both reject without a message.
it.each([
  { what: 'can’t be read', answer: { upload_date: 50, userData: [{ stored_data: '{"coins":' }] }, told: ['Error syncing app.'] },
  { what: 'is as old as its own', answer: { upload_date: 40, userData: [held] }, told: [] },
  { what: 'isn’t there, since somebody else answers for the server', answer: {}, told: [] },
])('keeps the game when the newer copy $what', async ({ answer, told }) => {
  const game = play({ coins: 3, lastDataUpload: 40 }, { 'update-user': answer, 'get-user-data': [held] })
  await expect(game.updateBackEndData()).rejects.toThrow()
  // The mark of a running upload must be gone too, or later uploads without a log-in would be
  // turned away.
  expect(game.state).toMatchObject({ coins: 3, lastDataUpload: 40, updatingBackEndData: false })
  expect(read()).toEqual(told)
})

it('sends what was won last when the page is closed, also while an upload is under way', async () => {
  jest.replaceProperty(Platform, 'OS', 'web')
  const game = play({ coins: 1 }, { 'update-user': () => new Promise(() => {}) })
  void game.updateBackEndData(true)
  // Gives the first upload time to be written down as unanswered and sent, before the page closes.
  await jest.advanceTimersByTimeAsync(10)
  game.setCoins(5)
  game._handleAppStateChange('background')
  const [first, last] = sentTo('update-user')
  // `setCoins` adds its 5 to the 1 that was there. The last copy also names the first one, so that
  // the server can recognise it as this game's own.
  expect(coinsOf(last ?? {})).toBe(6)
  expect(last?.unansweredUploads).toContain(sentAt(String(first?.stored_data)))
})

it('needs no answer for its last words where a browser gives none to a closing page', async () => {
  jest.replaceProperty(Platform, 'OS', 'web')
  const sendBeacon = jest.fn()
  const browser = { navigator: { sendBeacon }, Request: class {} }
  // Defined anew rather than assigned, since a global with only a getter would not take a plain
  // assignment.
  for (const [name, value] of Object.entries(browser)) Object.defineProperty(globalThis, name, { value, configurable: true })
  // The copy for the closing page bears the time of the last save, here 7, and that number turns
  // up again in the next upload.
  const game = play({ coins: 1, savedAt: 7 }, { 'update-user': () => new Promise(() => {}) })
  game.setCoins(5)
  game._handleAppStateChange('background')
  expect(sendBeacon).toHaveBeenCalledWith(expect.stringContaining('update-user'), expect.objectContaining({ type: 'application/gzip' }))
  await jest.advanceTimersByTimeAsync(10)
  // The copy may be there: the next one says that it is this game's own.
  expect(sentTo('update-user')[0]?.unansweredUploads).toContain(7)
})

it('does nothing more once the game has ended', async () => {
  let answer: (answer: unknown) => void = () => {}
  const game = play({ coins: 3 }, { 'update-user': () => new Promise(resolve => (answer = resolve)) })
  // One upload is under way and another is planned when the game ends. Neither is awaited, as they
  // may never settle after that.
  game.updateBackEndData()
  game.updateAllData()
  await jest.advanceTimersByTimeAsync(10)
  game.end()
  // A newer game arrives too late. A day later its 9 coins have not been taken over, no message
  // has appeared, and the planned upload has not been sent.
  answer({ upload_date: 50, userData: [{ username: 'Ada', stored_data: '{"coins":9}' }] })
  await jest.advanceTimersByTimeAsync(DAY)
  expect(game.state.coins).toBe(3)
  expect(read()).toEqual([])
  expect(sentTo('update-user')).toHaveLength(1)
})
