/*
 * Checks that gifts from the server are given exactly once, through lost answers, early ends of
 * the program and a second device. A simulated server keeps its gifts across several starts, and
 * between starts only the stored copy of the game survives. A start loads that copy, runs for some
 * fake time with optional actions of the player, ends the game and hands back its state. The last
 * tests cover which side wins when the server and the stored copy disagree about days in a row,
 * class, clan or ban.
 */
import { type Answers, sentTo, testGame } from '../../app/testGame'
import { course, signInAnswers, useNewDevice } from '../../app/testServer'
import { storage } from '../../platform/storage'
import { askRemoteRewards } from '../../requests/rewards'
import { DAY, endOfDay } from '../../rules/clock'
import type { RemoteAction } from '../../rules/rewards/rewardRecords'
import type { State } from '../../state/state'
import type { Game } from '../game'

jest.spyOn(console, 'log').mockImplementation()
beforeEach(useNewDevice)

const coins: RemoteAction = { action: 'add', type: 'coins', amount: 5, gift: 'coins', hideModal: true }
const chests: RemoteAction = { action: 'add', type: 'chest', amount: 2, gift: 'chests', hideModal: true }

/** A server with these gifts. Each entry of `lost` says whether the answer to that request gets lost, though the work is done. */
function serverWith(gifts: RemoteAction[], lost: boolean[] = []): Answers {
  // The remaining gifts live in this closure, so one set of answers passed to several starts
  // behaves as one server with a memory.
  let left = gifts
  return {
    ...signInAnswers,
    'get-language-vocab': course,
    'update-user': { success: true, upload_date: 3 },
    'get-remote-rewards': ({ taken = [] }: { taken?: string[] }) => {
      // Gifts reported as taken are removed before the answer may get lost. The game then can't
      // know whether its report arrived, and has to cope with either.
      left = left.filter(({ gift = '' }) => !taken.includes(gift))
      return lost.shift() ? Promise.reject(new Error('offline')) : { rewards: JSON.stringify(left) }
    },
  }
}

/** A start of the program, which ends after a while. */
async function play(answers: Answers, ms: number, meanwhile?: (game: Game) => void): Promise<State> {
  // The game starts out empty; what it knows of earlier starts comes from storage by way of
  // loadGame.
  const game = testGame({}, answers)
  game.remote.update({ updated: true })
  game.loadGame()
  await jest.advanceTimersByTimeAsync(100)
  meanwhile?.(game)
  await jest.advanceTimersByTimeAsync(ms)
  game.end()
  return game.state
}

const save = (game: object) => storage.set('GAME', JSON.stringify({ username: 'Ada', xp: 9, coins: 1, ...game }))

// The ends lie close around 2000 ms to catch a start that is cut off between giving a gift, saving
// it and reporting it. Lost answers to the first and third request add to that. After seven starts
// the coins must be 1 + 5 = 6; 1 would mean a lost gift, 11 a double one.
it.each([0, 1900, 1990, 2000, 2001, 2010, 2050, 2100, 2500])('gives each gift once, though the game ends after %s ms', async ms => {
  await save({})
  const answers = serverWith([coins], [true, false, true])
  for (const end of [3000, ms, ms, 3000, 3000, 3000]) await play(answers, end)
  expect((await play(answers, 3000)).coins).toBe(6)
  // By the last start no gift is left to report as taken.
  expect(sentTo('get-remote-rewards')).toMatchObject([{ taken: [] }])
})

it('goes on with the days in a row that another device has counted', async () => {
  const today = endOfDay(Date.now())
  await save({ dailyLogin: today, dailyLoginStreak: 1 })
  // The other device last logged in a day before this one, after 88 days in a row. Today's login
  // continues that row, 88 + 1 = 89, and the 1 counted here gives way.
  const logins = { dailyLogin: today - DAY, dailyLoginStreak: 88 }
  const state = await play({ ...serverWith([]), 'get-remote-rewards': { logins } }, 3000)
  expect(sentTo('get-remote-rewards')).toMatchObject([{ dailyLogin: today, dailyLoginStreak: 1 }])
  expect(state).toMatchObject({ dailyLogin: today, dailyLoginStreak: 89 })
})

it('keeps chests whose window never opened, and opens nothing over what the player does', async () => {
  await save({})
  const answers = serverWith([coins, chests])
  // While the player reads, even the coins wait, although their gift has no window to show.
  const reading = await play(answers, 3000, game => game.setScreen('libraryBook'))
  expect(reading).toMatchObject({ gameScreen: 'libraryBook', isModalVisible: false, coins: 1 })

  const back = await play(answers, 3000, game => {
    game.setScreen('entranceOne')
    game.after(2500, () => game.setScreen('mainMenu'))
  })
  expect(back).toMatchObject({ coins: 6, isModalVisible: true, whichModal: 'chest', modalProps: { amount: 2 }, unopenedChests: 2 })
  // The window was open when the last start ended, but the chests were never opened. They are
  // offered again, while the coins stay at 6.
  expect(await play(answers, 3000)).toMatchObject({ coins: 6, whichModal: 'chest', modalProps: { amount: 2 } })
})

it('gives nothing again that another device has taken meanwhile', async () => {
  await save({})
  const answers = serverWith([coins])
  const synced = await play(answers, 9000, game => {
    game.setScreen('libraryBook')
    game.after(4000, async () => {
      // This plays the other device: it reports the coins as taken, and the synced copy then
      // brings the 6 coins that include them. The gift this game has been holding back since its
      // start must be dropped, or the main menu would make it 11.
      await game.reply(askRemoteRewards(game.state, 'Ada', false, ['coins']))
      await game.syncApp(50, { username: 'Ada', stored_data: JSON.stringify({ username: 'Ada', coins: 6 }) })
      game.after(1000, () => game.setScreen('forest'))
      game.after(2000, () => game.setScreen('mainMenu'))
    })
  })
  expect(synced).toMatchObject({ gameScreen: 'mainMenu', coins: 6 })
})

it('asks the server for what it alone decides, whatever an older copy of the game says', async () => {
  await save({ class: 'owls', clan: 'Hawks', banned: true })
  const answers = serverWith([])
  const decided = { 'get-remote-rewards': { rewards: '[]', banned: false, clan: 'Wolves' }, 'get-user-class': ['Larks', 'Spanish'] }
  expect(await play({ ...answers, ...decided }, 3000)).toMatchObject({
    class: 'Larks',
    clan: 'Wolves',
    banned: false,
    gameScreen: 'mainMenu',
  })
  await save({ class: '', clan: 'Hawks' })
  // This answer has a clan field, so the stored Hawks gives way and null remains. In the last case
  // the field is absent, and the stored clan is kept.
  const left = { 'get-remote-rewards': { rewards: '[]', banned: false, clan: '' }, 'get-user-class': ['Larks', 'Spanish'] }
  expect(await play({ ...answers, ...left }, 3000)).toMatchObject({ class: 'Larks', clan: null })
  // An older server names no clan.
  await save({ class: 'owls', clan: 'Hawks' })
  expect(await play(answers, 3000)).toMatchObject({ class: 'owls', clan: 'Hawks' })
})
