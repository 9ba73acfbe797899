/*
 * Drives signing up, logging in, logging out and deletion through a test game, and checks the
 * state, the messages, the requests and what storage holds. `online` is the set of answers with
 * which every step succeeds, and a failing case overrides one of them, so that a single step
 * breaks. What the game does without being awaited runs on the fake clock, which `settle` moves on
 * before the results are read.
 */
import { type Answers, sentTo, testGame } from '../../app/testGame'
import { course, read, signInAnswers, useNewDevice } from '../../app/testServer'
import { lookAgain } from '../../platform/identity'
import { notify } from '../../platform/notify'
import { Remote } from '../../platform/remote'
import { storage } from '../../platform/storage'
import type { State } from '../../state/state'
import type { Root } from '../game'

jest.spyOn(console, 'log').mockImplementation()
/**
 * A status is an answer from the server, while `noAnswer` rejects as a lost connection does.
 * setUsername words its message by that difference. Each call makes a new Response, because a body
 * can be read only once.
 */
const refusal = (status: number) => () => new Response('', { status })
const noAnswer = () => Promise.reject(new Error('lost'))
const accepted = { success: true, upload_date: 3 }
const online = { ...signInAnswers, 'get-language-vocab': course, 'new-user': true, 'does-user-exist': false, 'update-user': accepted }
const root = (): Root & { unmountApp: jest.Mock } => ({ remote: new Remote(), dataToTransfer: {}, unmountApp: jest.fn(async () => {}) })
const settle = () => jest.advanceTimersByTimeAsync(1100)
/**
 * Gives null when nothing is stored, since JSON.parse would throw on undefined.
 */
const saved = async () => JSON.parse((await storage.get('GAME')) ?? 'null') as Partial<State> | null

const connect = 'Connect to internet to begin playing. You will only need internet to choose your username.'

beforeEach(useNewDevice)

describe('a new name', () => {
  const begin = (answers: Answers = {}, state: Partial<State> = {}) =>
    testGame({ gameScreen: 'startScreen', ...state }, { ...online, ...answers })

  // The second name is long enough as typed, but only the part before the @ counts, and "ab" has 2
  // of the 3 characters needed. Bob is refused because `online` knows no such player. The referrer
  // " aDA " is trimmed and compared without regard to case, so it matches Ada. In the last case
  // takeReferral swallows the failure, so no message is expected.
  it.each([
    { typed: 'ab', told: 'Username is not long enough.' },
    { typed: 'ab@example.org', told: 'Username is not long enough.' },
    { typed: 'xxFUCKxx', told: 'Username contains profanity.' },
    { typed: 'Ida', answers: { token: refusal(500) }, told: 'Error creating username.' },
    { typed: 'Ida', answers: { token: noAnswer }, told: connect },
    { typed: 'Eve', answers: { 'does-user-exist': true }, told: 'Username taken.' },
    { typed: 'Ida', answers: { 'does-user-exist': refusal(500) }, told: 'Error creating username.' },
    { typed: 'Ida', answers: { 'does-user-exist': noAnswer }, told: connect },
    { typed: 'Ada', referral: 'Bob', told: 'Referral username does not exist, check username and try again.' },
    { typed: 'Ada', referral: 5, told: 'Please enter a referrer username.' },
    { typed: 'Ada', referral: ' aDA ', state: { newUsername: 'Ada' }, told: 'You cannot use yourself as a referrer.' },
    { typed: 'Ada', referral: 'Bob', answers: { 'does-user-exist': refusal(500) }, told: '' },
  ])('$typed is refused: "$told"', async ({ typed, referral, answers, state, told }) => {
    const game = begin(answers, state)
    await game.setUsername(typed, referral, 'Spanish', 'isOriginal')
    // Messages come in two ways, through showAlert in the state and through alert(). Joining both
    // also shows that nothing else was told.
    expect([game.state.showAlert, ...read()].join('')).toBe(told)
    expect(game.state).toMatchObject({ usernameSubmitted: false, gameScreen: 'startScreen', username: '' })
  })

  it('is measured without its address, leads to the courses, and keeps a trimmed referrer', async () => {
    // The same request serves two checks with opposite wishes: the referrer must exist, the new
    // name must not.
    const game = begin({ 'does-user-exist': ({ username }: State) => username === 'Bob' })
    await game.setUsername('Ada@example.org', ' Bob ', 'Spanish', 'isOriginal')
    // The name waits in newUsername. `username` stays empty until createPlayer has succeeded.
    const state = { gameScreen: 'onboardingLanguages', newUsername: 'Ada', username: '', referral: 'Bob', usernameSubmitted: false }
    expect(game.state).toMatchObject(state)
  })
})

