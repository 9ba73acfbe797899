/*
 * Runs one account through a save server held in memory and checks which game survives when a
 * second device has changed it too. The large table crosses each way of leaving or returning with
 * five mixes of what happened here and on the server. In each row the game first uploads, so that
 * both sides agree on 100 coins, then one or both sides change. What is checked afterwards is
 * whether the player was asked, what the server holds and what the game goes on with. The later
 * tests cover last words without an answer and copies of a former version. Time is fake, so every
 * wait is an explicit step of the clock.
 */
import { Platform } from 'react-native'
import { type Answers, testGame } from '../../app/testGame'
import { course, keeper, signInAnswers, useNewDevice } from '../../app/testServer'
import { alerts } from '../../kit/frames/alerts'
import { lookAgain } from '../../platform/identity'
import { DAY, MINUTE } from '../../rules/clock'
import type { State } from '../../state/state'
import { Game } from '../game'

jest.spyOn(console, 'log').mockImplementation()
beforeEach(lookAgain)
beforeEach(useNewDevice)

const settle = () => jest.advanceTimersByTimeAsync(200)
const coinsOf = ({ stored_data }: { stored_data: string }) => (JSON.parse(stored_data) as State).coins

/** What the player is asked, once other messages are read. */
function readUntilAsked() {
  // Closes whatever else stands in front of the question. The question itself stays open, so the
  // caller has to close it; an empty queue gives undefined.
  for (let next = alerts.first(); next; next = alerts.first()) {
    if (next.title.startsWith('Which game')) return next
    alerts.close(next.id)
  }
}

/** Ends this game, and opens what the device has stored. */
async function openAnew(game: Game): Promise<Game> {
  // The save is started, then the clock is moved, and only then is the promise awaited. Awaited at
  // once, a save that needs a timer would hang, since nobody else moves the clock.
  const saved = game.saveAtOnce()
  await settle()
  await saved
  game.end()
  const next = new Game()
  next.remote.update({ updated: true })
  next.loadGame()
  await settle()
  return next
}

/** Every way on which a game leaves the device or comes back to it. Gives the game that is there afterwards. */
const ways: { way: string; isLeft?: true; go: (game: Game, answers: Answers) => unknown }[] = [
  { way: 'opens the game anew', go: openAnew },
  {
    way: 'opens it after a week without a network',
    // The game is opened twice: once while uploads fail with status 500, and again a week later
    // when the server answers. Setting the system time moves the date without running the timers
    // in between.
    go: async (game, answers) => {
      const { 'update-user': server } = answers
      answers['update-user'] = new Response('', { status: 500 })
      const next = await openAnew(game)
      jest.setSystemTime(Date.now() + 7 * DAY)
      answers['update-user'] = server
      return openAnew(next)
    },
  },
  { way: 'comes back to the screen', go: game => game._handleAppStateChange('active') },
  {
    way: 'closes the page, and opens it another time',
    go: async (game, answers) => {
      // The handler is taken out before its place is filled, because the new one calls it: the
      // server still stores what was sent.
      const { 'complete-user': server } = answers
      // No answer reaches a page that is closed.
      answers['complete-user'] = (sent: never) => (server as (sent: never) => unknown)(sent) && new Promise(() => {})
      game._handleAppStateChange('background')
      return openAnew(game)
    },
  },
  { way: 'signs in again with a new password', go: game => game.signInAgain('secret2') },
  { way: 'logs out', isLeft: true, go: game => game.logOut() },
  { way: 'changes the course', isLeft: true, go: game => game.startNewLanguage('French', true) },
]

/** What a new day changes by itself. */
const opened: Partial<State> = { dailyLogin: 9, dailyLoginStreak: 8, nextDay: 9, arenaAttacks: 9, food: 6, animateStore: false }
/**
 * Changes of a new day alone don't count as play, so a newer game with 600 coins wins without a
 * question. Only 150 coins here against 600 there makes the player choose.
 */
const cases = [
  { here: opened, isNewer: false, coins: 100 },
  { here: { coins: 150 }, isNewer: false, coins: 150 },
  { here: opened, isNewer: true, coins: 600 },
  { here: { coins: 150 }, isNewer: true, choice: 'The other one', coins: 600 },
  { here: { coins: 150 }, isNewer: true, choice: 'This one', coins: 150 },
]

/**
 * Seven ways times five cases give 35 tests.
 */
const table = ways.flatMap(way =>
  cases.map(row => {
    const done = `${row.here === opened ? 'only opened' : 'played'} here, ${row.isNewer ? 'a newer' : 'the same'} game on the server`
    return { ...way, ...row, done, answer: row.choice ? `, "${row.choice}"` : '' }
  }),
)

