/*
 * Walks the island in two stories. In the first, a new player picks a hero, runs from a beast and
 * takes a coin, and all of it must survive a reload. In the second, a player placed next to a
 * trainer wins a battle, and the trainer must still know it when the player comes back. Screens
 * and state are set through `window.game`; the steps and presses go through the page.
 */
import type { Page } from 'playwright-core'
import { answerAll } from './answering'
import { openDevice } from './browser'
import { reachGame, settled, stored } from './game'
import { walkTo } from './island'
import { startAsNewPlayer } from './newPlayer'

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click()

it('chooses a hero, escapes a beast, finds a coin, and is still there when the page is opened again', async () => {
  const { page, device, errors } = await openDevice()
  await startAsNewPlayer(page)
  await page.evaluate(() => {
    window.game.setScreen('adventure')
    // Nobody else comes out of the grass today.
    Math.random = () => 0.99
  })
  await page.getByRole('radio', { name: 'RedHead' }).first().click()
  await press(page, 'Select')
  // Only the first steps wait for a look around.
  await page.evaluate(() => window.game.setAchievements('distanceWalked'))
  await press(page, /^Run Away/)

  const { coins } = await page.evaluate(() => window.game.state)
  await walkTo(page, 11, 2)
  // The coin lies at x 11, y 2 and is worth 20.
  expect(await page.evaluate(() => window.game.state.coins)).toBe(coins + 20)

  // Waits until the new place is in the store. Reloading sooner could bring back an older one.
  while ((await stored(page)).game.lastLocation?.x !== 11) await page.waitForTimeout(100)
  await page.reload()
  await reachGame(page)
  await page.waitForFunction(() => window.game.state.gameScreen !== 'blankScreen')
  await page.evaluate(() => window.game.setScreen('adventure'))
  await page.getByTestId('map').waitFor()
  const { lastLocation, triggers, character } = await page.evaluate(() => window.game.state)
  expect(lastLocation).toMatchObject({ mapName: 'start', x: 11, y: 2, beastShowing: false })
  // Keys of triggers put y before x: "2,11" is the coin at x 11, y 2. Its 0 marks it as taken.
  expect([triggers.start?.['2,11'], character]).toEqual([0, 'zRedHead'])
  expect(errors).toEqual([])
  await device.close()
})

it('fights a trainer on the way, who remembers it', async () => {
  const { page, device, errors } = await openDevice()
  await startAsNewPlayer(page)
  await page.evaluate(settled => {
    // Two steps above the trainer, who stands in the way at x 15, y 5.
    const lastLocation = { mapName: 'traderTop', x: 15, y: 3, scrollY: 0 }
    window.game.update({ ...settled, character: 'zBlonde', achievements: { distanceWalked: 5 }, lastLocation })
    window.game.setScreen('adventure')
  }, settled)
  await walkTo(page, 15, 5)
  await press(page, 'Continue')
  await press(page, 'Begin!')
  await page.waitForFunction(() => window.game.state.battling)
  await answerAll(page)
  await press(page, 'OK')
  await page.getByText('Three days for that!').waitFor()
  // Again y before x, now with the result of the battle as the value.
  expect(await page.evaluate(() => window.game.state.triggers.traderTop?.['5,15'])).toBe('win')
  await press(page, 'Continue')
  // Leaves and comes back: the trainer must repeat the words of the defeat, with no new battle to
  // go through.
  await walkTo(page, 15, 8)
  await walkTo(page, 15, 5)
  await page.getByText('Three days for that!').waitFor()
  expect(errors).toEqual([])
  await device.close()
})