describe('a new player', () => {
  it('begins in the chosen course', async () => {
    const game = testGame({ newUsername: 'Ada', referral: 'Bob', gameScreen: 'onboardingLanguages' }, online)
    game.createPlayer('Ada', 'French', 'isOriginal')
    await settle()
    expect(sentTo('new-user')).toMatchObject([{ username: 'Ada', language: 'French', isOriginal: 'isOriginal', xp: 0, v2: 1 }])
    expect(game.state).toMatchObject({ username: 'Ada', language: 'French', referral: 'Bob', class: null, gameScreen: 'overview' })
    // createPlayer sets unansweredPlayer before it asks the server. If it stayed after a success,
    // isUnanswered would go on skipping the check for taken names.
    expect(game.state).toMatchObject({ languageSubmitted: false, downloadingVocab: false, unansweredPlayer: undefined })
    expect(game.state.countdownPrizesObj).toHaveProperty('currentId')
    expect(await saved()).toMatchObject({ username: 'Ada', language: 'French' })
  })

  // A 401 means a taken name only while the player is being created. The same status from the
  // course download comes after downloadingVocab was set, so it is treated as a failed connection.
  // Answers of null and {} stop without a message. Except for the taken name, the mark in
  // unansweredPlayer stays, so that the same name can be tried again.
  it.each([
    { failing: 'new-user', answer: refusal(401), told: 'Username taken.', unansweredPlayer: undefined, gameScreen: 'startScreen' },
    { failing: 'new-user', answer: refusal(500), told: connect, unansweredPlayer: 'Ada' },
    { failing: 'new-user', answer: null, told: '', unansweredPlayer: 'Ada' },
    { failing: 'new-user', answer: {}, told: '', unansweredPlayer: 'Ada' },
    { failing: 'get-language-vocab', answer: refusal(401), told: connect, unansweredPlayer: 'Ada' },
    { failing: 'get-language-vocab', answer: false, told: connect, unansweredPlayer: 'Ada' },
  ])(
    'can try again after $failing failed: $told',
    async ({ failing, answer, told, unansweredPlayer, gameScreen = 'onboardingLanguages' }) => {
      const game = testGame({ gameScreen: 'onboardingLanguages' }, { ...online, [failing]: answer })
      await game.createPlayer('Ada', 'French', 'isOriginal')
      // The empty name and the old language show that the state was not replaced halfway.
      const free = { languageSubmitted: false, downloadingVocab: false, username: '', language: 'Spanish' }
      expect(game.state).toMatchObject({ ...free, showAlert: told, gameScreen })
      await settle()
      expect((await saved())?.unansweredPlayer).toBe(unansweredPlayer)
    },
  )

  it('whose creation got no answer goes on under the same name, after a restart too', async () => {
    const lost = testGame({}, { ...online, 'new-user': noAnswer })
    await lost.createPlayer('Ada', 'French', 'isOriginal')
    await settle()
    // A second game on the same storage stands for the restart. The server now says that the name
    // exists, which would refuse anybody else.
    const game = testGame({}, { ...online, 'does-user-exist': true })
    game.loadGame()
    await settle()
    expect(game.state.gameScreen).toBe('startScreen')
    // The stored mark is "Ada", and the comparison ignores case, so the check for taken names is
    // skipped.
    await game.setUsername('ADA', '', 'Spanish', 'isOriginal')
    expect(game.state.gameScreen).toBe('onboardingLanguages')
    expect(sentTo('sign-in-anonymously')).toEqual([])
  })
})

