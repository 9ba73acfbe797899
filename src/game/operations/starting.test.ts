/*
 * Starts the program again and again with different saved games, stored courses and server
 * answers, and checks where the player ends up. `start` puts the saved game into the store, calls
 * `loadGame` and moves the fake clock by 100 ms, so later waits count from there. Tests of slow or
 * failing answers change them between two steps. Messages are taken with `read`, and their order
 * against these changes matters.
 */
import { Platform } from 'react-native'
import { type Answers, sentTo, testGame } from '../../app/testGame'
import { course, read, signInAnswers, useNewDevice } from '../../app/testServer'
import { storage } from '../../platform/storage'
import { setStorageItems } from '../courseCache'
import type { Game } from '../game'
import { opensLock } from '../parentalLock'
import { signOut } from '../signIn'

jest.spyOn(console, 'log').mockImplementation()
const online = { ...signInAnswers, 'get-language-vocab': course, 'update-user': { success: true, upload_date: 3 } }

beforeEach(useNewDevice)
afterEach(() => void Reflect.deleteProperty(globalThis, 'document'))

/** It has cleared away what the page had stored, but not its cookies. */
async function useClearedBrowser(): Promise<void> {
  jest.replaceProperty(Platform, 'OS', 'web')
  Object.assign(globalThis, { document: { cookie: 'known=1' } })
  await storage.clear()
}

/** A start of the program with this saved game, and the operators' configuration already there. */
async function start(saved?: object | string, answers: Answers = online, updated = true): Promise<Game> {
  const game = testGame({}, answers)
  // An object becomes a saved game with 9 xp unless it names its own. A string is stored as it
  // stands, so that a test can save something that isn't valid JSON.
  if (saved) await storage.set('GAME', typeof saved === 'string' ? saved : JSON.stringify({ xp: 9, ...saved }))
  game.remote.update({ updated })
  // Not awaited, because loading may wait for timers, and the fake clock moves only when the test
  // moves it.
  game.loadGame()
  await jest.advanceTimersByTimeAsync(100)
  return game
}

it('goes on with the first run where it was broken off, since only there a player gets a beast', async () => {
  // The xp of 0 replaces the 9 that `start` would put in.
  const game = await start({ username: 'Ada', xp: 0 })
  await jest.advanceTimersByTimeAsync(1100)
  expect(game.state.gameScreen).toBe('overview')
})

it.each([
  { what: 'no game', saved: undefined },
  { what: 'a game without a player', saved: { coins: 5 } },
])('opens the start screen for $what', async ({ saved }) => {
  const game = await start(saved)
  // The 5 saved coins are gone too: without a username nothing of that game is taken over.
  expect(game.state).toMatchObject({ gameScreen: 'startScreen', coins: 0 })
})

it('opens the main menu with what was saved, and mends games of early versions', async () => {
  const explored = Array.from({ length: 20 }, () => true)
  // Values in the form of early versions: a map of 20 fields that must grow to 36, the new ones
  // unexplored, and a lock in plain text that must no longer be readable but still open with the
  // same word. Music muted only for an absence has to sound again.
  const early = { mapExplored: explored, grade: 'L45', parentalControlsPassword: 'secret', muted: true, awayMuted: true }
  const game = await start({ username: 'Ada', coins: 5, achievements: { likes: 2 }, globalVolume: 0.5, gameScreen: 'town', ...early })
  const { parentalControlsPassword: lock = '', ...state } = game.state
  expect(state).toMatchObject({ gameScreen: 'mainMenu', username: 'Ada', coins: 5, explores: 31, muted: false, loadingPercentage: 100 })
  expect(state.achievements).toEqual({ likes: 2 })
  expect(state.mapExplored).toEqual([...explored, ...Array.from({ length: 16 }, () => false)])
  expect(state.curBeast).toMatchObject({ img: 'wolf', level: 1 })
  expect(lock).not.toContain('secret')
  // Started first and awaited after the clock has moved, since the check may need time to pass.
  const opens = opensLock('secret', lock)
  await jest.advanceTimersByTimeAsync(100)
  expect(await opens).toBe(true)
  // The saved volume ends up in the remote values and not only in the game's state.
  expect(game.remote.value.globalVolume).toBe(0.5)
  expect(read()).toEqual(['Your Spanish Vocabulary & Books have been updated.'])
  expect(sentTo('update-user')).toHaveLength(1)
})

