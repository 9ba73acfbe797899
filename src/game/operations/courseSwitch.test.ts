/*
 * Checks a switch from a running Spanish game to a French course, from the upload of the old game
 * to the state and the stored copy that take its place. A game is built against canned server
 * answers, of which a case overrides those it wants to differ. The tests then compare the game's
 * state, the messages shown, the requests sent and the copy on the device. A switch that fails
 * must leave the old game usable, and one that succeeds must cut off whatever the old game still
 * had pending.
 */
import { type Answers, sentTo, testGame } from '../../app/testGame'
import { course, read, signInAnswers, useNewDevice } from '../../app/testServer'
import { storage } from '../../platform/storage'
import type { State } from '../../state/state'
import type { Game } from '../game'

jest.spyOn(console, 'log').mockImplementation()

const refusal = () => new Response('', { status: 500 })
/**
 * The numbers differ from the Spanish game's on purpose: 9 coins against 4 and a streak of 1
 * against 8 show which of the two games a value came from.
 */
const french = { username: 'Ada', coins: 9, xp: 9, dailyLoginStreak: 1, language: 'French' }
const answers = {
  ...signInAnswers,
  'update-user': { success: true, upload_date: 3 },
  'get-user-data': [{ username: 'Ada', language: 'French', upload_date: 5, stored_data: JSON.stringify(french) }],
  'get-language-vocab': course,
  'new-user': true,
}
const achievements = { ratedApp: 1, createAccount: 1, likes: 7 }
const spanish: Partial<State> = {
  username: 'Ada',
  accountCreated: true,
  coins: 4,
  gameScreen: 'town',
  arenaRank: 3,
  titles: [{}] as State['titles'],
  dailyLoginStreak: 8,
  muteTts: true,
  soundLevel: 4,
  email: 'ada@example.org',
  achievements,
  horizontalPadding: 44,
}
const settings = { dailyLoginStreak: 8, muteTts: true, soundLevel: 4, email: 'ada@example.org', horizontalPadding: 44 }

function play(state: Partial<State> = {}, more: Answers = {}): Game {
  const game = testGame({ ...spanish, ...state }, { ...answers, ...more })
  game.remote.update({ updated: true })
  return game
}
const settle = () => jest.advanceTimersByTimeAsync(100)

beforeEach(useNewDevice)

it('continues the game of the other course, with nothing of the old one but the player’s settings', async () => {
  const game = play()
  game.startNewLanguage('French', true)
  await settle()
  // The first upload must still hold the 4 Spanish coins, so it has to go out before the state is
  // replaced.
  expect(JSON.parse(String(sentTo('update-user')[0]?.stored_data))).toMatchObject({ coins: 4 })
  const other = {
    ...french,
    ...settings,
    titles: [],
    arenaRank: undefined,
    lastDataUpload: 5,
    gameScreen: 'mainMenu',
    loadingLogOut: false,
  }
  expect(game.state).toMatchObject(other)
  expect(JSON.parse((await storage.get('GAME')) ?? '')).toMatchObject({ language: 'French', coins: 9 })
})

// Without an account the server isn't asked for a saved game at all; both cases must end in
// beginGame.
it.each([
  { what: 'a new game', hasAccount: false },
  { what: 'a new game where nothing was ever uploaded', hasAccount: true },
])('begins $what', async ({ hasAccount }) => {
  const game = play({}, { 'get-user-data': [{ username: 'Ada', language: 'French', upload_date: 5, stored_data: '' }] })
  game.startNewLanguage('French', hasAccount)
  await settle()
  expect(sentTo('new-user')).toMatchObject([{ username: 'Ada', language: 'French', xp: 0 }])
  const fresh = { ...settings, username: 'Ada', language: 'French', coins: 0, titles: [], accountCreated: true, gameScreen: 'overview' }
  expect(game.state).toMatchObject(fresh)
  // Only the two marks in onceForAll cross over. The 7 likes belong to the old course and start
  // again from lifetimeCounters.
  expect(game.state.achievements).toMatchObject({ ratedApp: 1, createAccount: 1, likes: 0 })
  expect(game.root.dataToTransfer).toEqual({})
})

const unable = 'Unable to change the language. Check your internet, and try again.'
// With an account, a failed vocabulary download is swallowed at first; the switch fails only
// because this new device has no cached course to read instead.
it.each([
  { failing: 'update-user', hasAccount: true, told: unable },
  { failing: 'get-user-data', hasAccount: true, told: unable },
  { failing: 'get-language-vocab', hasAccount: true, told: unable },
  { failing: 'new-user', hasAccount: false, told: /^Connect to internet/ },
  { failing: 'get-language-vocab', hasAccount: false, told: /^Connect to internet/ },
])('leaves the old game as it was when $failing fails', async ({ failing, hasAccount, told }) => {
  const game = play({}, { [failing]: refusal })
  game.startNewLanguage('French', hasAccount)
  await settle()
  // A message can end up in either place. Joined, they must equal the exact text, so a second
  // message would fail the case too.
  expect([game.state.showAlert, ...read()].join('')).toEqual(typeof told === 'string' ? told : expect.stringMatching(told))
  expect(game.state).toMatchObject({ ...spanish, language: 'Spanish', loadingLogOut: false, finishedUploadingData: false })
  await game.saveGame()
  expect(JSON.parse((await storage.get('GAME')) ?? '')).toMatchObject({ language: 'Spanish', coins: 4 })
})

it('drops whatever the old game still waits for', async () => {
  let late: (answer: unknown) => void = () => {}
  const game = play()
  const old = jest.fn()
  game.after(2000, old)
  // The promise is resolved by hand after the switch, so its answer reaches a game that has been
  // replaced.
  void game.reply(new Promise(resolve => (late = resolve))).then(old)
  game.updateAllData(2000)
  game.startNewLanguage('French', true)
  await settle()
  late(1)
  await jest.advanceTimersByTimeAsync(5000)
  expect(old).not.toHaveBeenCalled()
  // The upload put off by the old game must not block the new one: the same delay of 2000 ms has
  // to end in true.
  const next = game.updateAllData(2000)
  await jest.advanceTimersByTimeAsync(2000)
  expect(await next).toBe(true)
})

it('needs an account, and waits for another upload', async () => {
  const game = play({ accountCreated: false })
  await game.startNewLanguage('French')
  expect(read()).toEqual(['You must create an account before starting a new language.'])
  expect(game.state).toMatchObject({ whichModal: 'createAccount', coins: 4, language: 'Spanish' })
  // With an account the first check passes, so the switch gets as far as the upload. It sets
  // loadingLogOut before that and returns without clearing it, so updateBackEndData has to clear
  // it.
  game.update({ accountCreated: true, updatingBackEndData: true })
  await game.startNewLanguage('French')
  expect(read()).toEqual(['Wait a few moments before logging out.'])
  expect(game.state).toMatchObject({ loadingLogOut: false, language: 'Spanish' })
})