describe('a log-in', () => {
  // Two values must not survive the move: `width` gives way to the 800 of this device, and
  // lastDataUpload to the upload_date 5 of the row.
  const copy = { username: 'Ada', language: 'French', coins: 9, xp: 4, accountCreated: true, lastDataUpload: 1, width: 1 }
  const row = { username: 'Ada', language: 'French', upload_date: 5, stored_data: JSON.stringify(copy) }

  it('brings the game of the other device', async () => {
    const game = testGame({ gameScreen: 'startScreen', width: 800 }, online)
    game.remote.update({ updated: true })
    expect(await game.setUserData(row)).toBe(true)
    // setUserData does not wait for the upload and the save that setAccountCreated starts.
    await jest.advanceTimersByTimeAsync(100)
    expect(game.state).toMatchObject({ coins: 9, language: 'French', width: 800, gameScreen: 'mainMenu', accountCreated: true })
    expect(sentTo('update-user')).toMatchObject([{ isLogin: 'loggingIn', lastDataUpload: 5 }])
    expect(await saved()).toMatchObject({ username: 'Ada', coins: 9 })
  })

  it.each([
    { what: 'an unreadable game', stored_data: '{"coins":' },
    { what: 'a game without its course', stored_data: row.stored_data, answers: { 'get-language-vocab': refusal(500) } },
  ])('takes nothing over from $what', async ({ stored_data, answers }) => {
    // The 3 coins would be gone if takeOver replaced the state before both the copy and its course
    // were at hand.
    const game = testGame({ gameScreen: 'startScreen', coins: 3 }, { ...online, ...answers })
    expect(await game.setUserData({ ...row, stored_data })).toBe(false)
    expect(game.state).toMatchObject({ username: '', coins: 3, showAlert: 'Unable to login, please try again.', gameScreen: 'startScreen' })
  })

  it('without a stored game begins a new one under the same name, or none at all', async () => {
    const game = testGame({ gameScreen: 'startScreen' }, online)
    expect(await game.setUserData({ ...row, stored_data: '' })).toBe(true)
    await settle()
    // accountCreated gets here by way of dataToTransfer, which startNewGame spreads into the new
    // state.
    expect(game.state).toMatchObject({ username: 'Ada', language: 'French', accountCreated: true, gameScreen: 'overview' })
    // Without an answer to new-user, createPlayer stops and the name is never set. startAfresh
    // compares the names to tell that it failed.
    const offline = testGame({ gameScreen: 'startScreen' }, signInAnswers)
    expect(await offline.setUserData({ ...row, stored_data: '' })).toBe(false)
    expect(offline.state).toMatchObject({ username: '', accountCreated: false, gameScreen: 'startScreen' })
  })
})

describe('leaving', () => {
  const player = { username: 'Ada', accountCreated: true, coins: 4 }

  it('uploads the game, then forgets it and the account', async () => {
    const around = root()
    const game = testGame(player, online, around)
    await game.logOut()
    expect(JSON.parse(String(sentTo('update-user')[0]?.stored_data))).toMatchObject({ coins: 4 })
    expect([await storage.get('GAME'), await storage.get('ACCOUNT')]).toEqual([undefined, undefined])
    expect(around.unmountApp).toHaveBeenCalledTimes(1)
    // A save after the removal must not write the game back, or it would be on the device again
    // for whoever plays next.
    game.update({ coins: 5 })
    await game.saveGame()
    expect(await storage.get('GAME')).toBeUndefined()
  })

  const offline = 'You must have an internet connection to log out or you will lose current progress.'
  // The cases follow the order of steps in logOut, apart from the last. The password is looked at
  // only after the upload has succeeded, and in the last case updateBackEndData itself tells the
  // player to wait, so logOut just returns.
  it.each([
    { failing: 'the save', fail: () => jest.spyOn(storage, 'set').mockRejectedValue(new Error('full')), told: offline },
    { failing: 'the upload', answers: { 'update-user': refusal(500) }, told: offline },
    { failing: 'the removal', fail: () => jest.spyOn(storage, 'remove').mockRejectedValue(new Error('busy')), told: offline },
    {
      failing: 'a password that the server has forgotten',
      answers: { token: { token: 't', device: null } },
      told: 'You have not set a password for your account!',
    },
    { failing: 'another upload', state: { updatingBackEndData: true }, told: 'Wait a few moments before logging out.' },
  ])('stops at $failing and goes on playing', async ({ fail, answers, state, told }) => {
    lookAgain()
    const around = root()
    const game = testGame({ ...player, ...state }, { ...online, ...answers }, around)
    await game.saveGame()
    // The failure begins only after a first good save, so there is a stored game that must still
    // be there afterwards.
    const failure = fail?.()
    await game.logOut()
    failure?.mockRestore()
    expect(read()).toEqual([told])
    expect(game.state.loadingLogOut).toBe(false)
    expect(around.unmountApp).not.toHaveBeenCalled()
    expect(await storage.get('GAME')).toBeDefined()
    game.update({ coins: 6 })
    // Unlike after a completed log-out, saving has to work again, even when the removal had
    // already been tried.
    expect(await game.saveGame()).toBe(true)
  })

  it('after a deletion leaves nothing of the player, and no reminders', async () => {
    const cancel = jest.spyOn(notify, 'cancel')
    const around = root()
    const game = testGame(player, online, around)
    await storage.set('GAME-unreadable', '{"username":"Ada"')
    // Not awaited on purpose: a save still under way must not bring the game back after the
    // removal.
    game.saveGame()
    await game.deleteUser()
    expect(await Promise.all(['GAME', 'GAME-unreadable', 'ACCOUNT'].map(storage.get))).toEqual([undefined, undefined, undefined])
    expect(cancel).toHaveBeenCalledWith(6)
    expect(around.unmountApp).toHaveBeenCalledTimes(1)
    // Unlike logOut, a deletion removes the game without uploading it first.
    expect(sentTo('update-user')).toEqual([])
  })
})
