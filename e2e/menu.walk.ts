/*
 * Walks through the main menu: to every screen and modal in the tables below and back, through two
 * days of daily rewards, and through a tip that points at a button. The first and last use the
 * common server. The one about days has its own, because it moves the clock of server and page
 * together and starts the server again in between. What is shown is read from window.game.state,
 * so a walk waits for the game's state and not only for its pictures.
 */
import type { Page } from 'playwright-core'
import { openDevice } from './browser'
import { isOn, press, reachGame, settled } from './game'
import { startAsNewPlayer } from './newPlayer'
import { ownServer } from './ownServer'

async function openMenu(page: Page): Promise<void> {
  await startAsNewPlayer(page)
  await page.evaluate(state => {
    window.game.update({ ...state, curBeast: { ...window.game.state.curBeast, level: 50 } })
    window.game.setScreen('mainMenu')
  }, settled)
  await page.getByText('PLAY & LEARN').waitFor()
}

/**
 * Left is the name on the button, right the value that gameScreen takes once it is pressed.
 */
const ways = {
  'PLAY & LEARN': 'playAndLearn',
  'BEASTS CABIN': 'home',
  LIBRARY: 'library',
  Town: 'town',
  Map: 'trapBeast',
  Rankings: 'rankings',
  Brightway: 'brightway',
}
const online = {
  EXAMS: 'exams',
  'PvP ARENA': 'arena',
  'THE LEAGUE': 'theLeague',
  EVENTS: 'weeklyEvents',
  CLANS: 'clanWars',
  TOURNAMENTS: 'tournaments',
  VERBATHLON: 'verbathlon',
  Rankings: 'rankings',
}
const modals = { Chat: 'chat', Store: 'store', Quests: 'dailyQuests', Messages: 'messages' }

it('leads everywhere and back, by the button and by the browser', async () => {
  const { page, errors, device } = await openDevice()
  await openMenu(page)

  for (const [button, screen] of Object.entries(ways)) {
    // Every screen is visited twice, since each way back needs a visit of its own: seven buttons
    // make fourteen visits.
    for (const back of [() => press(page, 'Back'), () => page.goBack()]) {
      await press(page, button)
      await isOn(page, screen)
      await back()
      await isOn(page, 'mainMenu')
    }
  }

  await press(page, 'BATTLE ONLINE')
  await isOn(page, 'battleOnline')
  for (const [button, screen] of Object.entries(online)) {
    await press(page, button)
    await isOn(page, screen)
    await page.goBack()
    await isOn(page, 'battleOnline')
  }
  await press(page, 'Back')
  await isOn(page, 'mainMenu')

  for (const [button, modal] of Object.entries(modals)) {
    await press(page, button)
    await page.waitForFunction(modal => window.game.state.whichModal === modal && window.game.state.isModalVisible, modal)
    await page.locator('[aria-modal=true]').waitFor()
    await page.goBack()
    // Detached means gone from the page, not just hidden, so the closed modal can't be mistaken
    // for the next one.
    await page.locator('[aria-modal=true]').waitFor({ state: 'detached' })
  }

  // Back never leaves the game from here: it opens and closes the menu.
  await page.goBack()
  await page.getByText('Log Out').waitFor()
  await page.goBack()
  await page.getByText('Log Out').waitFor({ state: 'detached' })
  await isOn(page, 'mainMenu')
  expect(errors).toEqual([])
  await device.close()
})

const DAY = 86_400_000
const server = ownServer()
/**
 * The first day is the 10th of the next month, so it lies ahead of the real date. In December the
 * month becomes 12, which Date carries over into January of the next year.
 */
const today = new Date()
/** Noon in the middle of a month: no season ends in the night that follows. */
const firstDay = new Date(today.getFullYear(), today.getMonth() + 1, 10, 12).getTime()

/** Starts the server on a day, and has the page live on it as well. */
async function goTo(page: Page, day: number): Promise<string> {
  // The server gets the distance from now in milliseconds: a day that lies three days ahead gives
  // 259200000. ownServer keeps the port, so the address from the first day still holds on the
  // second.
  const home = await server.start({ CLOCK_SHIFT: String(day - Date.now()) })
  await page.clock.install({ time: day })
  return home
}

