/*
 * Checks that a reward outlives a reload: a super chest is shown and saved but left unopened, and
 * after the restart its beast has joined the player's beasts while the list of rewards is empty.
 */
import { openDevice } from './browser'
import { reachGame } from './game'
import { startAsNewPlayer } from './newPlayer'

it('keeps what was in a super chest when the game ends before it is opened', async () => {
  const { device, page, errors } = await openDevice()
  await startAsNewPlayer(page)
  await page.evaluate(() => {
    window.game.update({ grade: 1, savedSuperChestChecks: [0] })
    return window.game.checkForRoadSuperChests('isMainMenu')
  })
  await page.getByRole('button', { name: 'OK' }).click()
  await page.getByRole('button', { name: 'Open Chest' }).waitFor()
  // Saving must be over before the reload, and the reward is noted here because the list is empty
  // afterwards.
  const [reward] = await page.evaluate(() => window.game.saveGame().then(() => window.game.state.chestRewards))
  expect(reward).toMatchObject({ type: 'beast' })
  await page.reload()
  await reachGame(page)
  await page.waitForFunction(() => window.game.state.gameScreen === 'mainMenu' && window.game.state.chestRewards.length === 0)
  const kinds = await page.evaluate(() => window.game.state.beasts.map(({ img }) => img))
  expect(kinds).toContain(reward?.type === 'beast' && reward.details?.img)
  expect(errors).toEqual([])
  await device.close()
})