it('waits a second for the operators’ configuration, and no longer', async () => {
  // Together with the 100 ms of `start`, the screen is still blank after 1,000 ms, and the menu is
  // there after 1,100.
  const game = await start({ username: 'Ada' }, online, false)
  await jest.advanceTimersByTimeAsync(900)
  expect(game.state.gameScreen).toBe('blankScreen')
  await jest.advanceTimersByTimeAsync(100)
  expect(game.state.gameScreen).toBe('mainMenu')
})

it('goes on as soon as the configuration comes', async () => {
  const game = await start({ username: 'Ada' }, online, false)
  game.remote.update({ updated: true })
  // No time passes here, so it is the arrival of the configuration that opens the menu and not the
  // end of the wait.
  await jest.advanceTimersByTimeAsync(0)
  expect(game.state.gameScreen).toBe('mainMenu')
})

it('begins with the course of last time, and takes a newer one when nobody plays', async () => {
  await setStorageItems('Spanish', 'vocab', { ...course.vocab, dateUpdated: 5 })
  // The promise hands over its `resolve` at once, so `send` is the real one before the game
  // starts. The course thus arrives exactly when the test wants it.
  let send = (_newer: unknown) => {}
  const answer = new Promise(resolve => {
    send = resolve
  })
  const game = await start({ username: 'Ada', wordData: { lobo: { correct: 3 } } }, { ...online, 'get-language-vocab': () => answer })
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', dateUpdatedVocab: 5 })

  // The newer course arrives in the middle of a game: no message may come, and the course of date
  // 5 has to stay.
  game.setScreen('playAndLearn')
  send(course)
  await jest.advanceTimersByTimeAsync(1000)
  expect(read()).toEqual([])
  expect(game.state.dateUpdatedVocab).toBe(5)
  game.setScreen('mainMenu')
  // Taken before the spy is set, since the mock would otherwise call itself.
  const { get } = storage
  // Each read of the store now takes 100 ms. The player returns to the menu but plays again after
  // 50, while the change of course may be under way; it has to be given up even then.
  const slowly = jest.spyOn(storage, 'get').mockImplementation(key => new Promise(resolve => setTimeout(() => resolve(get(key)), 100)))
  await jest.advanceTimersByTimeAsync(50)
  game.setScreen('playAndLearn')
  await jest.advanceTimersByTimeAsync(1000)
  expect(game.state.dateUpdatedVocab).toBe(5)
  slowly.mockRestore()
  game.setScreen('mainMenu')
  await jest.advanceTimersByTimeAsync(1000)
  expect(read()).toEqual(['Your Spanish Vocabulary & Books have been updated.'])
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', dateUpdatedVocab: 7, dateUpdatedBooks: 8 })
  // The new course brings its own words, but the three correct answers for lobo must be carried
  // over into them.
  expect(game.state.vocabCommonWords[0]?.words[0]).toMatchObject({ correct: 3 })
})

it('tells once that a newer course finds no room', async () => {
  await setStorageItems('Spanish', 'vocab', { ...course.vocab, dateUpdated: 5 })
  const full = jest.spyOn(storage, 'setAll').mockRejectedValue(new Error('full'))
  const first = await start({ username: 'Ada' })
  expect(read()).toEqual(['Your Spanish Vocabulary & Books have been updated.'])
  // What the first start noted about the missing room goes into the saved game of the next ones.
  // It silences the message for the same course; one with the later date 9 is told of again.
  const { courseWithoutRoom } = first.state
  first.drop()
  await start({ username: 'Ada', courseWithoutRoom })
  expect(read()).toEqual([])
  const newer = { ...course, vocab: { ...course.vocab, dateUpdated: 9 } }
  await start({ username: 'Ada', courseWithoutRoom }, { ...online, 'get-language-vocab': newer })
  expect(read()).toEqual(['Your Spanish Vocabulary & Books have been updated.'])
  full.mockRestore()
})

it('starts offline with the course of last time', async () => {
  await setStorageItems('Spanish', 'vocab', course.vocab)
  const game = await start({ username: 'Ada' }, {})
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', dateUpdatedVocab: 7, loadingPercentage: 100 })
})

it('tells of a failed sign-in only where nobody plays', async () => {
  // Both ways to sign in fail, but only after five seconds, when the player has long left the
  // menu. The message has to wait until the menu is back.
  const late = () => new Promise(resolve => setTimeout(() => resolve(new Response('', { status: 500 })), 5_000))
  await setStorageItems('Spanish', 'vocab', course.vocab)
  const game = await start({ username: 'Ada' }, { ...online, token: late, 'sign-in-anonymously': late, 'get-language-vocab': false })
  game.setScreen('brightwayVocab')
  await jest.advanceTimersByTimeAsync(6_000)
  expect(read()).toEqual([])
  game.setScreen('mainMenu')
  await jest.advanceTimersByTimeAsync(100)
  expect(read()).toEqual(['Error with internet/sign in'])
})

