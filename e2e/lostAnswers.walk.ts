/*
 * Lets the server do its work but drops its answer, then checks that page and server still agree
 * on chests and gifts. loseNext arms one such loss, state reads what the page holds, and counted
 * asks the server for its own number. The walk goes from earning chests to opening them, then to a
 * gift from an admin that has to survive several reloads.
 */
import type { Page } from 'playwright-core'
import { openDevice } from './browser'
import { isTold, press, reachGame, settled } from './game'
import { startAsNewPlayer } from './newPlayer'
import { ownServer } from './ownServer'

const server = ownServer()

/** The server does what it is asked under this name, but its next answer gets lost. */
const loseNext = (page: Page, name: string) =>
  page.route(
    `**/api/quillmere/${name}*`,
    async route => {
      // The fetch comes first so that the server has really carried out the request; the abort
      // then lets the page see a failure. With the abort alone, nothing would have happened on the
      // server.
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )

const state = (page: Page) =>
  page.evaluate(() => {
    const { superChests, chestOpenings } = window.game.state
    return { superChests, waiting: Object.values(chestOpenings).filter(Boolean).length }
  })
/** The chests that the server counts. */
async function counted(page: Page): Promise<unknown> {
  // The wait is set up before the request is caused, or a quick answer could slip by unseen.
  const answer = page.waitForResponse(/get-remote-rewards/)
  await page.evaluate(() => void window.game.takeGifts())
  return (await (await answer).json()).super_chests
}

it('loses nothing and pays nothing twice when answers get lost', async () => {
  const home = await server.start()
  const admin = await openDevice()
  await startAsNewPlayer(admin.page, 'Root', home)
  // The second start keeps data folder and port, so Root still exists and home stays valid.
  await server.start({ ADMINS: 'Root' })
  const { device, page } = await openDevice()
  await startAsNewPlayer(page, 'Lena', home)
  await page.evaluate(state => {
    window.game.update({ ...state, class: '', xp: 100 })
    void window.game.findClass()
    window.game.setScreen('mainMenu')
  }, settled)

  // The chests for eleven teachers.
  await loseNext(page, 'get-nft-rewards')
  // The first of them opens by itself.
  await loseNext(page, 'open-super-chest')
  // The same eleven checks are handed in twice, the first time with the answer lost. The count has
  // to end at 11, not at 22.
  for (const _ of ['lost', 'again']) {
    await page.evaluate(() => {
      window.game.update({ grade: 1, savedSuperChestChecks: Array.from({ length: 11 }, (_, check) => check) })
      return window.game.checkForRoadSuperChests('isMainMenu')
    })
  }
  await isTold(page, /^Unable to retrieve super chest/)
  expect(await state(page)).toMatchObject({ superChests: 11, waiting: 1 })

  // Whichever button is pressed, the chest that was opened comes first.
  await press(page, /^Open 10/)
  await press(page, 'Open Chest')
  await page.waitForFunction(() => window.game.state.chestRewards.length === 0)
  const { superChests } = await state(page)
  expect(superChests).toBe(await counted(page))
  await loseNext(page, 'open-super-chest')
  await press(page, /^Open 10/)
  await isTold(page, /^Unable to retrieve super chest/)
  await page.evaluate(() => window.game.saveGame())

  // At the next start they are there, and a gift comes with it: once, though the first answer that brings it is lost.
  const request = admin.page.waitForRequest(/get-remote-rewards/)
  await admin.page.evaluate(() => void window.game.takeGifts())
  // The admin's token is read from a request that the page makes itself, and goes along with the
  // gift below.
  const { id_token } = (await request).postDataJSON()
  const gift = JSON.stringify([{ action: 'add', type: 'food', amount: 1000, comment: 'Sorry' }])
  const body = { language: 'Spanish', sendTo: 'Lena', rewardString: gift, id_token }
  expect((await admin.page.request.post(`${home}api/quillmere/send-rewards`, { data: body })).status()).toBe(200)
  const food = () => page.evaluate(() => window.game.state.food)
  await loseNext(page, 'get-remote-rewards')
  const lost = page.waitForEvent('requestfailed', { predicate: failed => failed.url().includes('get-remote-rewards') })
  await page.reload()
  await reachGame(page)
  await lost
  // The opening of ten whose answer was lost is kept under the key 10, and it has to be settled
  // after the reload.
  await page.waitForFunction(() => !window.game.state.chestOpenings[10])
  expect(await food()).toBeLessThan(1000)
  // In the first round the gift arrives and is noted in takenGifts; in the second that list is
  // empty again. Food divided by 1,000 and rounded down is 1 both times: a gift paid twice would
  // make it at least 2.
  for (const taken of [1, 0]) {
    const answer = page.waitForResponse(/get-remote-rewards/)
    await page.reload()
    await reachGame(page)
    await page.evaluate(() => window.game.update({ ignoreSuperChests: true }))
    await answer
    if (taken) await isTold(page, /^You were given 1000 food!/)
    await page.waitForFunction(taken => window.game.state.takenGifts.length === taken, taken)
    expect(Math.floor((await food()) / 1000)).toBe(1)
  }
  const { superChests: left } = await state(page)
  expect(left).toBe(await counted(page))
  await admin.device.close()
  await device.close()
})
