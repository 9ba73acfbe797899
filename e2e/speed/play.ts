/*
 * Takes a running game through everything that is measured while playing. `play` times each listed
 * button until its screen is seen, then counts frames on the main menu, in a scrolling list and in
 * a battle, and notes it all in the given build. Before each part `show` brings the page to a
 * known, quiet state, so the parts don't depend on where the last one ended.
 */
import type { Page } from 'playwright-core'
import { answerAll } from '../answering'
import { buttonOf, press, settled } from '../game'
import type { Build } from './build'
import { countFrames, timeTouch } from './stopwatch'

const FIGHT = 5_000

/** What the player presses on which screen, and what it opens. */
const touches = [
  ['mainMenu', 'PLAY & LEARN', 'playAndLearn'],
  ['mainMenu', 'BEASTS CABIN', 'home'],
  ['mainMenu', 'LIBRARY', 'library'],
  ['mainMenu', 'Town', 'town'],
  ['mainMenu', 'Map', 'trapBeast'],
  ['mainMenu', 'Brightway', 'brightway'],
  ['mainMenu', 'BATTLE ONLINE', 'battleOnline'],
  ['mainMenu', 'Quests', 'dailyQuests'],
  ['meadow', 'Common Words', 'commonWords'],
] as const

/** Ten touches and three screens, in a running game. */
export async function play(page: Page, build: Build): Promise<void> {
  for (const [screen, button, opens] of touches) {
    // The touch before has led away from this screen, so it is shown anew for each button.
    await show(page, screen)
    build.note('touch', opens, await timeTouch(page, buttonOf(page, button), opens))
  }
  await show(page, 'mainMenu')
  build.note('frames', 'main menu', await countFrames(page))
  await page.evaluate(() => window.game.showModal('wordData'))
  await rest(page)
  build.note('frames', 'Vocab Mastery, scrolling', await countFrames(page, true))
  await fight(page, build)
}

/**
 * An open window must go first: while one is visible, the stopwatch compares its key instead of
 * the screen's and would wait in vain.
 */
export async function show(page: Page, screen: 'mainMenu' | 'meadow' | 'commonWordsFight'): Promise<void> {
  await page.evaluate(
    ({ quiet, screen }) => {
      window.game.hideModal()
      window.game.update(quiet)
      window.game.setScreen(screen)
    },
    { quiet, screen },
  )
  await rest(page)
}

/** Chests would open by themselves. */
const quiet = { ...settled, superChests: 0, showAlert: '' }

/** What opens has drawn everything by then. */
const rest = (page: Page) => page.waitForTimeout(1_200)

async function fight(page: Page, build: Build): Promise<void> {
  // Nobody wins it before it has been looked at.
  await page.evaluate(() => window.game.update({ curBeast: { ...window.game.state.curBeast, attack: 1, life: 100_000 } }))
  await show(page, 'commonWordsFight')
  await press(page, 'Begin!')
  let end = 0
  await answerAll(page, async () => {
    // The first call starts the frame counter and sets the end five seconds ahead; later ones only
    // look at the clock. The opening of the battle is thus left out of the count.
    if (!end) await page.evaluate(() => Object.assign(window, { endCount: window.countFrames() }))
    end ||= Date.now() + FIGHT
    return Date.now() < end
  })
  const { frames, answers } = await page.evaluate(() => ({ frames: window.endCount(), answers: window.answers }))
  build.note('frames', 'battle', frames)
  for (const wait of answers) build.note('touch', 'an answer in battle', wait)
}