it('moves the bar on while the course comes slowly, and asks again when there is none', async () => {
  let answer: unknown = new Promise(() => {})
  // The answer is looked up at each request, so assigning `answer` later changes what the server
  // says.
  const game = await start({ username: 'Ada' }, { ...online, 'get-language-vocab': () => answer })
  const seen = new Set<number>()
  for (let half = 0; half < 18; half++) {
    seen.add(game.state.loadingPercentage)
    await jest.advanceTimersByTimeAsync(500)
  }
  // The set keeps each value once, in the order of its first appearance. Over nine seconds the bar
  // rises from 15 to 30 in steps that shrink from 3 to 2, though nothing has arrived.
  expect([...seen]).toEqual([15, 18, 21, 24, 26, 28, 30])
  game.end()

  answer = new Response('', { status: 500 })
  const second = await start({ username: 'Ada' }, { ...online, 'get-language-vocab': () => answer })
  expect(second.state.gameScreen).toBe('blankScreen')
  // Between the failed start and the menu lie only the reading of the message and 100 ms, so the
  // course must be there before the message is read.
  answer = course
  expect(read()).toEqual(['Connect to the internet to load your vocabulary.'])
  await jest.advanceTimersByTimeAsync(100)
  expect(second.state.gameScreen).toBe('mainMenu')
})

it('asks again when the store can’t be read, and never takes that for a new player', async () => {
  // Only the first read fails. The saved game itself is intact, and the second try finds it.
  jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error('busy'))
  const game = await start({ username: 'Ada' })
  expect(game.state.gameScreen).toBe('blankScreen')
  // Muted music is saved at once, for example: that must not cost the player the game.
  expect(await game.saveGame()).toBe(false)
  expect(read()).toEqual(['Error with internet/sign in'])
  await jest.advanceTimersByTimeAsync(100)
  expect(game.state.gameScreen).toBe('mainMenu')
})

it('offers the server’s copy of a game that can’t be read here, once it can be had', async () => {
  const row = { username: 'Ada', upload_date: 5, stored_data: JSON.stringify({ language: 'Spanish', coins: 9, xp: 4 }) }
  const answers: Answers = { ...online, 'get-user-data': () => Promise.reject(new Error('offline')) }
  const game = await start('{"coins":', answers)
  // Changed in the same object that the game was started with, so that the next request already
  // gets the copy.
  answers['get-user-data'] = [row]
  // The same message comes twice: first while the server can't be reached, then with its copy at
  // hand. The loop only names the button expected each time.
  for (const _ of ['Try again', 'Go on with it']) {
    expect(read()).toEqual(['Your game on this device can’t be read.'])
    await jest.advanceTimersByTimeAsync(100)
  }
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', username: 'Ada', coins: 9, lastDataUpload: 5, accountCreated: false })
  // The copy must also have replaced the unreadable game in the store, or the next start would
  // fail again.
  expect(JSON.parse((await storage.get('GAME')) ?? '')).toMatchObject({ coins: 9 })
})

it.each([
  { what: 'the copy that the server keeps', row: { stored_data: '{"coins":9,"xp":9}' }, opens: 'mainMenu', coins: 9 },
  { what: 'the old name, without a copy', row: { stored_data: '' }, opens: 'startScreen', unansweredPlayer: 'Ada' },
  { what: 'nothing for who is banned', row: new Response('', { status: 403 }), opens: 'banned' },
])('gives a player whom the browser has forgotten $what', async ({ row, opens, coins = 0, unansweredPlayer }) => {
  await useClearedBrowser()
  const known = { 'come-back': { id: '1', refresh: 'next', displayName: 'Ada' } }
  // A `Response` stands for a refusal and goes through as it is; the other rows only add to the
  // fields that they share.
  const userData = row instanceof Response ? row : [{ username: 'Ada', language: 'Spanish', upload_date: 5, ...row }]
  const game = await start(undefined, { ...online, ...known, 'get-user-data': userData })
  expect(game.state).toMatchObject({ gameScreen: opens, coins, ...(unansweredPlayer && { unansweredPlayer }) })
  expect(sentTo('sign-out')).toEqual([])
})

