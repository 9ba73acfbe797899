import { answerAll } from '../answering'
import { address, press, reachGame, reload, settled } from '../game'
import { walkTo } from '../island'
import { startAsNewPlayer } from '../newPlayer'
import { closeBrowsers, type Driver } from './driver'
import { ledPage } from './ledPage'

afterEach(closeBrowsers)

const windows = [
  { window: 'a usual window', isPrivate: false },
  { window: 'a private window', isPrivate: true },
]

/** A new player, a battle, and a reload in its middle. */
export const playBattles = (open: (window: { isPrivate: boolean }) => Promise<Driver>): void =>
  it.each(windows)('a battle goes on after a reload in $window', async ({ isPrivate }) => {
    const page = ledPage(await open({ isPrivate }))
    await startAsNewPlayer(page)
    await page.evaluate(() => {
      window.game.update({ xp: 1 })
      window.game.setScreen('mainMenu')
    })
    await press(page, 'PLAY & LEARN')
    await press(page, 'Beginner')
    const begin = async () => {
      await press(page, /^Common Words 1: 0\/3/)
      await press(page, 'Easy')
      await press(page, 'Ready?')
      await press(page, 'Begin!')
    }
    await begin()
    // The first answer has counted.
    await answerAll(page, () => page.evaluate(() => window.game.state.questionsAnsweredCorrectly === 0))
    expect(await page.evaluate(() => window.game.saveAtOnce())).toBe(true)
    const player = await page.evaluate(() => window.game.state.username)

    await reload(page)
    expect(await page.evaluate(() => window.game.state.username)).toBe(player)
    // The map hears touches in another way than a button.
    await page.evaluate(settled => {
      // No beast comes out of the grass.
      Math.random = () => 0.99
      const lastLocation = { mapName: 'start', x: 9, y: 2, scrollY: 0 }
      window.game.update({ ...settled, character: 'zBlonde', achievements: { distanceWalked: 5 }, lastLocation })
      window.game.setScreen('adventure')
    }, settled)
    await walkTo(page, 11, 2)
    await page.goto(`${address}terms.html`)
    await page.goBack()
    // The browser may show the page as it was left: it has to begin anew.
    await page.waitForFunction(() => !window.game)
    await reachGame(page)
    await press(page, 'PLAY & LEARN')
    await begin()
    await answerAll(page)
    await press(page, 'OK')
    await press(page, /^Common Words 1: 1\/3/)
  })