it('has streak, story and rewards ready on the next day, one thing at a time', async () => {
  const { page, errors, device } = await openDevice()
  const home = await goTo(page, firstDay)
  await startAsNewPlayer(page, undefined, home)
  await page.evaluate(state => {
    window.game.update({ ...state, grade: 'L26', brightwayRoadStoryFinished: [], xp: 900, nextPoint: 1000 })
    window.game.setScreen('mainMenu')
    // The server knows the player's class tomorrow too.
    return window.game.findClass()
  }, settled)
  // The first day has to be counted before the state is changed and saved, or there would be no
  // streak of 1 to grow to 2.
  await page.waitForFunction(() => window.game.state.dailyLoginStreak === 1 && window.game.state.brightwaySeason)
  // The day's reward is collected, and the next stage of the road will be reached.
  await page.evaluate(
    tomorrow => {
      // The time passed in is noon plus twelve hours. The second visit is at noon of the next day,
      // twelve hours after it.
      const collected = { dailyBrightwayPointsReward: tomorrow, dailyStoreRewardCollected: true, brightwayPoints: 70 }
      window.game.update({ ...collected, brightwayRoadStoryFinished: [false, true], brightwayRoadVocabTraps: [true] })
      return window.game.saveGame()
    },
    firstDay + DAY / 2,
  )
  // The page leaves the game before its server is stopped, so that nothing of the first day runs
  // on into the second.
  await page.goto('about:blank')

  await goTo(page, firstDay + DAY)
  await page.goto(home)
  await reachGame(page)
  // This runs inside the page and can use only its argument and window. A visible modal counts
  // before the screen beneath it: with the story open over the menu, 'mainMenu' gives false.
  const isShown = (what: string) => {
    const { gameScreen, isModalVisible, whichModal } = window.game.state
    return (isModalVisible ? whichModal : gameScreen) === what
  }
  // The way back to the menu runs on a timer that evaluate doesn't wait for, so callers have to
  // wait for what they expect.
  const openAgain = () =>
    page.evaluate(() => {
      window.game.hideModal()
      window.game.setScreen('town')
      setTimeout(() => window.game.setScreen('mainMenu'), 300)
    })

  await page.waitForFunction(isShown, 'story')
  await page.waitForFunction(() => !window.game.state.dailyStoreRewardCollected)
  // The streak has grown, but the points are still the 70 that were saved: the new day's reward
  // isn't collected until further down.
  expect(await page.evaluate(() => [window.game.state.dailyLoginStreak, window.game.state.brightwayPoints])).toEqual([2, 70])
  expect(await page.evaluate(isShown, 'story')).toBe(true)
  for (const next of ['rewardPopUp', 'onlineRewards']) {
    await openAgain()
    await page.waitForFunction(isShown, next)
    // Looks again after a moment, since a second thing that wants to open could push the first
    // aside.
    await page.waitForTimeout(1_500)
    expect(await page.evaluate(isShown, next)).toBe(true)
  }
  await press(page, 'Skip')
  await press(page, 'Collect Rewards')
  await page.waitForFunction(isShown, 'mainMenu')
  expect(await page.evaluate(() => window.game.state.brightwayPoints)).toBeGreaterThan(70)
  // Once a day: the next visit has nothing more of it.
  await openAgain()
  await page.waitForTimeout(3_000)
  expect(await page.evaluate(isShown, 'onlineRewards')).toBe(false)
  expect(errors).toEqual([])
  await device.close()
})

it('opens at once what the light of a tip shows', async () => {
  const { page } = await openDevice()
  await openMenu(page)
  await page.evaluate(() => window.game.setShowWalkthrough('finishFirstTutorial'))
  await page.getByText('Now go get accepted').waitFor()
  await press(page, 'PLAY & LEARN')
  await isOn(page, 'playAndLearn')
})