it('asks again when the copy of a forgotten player can’t be fetched, and brings nobody back who has logged out', async () => {
  await useClearedBrowser()
  const answers: Answers = { ...online, 'come-back': { id: '1', refresh: 'next' }, 'get-user-data': new Response('', { status: 500 }) }
  const game = await start(undefined, answers)
  answers['get-user-data'] = [{ username: 'Ada', language: 'Spanish', upload_date: 5, stored_data: '{"coins":9,"xp":9}' }]
  expect(read()).toEqual(['Connect to the internet to get the copy on the server.'])
  await jest.advanceTimersByTimeAsync(100)
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', coins: 9 })
  game.end()

  // The server hasn't heard of it yet.
  await storage.clear()
  // This entry alone must hold the player back: `come-back` would still answer, and the sign-out
  // fails.
  await storage.set('LEFT', 'secret')
  const next = await start(undefined, { ...answers, 'sign-out': new Response('', { status: 500 }) })
  expect(next.state).toMatchObject({ gameScreen: 'startScreen', username: '' })
})

it('knows a forgotten player still when the start hasn’t reached the server', async () => {
  await useClearedBrowser()
  const answers: Answers = { ...online, 'come-back': new Response('', { status: 500 }), 'sign-out': true }
  const game = await start(undefined, answers)
  expect(game.state.gameScreen).toBe('startScreen')
  await signOut(game.state.server)
  answers['come-back'] = { id: '1', refresh: 'next' }
  answers['get-user-data'] = [{ username: 'Ada', language: 'Spanish', upload_date: 5, stored_data: '{"coins":9,"xp":9}' }]
  // The player asks for a new name, but the server now recognises Ada. The old game with its 9
  // coins must come back, and no Ada2 may begin.
  game.setUsername('Ada2', '', 'Spanish', 'isOriginal')
  await jest.advanceTimersByTimeAsync(100)
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', username: 'Ada', coins: 9 })
})

it('fills up the arena attacks at the first start of a day', async () => {
  // The fill was due on 31 December, and the server's clock says 1 January. The attacks rise from
  // 1 to 8, and the next fill is set to the last millisecond of that day.
  const saved = { username: 'Ada', arenaAttacks: 1, arenaAttacksNextFill: Date.UTC(2025, 11, 31) }
  const game = await start(saved, { ...online, 'get-server-time': Date.UTC(2026, 0, 1) })
  expect(game.state).toMatchObject({ arenaAttacks: 8, arenaAttacksNextFill: Date.UTC(2026, 0, 2) - 1 })
})

it('takes what the operators have sent, and a ban', async () => {
  // The order counts: setting 10 and then adding 5 gives 15, whatever was there before. The other
  // way round it would be 1 + 5, then 10.
  const rewards = JSON.stringify([
    { action: 'set', type: 'coins', amount: 10 },
    { action: 'add', type: 'coins', amount: 5 },
  ])
  const sent = { rewards, banned: true, classCompObject: { daily_is_a: true, weekly_is_a: false }, arrayOfNFTs: [{ super_chests: 3 }] }
  const game = await start({ username: 'Ada', coins: 1 }, { ...online, 'get-remote-rewards': sent })
  await jest.advanceTimersByTimeAsync(2100)
  expect(game.state).toMatchObject({ coins: 15, gameScreen: 'banned', dailyIsA: true, weeklyIsA: false, superChests: 3 })
})

it('asks for the chest whose opening was never answered, and takes the server’s count of the others', async () => {
  const saved = { username: 'Ada', superChests: 8, chestOpenings: { 1: 5 } }
  // Nothing answers the opening here, so it must stay noted for the next start, while the count of
  // chests still falls from 8 to the server's 7.
  const answers: Answers = { ...online, 'get-remote-rewards': { arrayOfNFTs: [{ super_chests: 7 }] } }
  const offline = await start(saved, answers)
  await jest.advanceTimersByTimeAsync(2100)
  expect(offline.state).toMatchObject({ superChests: 7, chestOpenings: { 1: 5 } })
  offline.end()

  answers['open-super-chest'] = { reward: { type: 'coins', amount: 100 } }
  const game = await start({ ...saved, coins: 1 }, answers)
  await jest.advanceTimersByTimeAsync(2100)
  // The entry `{ 1: 5 }` is sent as amount 1 and opening 5, under its old number. Its 100 coins
  // join the 1 saved, and the count of 7 isn't lowered once more.
  expect(sentTo('open-super-chest')).toEqual([expect.objectContaining({ amount: 1, opening: 5 })])
  expect(game.state).toMatchObject({ coins: 101, superChests: 7, chestRewards: [], showAlert: 'Your last super chests held: 100 coins.' })
})