it.each(table)('a player who $way: $done$answer, so $coins coins go on', async ({ go, isLeft, here, isNewer, choice, coins }) => {
  jest.replaceProperty(Platform, 'OS', 'web')
  const server = keeper()
  // A function, so that each request sees what the server holds at that moment, also after `held`
  // was replaced.
  const row = () => [{ username: 'Ada', language: 'Spanish', email: 'ada@example.org', ...server.held }]
  const answers: Answers = {
    ...signInAnswers,
    'sign-in': { id: '1', refresh: 'new', displayName: 'Ada' },
    'get-language-vocab': course,
    'get-user-with-login': row,
    'get-user-data': ({ language }: { language?: string }) =>
      language === 'French' ? [{ username: 'Ada', language, upload_date: 5, stored_data: '{"coins":9,"xp":9}' }] : row(),
    'update-user': server.answer,
    'complete-user': server.complete,
  }
  const game = testGame({ username: 'Ada', accountCreated: true, xp: 9, coins: 100 }, answers)
  // This upload sets the common starting point. Without it the game could not tell its own later
  // changes from those of the other device.
  await game.updateBackEndData(true)
  const agreed = server.held
  if (isNewer) {
    // The other device went on from the agreed copy, hence its `lastDataUpload`. XP stays at 9, so
    // the question can name the same XP on both sides.
    const other = { ...JSON.parse(agreed.stored_data), coins: 600, currentDate: 1, lastDataUpload: agreed.upload_date }
    server.held = { upload_date: 50, stored_data: JSON.stringify(other), mark: 'other' }
  }
  const before = server.held

  game.update(here)
  // Lets the pause after the first upload run out, so that an upload that isn't forced may start
  // too.
  await jest.advanceTimersByTimeAsync(5 * MINUTE)
  // Not awaited yet: a way that leads to the question can't finish before it is answered below.
  const going = go(game, answers)
  await jest.advanceTimersByTimeAsync(2_000)
  const question = readUntilAsked()
  expect(Boolean(question)).toBe(Boolean(choice))
  if (question) {
    expect(question.message).toContain('9 XP and 150 coins, the other one 9 XP and 600 coins')
    // While the question is open, nothing has been written to the server.
    expect(server.held).toBe(before)
    alerts.close(question.id)
    question.buttons.find(({ text }) => text === choice)?.onPress?.()
    await settle()
  }

  // Compared by identity below: 100 or 600 coins mean that nothing was written since `before`, and
  // 150 that this game has replaced the copy.
  expect(coinsOf(server.held)).toBe(coins)
  // Nothing that was only opened looks like a newer game to another device.
  expect(server.held === before).toBe(coins !== 150)
  // After a log-out or a change of course this game is no longer the open one, so only the
  // server's copy counts. A way that gives no game goes on with the same one.
  if (!isLeft) expect((((await going) ?? game) as Game).state.coins).toBe(coins)
})

// The coins go from 100 to 150 on the computer and to 200 on the phone. The computer never hears
// that its 150 arrived, yet must take the 200 without asking.
it('asks nobody whose last words have arrived, although another device has gone on from them', async () => {
  jest.replaceProperty(Platform, 'OS', 'web')
  const server = keeper()
  const answers: Answers = { ...signInAnswers, 'get-language-vocab': course, 'update-user': server.answer }
  answers['complete-user'] = (sent: Record<string, unknown>) => server.complete(sent) && new Promise(() => {})
  const player = { username: 'Ada', accountCreated: true, xp: 9, coins: 100 }
  const computer = testGame(player, answers)
  await computer.updateBackEndData(true)
  await settle()
  const phone = new Game(player)
  expect(await phone.updateBackEndData(true)).toBe(1)
  computer.update({ coins: 150 })
  computer._handleAppStateChange('background')
  await settle()
  expect(coinsOf(server.held)).toBe(150)

  // The phone has changed nothing yet, so it gets 1 and the computer's 150 coins; the 50 it adds
  // then make 200.
  expect(await phone.updateBackEndData(true)).toBe(1)
  phone.update({ coins: phone.state.coins + 50 })
  expect(await phone.updateBackEndData(true)).toBe(true)
  await settle()
  const next = await openAnew(computer)
  expect([readUntilAsked(), next.state.coins, coinsOf(server.held)]).toEqual([undefined, 200, 200])
})

it('asks nobody whose other device has a former version, and was only opened there', async () => {
  const server = keeper()
  const game = testGame({ username: 'Ada', accountCreated: true, xp: 9, coins: 100 }, { ...signInAnswers, 'update-user': server.answer })
  await game.updateBackEndData(true)
  const opened = { ...JSON.parse(server.held.stored_data), dailyLogin: 9, currentDate: 1 }
  // This copy bears no `mark`. It differs from the agreed game only by the daily login and the
  // date, so the 150 coins from here replace it.
  server.held = { upload_date: 50, stored_data: JSON.stringify(opened) }
  game.update({ coins: 150 })
  await game.updateBackEndData(true)
  expect([readUntilAsked(), game.state.coins, coinsOf(server.held)]).toEqual([undefined, 150, 150])
})

const answered = (lastSeen: number) => ({ gato: { correct: 1, lastSeen } }) as unknown as State['wordData']

// Equal XP and an equally recent answer lose nothing, so the other game is taken over with its 600
// coins. One XP less is enough for a question, and so is an older answer (6 before 7), even with
// 99 XP.
it.each([
  { xp: 9, seen: 7, asked: false },
  { xp: 8, seen: 7, asked: true },
  { xp: 99, seen: 6, asked: true },
])(
  'asks the player of a former version only if the other game lacks something: $xp of 9 XP, $seen, $asked',
  async ({ xp, seen, asked }) => {
    const server = keeper({ upload_date: 50, stored_data: JSON.stringify({ coins: 600, xp, wordData: answered(seen) }) })
    const game = testGame(
      { username: 'Ada', accountCreated: true, xp: 9, lastDataUpload: 40, wordData: answered(7) },
      { ...signInAnswers, 'update-user': server.answer },
    )
    void game.updateBackEndData(true)
    await settle()
    const question = readUntilAsked()
    // As long as the question is open the game keeps its own coins, which are 0 because none were
    // given.
    expect([Boolean(question), game.state.coins]).toEqual([asked, asked ? 0 : 600])
    if (question) alerts.close(question.id)
  },
)
